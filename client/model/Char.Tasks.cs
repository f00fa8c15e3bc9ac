namespace Vorlan;

public partial class Char
{
    public int summonedMobTicks;
    public string[] levelNames = [];
    public int redEyeFrameIndex;
    public int[] redEyeFrames = [-1, -1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, -1, -1];
    public readonly int[] redEyeFramesA = [-1, -1, -1, -1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, -1, -1, -1, -1];
    public readonly int[] redEyeFramesB = [-1, -1, -1, -1, 0, 0, 1, 1, 1, 0, 0, 1, 1, 1, 0, 0, 1, 1, 1, -1, -1, -1, -1];
    public long redEyeSwitchTime;
    public static void updateTaskText(bool showInTicker) => throw new NotImplementedException();
    public void clearTaskAndNpcMarks() => throw new NotImplementedException();
    public Waypoint? findWaypointHere() => throw new NotImplementedException();
    public Waypoint? findOfflineWaypointHere() => throw new NotImplementedException();
    public void updateGroundPoint() => throw new NotImplementedException();
    public void updateSummonedMob() => throw new NotImplementedException();
    public void updateNameVisible() => throw new NotImplementedException();
    public void updateEyes() => throw new NotImplementedException();
    public void boxSort() => throw new NotImplementedException();
    public string getPowerLevelText() => throw new NotImplementedException();
    public int getAvatarId() => throw new NotImplementedException();
    public bool isFlagKnown(int flag) => throw new NotImplementedException();
    public int getTotalGems() => throw new NotImplementedException();
    public string getClanTag() => throw new NotImplementedException();
    public void setParts(int head, int body, int leg, int bag) => throw new NotImplementedException();
    public void emptyHook() => throw new NotImplementedException();
}
