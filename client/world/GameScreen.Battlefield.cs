namespace Vorlan;

public partial class GameScreen
{
    public static BattlefieldInfo? battlefieldInfo;
    public void paintBattlefieldBar(Graphics g, int x, int y, int maxWidth) => throw new NotImplementedException();
    public void paintLifePips(Graphics g, int count, int leftLit, int leftX, int rightLit, int rightX, int y) => throw new NotImplementedException();
}
