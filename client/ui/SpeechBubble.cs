namespace Vorlan;

public class SpeechBubble : MapEffectBase, ActionListener
{
    public const int glowThreshold = 7;
    public static long nowTime;
    public static long lastCountdownTime;
    public static SpeechBubble? pagedBubble;
    public static SpeechBubble? scrollBubble;
    public static string? pendingText;
    public static Npc? pendingNpc;
    public static Scroll? scroller;
    public static bool hidesTicker;
    public static int inputLock;
    public static int scrollY;
    public int wrapWidth = 100;
    public int duration;
    public int slideOffset;
    public string[] lines = [];
    public int x;
    public int y;
    public int h;
    public int maxScroll;
    public Npc? npc;
    public int pageIndex;
    public string[] pages = [];
    public Command? centreCommand;
    public Command? leftCommand;
    public Command? rightCommand;
    public sbyte starsFilled;
    public sbyte starsTotal;
    public int countdownValue;
    public int textShift;
    public int iconId;
    public bool isScrollable;
    public int lastDragY;
    public bool isMarked;
    public static SpeechBubble createBubble(string text, int duration, Npc? npc) => throw new NotImplementedException();
    public static SpeechBubble createBubbleWithIcon(string text, int duration, Npc? npc, int iconId) => throw new NotImplementedException();
    public static void startPagedBubble(string text, int duration, Npc? npc) => throw new NotImplementedException();
    public static void startScrollBubble(string text, int duration, Npc npc) => throw new NotImplementedException();
    public static void queueNpcBubble(string text, Npc? npc) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public void updateKey() => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
    public void paintLines(Graphics g, int scrollY) => throw new NotImplementedException();
    public void scrollBy(int lines) => throw new NotImplementedException();
}
