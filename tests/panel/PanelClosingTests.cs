/*
 * Checks that closing the game panel, or opening another list in it, undoes what was begun there:
 * clothes tried on, items offered, text typed, a zone or command chosen. Each test opens a list
 * with PanelListTests.open, begins something, closes or replaces the list and looks at what is
 * left. Where the panel closes at once, assertClosedWhole then opens it again, since a leftover
 * may show up only at the next use.
 */
using Vorlan.Play;
using Vorlan.Tests.Ui;
using static Vorlan.Tests.Panel.PanelListTests;

namespace Vorlan.Tests.Panel;

/// <summary>A panel that closes, or that another list takes over, leaves nothing of what was begun in it.</summary>
public class PanelClosingTests
{
    private static GamePanel panel => GameView.panel;

    private static void assertClosedWhole(KitHost kit)
    {
        Assert.Equal((false, false, null, null), (panel.isShow, GameView.menu.shown, panel.infoBubble, GameView.panel2));
        // Checked again after the panel has been reopened and 40 ticks have passed, so that an
        // action still waiting to fire is caught too.
        Assert.Empty(kit.sent());
        panel.openMainTabs();
        panel.show();
        kit.tick(40);
        Assert.Equal((0, true), (panel.slideX, panel.isShow));
        Assert.Empty(kit.sent());
    }

    [Fact]
    public void Clothes_tried_on_in_a_shop_come_off()
    {
        using KitHost kit = open(() => PanelSamples.openShop(ShopKind.GOLD_AND_GEMS));
        var me = Char.myChar();
        int body = me.body;
        // A body part that differs from the present one makes trying on visible in me.body.
        me.shopItems[0][0]!.bodyPart = body + 1;
        select(0);
        Assert.Equal((body + 1, true), (me.body, panel.infoBubble != null));
        // With the lock still counting, the checks below show that closeAtOnce does not wait for
        // it.
        panel.closeLockTicks = 20;
        panel.closeAtOnce();
        Assert.Equal(body, me.body);
        assertClosedWhole(kit);

        PanelSamples.openShop(ShopKind.GOLD_AND_GEMS);
        panel.show();
        select(0);
        panel.openFriendList();
        Assert.Equal((body, null), (me.body, panel.infoBubble));
    }

    [Fact]
    public void Items_offered_in_a_trade_are_ordinary_items_again()
    {
        using KitHost kit = open(() => panel.openTrade(PanelSamples.player(1)));
        Item coat = Char.myChar().bagItems[1]!;
        coat.isChosen = true;
        panel.closeAtOnce();
        Assert.False(coat.isChosen);
        assertClosedWhole(kit);
    }

    [Fact]
    public void A_panel_that_slides_out_takes_no_input_and_closes_only_once()
    {
        using KitHost kit = open(() => panel.openRankingList(1));
        // Puts the panel at the end of its slide, so that the tap below lands on a row.
        panel.slideX = panel.slideTargetX;
        kit.pressKey(HostKey.F2);
        kit.tick(2);
        kit.tap(60, panel.listY + 10);
        panel.closePanel();
        kit.tick(20);
        Assert.Equal(["-118 FFFFFFFF"], kit.sent());
        Assert.False(panel.isShow);
    }

    [Fact]
    public void A_panel_slides_out_below_the_menu_that_it_has_led_to()
    {
        using KitHost kit = open(() => panel.openWorldChat());
        panel.closePanel();
        panel.isClosing = true;
        GameView.menu.startAt(KitHost.list(new Command("Yes", 0), new Command("No", 0)));
        kit.tick(40);
        Assert.Equal((false, true), (panel.isShow, GameView.menu.shown));
    }

    [Fact]
    public void A_description_goes_with_its_menu()
    {
        using KitHost kit = open(() => PanelSamples.openShop(ShopKind.GOLD_AND_GEMS));
        select(0);
        kit.tick();
        Assert.NotNull(panel.infoBubble);
        GameView.menu.shown = false;
        GameView.startOkDialog("Rain tonight");
        kit.tick();
        Assert.Null(panel.infoBubble);
    }

    [Fact]
    public void A_choice_is_forgotten_when_another_list_opens_before_the_panel_has_gone()
    {
        using KitHost kit = open(() => panel.openPlayerCommands(PanelSamples.player(1)));
        panel.viewCommands.addElement(kit.screen.command("Trade", 5));
        // If this command still fired after the list was replaced, kit.screen.actions would hold
        // an entry at the end.
        select(panel.viewCommands.size() - 1);
        kit.tick();
        panel.openOptionList();
        panel.closePanel();
        panel.closePanel();
        kit.tick(40);
        Assert.Equal((false, 0), (panel.isShow, kit.screen.actions.Count));
    }

    [Fact]
    public void A_half_typed_text_and_a_chosen_zone_are_forgotten()
    {
        using KitHost kit = open(() => panel.openZoneList());
        // A chosen zone is asked for when the panel has gone, so assertClosedWhole would find that
        // message if the choice outlived closeAtOnce.
        select(2);
        panel.openInput(PanelInput.SecurityPassword, "", "", TextField.ANY);
        panel.chatBox!.textField.setText("1234");
        panel.closeAtOnce();
        Assert.Equal(("", false), (panel.chatBox.textField.text, panel.chatBox.shown));
        assertClosedWhole(kit);
    }
}
