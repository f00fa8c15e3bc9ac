namespace Vorlan;

/// <summary>What the add-on does on each tick, while it is switched on.</summary>
public partial class AutoPlayPanel
{
    private const int reviveTicks = 20;

    public bool autoRevive;
    public bool targetLock;
    public int lockedCharId;

    /// <summary>Runs the hub's jobs that are on, then those of all other parts. One that fails doesn't keep the others or the game from going on.</summary>
    public void update()
    {
        // In the moment between a lost link and the front screen.
        if (Char.myChar().name.Length == 0) return;
        runWhile(autoStar, "star upgrade", static hub => hub.updateAutoStar());
        runWhile(autoAbility, "ability", static hub => hub.updateAutoAbility());
        runWhile(autoRevive, "revive", static hub => hub.updateAutoRevive());
        runWhile(showPlayerList, "player list", static hub => hub.listPlayers());
        runWhile(targetLock, "target lock", static hub => hub.lockOnChar(hub.lockedCharId));
        runWhile(keeperHpBefore != 0, "orb keeper", static hub => hub.awaitBallKeeper());
        AddOnJobs.update();
    }

    private void runWhile(bool isOn, string name, Action<AutoPlayPanel> job)
    {
        if (!isOn) return;
        try
        {
            job(this);
        }
        catch (Exception failure)
        {
            DebugLog.failure("Add-on, " + name + ": ", failure);
        }
    }

    /// <summary>Asks to revive the own character and lets it stand up at once.</summary>
    public void updateAutoRevive()
    {
        var me = Char.myChar();
        if (!me.reviveOffered || me.hp > 0 || me.getTotalGems() <= 0 || !AddOn.isTick(reviveTicks)) return;
        RequestService.getInstance().requestRevive();
        me.revive();
        me.vx = 0;
        me.vy = 0;
    }

    private void listPlayers()
    {
        playerList.removeAllElements();
        foreach (Char other in GameScreen.chars.items)
        {
            if (isListed(other)) playerList.addElement(other);
        }
        groupPlayersByClan();
    }

    /// <summary>Puts players with the same clan tag side by side, each group at the place of its first player.</summary>
    public void groupPlayersByClan()
    {
        List<Char> players = playerList.items;
        if (players.Count < 3) return;
        for (int first = 0; first < players.Count - 1; first++)
        {
            string tag = players[first].getClanTag();
            int next = first + 1;
            for (int i = next; i < players.Count; i++)
            {
                if (players[i].getClanTag() == tag)
                {
                    Char member = players[i];
                    players.RemoveAt(i);
                    players.Insert(next++, member);
                }
            }
            first = next - 1;
        }
    }
}
