namespace Vorlan;

public partial class GameScreen
{
    public long lastTapTime;
    public bool lastTapHitObject;
    public bool dragging;
    public bool dragMoved;
    public int dragStartX;
    public int dragStartY;
    public int dragLastX;
    public int dragLastY;
    public int dragTicks;
    public static bool viewLocked;
    public long lastFireTime;
    public int hoverSkillSlot = -1;
    public int selectedSkillSlot = -1;
    public static int skillBarHintState;
    public int autoPanelFlashTicks;
    public bool autoPanelFlash;
    public static Image? captchaImage;
    public string captchaKeys = "";
    public int[] captchaKeyState = [];
    public string captchaInput = "";
    public static int captchaKeyWidth;
    public override void updateKey() => throw new NotImplementedException();
    public override void keyPress(int key) => throw new NotImplementedException();
    public bool isActionBlocked() => throw new NotImplementedException();
    public bool isTouchHudBlocked() => throw new NotImplementedException();
    public void handleTouchHud() => throw new NotImplementedException();
    public void updateHover() => throw new NotImplementedException();
    public void handleTouchButtons() => throw new NotImplementedException();
    public void handleCaptchaPad() => throw new NotImplementedException();
    public void handleFireKey() => throw new NotImplementedException();
    public void handleMapPointer() => throw new NotImplementedException();
    public void handleViewDrag() => throw new NotImplementedException();
    public void jump(int vx) => throw new NotImplementedException();
    public void flyUp() => throw new NotImplementedException();
}
