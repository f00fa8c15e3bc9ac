namespace Vorlan;

/// <summary>Members of the own clan who are on the map but out of view, on the side where they are.</summary>
public partial class GameScreen
{
    private void paintClanList(Graphics g)
    {
        var me = Char.myChar();
        if (me.clan == null) return;
        // Whoever stands in the list stays in place when others come, go or pass by.
        foreach (Char other in chars.items)
        {
            if (other.clanRowY == 0) continue;
            int y = other.clanRowY;
            other.clanRowY = 0;
            if (isInClanList(me, other)) paintClanRow(g, me, other, y, mustBeFree: true);
        }
        foreach (Char other in chars.items)
        {
            if (other.clanRowY == 0 && isInClanList(me, other)) paintClanRow(g, me, other, 0, mustBeFree: false);
        }
    }

    private static bool isInClanList(Char me, Char other) => other.clanId == me.clan!.id && other.isOutsideViewX();

    /// <summary>Paints a row at its place, or at the next one below that is free.</summary>
    private void paintClanRow(Graphics g, Char me, Char other, int wanted, bool mustBeFree)
    {
        bool isLeft = other.cx < me.cx;
        int top = Math.Max(leftTextsEnd, isLeft ? AutoPlayPanel.instance.statusLinesEnd : AutoPlayPanel.instance.playerListEnd);
        int nameX = isLeft ? 20 : GameView.width - 25;
        int width = GameFont.tahoma7Green.getWidth(other.name);
        int left = isLeft ? 5 : nameX - width;
        int y = NameRows.fallBelow(left, Math.Max(wanted, top), width + 15);
        if (mustBeFree && y != wanted || y > lastListRow) return;
        other.clanRowY = y;
        NameRows.reserve(left, y, width + 15);
        GameFont.tahoma7Green.drawStringBorder(g, other.name, nameX, y, isLeft ? GameFont.LEFT : GameFont.RIGHT, GameFont.tahoma7Grey);
        other.paintHpBar(g, isLeft ? 10 : GameView.width - 15, y + 7, isLeft ? Graphics.TRANSFORM_ROT90 : Graphics.TRANSFORM_ROT270);
    }
}
