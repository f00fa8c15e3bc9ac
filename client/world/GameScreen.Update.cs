namespace Vorlan;

public partial class GameScreen
{
    public static bool cameraFrozen;
    public static int cameraStepX;
    public static int cameraStepY;
    public static int cameraFractionX;
    public static int cameraFractionY;
    public int specialModeLimitY;
    public long shownHp;
    public long shownMp;
    public bool hpHold;
    public int hpHoldTicks;
    public bool mpHold;
    public int mpHoldTicks;
    public int usedSkillSlots;
    public int attackCooldown;
    public static long moveSampleStart;
    public static long moveSampleEnd;
    public override void update() => throw new NotImplementedException();
    public static void updateCamera() => throw new NotImplementedException();
    public void updateDigitRoll() => throw new NotImplementedException();
    public static void updateFlyingTexts() => throw new NotImplementedException();
    public static void updateMarkers() => throw new NotImplementedException();
    public void updateTapMarker() => throw new NotImplementedException();
    public void updateNotice() => throw new NotImplementedException();
    public static void purgeImageCache() => throw new NotImplementedException();
}
