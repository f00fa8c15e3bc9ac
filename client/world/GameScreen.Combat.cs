namespace Vorlan;

/// <summary>Skills, and what the own character does about its focus.</summary>
public partial class GameScreen
{
    private const int beanPauseMs = 10000;
    private const int talkPauseTicks = Program.ticksPerSecond;
    private const int talkDistance = 60;
    private const int pickUpDistance = 40;
    private const int trailOfStep = 10;
    private const int walkTolerance = 16;

    private static class SkillId
    {
        public const int PICK_UP = 6;
        public const int CLOSE_TO_BODY = 20;
        /// <summary>Skills that the automatic fight leaves to the player.</summary>
        public static readonly sbyte[] notAutomatic = [10, 11, 14, 23, 7];
    }

    /// <summary>The skill last chosen by key or button: a first press chooses a skill, a further one uses it.</summary>
    public Skill? lastSelectedSkill;
    /// <summary>A button has just attacked; the fire key doesn't attack once more in this tick.</summary>
    public bool skillJustUsed;
    public long lastBeanTime;
    /// <summary>The player whom the panel's commands are about.</summary>
    private Char? commandsTarget;

    /// <summary>Number of the own quest; a player without one has the first quests behind.</summary>
    private static int questNumber => Char.myChar().currentTask?.taskId ?? int.MaxValue;

    /// <summary>Chooses the skill of a key or button, or uses it when it was chosen before.</summary>
    public void useSkill(Skill? skill)
    {
        var me = Char.myChar();
        if (skill == null || me.isSkillLocked || isActionBlocked() || questNumber < 2) return;
        Skill? previous = lastSelectedSkill;
        lastSelectedSkill = skill;
        me.currentSkill = skill;
        selectedSkillSlot = -1;
        if (previous != null && previous != skill)
        {
            announceSkill(skill);
            autoAttack = 0;
            return;
        }
        if (skill.template.isType3())
        {
            castSelfSkill(skill);
            return;
        }
        if (previous == null) announceSkill(skill);
        if ((me.charFocus != null || !skill.template.isType2()) && me.canAttackFocus())
        {
            doAttack(forced: true);
            skillJustUsed = true;
        }
    }

    /// <summary>Chooses a skill in the panel and attacks with it at once.</summary>
    public void selectAndUseSkill(Skill? skill)
    {
        if (skill == null || isPeacefulArena()) return;
        if (skill.template.isType3())
        {
            castSelfSkill(skill);
            return;
        }
        selectedSkillSlot = -1;
        announceSkill(skill);
        Char.myChar().currentSkill = skill;
        doAttack(forced: true);
    }

    /// <summary>Uses a skill that needs no target.</summary>
    public void castSelfSkill(Skill? skill)
    {
        if (skill == null || isPeacefulArena() || !hasEnoughMpFor(skill)) return;
        selectedSkillSlot = -1;
        announceSkill(skill);
        var me = Char.myChar();
        me.currentSkill = skill;
        me.useCurrentSkill();
        autoAttack = 0;
    }

    private void announceSkill(Skill skill)
    {
        RequestService.getInstance().selectSkill(skill.template.id);
        resetActionState();
    }

    /// <summary>On these maps only fighters use skills.</summary>
    private static bool isPeacefulArena() => MapTiles.mapId is 112 or 113 && Char.myChar().pkMode == 0;

    /// <summary>Tests the current skill and tells the player what is missing.</summary>
    public bool hasEnoughMpForSkill() => hasEnoughMpFor(Char.myChar().currentSkill);

    private bool hasEnoughMpFor(Skill? skill)
    {
        if (skill != null && Char.myChar().mp < manaCost(skill))
        {
            mainTicker.addInfo(TextTable.notEnoughKi, 0);
            autoAttack = 0;
            return false;
        }
        if (skill != null && isLearnt(skill)) return true;
        GameView.startOkDialog(TextTable.attackSkillNoPoints);
        return false;
    }

    /// <summary>The same test without a word to the player.</summary>
    public bool canUseCurrentSkill() =>
        Char.myChar() is { currentSkill: { } skill } me && me.mp >= manaCost(skill) && isLearnt(skill);

    internal static long manaCost(Skill skill) =>
        skill.template.manaCostKind == 1 ? Char.myChar().maxMp * skill.manaUse / 100 : skill.manaUse;

    private static bool isLearnt(Skill skill) => skill.template.maxLevel < 1 || skill.level != 0;

    /// <summary>Attacks or approaches the focus. Unless forced, an exit under the character goes first.</summary>
    public void doAttack(bool forced)
    {
        var me = Char.myChar();
        if (!forced && (me.mobFocus == null || me.mobFocus.templateId == 0)
            && (me.findOfflineWaypointHere() ?? me.findWaypointHere()) is { } waypoint)
        {
            waypoint.label?.command?.performAction();
            return;
        }
        if ((MapTiles.mapId == fixedNpcMapId && me.npcFocus != null) || me.actionStatus == Char.STATUS_DEAD) return;
        me.vx = 0;
        me.vy = 0;
        if (me.isCurrentSkillType3() && me.canAttackFocus())
        {
            if (hasEnoughMpForSkill()) me.useCurrentSkill();
        }
        else if (checkAttack())
        {
            strike(me);
        }
        if (me.isCurrentSkillType2()) autoAttack = 0;
    }

    private void strike(Char me)
    {
        if (me.isChargingSkill() && me.canAttackFocus())
        {
            if (hasEnoughMpForSkill()) me.tryCharge();
            else me.stopAttack();
            return;
        }
        bool onGround = MapTiles.isTileType(me.cx, me.cy, TileFlag.GROUND);
        int skillId = me.currentSkill?.skillId ?? -1;
        SkillAnimation? animation = (uint)skillId < (uint)skillHitTable.Length ? skillHitTable[skillId] : null;
        me.useSkill(animation, inAir: onGround ? 0 : 1);
        if (onGround) me.hoverTicks = 20;
    }

    /// <summary>
    /// True when the own character may hit its focus now. Otherwise it walks there, talks,
    /// picks up or offers commands, whatever the focus asks for.
    /// </summary>
    public bool checkAttack()
    {
        var me = Char.myChar();
        if (isBlockedAbove(me.charFocus) || isBlockedAbove(me.mobFocus) || isBlockedAbove(me.npcFocus)
            || ChatInputBox.getInstance().shown || InfoDialog.waiting || me.isMoveLocked || Char.isInputLocked)
        {
            return false;
        }
        if (me.currentSkill?.template.id == SkillId.PICK_UP)
        {
            if (me.itemFocus != null)
            {
                pickUpFocusedItem();
                return false;
            }
        }
        else if (me.isCurrentSkillType2() && me.npcFocus == null)
        {
            return hasEnoughMpForSkill();
        }
        if (me.isUsingSkill()) return false;
        if (me.mobFocus != null) return checkMob(me, me.mobFocus);
        if (me.npcFocus != null) talkTo(me, me.npcFocus);
        else if (me.charFocus != null) return checkPlayer(me, me.charFocus);
        else pickUpFocusedItem();
        return false;
    }

    private bool checkMob(Char me, Mob mob)
    {
        if (mob.isSpecialBigMob() && mob.status == Mob.STATUS_REST)
        {
            me.mobFocus = null;
            me.moveTarget = null;
            return false;
        }
        autoFight = true;
        if (!canAttackMob(mob))
        {
            return false;
        }
        Skill? skill = me.currentSkill;
        if (captchaMob != null || skill == null || skill.template.isType3() || skill.template.type == 4
            || mob.status is Mob.STATUS_GONE or Mob.STATUS_DEAD || !hasEnoughMpForSkill())
        {
            return false;
        }
        me.dir = me.cx < mob.x ? 1 : -1;
        me.vx = 0;
        int dx = Math.Abs(me.cx - mob.x);
        int dy = Math.Abs(me.cy - mob.y);
        if (skill.rangeX < dx || skill.rangeY < dy)
        {
            int stop = skill.rangeX - (mob.isSpecialBigMob() ? 50 : 20);
            return approach(me, skill.rangeX < dx ? mob.x - me.dir * stop : mob.x, mob.y);
        }
        if (skill.template.id == SkillId.CLOSE_TO_BODY) return true;
        if (dx < dy && dy > 30 && mob.getTemplate()?.type == Mob.TYPE_FLY) return approach(me, me.cx + me.dir, mob.y);
        return keepDistance(me, mob, dx, skill.rangeX > 100);
    }

    /// <summary>Steps back from a monster that is too near for the blow.</summary>
    private bool keepDistance(Char me, Mob mob, int dx, bool isRanged)
    {
        int distance = isRanged ? 60 : 20;
        int standX = mob.x - me.dir * distance;
        bool onGround = MapTiles.isTileType(me.cx, me.cy, TileFlag.GROUND);
        bool atLedge = onGround && !MapTiles.isTileType(standX, me.cy, TileFlag.GROUND);
        // A walk ends a little before its target; who has walked there strikes.
        bool isThere = dx >= 30 && Math.Abs(me.cx - standX) <= walkTolerance;
        if (atLedge || dx > distance || isThere)
        {
            GameView.clearKeys();
            return true;
        }
        if (dx >= 30) return approach(me, standX, me.cy);
        stepTo(me, standX - me.dir * (mob.isSpecialBigMob() ? 30 : 0), isRanged && dx < 20);
        return true;
    }

    private bool checkPlayer(Char me, Char player)
    {
        if (captchaMob != null) return false;
        me.dir = me.cx < player.cx ? 1 : -1;
        int dx = Math.Abs(me.cx - player.cx);
        int dy = Math.Abs(me.cy - player.cy);
        if (!me.canAttack(player) && !me.isCurrentSkillType2())
        {
            meet(me, player, dx, dy);
            return false;
        }
        Skill? skill = me.currentSkill;
        if (skill == null || !hasEnoughMpForSkill()) return false;
        me.vx = 0;
        if (skill.rangeX < dx || skill.rangeY < dy)
        {
            int x = skill.rangeX < dx ? player.cx - me.dir * (skill.rangeX - 20) : player.cx;
            return approach(me, x, player.cy);
        }
        if (skill.template.id == SkillId.CLOSE_TO_BODY) return true;
        bool isRanged = skill.rangeX > 60;
        int distance = isRanged ? 60 : 20;
        int standX = player.cx - me.dir * distance;
        if (dx <= distance && MapTiles.isTileType(standX, me.cy, TileFlag.GROUND)) stepTo(me, standX, isRanged && dx < 20);
        else GameView.clearKeys();
        return true;
    }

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
        if (Math.Abs(me.cx - npc.cx) >= talkDistance)
        {
            int y = MapTiles.isTileType(npc.cx, npc.cy, TileFlag.GROUND) ? MapTiles.snapToTileY(npc.cy) : npc.cy;
            approach(me, npc.cx - me.dir * (20 + Util.random(20)), y);
            return;
        }
        if (Math.Abs(me.cy - npc.cy) > 40) me.cy = npc.cy - 40;
        GameView.clearKeys();
        if (attackCooldown != 0 || isSilentInTutorial(npc.template.id)) return;
        attackCooldown = talkPauseTicks;
        InfoDialog.showWait();
        RequestService.getInstance().sendCharMove();
        RequestService.getInstance().requestMenuFromNpc(npc.template.id);
    }

    /// <summary>Two people have nothing to say until the first quest has come to them.</summary>
    private static bool isSilentInTutorial(int npcTemplateId)
    {
        int step = Char.myChar().currentTask?.stepIndex ?? 0;
        return questNumber == 0 && ((step <= 3 && npcTemplateId == 4) || (step <= 2 && npcTemplateId == 3));
    }

    /// <summary>Walks to a point and acts on the focus again there. Always false: nothing is hit yet.</summary>
    private static bool approach(Char me, int x, int y)
    {
        me.moveTarget = new MovePoint(x, y);
        me.taskCommand = new Command("", ScreenAction.attackOnArrival);
        GameView.clearKeys();
        return false;
    }

    private static void stepTo(Char me, int x, bool leaveTrail)
    {
        if (leaveTrail) me.setTrail(me.cx, me.cy, trailOfStep);
        me.cx = x;
        RequestService.getInstance().sendCharMove();
        GameView.clearKeys();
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
            // On arrival whatever else is in focus would come first.
            me.clearFocus(3);
            approach(me, item.x, item.y);
            return;
        }
        GameView.clearKeys();
        RequestService.getInstance().sendCharMove();
        if (item.isAskedFirst) askPickItem();
        else RequestService.getInstance().pickItemOnMap(item.id);
    }

    /// <summary>One step of the fight that the server lets the character lead alone.</summary>
    public void autoFightStep()
    {
        var me = Char.myChar();
        if (!autoFightEnabled || me.isDead()
            || me.isSkillHeld || me.isChargingA || me.isChargingSkill() || findMobToFight(anyAlive: true) == null)
        {
            return;
        }
        if (GameView.gameTick % 150 == 0 && !hasBeans(me)) RequestService.getInstance().sendOutOfBeans();
        if (me.hp <= me.maxHp * 20 / 100 || me.mp <= me.maxMp * 20 / 100) useHealBean();
        chooseAutoTarget(me);
        if (me.mobFocus != null && !me.isUsingSkill() && findStrongestSkill(me) is { } skill)
        {
            useSkill(skill);
            focusTarget(me.mobFocus);
        }
    }

    private static void chooseAutoTarget(Char me)
    {
        if (me.mobFocus == null || me.mobFocus.isTemporary)
        {
            Mob? mob = findMobToFight(anyAlive: false);
            if (mob != null)
            {
                me.cx = mob.x;
                me.cy = mob.y;
                me.mobFocus = mob;
                RequestService.getInstance().sendCharMove();
            }
        }
        else if (me.mobFocus.hp <= 0 || me.mobFocus.status is Mob.STATUS_GONE or Mob.STATUS_DEAD)
        {
            me.mobFocus = null;
        }
    }

    private static Mob? findMobToFight(bool anyAlive)
    {
        foreach (Mob mob in mobs.items)
        {
            bool isAlive = mob.status is not (Mob.STATUS_GONE or Mob.STATUS_DEAD);
            if (isAlive && (anyAlive || (mob.hp > 0 && !mob.isTemporary))) return mob;
        }
        return null;
    }

    private static bool hasBeans(Char me)
    {
        foreach (Item? item in me.bagItems)
        {
            if (item is { template.isBean: true }) return true;
        }
        return false;
    }

    /// <summary>The ready skill with the longest pause that the character can pay.</summary>
    private static Skill? findStrongestSkill(Char me)
    {
        Skill? strongest = null;
        foreach (Skill? skill in GameView.isTouch ? onScreenSkills : keySkills)
        {
            if (skill == null || skill.isCoolingDown || SkillId.notAutomatic.AsSpan().Contains(skill.template.id)) continue;
            long cost = skill.template.manaCostKind == 2 ? 1 : manaCost(skill);
            if (me.mp >= cost && (strongest == null || skill.coolDown > strongest.coolDown)) strongest = skill;
        }
        return strongest;
    }

    /// <summary>Eats a healing bean, at most one in ten seconds.</summary>
    public void useHealBean()
    {
        var me = Char.myChar();
        long now = SystemUtils.currentTimeMillis();
        if (me.isSkillLocked || me.isParalysed || me.boundSkillId > 0 || now - lastBeanTime < beanPauseMs) return;
        if (!me.hasBodyItemType6())
        {
            mainTicker.addInfo(TextTable.outOfBeans, 0);
            return;
        }
        EffectAnimation.createOnChar(11, me, 5);
        EffectAnimation.createOnChar(104, me, 4);
        lastBeanTime = now;
        SoundManager.getInstance().playSound12();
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
            commands.addElement(new Command(TextTable.playerActions[4], ScreenAction.inviteToClan));
        }
        if (!character.isDead() && questNumber > 13)
        {
            commands.addElement(new Command(TextTable.playerActions[0], ScreenAction.inviteToDuel));
        }
        if (isAlive && me.clan != null && character.clanId == me.clan.id && questNumber > 13)
        {
            commands.addElement(new Command(TextTable.playerActions[1], ScreenAction.inviteToPractice));
        }
        addFriendlySkills(me, commands);
    }

    /// <summary>Skills that may also be used on friends.</summary>
    private static void addFriendlySkills(Char me, ObjectList<Command> commands)
    {
        if (me.charClass == null) return;
        foreach (SkillTemplate template in me.charClass.skillTemplates)
        {
            if (template.isType2() && me.getSkill(template) is { level: > 0 } skill)
            {
                commands.addElement(new Command(template.name, ScreenAction.useSkill, skill));
            }
        }
    }
}
