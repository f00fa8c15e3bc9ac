namespace Vorlan.Tests.Practice;

public class MainRoadTests
{
    [Fact]
    public void A_new_player_walks_out_of_the_haystack()
    {
        using var client = new RunningClient();
        client.Until("the download is offered", () => ServerSelectScreen.downloadButton != null);
        client.Tap(ServerSelectScreen.downloadButton!);
        client.Until("the server list", () => ServerSelectScreen.dataReady && GameView.currentDialog == null);
        client.Tick(20);
        client.Host.save("1-servers");

        client.Tap(GameView.serverSelectScreen.buttons[0]);
        client.Until("the login form", () => GameView.currentScreen is LoginScreen);
        client.Tick(10);
        client.Host.save("2-login");
        client.Tap(GameView.loginScreen!.okButton);
        client.Until("a character is wanted", () => GameView.currentScreen is CreateCharacterScreen);
        client.Tick(30);
        client.Tap(178, 100);
        client.Tap(178, 145);
        client.Host.save("3-create");

        client.Tap(256, 48);
        client.Host.typeText("Tester");
        client.Tick(5);
        client.Tap(GameView.halfWidth, GameView.height - 13);
        client.Until("the first map", () => GameView.currentScreen is GameScreen && !Char.isLoadingMap);
        client.Tick(100);
        client.Host.save("4-arrival");
        client.Listen();

        var me = Char.myChar();
        client.Walk(HostKey.RIGHT, "the way home", () => MapTiles.mapId == 21);
        client.Tick(60);
        client.Host.save("5-home");
        client.TalkTo(0);
        client.Until("Granny Tam answers", () => SpeechBubble.pagedBubble != null);
        client.Tick(10);
        client.Host.save("6-talk");
        client.Listen();
        client.TalkTo(3);
        client.Until("the chest opens", () => Char.myChar().currentTask!.stepIndex == 3);
        RequestService.getInstance().sendItemMove(0, 0);
        client.Until("the lunch is out", () => Char.myChar().currentTask!.stepIndex == 4);
        client.Listen();
        client.TalkTo(4);
        client.Until("the menu of the tree", () => GameView.menu.shown);
        client.Tick(20);
        client.Host.save("7-tree");
        client.Tap(GameView.halfWidth - 30, GameView.height - 30);
        client.Until("the beans are picked", () => me.currentTask!.stepIndex == 5);
        client.Tick(80);
        client.Host.save("8-beans");
        client.TalkTo(0);
        client.Until("the next task", () => me.currentTask!.taskId == 1);
        client.Listen();
        client.Walk(HostKey.RIGHT, "the village", () => MapTiles.mapId == 0);
        client.Tick(60);
        client.Host.save("9-village");
        client.Walk(HostKey.RIGHT, "the bucket field", () => me.cx > 1900);
        var bucket = GameScreen.mobs.elementAt(0)!;
        client.DoubleTapOnMap(bucket.x, bucket.y - 15);
        int hits = 0;
        client.Until("a bucket falls asleep", () =>
        {
            if (++hits % 60 == 0)
                client.DoubleTapOnMap(bucket.x, bucket.y - 15);
            if (hits == 100)
                client.Host.save("10-fight");
            return me.currentTask!.doneCount > 0;
        });
        client.Tick(20);
        client.Host.save("11-loot");
        foreach (var line in client.Host.log) Console.WriteLine(line);
        foreach (var line in client.Server.Complaints) Console.WriteLine(line);
    }
}
