namespace Vorlan;

public partial class GamePanel
{
    public SpeechBubble? infoBubble;
    public int infoIconId = -1;
    public Char? infoChar;
    public int[]? infoCharParts;
    public void showItemDetail(Item item) => throw new NotImplementedException();
    public void showPlayerEntryDetail(TimedNotice entry) => throw new NotImplementedException();
    public void layoutDetailBox(SpeechBubble box, string text) => throw new NotImplementedException();
    public GameFont getFontForColorCode(int code) => throw new NotImplementedException();
    public int computeCompareValue(Item? item) => throw new NotImplementedException();
    public void paintInfoBubble(Graphics g) => throw new NotImplementedException();
}
