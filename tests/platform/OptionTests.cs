/*
 * Checks the texts that SoundManager builds for the option rows and the feature menu, and the
 * bytes it stores when an option is switched. The rows depend on statics of Char, GameView,
 * Graphics and Main, so each test sets those first and then reads the arrays in GamePanel. The
 * expected texts belong to language 1, which start selects.
 */
namespace Vorlan.Tests.Platform;

public class OptionTests
{
    private static TestHost start()
    {
        var host = new TestHost();
        TextTable.setLanguage(1);
        return host;
    }

    [Fact]
    public void The_option_rows_follow_the_switches()
    {
        using var host = start();
        var options = SoundManager.getInstance();
        Graphics.zoom = 1;
        (Char.showAuras, Char.showEffects, GameView.isPlaySound) = (true, false, true);
        options.buildOptionTexts();
        // The first box is the reverse of its switch: showAuras true leaves it empty. The power
        // aura and sound boxes are ticked when their switch is true, and the last row follows the
        // zoom.
        Assert.Equal(["[  ]   Special aura", "[  ]   Power aura", "[x]   Sound", "[  ]   Big screen"], GamePanel.optionTexts);
        options.togglePaintAura();
        options.togglePaintAura2();
        options.toggleSound();
        Graphics.zoom = 2;
        options.buildOptionTexts();
        Assert.Equal(["[x]   Special aura", "[x]   Power aura", "[  ]   Sound", "[x]   Small screen"], GamePanel.optionTexts);
        Assert.Equal((0, 1, 0), (LocalStore.loadByteRecord("isPaintAura"), LocalStore.loadByteRecord("isPaintAura2"), LocalStore.loadByteRecord("isPlaySound")));
        options.toggleControlOption();
        // -1 is what a missing record gives: with four rows there is no control option, so nothing
        // is stored.
        Assert.Equal(-1, LocalStore.loadByteRecord("serverchat"));
    }

    [Fact]
    public void Phones_have_a_fifth_row()
    {
        using var host = start();
        var options = SoundManager.getInstance();
        Main.isPC = false;
        (GameView.lowGraphic, GameView.isTouch) = (true, false);
        // The texts are read without a call of buildOptionTexts, so this toggle must renew them
        // itself. The fifth row is the server notice without touch and the analog stick with it.
        options.toggleControlOption();
        Assert.Equal(["[x]   Low graphics", "[  ]   Server notice"], GamePanel.optionTexts[3..]);
        Assert.Equal(1, LocalStore.loadByteRecord("serverchat"));
        GameView.isTouch = true;
        options.toggleControlOption();
        Assert.Equal("[x]   Turn off analog", GamePanel.optionTexts[4]);
        Assert.Equal(1, LocalStore.loadByteRecord("analog"));
    }

    /// <summary>
    /// Ten rows are the base. A disciple adds one at index 4 and moves Change Flag down, giving 11;
    /// the guest account and the right to delete together add two more, giving 13.
    /// </summary>
    [Theory]
    [InlineData(false, false, false, 10)]
    [InlineData(true, false, false, 11)]
    [InlineData(true, true, true, 13)]
    public void The_feature_menu_grows_with_the_player(bool hasDisciple, bool isGuest, bool canDelete, int count)
    {
        using var host = start();
        Char.myChar().hasDisciple = hasDisciple;
        Char.myChar().currentTask = new QuestTask(2, 0, "", "", [], [], 0, []);
        GameView.loginScreen = new LoginScreen { quickAccount = isGuest };
        SoundManager.showDeleteAccount = canDelete;
        SoundManager.getInstance().buildFeatureMenuTexts();
        Assert.Equal(count, GamePanel.featureTexts.Length);
        Assert.Equal(hasDisciple ? "Disciple" : "Change Flag", GamePanel.featureTexts[4]);
        Assert.Equal(canDelete ? "Delete account" : "Change account", GamePanel.featureTexts[^1]);
    }
}
