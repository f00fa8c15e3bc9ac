/*
 * Fills, draws and answers two lists of the panel: the options and the account menu. The open
 * methods choose a list by its type, the refresh methods put up its captions and row count, the
 * paint methods draw them, and the select methods act on the row held in selected. Rows are told
 * apart by index alone, so the order of the captions and the cases of the switches have to change
 * together.
 */
namespace Vorlan;

// The lists of options and of everything around the account.
public partial class GamePanel
{
    private const int firstRechargeQuest = 11;

    public static string[] optionTexts = [];
    public static string[] accountTexts = [];

    public void openOptionList() => openList(optionType);

    private void refreshOptionList()
    {
        // The texts are built before their number is taken, so that the row count fits what
        // paintOptionList will draw.
        SoundManager.getInstance().buildOptionTexts();
        setUpList(optionTexts.Length);
    }

    public void paintOptionList(Graphics g)
    {
        clipToList(g);
        (int first, int end) = visibleRows(optionTexts.Length);
        for (int i = first; i < end; i++)
        {
            fillRow(g, i, listW - 1);
            GameFont.tahoma7bBrown.drawStringFit(g, optionTexts[i], listX + 10, rowTop(i) + 6, GameFont.LEFT, listW - 12);
        }
        paintScrollArrows(g);
    }

    public void selectOption()
    {
        var options = SoundManager.getInstance();
        switch (selected)
        {
            case 0: options.togglePaintAura(); break;
            case 1: options.togglePaintAura2(); break;
            case 2: options.toggleSound(); break;
            // On a PC row 3 asks before leaving for another size; elsewhere it toggles the low
            // graphics. The guarded case has to stand before the plain one, which would otherwise
            // take each 3.
            case 3 when Main.isPC:
                GameView.startYesNoDialog(TextTable.exitToResizeQuestion, new Command(TextTable.yes, this, PanelAction.restartForSize, null), new Command(TextTable.no, this, PanelAction.closeDialog, null));
                break;
            case 3: options.toggleLowGraphic(); break;
            case 4: options.toggleControlOption(); break;
        }
    }

    public void openAccountMenu() => openList(accountType);

    private void refreshAccountMenu()
    {
        accountTexts = [TextTable.securityCode, TextTable.friend, TextTable.enemy, TextTable.message, TextTable.recharge];
        // Appended at the end, so that rows 0 to 4 keep their index whether or not this one is
        // there.
        if (GameScreen.autoFightEnabled) accountTexts = [.. accountTexts, TextTable.autoFunction];
        setUpList(accountTexts.Length);
    }

    public void paintAccountMenu(Graphics g) => paintCaptions(g, accountTexts);

    public void selectAccountMenu()
    {
        switch (selected)
        {
            case 0:
                GameView.endDialog();
                openInput(PanelInput.SecurityPassword, TextTable.enterSecurityCode, TextTable.enterSecurityCode, TextField.NUMERIC);
                break;
            case 1:
                service.sendFriendAction(FriendStep.LIST);
                InfoDialog.showWait();
                break;
            case 2:
                service.sendEnemyAction(EnemyStep.LIST);
                InfoDialog.showWait();
                break;
            case 3: openWorldChat(); break;
            case 4: recharge(); break;
            // Has no rows yet in this version of the game.
            case 5: openList(autoType); break;
        }
    }

    private static void recharge()
    {
        GameView.panel.hide();
        // A taskId of 10 gets the dialog and 11 the form. Without a current task the pattern
        // fails, which also leads to the form.
        if (TextTable.paysOnWebPage)
        {
            string account = GameView.loginScreen?.userField.text ?? "";
            // Escaped so that a name such as "a&b" is sent as "a%26b" and stays a single value of
            // the query.
            AppShell.platformRequest(Deployment.topUpSite + "/topup/?username=" + Uri.EscapeDataString(account));
        }
        else if (Char.myChar().currentTask is { taskId: < firstRechargeQuest })
        {
            GameView.startOkDialog(TextTable.rechargeNeedsQuest);
        }
        else
        {
            TwoFieldFormScreen.getInstance().switchToMe();
        }
    }
}
