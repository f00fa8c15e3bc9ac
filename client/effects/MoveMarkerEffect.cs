/*
 * Marks a spot on the map with one of two arrow images, which load on first use and are shared by
 * the markers; update takes a marker off the list once the clock has passed its end time.
 */
namespace Vorlan;

/// <summary>An arrow on the ground that shows a place for a while.</summary>
public class MoveMarkerEffect : MapEffectBase
{
    private static Image? firstImage;
    private static Image? secondImage;

    public int x;
    public int y;

    /// <summary>Milliseconds.</summary>
    public long endTime;

    public bool useImage1;

    public static Image? image1 => firstImage ??= GameView.loadImage("/mainImage/myTexture2dmove-1.png");

    public static Image? image3 => secondImage ??= GameView.loadImage("/mainImage/myTexture2dmove-3.png");

    public override void update()
    {
        // The clock has to be past endTime, so a marker still shows in that very millisecond.
        if (SystemUtils.currentTimeMillis() > endTime) markerEffects.removeElement(this);
    }

    public override void paint(Graphics g)
    {
        Image? image = useImage1 ? image1 : image3;
        GroundShadow.paint(g, image, x, y, y - Graphics.getImageHeight(image) / 2);
    }
}
