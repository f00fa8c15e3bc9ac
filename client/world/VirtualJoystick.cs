/*
 * Turns a drag of the pointer into held direction keys. On each update a press inside the area
 * first sets the centre under the finger; after that the drag is measured from there, the knob is
 * moved, and the keys are cleared and held anew in the arrays of GameView. Without a press, update
 * puts the joystick back to its resting place and lets go of the keys. Paint draws only what the
 * last update left. While GameScreen.joystickMode is 0, update and paint do nothing.
 */
namespace Vorlan;

/// <summary>The joystick on the screen of a touch device. It holds the same direction keys that a keyboard would.</summary>
public class VirtualJoystick
{
    public const int radius = 28;
    /// <summary>
    /// Both axes have to stay below this for a drag to be ignored: (4, 4) is, (5, 0) is not.
    /// </summary>
    private const int deadZone = 5;

    public int centerX;
    public int centerY;
    public int knobX;
    public int knobY;
    /// <summary>
    /// The last place worked out on the ring, kept for when the next one can't be used.
    /// </summary>
    public int lastKnobX;
    public int lastKnobY;

    /// <summary>The drag: its vector, length and direction in degrees, 0 to the right and 90 down.</summary>
    public int dx;
    public int dy;
    public int distance;
    public int angle;

    /// <summary>A drag that starts in this area moves the joystick.</summary>
    public int areaLeft;
    public int areaTop;
    public int areaRight;
    public int areaBottom;
    public bool active;

    public bool smallScreen;
    public bool mediumScreen;
    public bool largeScreen;

    public VirtualJoystick()
    {
        // Widths from 300 to 380 are medium. Sizes and area are worked out once, so GameView must
        // know its size before this runs.
        smallScreen = GameView.width < 300;
        largeScreen = GameView.width > 380;
        mediumScreen = !smallScreen && !largeScreen;
        areaTop = GameView.halfHeight / 2;
        // With a halfWidth of 200 a large screen gives 200 / 4 * 3 - 20 = 130. The left edge stays
        // 0.
        areaRight = largeScreen ? GameView.halfWidth / 4 * 3 - 20 : GameView.halfWidth;
        areaBottom = largeScreen ? GameView.height : GameView.height - 80;
    }

    private static bool isOn => GameScreen.joystickMode != 0;

    public bool isActive() => isOn && active;

    public void clearKeys() => GameView.clearKeyHold();

    public void update()
    {
        if (!isOn) return;
        if (!GameView.isPointerDown || GameView.isPointerJustRelease)
        {
            rest();
            return;
        }
        // Tests where the press began, not where the pointer is now, so a drag may leave the area
        // and still steer.
        if (!isInArea(GameView.pointerDownX, GameView.pointerDownY)) return;
        if (!active)
        {
            centerX = knobX = GameView.pointerDownX;
            centerY = knobY = GameView.pointerDownY;
            active = true;
        }

        dx = GameView.pointerX - centerX;
        dy = GameView.pointerY - centerY;
        distance = Util.sqrt(dx * dx + dy * dy);
        // Returns before the keys are cleared: a finger back near the centre keeps the direction
        // held before.
        if (Math.Abs(dx) < deadZone && Math.Abs(dy) < deadZone) return;
        angle = Util.angle(dx, dy);
        moveKnob();
        // Cleared first, or a turn from left to up would hold both. If the pointer jumps, no
        // direction is held after this.
        clearKeys();
        if (isPointerSteady(2)) holdKeys();
    }

    private void rest()
    {
        centerX = knobX = 45;
        centerY = knobY = GameView.height - (largeScreen ? 45 : 90);
        active = false;
        clearKeys();
    }

    /// <summary>The knob follows the pointer, but never leaves the ring.</summary>
    private void moveKnob()
    {
        if (GameView.isPointerHoldIn(centerX - radius, centerY - radius, 2 * radius, 2 * radius))
        {
            knobX = GameView.pointerX;
            knobY = GameView.pointerY;
            return;
        }
        if (distance > 0)
        {
            // Shortens the drag to the radius, multiplying first so that the integer division
            // loses little: (60, 80) has length 100 and becomes (16, 22).
            knobX = centerX + radius * dx / distance;
            knobY = centerY + radius * dy / distance;
            if (Math.Abs(knobX - centerX) <= radius && Math.Abs(knobY - centerY) <= radius)
            {
                lastKnobX = knobX;
                lastKnobY = knobY;
                return;
            }
        }
        knobX = lastKnobX;
        knobY = lastKnobY;
    }

    /// <summary>
    /// Only the upper half has diagonals: a drag to (-10, -10) is at 225 degrees and holds up and
    /// left, one to (-10, 10) is at 135 and holds left alone.
    /// </summary>
    private void holdKeys()
    {
        switch (angle)
        {
            case <= 20 or >= 340 or (>= 41 and <= 69):
                hold(GameKey.right);
                break;
            case >= 70 and <= 110:
                hold(GameKey.down);
                break;
            case >= 111 and <= 200:
                hold(GameKey.left);
                break;
            case >= 201 and <= 249:
                hold(GameKey.up);
                hold(GameKey.left);
                break;
            case >= 250 and <= 290:
                hold(GameKey.up);
                break;
            case >= 291 and <= 339:
                hold(GameKey.up);
                hold(GameKey.right);
                break;
        }
    }

    private static void hold(int key)
    {
        GameView.keyHold[key] = true;
        GameView.keyPressed[key] = true;
    }

    /// <summary>False while the pointer jumps: between two of its last places it moved farther than the threshold both ways.</summary>
    public bool isPointerSteady(int threshold)
    {
        if (!isOn) return false;
        // In a jump the keys follow the pointer however fast it moves.
        if (Char.myChar().actionStatus == Char.STATUS_JUMP) return true;
        var trail = GameView.pointerTrail;
        for (int age = 0; age < 2; age++)
        {
            // The trail is a ring; adding its length keeps the index from going negative. At index
            // 0 and age 0 the earlier place is the last element.
            var point = trail[(GameView.pointerTrailIndex - age + trail.Length) % trail.Length];
            var earlier = trail[(GameView.pointerTrailIndex - age - 1 + trail.Length) % trail.Length];
            if (point == null || earlier == null) continue;
            // Both axes must exceed the threshold, so a quick straight swipe still counts as
            // steady: with 2, a move of (9, 1) passes and (3, 3) does not.
            if (Math.Abs(point.x - earlier.x) > threshold && Math.Abs(point.y - earlier.y) > threshold) return false;
        }
        return true;
    }

    /// <summary>True for touches that belong to the joystick and not to the map.</summary>
    public bool isTouchInArea() =>
        isOn && (isInArea(GameView.pointerX, GameView.pointerY) || GameView.pointerX >= GameView.width - 50);

    private bool isInArea(int x, int y) => x >= areaLeft && x <= areaRight && y >= areaTop && y <= areaBottom;

    public void paint(Graphics g)
    {
        if (!isOn) return;
        g.drawImage(GameScreen.joystickBaseImage, centerX, centerY, Graphics.HCENTER | Graphics.VCENTER);
        g.drawImage(GameScreen.joystickKnobImage, knobX, knobY, Graphics.HCENTER | Graphics.VCENTER);
    }
}
