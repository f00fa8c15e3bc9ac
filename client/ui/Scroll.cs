namespace Vorlan;

/// <summary>The scroller behind every list: drag with a rubber band, fling, easing, and selection by tap or long press.</summary>
public class Scroll
{
    private const int dragDistance = 19;
    private const int longHoldTicks = 5;
    private const int usedPress = -1000;
    private const int fullSpeed = 1000;
    /// <summary>Pixels for a step of the wheel, of which a notch has ten.</summary>
    private const int wheelStep = 4;

    private static Scroll? lastUsed;
    private static Scroll? held;
    private static int lastUseTick;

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
    /// <summary>What is selected stays so until the pointer moves or is let go.</summary>
    public bool keepsSelection;

    public void setStyle(int itemCount, int itemSize, int x, int y, int width, int height, bool vertical, int columns)
    {
        this.itemCount = itemCount;
        this.itemSize = itemSize;
        this.x = x;
        this.y = y;
        this.width = width;
        this.height = height;
        this.vertical = vertical;
        this.columns = columns;
        int perRow = Math.Max(1, columns);
        if (vertical) limitY = Math.Max(0, (itemCount + perRow - 1) / perRow * itemSize - height);
        else limitX = Math.Max(0, columns * itemSize - width);
    }

    /// <summary>Glides so that the item at this offset lies in the middle.</summary>
    public void setSelect(int pos)
    {
        if (vertical) targetY = Math.Clamp(pos - (height - itemSize) / 2, 0, limitY);
        else targetX = Math.Clamp(pos - (width - itemSize) / 2, 0, limitX);
    }

    public void clear()
    {
        targetX = targetY = 0;
        scrollX = scrollY = 0;
        remainderX = remainderY = 0;
        width = height = 0;
        limitX = limitY = 0;
        speed = 0;
        letGo();
    }

    /// <summary>Follows the pointer, and tells how it has left the list.</summary>
    public ScrollRelease updateKey()
    {
        lastUsed = this;
        lastUseTick = GameView.gameTick;
        return vertical
            ? follow(GameView.pointerY, y, ref targetY, ref scrollY, limitY)
            : follow(GameView.pointerX, x, ref targetX, ref scrollX, limitX);
    }

    /// <summary>Forgets a press that began in the list.</summary>
    public void letGo()
    {
        pressed = false;
        holdTicks = 0;
    }

    /// <summary>The press was taken away from whatever list it was in, which will hear of no release.</summary>
    public static void letGoHeld()
    {
        held?.letGo();
        held = null;
    }

    /// <summary>Items have moved, and the mark with its own. What lies under a press by now isn't what was meant.</summary>
    public void moveMark(int item)
    {
        selected = item;
        wasScrolling = true;
    }

    private ScrollRelease follow(int pointer, int start, ref int target, ref int current, int limit)
    {
        if (GameView.isPointerDown || GameView.isTapped && !pressed) drag(pointer, start, ref target, ref current, limit);
        return GameView.isPointerJustRelease && pressed ? release(pointer, start, ref target, ref current, limit) : ScrollRelease.None;
    }

    private void drag(int pointer, int start, ref int target, ref int current, int limit)
    {
        if (!pressed)
        {
            if (!GameView.isPressIn(x, y, width, height)) return;
            Array.Fill(lastPos, pointer);
            pressed = true;
            held = this;
            if (!keepsSelection) selected = -1;
            pressPos = pointer;
            wasScrolling = speed != 0;
            speed = 0;
            return;
        }
        holdTicks++;
        if (holdTicks > longHoldTicks && pointer == pressPos && !wasScrolling)
        {
            pressPos = usedPress;
            selected = itemUnderPointer(target + pointer - start);
        }
        int moved = pointer - lastPos[0];
        if (moved != 0) selected = -1;
        lastPos[2] = lastPos[1];
        lastPos[1] = lastPos[0];
        lastPos[0] = pointer;
        bool stretched = current < 0 || current > limit;
        current -= stretched ? moved / 2 : moved;
        target = Math.Clamp(target - moved, 0, limit);
    }

    private ScrollRelease release(int pointer, int start, ref int target, ref int current, int limit)
    {
        ScrollRelease kind = ScrollRelease.Dragged;
        bool dragged = Math.Abs(pointer - lastPos[0]) > dragDistance || Math.Abs(pointer - pressPos) > dragDistance || wasScrolling;
        if (!dragged)
        {
            speed = 0;
            pressPos = usedPress;
            target = Math.Clamp(current, 0, limit);
            selected = itemUnderPointer(current + pointer - start);
            kind = ScrollRelease.Tapped;
        }
        else if (selected == -1 && !wasScrolling)
        {
            if (current < 0) target = 0;
            else if (current > limit) target = limit;
            else speed = flingSpeed(pointer - lastPos[2]);
        }
        else if (selected >= 0 && pressPos == usedPress)
        {
            kind = ScrollRelease.Held;
        }
        letGo();
        GameView.isPointerJustRelease = false;
        return kind;
    }

    private int itemUnderPointer(int offset)
    {
        if (!vertical || columns <= 1) return itemAt(offset, itemSize, vertical ? itemCount : Math.Max(itemCount, columns));
        int row = itemAt(offset, itemSize, itemCount);
        int column = itemAt(targetX + GameView.pointerX - x, itemSize, columns);
        int index = column + columns * row;
        return row >= 0 && column >= 0 && index < itemCount ? index : -1;
    }

    /// <summary>The mouse wheel moves the list that is open and lies under the pointer.</summary>
    public static void turnWheel(int steps)
    {
        if (lastUsed is not { vertical: true } list || !GameView.isJustNow(lastUseTick)) return;
        if (steps == 0 || !GameView.isMouseIn(list.x, list.y, list.width, list.height)) return;
        list.speed = 0;
        list.targetY = Math.Clamp(list.targetY - steps * wheelStep, 0, list.limitY);
    }

    public void updateScroll()
    {
        if (pressed) return;
        if (speed != 0)
        {
            if (vertical) fling(ref targetY, ref scrollY, limitY);
            else fling(ref targetX, ref scrollX, limitX);
        }
        if (scrollX != targetX) ease(ref scrollX, targetX, ref remainderX);
        if (scrollY != targetY) ease(ref scrollY, targetY, ref remainderY);
    }

    private void fling(ref int target, ref int current, int limit)
    {
        target += speed / 100;
        if (target < 0) target = 0;
        else if (target > limit) target = limit;
        else current = target;
        speed = slowDown(speed);
    }

    /// <summary>Covers a quarter of the way and keeps the fraction in sixteenths.</summary>
    public static void ease(ref int current, int target, ref int remainder)
    {
        int step = remainder + 4 * (target - current);
        current += step >> 4;
        remainder = step & 15;
    }

    /// <summary>As ease, twice as fast: for panels that slide in and out.</summary>
    public static void slide(ref int current, int target, ref int remainder)
    {
        int step = remainder + 4 * (target - current);
        current += step >> 3;
        remainder = step & 15;
    }

    /// <summary>The speed after one more tick, in hundredths of a pixel.</summary>
    public static int slowDown(int speed) => Math.Abs(9 * speed) <= 999 ? 0 : 9 * speed / 10;

    /// <summary>The speed with which a list runs on after the pointer's last movement.</summary>
    public static int flingSpeed(int moved) => moved > 10 ? -fullSpeed : moved < -10 ? fullSpeed : 0;

    /// <summary>The item at this offset, or -1 beside the list.</summary>
    public static int itemAt(int offset, int size, int count)
    {
        if (offset < 0 || size <= 0) return -1;
        int index = offset / size;
        return index < count ? index : -1;
    }
}

/// <summary>How the pointer has left a list in this pass.</summary>
public enum ScrollRelease
{
    None,
    Dragged,
    /// <summary>The item under it is selected.</summary>
    Tapped,
    /// <summary>It rested on an item, which has been selected since then.</summary>
    Held,
}
