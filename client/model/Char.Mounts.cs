namespace Vorlan;

public partial class Char
{
    public int auraFrame;
    public bool auraFlag1;
    public bool auraFlag2;
    public long auraShowTime;
    public FrameImage? setEffect0;
    public FrameImage? setEffect1;
    public void paintMountBack(Graphics g) => throw new NotImplementedException();
    public void paintMountFront(Graphics g) => throw new NotImplementedException();
    public void paintPowerAuraBack(Graphics g) => throw new NotImplementedException();
    public void paintPowerAuraFront(Graphics g) => throw new NotImplementedException();
    public void paintAuraBack(Graphics g) => throw new NotImplementedException();
    public void paintAuraFront(Graphics g) => throw new NotImplementedException();
    public void paintSetEffectBack(Graphics g) => throw new NotImplementedException();
    public void paintSetEffectFront(Graphics g) => throw new NotImplementedException();
}
