namespace Vorlan;

public class CommandMenu
{
    public bool shown;
    public ObjectList<Command> commands = new();
    public int selected;
    public int x;
    public int y;
    public int entryWidth;
    public int entryHeight;
    public Command leftCommand;
    public Command rightCommand;
    public bool marked;
    public int animTick;
    public int visibleWidth;
    public int holdTicks;
    public int pressX;
    public readonly int[] lastX = new int[3];
    public bool pressed;
    public bool wasScrolling;
    public int waitToPerform;
    public int scrollSpeed;
    public bool performOnClose;
    public bool cancelled;
    public int scrollRemainder;
    public bool closing;
    public static int[] entryY = [];
    public static int scrollTarget;
    public static int scroll;
    public static int scrollLimit;
    public static Image? entryImage;
    public static Image? selectedEntryImage;
    public CommandMenu() => throw new NotImplementedException();
    public static void loadImages() => throw new NotImplementedException();
    public void startAt(ObjectList<Command> commands, int position) => throw new NotImplementedException();
    public void startAtPosition(ObjectList<Command> commands, int x, int y) => throw new NotImplementedException();
    public void startAtMarked(ObjectList<Command> commands, int position) => throw new NotImplementedException();
    public void close() => throw new NotImplementedException();
    public bool isMoving() => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void updateMenuKey() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public void performSelected() => throw new NotImplementedException();
}
