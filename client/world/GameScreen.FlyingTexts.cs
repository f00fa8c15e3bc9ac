/*
 * A text is one index across nine parallel arrays of the current map state. addFlyingText claims a
 * free slot; updateFlyingTexts moves the text until its travel passes its limit, holds it still
 * until the 25th tick and frees the slot.
 */
namespace Vorlan;

/// <summary>Texts that rise or fall from a point: damage, gains, misses. A travel of -1 is a free slot.</summary>
public partial class GameScreen
{
    /// <summary>
    /// Must equal the length of the arrays: addFlyingText searches flyTravel whole, while the
    /// update visits only this many slots.
    /// </summary>
    public const int flyingTextSlots = 5;
    private const int flyingTextRise = 10;
    private const int flyingTextStep = 5;
    private const int flyingTextNear = 20;
    private const int flyingTextHoldTicks = 25;

    public static ref int[] flyTravel => ref MapState.now.flyTravel;
    public static ref int[] flyLimit => ref MapState.now.flyLimit;
    public static ref int[] flyX => ref MapState.now.flyX;
    public static ref int[] flyY => ref MapState.now.flyY;
    public static ref int[] flyDx => ref MapState.now.flyDx;
    public static ref int[] flyDy => ref MapState.now.flyDy;
    public static ref int[] flyHold => ref MapState.now.flyHold;
    public static ref string[] flyText => ref MapState.now.flyText;
    public static ref int[] flyStyle => ref MapState.now.flyStyle;

    /// <summary>Lets a text fly from a point; when all slots are busy it is dropped.</summary>
    public static void addFlyingText(string text, int x, int y, int dx, int dy, int style)
    {
        int slot = Array.IndexOf(flyTravel, -1);
        if (slot < 0) return;
        flyText[slot] = text;
        flyStyle[slot] = style;
        flyX[slot] = x;
        flyY[slot] = y;
        flyDx[slot] = dx;
        // Only the sign of dy counts: -1 and -30 both rise 5 pixels a tick, and 0 falls. dx is
        // used as given.
        flyDy[slot] = dy < 0 ? -flyingTextStep : flyingTextStep;
        flyTravel[slot] = 0;
        flyHold[slot] = 0;
        flyLimit[slot] = flyingTextRise;
        if (dy >= 0) return;
        // Texts that rise from one place end one above the other.
        for (int other = 0; other < flyingTextSlots; other++)
        {
            if (other == slot || flyTravel[other] == -1 || Math.Abs(x - flyX[other]) > flyingTextNear) continue;
            // Near texts with limits 10 and 20, met in that order, lift the new limit from 10 to
            // 20 and then to 30.
            if (flyLimit[other] == flyLimit[slot]) flyLimit[slot] += flyingTextRise;
        }
    }

    public static void updateFlyingTexts()
    {
        for (int i = 0; i < flyingTextSlots; i++)
        {
            if (flyTravel[i] == -1) continue;
            // The check comes before the step, so a limit of 10 allows three steps, to travel 5,
            // 10 and 15.
            if (flyTravel[i] <= flyLimit[i])
            {
                flyTravel[i] += Math.Abs(flyDy[i]);
                flyX[i] += flyDx[i];
                flyY[i] += flyDy[i];
            }
            else if (++flyHold[i] >= flyingTextHoldTicks)
            {
                flyTravel[i] = -1;
                flyHold[i] = 0;
                flyLimit[i] = 0;
                flyDx[i] = 0;
                flyX[i] = 0;
            }
        }
    }
}
