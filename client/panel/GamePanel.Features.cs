/*
 * Shows a menu of features as a list of captions and starts the one that is chosen.
 * refreshFeatureList has the captions built and then sizes the list to them, and painting and
 * selecting work on the same featureTexts. selectFunctionRow turns the selected row into a fixed
 * feature number, which openFeature maps to a panel, a screen or a request to the server.
 */
namespace Vorlan;

// The last tab: a menu of everything that has no tab of its own.
public partial class GamePanel
{
    private const int discipleFeature = 4;
    private const int miniGameNpc = 54;

    /// <summary>The captions of the menu.</summary>
    public static string[] featureTexts = [];
    public static ref ObjectList<NotificationRecord> notices => ref LoginState.now.notices;

    public void refreshFeatureList()
    {
        // The captions must be built first, because the next line takes the row count from them.
        SoundManager.getInstance().buildFeatureMenuTexts();
        setUpList(featureTexts.Length);
    }

    public void paintFunctionTab(Graphics g)
    {
        clipToList(g);
        (int first, int end) = visibleRows(featureTexts.Length);
        for (int i = first; i < end; i++)
        {
            paintCaptionRow(g, i, featureTexts[i]);
            // The mark blinks: it shows while gameTick % 20 is 11 to 19, so for 9 of 20 ticks. The
            // scan of the notices comes last and is skipped for other rows and in the dark phase.
            if (featureTexts[i] == TextTable.bossNotice && GameView.gameTick % 20 > 10 && hasUnreadNotice())
            {
                g.drawImage(imgNew, listX + 10, rowTop(i) + 10, Graphics.HCENTER | Graphics.VCENTER);
            }
        }
        paintScrollArrows(g);
    }

    private static bool hasUnreadNotice()
    {
        for (int i = 0; i < notices.size(); i++)
        {
            if (!notices.items[i].isRead) return true;
        }
        return false;
    }

    public void selectFunctionRow()
    {
        int row = selected;
        // Rejects -1, when no row is selected, and a row beyond the captions.
        if (row < 0 || row >= featureTexts.Length) return;
        // The row for deleting the account is known by being last, not by a number, so it must be
        // caught before rows are turned into feature numbers.
        if (SoundManager.showDeleteAccount && row == featureTexts.Length - 1)
        {
            GameView.startYesNoDialog(TextTable.deleteAccount + "?", new Command(TextTable.yes, this, PanelAction.deleteAccount, null), new Command(TextTable.no, this, PanelAction.closeDialog, null));
            return;
        }
        // Without a disciple its row is missing and the others move up.
        if (row >= discipleFeature && featureTexts[discipleFeature] != TextTable.disciple) row++;
        // Without the disciple caption at index 4, row 4 becomes feature 5, the flag list; rows 0
        // to 3 keep their number. Reading index 4 stays in range, since it happens for row 4 or
        // higher and the row is below the length.
        openFeature(row);
    }

    private void openFeature(int feature)
    {
        // The numbers are positions in the full menu, so a new or moved caption needs its case
        // changed too. A number without a case does nothing.
        switch (feature)
        {
            case 0: AutoPlayPanel.instance.show(); break;
            case 1: openCollectionBook(); break;
            case 2:
                closePanel();
                service.requestMenuFromNpc(miniGameNpc);
                break;
            case 3: openBossNames(); break;
            case discipleFeature: requestDisciple(); break;
            case 5:
                service.sendFlagAction(FlagStep.LIST);
                InfoDialog.showWait();
                break;
            case 6: service.requestZoneList(); break;
            case 7: openWorldChatInput(); break;
            case 8: openAccountMenu(); break;
            case 9: openOptionList(); break;
            case 10: LoginScreen.getInstance().logout(); break;
            case 11: SoundManager.getInstance().backToLogin(); break;
        }
    }

    /// <summary>The panel stays open until the answer brings the disciple.</summary>
    public void requestDisciple()
    {
        InfoDialog.showWait();
        service.requestPetInfo();
        closeLockTicks = lockTicks;
    }

    public void openCollectionBook()
    {
        closePanel();
        // The cards are requested while none are loaded; the screen opens without waiting for the
        // answer.
        if (RadarScreen.allCards.size() == 0) service.requestRadarEntry(CollectionStep.LIST);
        RadarScreen.getInstance().switchToMe();
    }
}
