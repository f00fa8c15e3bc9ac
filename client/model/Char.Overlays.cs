namespace Vorlan;

public partial class Char
{
    public EffectFrames? effectBack;
    public EffectFrames? effectFront;
    public int effectBackIndex = -1;
    public int effectFrontIndex = -1;
    public short waypointX;
    public short waypointY;
    public void paintName(Graphics g) => throw new NotImplementedException();
    public void paintNameText(Graphics g, GameFont font, int x, int y, GameFont? borderFont) => throw new NotImplementedException();
    public void paintHpBar(Graphics g, int x, int y) => throw new NotImplementedException();
    public void paintSkillHits(Graphics g) => throw new NotImplementedException();
    public void paintEffectsBack(Graphics g) => throw new NotImplementedException();
    public void paintEffectsHigh(Graphics g) => throw new NotImplementedException();
    public void paintEffectsFront(Graphics g) => throw new NotImplementedException();
    public void paintWaypointArrow(Graphics g) => throw new NotImplementedException();
}
