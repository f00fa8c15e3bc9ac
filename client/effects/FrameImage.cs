namespace Vorlan;

/// <summary>An image whose frames are stacked from top to bottom.</summary>
public class FrameImage
{
    /// <summary>Null when it could not be loaded: nothing is drawn then.</summary>
    public Image? image;

    public int frameWidth;
    public int frameHeight;
    public int frameCount;

    public FrameImage(Image? image, int frameWidth, int frameHeight)
    {
        if (image == null) return;
        this.image = image;
        this.frameWidth = frameWidth;
        this.frameHeight = frameHeight;
        frameCount = frameHeight > 0 ? Math.Max(Graphics.getImageHeight(image) / frameHeight, 1) : 1;
    }

    /// <summary>One of the numbered effect sheets.</summary>
    public FrameImage(int sheetId)
    {
        if (sheetId < 0 || sheetId >= SheetEffect.SHEETS.Length) return;
        image = SheetEffect.getSheetImage(sheetId);
        if (image == null) return;
        (frameWidth, int sheetHeight, frameCount) = SheetEffect.SHEETS[sheetId];
        frameHeight = sheetHeight / frameCount;
    }

    /// <summary>Draws a frame; a number past the end draws the last one.</summary>
    public void drawFrame(int frame, int x, int y, int transform, int anchor, Graphics g)
    {
        if (image == null) return;
        int shown = Math.Min(frame, frameCount - 1);
        g.drawRegion(image, 0, shown * frameHeight, frameWidth, frameHeight, transform, x, y, anchor);
    }
}
