namespace Vorlan;

/// <summary>Text labels.</summary>
public partial class Graphics
{
    /// <summary>Draws one line of text whose label's top is y. The style says what x stands for.</summary>
    public void drawTextLabel(string text, int x, int y, in LabelStyle style) => drawLabel(text, toScreenX(x), toScreenY(y), style);

    /// <summary>Draws one line in an area that begins at x and is so many window pixels wide: at its start, end or middle.</summary>
    public void drawTextLabelSized(string text, int x, int y, in LabelStyle style, int width)
    {
        int anchor = style.align == GameFont.RIGHT ? width : style.align == GameFont.LEFT ? 0 : width / 2;
        drawLabel(text, toScreenX(x) + anchor, toScreenY(y), style);
    }

    private void drawLabel(string text, int x, int y, in LabelStyle style)
    {
        if (text.Length == 0 || !applyClip()) return;
        float squeeze = style.squeeze == 0 ? 1 : style.squeeze;
        int left = x;
        if (style.align != GameFont.LEFT)
        {
            int width = (int)(style.font.measureWidth(text) * squeeze);
            left = style.align == GameFont.RIGHT ? x - width : x - width / 2;
        }
        if (style.outline > 0 && LineAtlas.tryGet(text, style, out var picture))
        {
            if (picture.page == null) return;
            var box = new System.Drawing.Rectangle(left + picture.offsetX, y + picture.offsetY, picture.area.Width, picture.area.Height);
            Host.renderer.draw(picture.page, picture.area, box, mirror: false, quarterTurns: 0);
            return;
        }
        int seenFrom = clipActive ? clipX + (translated ? clipTranslateX : 0) : 0;
        int seenTo = clipActive ? seenFrom + clipWidth : Host.windowWidth;
        style.draw(Host.renderer, text, left, y, seenFrom, seenTo);
    }
}
