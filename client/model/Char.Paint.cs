namespace Vorlan;

public partial class Char
{
    public bool isHidden;
    public int idleFrameIndex;
    public FrameImage? hatBackImage;
    public FrameImage? hatBackSideImage;
    public FrameImage? hatFrontImage;
    public FrameImage? hatFrontSideImage;
    public virtual void paint(Graphics g) => throw new NotImplementedException();
    public void paintCharBody(Graphics g, int x, int y, int dir, int frame, bool withBag) => throw new NotImplementedException();
    public void paintBodyPlain(Graphics g) => throw new NotImplementedException();
    public void paintSkillPose(Graphics g) => throw new NotImplementedException();
    public void paintBag(Graphics g, short[] frames, int x, int y, int dir, bool animate) => throw new NotImplementedException();
    public void paintHatBack(Graphics g, int frame, int bodyY) => throw new NotImplementedException();
    public void paintHatFront(Graphics g, int frame, int bodyY) => throw new NotImplementedException();
    public void paintRedEye(Graphics g, int x, int y, int transform, int anchor) => throw new NotImplementedException();
    public void paintFlagIcon(Graphics g) => throw new NotImplementedException();
    public void paintShadow(Graphics g) => throw new NotImplementedException();
    public void paintHeadAt(Graphics g, int x, int y, int transform) => throw new NotImplementedException();
    public void paintHeadIcon(Graphics g, int x, int y, bool mirrored) => throw new NotImplementedException();
}
