namespace Vorlan;

/// <summary>Text labels.</summary>
public partial class Graphics
{
    /// <summary>Draws one line of text whose label's top is y. The style says what x stands for.</summary>
    public void drawTextLabel(string text, int x, int y, in LabelStyle style) => drawLabel(text, toScreenX(x), toScreenY(y), style);

    /// <summary>As drawTextLabel, with the room that the text may take, in window pixels.</summary>
    public void drawTextLabelSized(string text, int x, int y, LabelStyle style, int width)
    {
        style.squeeze = Math.Min(1, width / style.font.measureWidth(text));
        drawTextLabel(text, x, y, style);
    }

    private void drawLabel(string text, int x, int y, in LabelStyle style)
    {
        if (text.Length == 0 || !applyClip()) return;
        float squeeze = style.squeeze == 0 ? 1 : style.squeeze;
        float left = x;
        if (style.align != GameFont.LEFT)
        {
            int width = (int)(style.font.measureWidth(text) * squeeze);
            left = style.align == GameFont.RIGHT ? x - width : x - width / 2;
        }
        int seenFrom = clipActive ? clipX + (translated ? clipTranslateX : 0) : 0;
        int seenTo = clipActive ? seenFrom + clipWidth : Host.windowWidth;
        if (style.outline > 0) style.font.draw(Host.renderer, text, left, y, style.outlineColor, seenFrom, seenTo, style.outline, squeeze);
        style.font.draw(Host.renderer, text, left, y, style.color, seenFrom, seenTo, 0, squeeze);
    }
}
