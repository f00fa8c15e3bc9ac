/*
 * Tests single buttons and the grid of server buttons. Commands made by kit.screen.command only
 * note their id in kit.screen.actions, so the tests can count how often each one fired.
 */
namespace Vorlan.Tests.Ui;

public class CommandTests
{
    [Fact]
    public void A_button_lights_up_under_the_pointer_and_fires_once_when_it_is_let_go()
    {
        using KitHost kit = new();
        Command button = kit.screen.command("OK", 7, 100, 100);
        kit.screen.updater = () => { if (button.isPointerPressInside()) button.performAction(); };

        // Holding the button lights it without firing; the action waits for the release and must
        // not repeat in the ticks after it.
        kit.host.press(168, 110);
        kit.tick(3);
        Assert.True(button.isFocus);
        Assert.Empty(kit.screen.actions);
        kit.host.release();
        kit.tick(3);
        Assert.Equal([7], kit.screen.actions);

        kit.host.press(130, 110);
        // The pointer stays on the button but moves 15 pixels between press and release, which
        // makes it a drag and no tap.
        kit.host.drag(145, 110);
        kit.host.release();
        kit.tick();
        Assert.Single(kit.screen.actions);
    }

    [Fact]
    public void Server_buttons_follow_the_arrow_keys_and_stay_inside_the_grid()
    {
        using KitHost kit = new();
        ServerSelectScreen.serverNames = ["A", "B", "C", "D", "E", "F", "G"];
        ServerSelectScreen.selectedServer = 0;
        CommandBarScreen servers = new();
        servers.switchToMe();
        // Seven servers fill two rows of three and one place of the third. Down from 4 would be 7,
        // which doesn't exist, so it stops at 6; up from there gives 3.
        Assert.Equal((3, 3), (servers.columns, servers.rows));

        foreach ((int key, int expected) in new[] { (HostKey.LEFT, 0), (HostKey.RIGHT, 1), (HostKey.DOWN, 4), (HostKey.DOWN, 6), (HostKey.DOWN, 6), (HostKey.UP, 3) })
        {
            kit.pressKey(key);
            Assert.Equal(expected, servers.selected);
        }
    }

    [Fact]
    public void An_empty_server_list_takes_every_key()
    {
        using KitHost kit = new();
        ServerSelectScreen.serverNames = [];
        new CommandBarScreen().switchToMe();
        // There is nothing to assert: the test passes if no key and no painting throws on zero
        // buttons.
        kit.pressKey(HostKey.RETURN);
        kit.pressKey(HostKey.DOWN);
        kit.paint();
    }
}
