namespace Vorlan;

public partial class GameView
{
    public static readonly bool[] keyPressed = new bool[30];
    public static readonly bool[] keyReleased = new bool[30];
    public static readonly bool[] keyHold = new bool[30];
    public static int lastKeyChar;
    public static long lastKeyTime;
    public static bool isPointerDown;
    public static bool isPointerClick;
    public static bool isPointerJustRelease;
    public static bool isPointerMove;
    public static int pointerX;
    public static int pointerY;
    public static int pointerDownX;
    public static int pointerDownY;
    public static bool pointerPressedFlag;
    public static readonly ScreenPoint?[] pointerTrail = new ScreenPoint?[4];
    public static int pointerTrailIndex;
    public static int mouseX;
    public static int mouseY;
    public static int wheelDelta;
    public static void onPointerPressed(int x, int y) => throw new NotImplementedException();
    public static void onPointerDragged(int x, int y) => throw new NotImplementedException();
    public static void onPointerReleased(int x, int y) => throw new NotImplementedException();
    public static void onMouseMoved(int x, int y) => throw new NotImplementedException();
    public static void onMouseWheel(int value) => throw new NotImplementedException();
    public static void onKeyPressed(int key) => throw new NotImplementedException();
    public static void onKeyReleased(int key) => throw new NotImplementedException();
    public static void onTextInput(string text) => throw new NotImplementedException();
    public static void releaseAll() => throw new NotImplementedException();
    public static void clearKeyPressed() => throw new NotImplementedException();
    public static void clearKeyHold() => throw new NotImplementedException();
    public static void clearAllPointerEvent() => throw new NotImplementedException();
    public static bool isPointerHoldIn(int x, int y, int w, int h) => throw new NotImplementedException();
    public static bool isPointerClickIn(int x, int y, int w, int h) => throw new NotImplementedException();
    public static bool isMouseIn(int x, int y, int w, int h) => throw new NotImplementedException();
    public static void applyKeyPress(int key) => throw new NotImplementedException();
    public static void applyKeyRelease(int key) => throw new NotImplementedException();
}
