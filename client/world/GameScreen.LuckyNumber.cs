/*
 * Shows a number whose digits spin and come to rest from left to right. startDigitRoll fills the
 * arrays, which share one index per digit, and makes rollEndTicks nonzero; after that each call of
 * updateDigitRoll is one tick of the roll, and paintLuckyNumber draws what rollShown holds. The
 * digits spin together, but settleDigit brakes just the one at rollIndex. Once the last has
 * stopped or the time is up, endRollTick counts rollEndTicks down and hands out the caption.
 */
namespace Vorlan;

/// <summary>The lucky number: digits that roll and settle one after the other. It shows until rollEndTicks is 0.</summary>
public partial class GameScreen
{
    private const int luckyBoxX = 20;
    private const int luckyBoxWidth = 95;
    private const int rollStartTicks = 100;
    private const int slowestRollDelay = 15;
    private const int rollLimitSeconds = 20;

    // One entry a digit.

    public int[] rollTarget = [];
    public int[] rollShown = [];
    public int[] rollDelay = [];
    public int[] rollCount = [];
    public int[] rollExtra = [];
    public int rollIndex;
    public int rollEndTicks;
    public string rollCaption = "";
    public static ref long rollSecondMark => ref LoginState.now.rollSecondMark;
    public static ref int rollSeconds => ref LoginState.now.rollSeconds;

    /// <summary>Rolls digits that settle one after the other; the caption follows as a notice.</summary>
    public void startDigitRoll(string digits, string caption)
    {
        rollTarget = new int[digits.Length];
        rollShown = new int[digits.Length];
        rollDelay = new int[digits.Length];
        rollCount = new int[digits.Length];
        rollExtra = new int[digits.Length];
        // Ends at the first character that is no digit; the entries from there on keep 0 as
        // target, shown digit and delay. An empty text leaves no entries, so the first update goes
        // straight to the countdown.
        for (int i = 0; i < digits.Length && char.IsAsciiDigit(digits[i]); i++)
        {
            rollTarget[i] = digits[i] - '0';
            rollShown[i] = Util.randomRange(0, 10);
            rollDelay[i] = 1;
        }
        rollCaption = caption;
        rollIndex = 0;
        rollEndTicks = rollStartTicks;
        rollSeconds = 0;
        rollSecondMark = SystemUtils.currentTimeMillis();
    }

    /// <summary>Rolls the digits of the lucky number, each slower and slower until it stops at its target.</summary>
    public void updateDigitRoll()
    {
        if (rollEndTicks == 0) return;
        long now = SystemUtils.currentTimeMillis();
        if (now - rollSecondMark > 1000)
        {
            rollSecondMark = now;
            rollSeconds++;
        }
        // A second is counted after more than 1000 ms, and the 21st ends the roll: the targets are
        // shown at once, whatever is still spinning.
        if (rollSeconds > rollLimitSeconds)
        {
            rollTarget.CopyTo(rollShown, 0);
            endRollTick();
            return;
        }
        if (rollIndex >= rollTarget.Length)
        {
            endRollTick();
            return;
        }
        // Must come before the loop: a digit that settles now gets the delay -1 and is skipped
        // below, else it could still roll past its target.
        settleDigit(rollIndex);
        for (int i = 0; i < rollShown.Length; i++)
        {
            // A delay of 1 changes the digit every 2nd tick, 15 every 16th, and 15 with the extra
            // 10 every 26th.
            if (rollDelay[i] != -1 && ++rollCount[i] > rollDelay[i] + rollExtra[i])
            {
                rollCount[i] = 0;
                rollShown[i] = rollShown[i] >= 9 ? 0 : rollShown[i] + 1;
            }
        }
    }

    private void settleDigit(int digit)
    {
        if (rollDelay[digit] == slowestRollDelay)
        {
            if (rollTarget[digit] == rollShown[digit] + 1) rollExtra[digit] = 10;
            if (rollTarget[digit] == rollShown[digit])
            {
                rollDelay[digit] = -1;
                rollIndex++;
            }
        }
        else if (GameView.gameTick % 5 == 0)
        {
            // One step every five game ticks, so braking from 1 to 15 takes 14 steps, about 70
            // ticks.
            rollDelay[digit]++;
        }
    }

    /// <summary>Lets the settled digits stand for a while, then tells what they mean.</summary>
    private void endRollTick()
    {
        if (--rollEndTicks == 0) mainTicker.addInfo(rollCaption);
    }

    public void paintLuckyNumber(Graphics g)
    {
        if (rollEndTicks == 0) return;
        const int centre = 68;
        PopUp.paintPopupFrame(g, luckyBoxX, 45, luckyBoxWidth, 35, white, imageFrame: false);
        GameFont.tahoma7bBrown.drawStringFit(g, TextTable.luckyNumberResults, centre, 50, GameFont.CENTER, luckyBoxWidth - 10);
        GameFont.tahoma7bBrown.drawString(g, string.Join(' ', rollShown) + " ", centre, 65, GameFont.CENTER);
    }
}
