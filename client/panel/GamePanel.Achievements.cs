/*
 * Lists the player's reward tasks and sends a claim for one that is finished and not yet rewarded.
 * Opening sizes the list from rewardTasks, and each painting reads the same array again. A task is
 * painted in one of three ways, by isDone and isRewarded, and selectAchievement accepts only the
 * state that is painted with a button.
 */
namespace Vorlan;

// Achievements, and the rubies that finished ones bring.
public partial class GamePanel
{
    private const int claimButtonWidth = 40;

    private static RewardTask[] achievements => Char.myChar().rewardTasks;

    public void openAchievementList()
    {
        type = achievementType;
        initType(0);
        refreshAchievementList();
    }

    private void refreshAchievementList() => setUpItemList(achievements.Length);

    public void paintAchievementList(Graphics g)
    {
        clipToList(g);
        (int first, int end) = visibleRows(achievements.Length);
        if (end == 0) paintEmptyList(g, TextTable.noQuest);
        for (int i = first; i < end; i++) paintAchievement(g, i, achievements[i]);
        paintScrollArrows(g);
    }

    private void paintAchievement(Graphics g, int row, RewardTask task)
    {
        int x = listX + 5;
        int y = rowTop(row);
        int room = listW - 8;
        // Unfinished tasks (both false) and collected ones (both true) are highlighted when
        // selected. A claimable one keeps the plain colour, and its selection shows in the missing
        // button image below.
        g.setColor(row == selected && task.isRewarded == task.isDone ? colorSelected : colorRow);
        g.fillRect(listX, y, listW, rowH - 1);
        NumberLine reward = rowLine(row);
        if (reward.isOld(task.title, task.reward, task.isDone ? 1 : 0))
        {
            reward.text = (task.isDone ? TextTable.completeReward : "") + task.reward + " " + TextTable.rubyWord;
        }
        if (!task.isDone)
        {
            GameFont.tahoma7Green.drawString(g, reward.text, listX + listW - 5, y, GameFont.RIGHT);
            // The title gets what the reward text at the right leaves free, less a gap of 5.
            GameFont.tahoma7.drawStringFit(g, task.title, x, y, GameFont.LEFT, room - GameFont.tahoma7Green.getWidth(reward.text) - 5);
            GameFont.tahoma7Red.drawStringFit(g, task.detail, x, y + 11, GameFont.LEFT, room);
        }
        else if (task.isRewarded)
        {
            GameFont.tahoma7Green.drawStringFit(g, task.title, x, y, GameFont.LEFT, room);
            GameFont.tahoma7Green.drawStringFit(g, task.detail, x, y + 11, GameFont.LEFT, room);
        }
        else
        {
            GameFont.tahoma7.drawStringFit(g, task.title, x, y, GameFont.LEFT, room - claimButtonWidth);
            GameFont.tahoma7Blue.drawStringFit(g, reward.text, x, y + 11, GameFont.LEFT, room - claimButtonWidth);
            int centre = listX + listW - 20;
            if (row != selected) g.drawImage(GameScreen.imgButtonSmall, centre, y + (rowH - 1) / 2, Graphics.HCENTER | Graphics.VCENTER);
            GameFont.tahoma7bBrown.drawStringFit(g, TextTable.receive, centre, y + 6, GameFont.CENTER, smallButtonRoom);
        }
    }

    /// <summary>Claims a reward, with the pointer on its button.</summary>
    public void selectAchievement()
    {
        if ((uint)selected >= (uint)achievements.Length || achievements[selected] is not { isDone: true, isRewarded: false }) return;
        // By touch only the rightmost 40 pixels claim, so a tap elsewhere merely selects; without
        // touch the selection is enough. The row number itself is sent, so sorting or filtering
        // the rows here would claim another reward.
        if (!GameView.isTouch || GameView.pointerX > listX + listW - claimButtonWidth) service.requestGems(selected);
    }
}
