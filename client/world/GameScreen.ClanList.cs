namespace Vorlan;

/// <summary>Members of the own clan who are on the map but out of view, on the side where they are.</summary>
public partial class GameScreen
{
    private void paintClanList(Graphics g)
    {
        const int firstRow = 88;
        var me = Char.myChar();
        if (me.clan == null) return;
        // On the left the timers stand first.
        int timerRows = Char.itemTimers.size() > 0 ? timers.size() : 0;
        int top = firstRow + timerRows * listRowHeight;
        int lastRow = (GameView.height - 160) / listRowHeight;
        int leftRow = 0;
        int rightRow = 0;
        foreach (Char other in chars.items)
        {
            if (other.clanId != me.clan.id || !other.isOutsideViewX()) continue;
            bool isLeft = other.cx < me.cx;
            if (isLeft ? leftRow > lastRow - timerRows : rightRow > lastRow) continue;
            int y = top + listRowHeight * (isLeft ? leftRow++ : rightRow++);
            GameFont.tahoma7Green.drawStringBorder(
                g, other.name, isLeft ? 20 : GameView.width - 25, y, isLeft ? GameFont.LEFT : GameFont.RIGHT, GameFont.tahoma7Grey);
            other.paintHpBar(g, isLeft ? 10 : GameView.width - 15, y + 7);
        }
    }
}
