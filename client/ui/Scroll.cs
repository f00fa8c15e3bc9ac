namespace Vorlan;

public class Scroll
{
    public int targetX;
    public int targetY;
    public int scrollX;
    public int scrollY;
    public int remainderX;
    public int remainderY;
    public int x;
    public int y;
    public int width;
    public int height;
    public int limitX;
    public int limitY;
    public int holdTicks;
    public int pressPos;
    public readonly int[] lastPos = new int[3];
    public bool pressed;
    public bool wasScrolling;
    public int speed;
    public int selected;
    public int itemSize;
    public int itemCount;
    public int columns;
    public bool vertical = true;
    public void setStyle(int itemCount, int itemSize, int x, int y, int width, int height, bool vertical, int columns) => throw new NotImplementedException();
    public void setSelect(int pos) => throw new NotImplementedException();
    public void clear() => throw new NotImplementedException();
    public ScrollResult updateKey() => throw new NotImplementedException();
    public void updateScroll() => throw new NotImplementedException();
}

public class ScrollResult
{
    public bool pressed;
    public int selected = -1;
    public bool finished;
}
