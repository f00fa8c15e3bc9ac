namespace Vorlan;

/// <summary>What the own character does with people and things that it doesn't fight: talk, pick up, offer what can be done together.</summary>
public partial class GameScreen
{
    private const int talkPauseTicks = 50;
    private const int talkDistance = 60;
    private const int pickUpDistance = 40;

    /// <summary>Whom the player spoke to last. The answer may take longer than the player marks somebody else.</summary>
    public static ref Npc? askedNpc => ref MapState.now.askedNpc;

    /// <summary>The player whom the panel's commands are about.</summary>
    private Char? commandsTarget;

    /// <summary>Number of the own quest; a player without one has the first quests behind.</summary>
    private static int questNumber => Char.myChar().currentTask?.taskId ?? int.MaxValue;

    /// <summary>Beans and skills come with the second task.</summary>
    private static bool hasFightButtons => questNumber != 0;

    /// <summary>Goes to a player who can't be attacked, and offers what can be done together.</summary>
    private void meet(Char me, Char player, int dx, int dy)
    {
        if (dx >= talkDistance || dy >= pickUpDistance)
        {
            approach(me, player.cx - me.dir * (20 + Util.random(20)), player.cy);
            return;
        }
        buildCharacterCommands(player);
        if (!GameView.isTouch && player.charId >= 0 && MapTiles.mapId is not (51 or 52) && promptBar == null) viewPlayer(player);
    }

    private void talkTo(Char me, Npc npc)
    {
        if (npc.isHidden || npc.actionStatus == Char.STATUS_HIDDEN || npc.template == null) return;
        me.dir = me.cx < npc.cx ? 1 : -1;
        npc.dir = -me.dir;
        if (Math.Abs(me.cy - npc.cy) > 40) me.cy = npc.cy - 40;
        if (Math.Abs(me.cx - npc.cx) >= talkDistance)
        {
            // At the own height the way would end at the foot of the step on which somebody stands.
            approach(me, npc.cx - me.dir * (20 + Util.random(20)), Math.Min(me.cy, npc.cy));
            return;
        }
        GameView.forgetKeys();
        if (attackCooldown != 0 || isSilentInTutorial(npc.template.id)) return;
        attackCooldown = talkPauseTicks;
        InfoDialog.showWait();
        RequestService.getInstance().sendCharMove();
        RequestService.getInstance().requestMenuFromNpc(npc.template.id);
        askedNpc = npc;
    }

    /// <summary>Two people have nothing to say until the first quest has come to them.</summary>
    private static bool isSilentInTutorial(int npcTemplateId)
    {
        int step = Char.myChar().currentTask?.stepIndex ?? 0;
        return questNumber == 0 && ((step <= 3 && npcTemplateId == 4) || (step <= 2 && npcTemplateId == 3));
    }

    /// <summary>Picks up the item in focus, or walks to it.</summary>
    public void pickUpFocusedItem()
    {
        var me = Char.myChar();
        ItemMap? item = me.itemFocus;
        if (item == null) return;
        me.dir = me.cx < item.x ? 1 : -1;
        if (Math.Abs(me.cx - item.x) > pickUpDistance || Math.Abs(me.cy - item.y) >= pickUpDistance)
        {
            approach(me, item.x, item.y);
            return;
        }
        forgetKeys();
        if (item.isAskedFirst) askPickItem();
        else RequestService.getInstance().pickItemOnMap(item.id);
    }

    /// <summary>Fills the panel's command list with what can be done together with another player.</summary>
    public void buildCharacterCommands(Char character)
    {
        autoAttack = 0;
        GameView.clearKeyHold();
        var me = Char.myChar();
        ObjectList<Command> commands = GameView.panel.viewCommands;
        if (character.charId < 0 || me.charId < 0 || (commands.size() > 0 && character == commandsTarget)) return;
        commands.removeAllElements();
        commandsTarget = character;
        bool isAlive = character.actionStatus != Char.STATUS_DEAD;
        if (questNumber > 1)
        {
            commands.addElement(new Command(TextTable.makeFriend, ScreenAction.addFriend, character));
            commands.addElement(new Command(TextTable.trade, ScreenAction.inviteToTrade, character));
        }
        if (me.clan != null && me.clanRole <= 1 && character.clanId == -1)
        {
            commands.addElement(new Command(TextTable.playerActions[4], ScreenAction.inviteToClan, character));
        }
        if (!character.isDead() && questNumber > 13)
        {
            commands.addElement(new Command(TextTable.playerActions[0], ScreenAction.inviteToDuel, character));
        }
        if (isAlive && me.clan != null && character.clanId == me.clan.id && questNumber > 13)
        {
            commands.addElement(new Command(TextTable.playerActions[1], ScreenAction.inviteToPractice, character));
        }
        addFriendlySkills(me, character, commands);
    }

    /// <summary>Skills that may also be used on friends.</summary>
    private static void addFriendlySkills(Char me, Char character, ObjectList<Command> commands)
    {
        if (me.charClass == null) return;
        foreach (SkillTemplate template in me.charClass.skillTemplates)
        {
            if (template.isType2() && me.getSkill(template) is { level: > 0 } skill)
            {
                commands.addElement(new Command(template.name, ScreenAction.useSkill, (character, skill)));
            }
        }
    }
}
