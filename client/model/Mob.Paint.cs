/*
 * Draws a monster from back to front: shadow, then body or held icon, then the health gauge if the
 * player has it in focus. The frame shown is the one nextFrame last chose. Body, icon and gauge
 * depend on isInView, which also requires a loaded picture, so paintBody gets data that isn't
 * null.
 */
namespace Vorlan;

/// <summary>How a monster is drawn.</summary>
public partial class Mob
{
    private const int gaugeWidth = 9;
    private const int gaugeHeight = 6;
    private const int gaugeLastRow = 9;
    private const int viewMarginBelow = 30;

    /// <summary>
    /// Skips one tick in three while blinkTicks lasts, which makes the dead body flicker.
    /// </summary>
    private bool isBlinkedOut => status == STATUS_DEAD && blinkTicks > 0 && GameView.gameTick % 3 == 0;

    public virtual void paint(Graphics g)
    {
        // Stands before the view check, so the shadow stays while the body blinks; GroundShadow
        // skips it when off screen.
        if (hasShadow && status != STATUS_GONE) paintShadow(g);
        if (!isInView() || isBlinkedOut) return;
        if (isHeld)
        {
            SmallImageCache.drawSmallImage(g, heldIconId, x, y + GameView.groundOffset + bodyOffsetY - 14, Graphics.TRANSFORM_NONE, StaticTables.CENTER);
        }
        else
        {
            paintBody(g, getTemplate()!.data!);
        }
        if (Char.myCharInstance?.mobFocus == this && status != STATUS_DEAD && hp > 0) paintGauge(g);
    }

    /// <summary>Moves the body, for one frame.</summary>
    public void shift(int dx, int dy)
    {
        x += dx;
        y += dy;
    }

    public bool isInView() =>
        status != STATUS_GONE
        && x >= GameScreen.cameraX && x <= GameScreen.cameraX + GameScreen.viewWidth
        && y >= GameScreen.cameraY && y <= GameScreen.cameraY + GameScreen.viewHeight + viewMarginBelow
        && getTemplate()?.data?.image != null;

    public void paintShadow(Graphics g) =>
        GroundShadow.paint(g, MapTiles.shadowImage, GroundShadow.follow(motion, shadowX, shadowY), shadowY, shadowY);

    /// <summary>Draws the current frame. Effect data takes the ground offset off again, so it is added here.</summary>
    protected void paintBody(Graphics g, EffectData data) =>
        data.paint(g, frame, x, y + GameView.groundOffset + bodyOffsetY, dir == 1 ? 0 : 1, 2);

    private void paintGauge(Graphics g)
    {
        int tenths = (int)(hp * 10 / Math.Max(maxHp, 1));
        // Row 0 is full, row 9 nearly empty: 55 of 100 hp gives 5 tenths, row 5; under a tenth
        // still gives row 9.
        int row = gaugeLastRow - Math.Clamp(tenths - 1, 0, gaugeLastRow);
        g.drawRegion(imgHpSmall, 0, row * gaugeHeight, gaugeWidth, gaugeHeight, Graphics.TRANSFORM_NONE, x, y - h - 5, StaticTables.CENTER);
    }
}
