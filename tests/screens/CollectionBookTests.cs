/*
 * Tests the card book, RadarScreen, with cards made up by the card helper. open hands them over
 * and shows the book; press and tap then feed keys and pointer, and each of them ends in tick,
 * which advances the game by one step by hand. The book is one shared instance and the option
 * templates are static, so the constructor sets the templates and each test that shows the book
 * opens it with its own cards. Results are read from the page and selection, from the requests
 * sent and from painted pixels.
 */
using Vorlan.Tests.World;

namespace Vorlan.Tests.Screens;

public sealed class CollectionBookTests : IDisposable
{
    private readonly TestWorld world = new();
    private readonly RadarScreen book = RadarScreen.getInstance();

    public CollectionBookTests() =>
        GameScreen.itemOptionTemplates = [new ItemOptionTemplate { id = 0, name = "HP +#" }, new ItemOptionTemplate { id = 1, name = "" }];

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Each option uses template 0 and the value 10 plus its required level, so the number in the
    /// text tells which option it is: level 3 reads "HP +13".
    /// </summary>
    private static CollectionCard card(int id, int level = 1, int used = 0, params int[] optionLevels)
    {
        var options = Array.ConvertAll(optionLevels, required => new ItemOption(0, 10 + required) { requiredLevel = (sbyte)required });
        var card = new CollectionCard();
        card.set(id, id, 100 + id, 0, 0, -1, "Card " + id, "About it.", null, options);
        card.setLevel((sbyte)level);
        card.setUsed((sbyte)used);
        return card;
    }

    private void open(params CollectionCard[] cards)
    {
        var list = new ObjectList<CollectionCard>();
        foreach (var card in cards) list.addElement(card);
        // The first count is that of the cards owned, which are those with a level above 0.
        book.setCards(list, cards.Count(card => card.level > 0), cards.Length);
        book.switchToMe();
        tick();
    }

    private void tick()
    {
        // Nothing else moves the clock here. The key flag set by press must be in place before
        // this call, as updateKey reads it at the end.
        GameView.gameTick++;
        book.update();
        book.updateKey();
    }

    private void press(int key)
    {
        GameView.keyPressed[key] = true;
        tick();
    }

    [Fact]
    public void Arrow_keys_walk_through_all_pages()
    {
        open([.. Enumerable.Range(1, 11).Select(id => card(id))]);
        // Five cards fit on a page, so 11 cards fill three. The book opens on the middle slot,
        // index 2, which holds card 3.
        Assert.Equal((1, 2, 3), (book.page, book.selected, book.selectedCard!.id));
        // More presses than there are slots, to show that the selection stops at the first one and
        // does not go round.
        for (int i = 0; i < 20; i++) press(GameKey.left);
        Assert.Equal((1, 0), (book.page, book.selected));
        // Ten slots on from the first is the first slot of page 3, with card 11; unused slots hold
        // -1.
        for (int i = 0; i < 10; i++) press(GameKey.right);
        Assert.Equal((3, 0), (book.page, book.selected));
        Assert.Equal([11, -1, -1, -1, -1], book.pageIds);
        for (int i = 0; i < 20; i++) press(GameKey.right);
        // Empty slots can be selected too, up to the last of the page.
        Assert.Equal((3, 4), (book.page, book.selected));
        // Four presses reach slot 0, and the fifth turns back to the last slot of page 2.
        for (int i = 0; i < 5; i++) press(GameKey.left);
        Assert.Equal((2, 4), (book.page, book.selected));
    }

    [Fact]
    public void Cards_in_use_have_a_list_of_their_own()
    {
        open(card(1), card(2, used: 1), card(3), card(4, used: 1));
        press(GameKey.LEFT_SOFT);
        Assert.Equal([2, 4, -1, -1, -1], book.pageIds);
        press(GameKey.fire);
        // The request ends in 0002, the number of the first card in this list.
        Assert.Equal(["127 010002"], world.sent());

        foreach (var card in RadarScreen.allCards.items) card.setUsed(0);
        // Changing the cards does not by itself refresh the list of those in use. Once it is
        // empty, no card is selected and the fire key has nothing to send.
        book.rebuildActiveList();
        tick();
        Assert.Null(book.selectedCard);
        press(GameKey.fire);
        Assert.Empty(world.sent());
    }

    [Theory]
    [InlineData(0, 0, "red 10", "red 11")]
    [InlineData(1, 0, "green 10", "red 11")]
    [InlineData(1, 1, "green 10", "green 11")]
    public void Options_count_by_level_and_use(int level, int used, params string[] expected)
    {
        // The options are given with the levels 1, 0 and 3. The text puts level 0 under "Unlock"
        // and level 1 under "Equip Lv.1", and leaves out level 3. The first turns green once the
        // card has a level, the second only when it is also in use.
        string[] lines = card(1, level, used, 1, 0, 3).buildInfoText().Split('\n');
        Assert.Equal(["", "|6|About it.", "--", "|6|2|--Unlock--", colored(expected[0]), "|6|2|--Equip Lv.1--", colored(expected[1])], lines);

        static string colored(string text) => text.Replace("red ", "|2|1|HP +").Replace("green ", "|1|1|HP +");
    }

    [Fact]
    public void Pointer_chooses_turns_and_closes()
    {
        open([.. Enumerable.Range(1, 6).Select(id => card(id))]);
        int left = GameView.width / 2 - 120, top = GameView.height / 2 - 109;
        tap(left + 160, top + 150);
        Assert.Equal(4, book.selected);
        tap(left + 163, top + 181);
        Assert.Equal(2, book.page);
        // Reading the requests also empties the list, so the check at the end sees only what
        // closing the book sends.
        world.sent();
        tap(left + 180, top + 205);
        Assert.Same(world.screen, GameView.currentScreen);
        Assert.False(GameScreen.hudHidden);
        // Nobody has left the map, so the server need not tell again who is there.
        Assert.Empty(world.sent());

        void tap(int x, int y)
        {
            world.host.press(x, y);
            tick();
            world.host.release();
            tick();
        }
    }

    [Fact]
    public void Card_that_needs_no_pieces_does_not_keep_the_bar_of_the_last_one()
    {
        var complete = card(1);
        complete.setAmount(5, 5);
        var odd = card(2);
        odd.setAmount(0, 0);
        open(complete, odd);
        // Two steps left from the middle slot lead to the complete card; one step right from there
        // is the card with 0 of 0.
        press(GameKey.left);
        press(GameKey.left);
        int full = footOfBar();
        press(GameKey.right);
        Assert.NotEqual(full, footOfBar());

        int footOfBar()
        {
            tick();
            world.host.paint(book.paint);
            // Takes the colour of one point at the foot of the bar, after a fresh paint. If the
            // second card kept the old height, both colours would be equal.
            return world.host.pixel(GameView.width / 2 - 120 + 39, RadarScreen.infoY + RadarScreen.INFO_HEIGHT - 3);
        }
    }

    [Fact]
    public void Damaged_cards_do_not_stop_the_book()
    {
        var odd = card(1);
        odd.rarity = 100;
        // 3 of 0 pieces would be a division by zero if the share were worked out unguarded in
        // whole numbers.
        odd.setAmount(3, 0);
        open(odd);
        book.setCounts(0, 0);
        tick();
        world.host.paint(book.paint);
        // Looks in the host's log, because a failure inside the book is expected to show there
        // under this mark and not as an exception.
        Assert.DoesNotContain(world.host.log, line => line.Contains("radaScr"));
    }
}
