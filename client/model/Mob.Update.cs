namespace Vorlan;

public partial class Mob
{
    public virtual void update() => throw new NotImplementedException();
    public void nextFrame(int[] seq) => throw new NotImplementedException();
    public void loadFrameTable() => throw new NotImplementedException();
    public void updateShadow() => throw new NotImplementedException();
    public void updateAura() => throw new NotImplementedException();
    public void updateStand() => throw new NotImplementedException();
    public void updateMove() => throw new NotImplementedException();
    public void updateAttack() => throw new NotImplementedException();
    public void updateHurt() => throw new NotImplementedException();
}
