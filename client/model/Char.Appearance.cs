namespace Vorlan;

public partial class Char
{
    public int animTicks;
    public bool wearsMount;
    public short mountPartId = -1;
    public bool mountStyleA;
    public bool mountStyleB;
    public bool mountStyleC;
    public bool isMountCalled;
    public bool isMountRiding;
    public bool isMountLeaving;
    public int mountX;
    public int mountY;
    public int mountOffsetX;
    public int mountOffsetY;
    public int mountDir;
    public int mountKind;
    public int mountOwnerId;
    public int mountSpeed;
    public readonly sbyte[] mountFrames = [0, 0, 1, 1, 2, 2, 1, 1];
    public int mountFrameIndex;
    public int mountTicks;
    public int mountCheckX;
    public int mountCheckDistance;
    public void setDefaultBody() => throw new NotImplementedException();
    public void setDefaultLeg() => throw new NotImplementedException();
    public void setDefaultBodyAndLeg() => throw new NotImplementedException();
    public void setDefaultExtraPart() => throw new NotImplementedException();
    public void savePartsAsPending() => throw new NotImplementedException();
    public void applyPendingParts() => throw new NotImplementedException();
    public bool isAnimatedHead(int id) => throw new NotImplementedException();
    public int getAnimatedHead(int id) => throw new NotImplementedException();
    public void updateAnimatedHead() => throw new NotImplementedException();
    public int findAvatarId(int headId) => throw new NotImplementedException();
    public string getRaceText() => throw new NotImplementedException();
    public bool checkMount() => throw new NotImplementedException();
    public bool hasBodyItemType6() => throw new NotImplementedException();
    public void checkMountCall() => throw new NotImplementedException();
    public void setMount(int ownerId, int dir, int race) => throw new NotImplementedException();
    public void updateMount() => throw new NotImplementedException();
}
