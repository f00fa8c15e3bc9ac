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
        client.Host.save("3-create");

        client.Tap(256, 48);
        client.Host.typeText("Tester");
        client.Tick(5);
        client.Tap(GameView.halfWidth, GameView.height - 13);
        client.Until("the first map", () => GameView.currentScreen is GameScreen && !Char.isLoadingMap);
        client.Tick(100);
        client.Host.save("4-arrival");
        foreach (var line in client.Host.log) Console.WriteLine(line);
        foreach (var line in client.Server.Complaints) Console.WriteLine(line);
    }
}
