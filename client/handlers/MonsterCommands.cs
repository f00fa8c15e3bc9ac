namespace Vorlan;

public partial class Controller
{
    private void handleMobRevival(Message msg) => throw new NotImplementedException();
    private void handleMobDeath(Message msg) => throw new NotImplementedException();
    private void handleMobAttacksOwn(Message msg) => throw new NotImplementedException();
    private void handleMobAttacksOther(Message msg) => throw new NotImplementedException();
    private void handleMobHit(Message msg) => throw new NotImplementedException();
    private void handleMobMiss(Message msg) => throw new NotImplementedException();
    private void handleMobRemoval(Message msg) => throw new NotImplementedException();
    private void handleMobSuperLevel(Message msg) => throw new NotImplementedException();
    private void handleNpcVisibility(Message msg) => throw new NotImplementedException();
    private void handleSummonedMob(Message msg) => throw new NotImplementedException();
    private void addSummonedMob(DataReader reader) => throw new NotImplementedException();
    private void sendSummonedMob(DataReader reader) => throw new NotImplementedException();
    private void attackCharByMob(DataReader reader) => throw new NotImplementedException();
    private void hitMobBySummonedMob(DataReader reader) => throw new NotImplementedException();
    private void hitMobBySkill(DataReader reader) => throw new NotImplementedException();
    private void killSummonedMob(DataReader reader) => throw new NotImplementedException();
    private void removeSummonedMob(DataReader reader) => throw new NotImplementedException();
    private void showMobHit(Mob mob, long hp, long damage) => throw new NotImplementedException();
    private void handleSummonedMobAttack(Message msg) => throw new NotImplementedException();
    private void handleMobFlag1(Message msg) => throw new NotImplementedException();
    private void handleMobFrozen(Message msg) => throw new NotImplementedException();
    private void handleMobHold(Message msg) => throw new NotImplementedException();
    private void handleBadges(Message msg) => throw new NotImplementedException();
    private void readBadgeAnimations(DataReader reader) => throw new NotImplementedException();
    private void setBadge(DataReader reader, bool on) => throw new NotImplementedException();
    private void handleMobRooted2(Message msg) => throw new NotImplementedException();
}
