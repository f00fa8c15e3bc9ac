/*
 * Checks speech bubbles, the letters that scroll, the assistant's notices and the bar that asks
 * for an answer. The bubble being shown sits in static fields of SpeechBubble, so tests start one
 * and then look there for what replaced or closed it. Bubbles are fed with keys, taps and ticks
 * through KitHost, while tickers and the prompt bar are mostly updated by hand. Time has two
 * measures: ticks for the rhythm of pages and notices, and the host's clock, moved by skipTime,
 * for seconds.
 */
namespace Vorlan.Tests.Ui;

public class SpeechTests
{
    /// <summary>
    /// The charId tells speakers apart; the test of the notices uses 5 for the assistant and 1 for
    /// somebody else.
    /// </summary>
    private static Npc speaker(int id) => new(0, 1, 100, 100, 0, -1) { charId = id };

    [Fact]
    public void Talk_goes_on_page_by_page_and_then_to_the_one_that_waits()
    {
        using KitHost kit = new();
        // The empty screen updates nothing by itself, so the bubbles get their ticks through this.
        kit.screen.updater = MapEffectBase.updateAll;
        SpeechBubble.queueNpcBubble("First page\nSecond page", speaker(1));
        SpeechBubble.queueNpcBubble("Later", null);
        Assert.Equal(TextTable.continueReading, SpeechBubble.pagedBubble!.centreCommand!.caption);
        Assert.True(Char.isInputLocked);
        kit.tick(6);
        // Return after 6 ticks comes too early and must not turn the page; after 12 more ticks a
        // tap does.
        kit.pressKey(HostKey.RETURN);
        Assert.Equal(["First page"], SpeechBubble.pagedBubble!.lines);
        kit.tick(12);
        kit.paint();
        kit.tap(SpeechBubble.pagedBubble.centreCommand);
        Assert.Equal(["Second page"], SpeechBubble.pagedBubble!.lines);
        kit.tick(12);
        kit.pressKey(HostKey.RETURN);
        Assert.Equal(["Later"], SpeechBubble.pagedBubble!.lines);
        // The same text waits behind the one on show. Two keys in a row must not run through both,
        // or pagedBubble would be null below; a Return 12 ticks later ends the talk and unlocks
        // the input.
        SpeechBubble.queueNpcBubble("Later", null);
        kit.tick(12);
        kit.pressKey(HostKey.F2);
        kit.pressKey(HostKey.RETURN);
        Assert.Equal(["Later"], SpeechBubble.pagedBubble!.lines);
        kit.tick(12);
        kit.pressKey(HostKey.RETURN);
        Assert.Null(SpeechBubble.pagedBubble);
        Assert.False(Char.isInputLocked);
    }

    [Fact]
    public void Notices_come_again_when_somebody_else_has_cut_the_assistant_short()
    {
        using KitHost kit = new();
        SpeechBubble.startPagedBubble("The assistant hides the notices.", 1000, speaker(5));
        GameScreen.mainTicker.addInfo("A notice", InfoBox.MODE_NOTICE);
        SpeechBubble.startPagedBubble("Somebody else", 1000, speaker(1));
        // The bubble is taken away without being closed by a key, so the ticker has to notice by
        // itself that the assistant no longer speaks.
        SpeechBubble.pagedBubble = null;
        for (int i = 0; i < 20; i++) GameScreen.mainTicker.update();
        Assert.Equal("A notice", GameScreen.mainTicker.box.current!.text);
    }

    [Fact]
    public void A_long_text_scrolls_and_its_link_opens_only_as_a_web_address()
    {
        using KitHost kit = new();
        List<string> opened = new();
        // The links are collected in a list instead of being opened on the machine that runs the
        // test.
        Host.openLink = opened.Add;
        SpeechBubble.startScrollBubble(string.Join('\n', Enumerable.Range(1, 40).Select(i => "Line " + i)), 100, speaker(1));
        SpeechBubble bubble = SpeechBubble.scrollBubble!;
        // Forty lines would be higher than the picture, so the height stops at 80 less than the
        // view.
        Assert.Equal(GameView.height - 80, bubble.h);
        bubble.leftCommand = new Command(TextTable.openLink, bubble, 1000, "file:///etc/passwd");
        // Who fights by Return hasn't read it yet.
        kit.pressKey(HostKey.RETURN);
        kit.pressKey(HostKey.DOWN);
        // One press of Down moves the target by 12. It also shows that the Return before it left
        // the letter open.
        Assert.Equal(12, SpeechBubble.scroller!.targetY);
        kit.paint();
        // F1 performs the left command: the letter closes, but an address that begins with file:
        // is not opened.
        kit.pressKey(HostKey.F1);
        Assert.Empty(opened);
        Assert.Null(SpeechBubble.scrollBubble);

        // The command is performed directly this time, with the same action and a web address, to
        // show that the address alone makes the difference.
        bubble.perform(1000, "https://vorlan.example/news");
        Assert.Equal(["https://vorlan.example/news"], opened);
    }

    /// <summary>
    /// Return closes a letter once it is 700 ms old, and not at 699. Left and x close it at once,
    /// and a null key stands for a tap.
    /// </summary>
    [Theory]
    [InlineData(HostKey.RETURN, 699, false)]
    [InlineData(HostKey.RETURN, 700, true)]
    [InlineData(HostKey.LEFT, 0, true)]
    [InlineData((int)'x', 0, true)]
    [InlineData(null, 0, true)]
    public void A_letter_without_a_button_closes_at_any_press_but_not_at_a_blow(int? key, int ageMs, bool closes)
    {
        using KitHost kit = new();
        SpeechBubble.startScrollBubble("A letter", 1000, speaker(1));
        kit.tick();
        kit.host.skipTime(ageMs);
        if (key != null) kit.host.keyDown(key.Value);
        else kit.tap(250, 250);
        // The key is left down on purpose: closing must clear keyHold, while a Return that comes
        // too early must stay held.
        kit.tick();
        // Who holds the key doesn't walk off.
        Assert.Equal((closes, !closes), (SpeechBubble.scrollBubble == null, GameView.keyHold.Contains(true)));
    }

    [Fact]
    public void A_countdown_drops_each_second_and_begins_again()
    {
        using KitHost kit = new();
        SpeechBubble.startPagedBubble("<2> seconds left", 1000, null);
        SpeechBubble bubble = SpeechBubble.pagedBubble!;
        kit.tick();
        List<int> shown = new();
        for (int i = 0; i < 4; i++)
        {
            kit.paint();
            shown.Add(bubble.countdownValue);
            kit.host.skipTime(1000);
        }
        // Each value stands for a second, 0 too, and then the count starts again from 2. Painting
        // brings the value up to date, as no tick runs in the loop.
        Assert.Equal([2, 1, 0, 2], shown);
    }

    [Fact]
    public void Notices_are_kept_in_order_and_a_repeat_is_dropped()
    {
        using KitHost kit = new();
        PlayerInfoTicker ticker = new();
        foreach (string text in new[] { "A", "B", "B", "A" }) ticker.addInfo(text, InfoBox.MODE_NOTICE);
        // Only a repeat directly behind its twin is dropped, so the second A stays.
        Assert.Equal(["A", "B", "A"], ticker.box.queue.items.Select(line => line.text));
        for (int i = 0; i < 9; i++) ticker.addInfo("more " + i, InfoBox.MODE_NOTICE);
        // Nine more after the three make twelve, of which the queue holds 7.
        Assert.Equal(7, ticker.box.queue.size());
    }

    [Fact]
    public void The_assistant_flies_behind_the_player_and_stays_in_the_picture()
    {
        using KitHost kit = new();
        // The player stands 10 from the camera's left edge, which leaves no room behind him, so
        // the target is held at 40.
        Char.myChar().cx = GameScreen.cameraX + 10;
        PlayerInfoTicker ticker = new();
        ticker.addInfo("A notice", InfoBox.MODE_NOTICE);
        GameView.gameTick = 3;
        ticker.update();
        Assert.Equal(40, ticker.targetX);
    }

    /// <summary>
    /// Ten letters still get 70 ticks, while 200 letters get one tick each.
    /// </summary>
    [Theory]
    [InlineData(10, 70)]
    [InlineData(200, 200)]
    public void A_notice_stays_longer_the_longer_it_is(int letters, int ticks)
    {
        using KitHost kit = new();
        PlayerInfoTicker ticker = new();
        ticker.addInfo(new string('a', letters), InfoBox.MODE_NOTICE);
        for (int i = 0; i < ticks - 1; i++) ticker.update();
        Assert.False(ticker.isFinished);
        ticker.update();
        // Finishing sends the assistant to -40, above the picture; the updates that follow leave
        // the queue empty.
        Assert.Equal((true, -40), (ticker.isFinished, ticker.targetY));
        for (int i = 0; i < 20; i++) ticker.update();
        Assert.Equal(0, ticker.box.queue.size());
    }

    /// <summary>
    /// A second is given for three letters, but at least 15: 44 / 3 is 14 and is raised, 60 / 3 is
    /// 20.
    /// </summary>
    [Theory]
    [InlineData(44, 15)]
    [InlineData(45, 15)]
    [InlineData(60, 20)]
    public void A_request_waits_for_its_answer_as_long_as_it_takes_to_read(int letters, int seconds)
    {
        using KitHost kit = new();
        var game = GameScreen.getInstance();
        // The bar has to be the one the game holds, since running out shows in game.promptBar
        // becoming null.
        PromptBar bar = game.promptBar = new PromptBar();
        bar.show(new string('a', letters), kit.screen.command(TextTable.yes, 1), kit.screen.command(TextTable.no, 2));
        Assert.Equal(seconds, bar.secondsLeft);
        bar.update();
        Assert.Equal((GameView.width - 175, 5, 120), (bar.x, bar.y, bar.width));
        kit.paint();
        for (int i = 0; i < seconds; i++)
        {
            // Checked before each second passes, so the bar must last through the final one and go
            // right after it.
            Assert.Same(bar, game.promptBar);
            kit.host.skipTime(1000);
            bar.update();
        }
        Assert.Null(game.promptBar);
    }
}
