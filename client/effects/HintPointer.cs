namespace Vorlan;

public static class HintPointer
{
    public static int x;
    public static int y;
    public static bool inMap;
    public static int mirrored;
    public static bool shown;
    public static bool edgeArrow;
    public static int tapMode;
    public static int bounceTicks;
    public static bool pressing;
    public static bool pressed;
    public static bool visitedTask2;
    public static bool visitedTask3;
    public static bool doneTask2;
    public static void update() => throw new NotImplementedException();
    public static void paint(Graphics g) => throw new NotImplementedException();
    public static bool isTaskStep(int taskId, int stepIndex) => throw new NotImplementedException();
    public static void locate() => throw new NotImplementedException();
    public static void pointAtQuestNpc() => throw new NotImplementedException();
    public static void pointAtPopup(int index) => throw new NotImplementedException();
    public static void pointAtMob() => throw new NotImplementedException();
    public static bool pointAtOwnItem() => throw new NotImplementedException();
    public static void paintEdgeArrow(Graphics g) => throw new NotImplementedException();
}
