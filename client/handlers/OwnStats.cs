/*
 * Applies server messages about the player's own character to the one Char that Char.myChar()
 * returns. Each handler takes its fields from msg.reader in the order they were sent, so a read
 * that is moved or dropped shifts the ones after it. Changes in gold pass through addGold for the
 * balance and showGoldGain for the yellow text. A pickup uses two messages: handleGoldToCollect
 * only shows the amount, and handleGoldCollected changes the balance.
 */
namespace Vorlan;

/// <summary>Numbers of the own character: death and revival, gains, stats, timers.</summary>
public partial class Controller
{
    private void handleOwnDeath(Message msg)
    {
        DataReader reader = msg.reader;
        reader.readByte(); // PK points
        short x = reader.readShort();
        short y = reader.readShort();
        // The power is optional. A long takes 8 bytes, so with fewer left it counts as not sent,
        // and the character keeps its power and level.
        long? power = reader.available() >= 8 ? reader.readLong() : null;

        var me = Char.myChar();
        me.reviveOffered = true;
        me.startDie(x, y);
        if (power != null)
        {
            me.power = power.Value;
            me.updatePowerLevel();
        }
    }

    private void handleOwnRevival(Message msg) => Char.myChar().revive();

    private void handleOwnPosition(Message msg)
    {
        short x = msg.reader.readShort();
        short y = msg.reader.readShort();
        // It stays on this map after all.
        MapState.now.isLeft = false;
        Char.myChar().setPositionFromServer(x, y);
    }

    /// <summary>
    /// Replaces the whole block of stats in one go. Field widths differ (long, int, short, byte),
    /// so changing the type of one read misplaces the fields below it.
    /// </summary>
    private void handleOwnStats(Message msg)
    {
        DataReader reader = msg.reader;
        var me = Char.myChar();
        me.hpBase = reader.readLong();
        me.mpBase = reader.readLong();
        me.attackBase = reader.readLong();
        me.maxHp = reader.readLong();
        me.maxMp = reader.readLong();
        me.hp = reader.readLong();
        me.mp = reader.readLong();
        me.speed = reader.readByte();
        me.hpStep = reader.readByte();
        me.mpStep = reader.readByte();
        me.attackStep = reader.readByte();
        me.attack = reader.readLong();
        me.armor = reader.readInt();
        me.critical = reader.readByte();
        me.potential = reader.readLong();
        me.attackCostFactor = reader.readShort();
        me.armorBase = reader.readInt();
        me.critBase = reader.readByte();
        GameView.endWaitDialog();
    }

    private void handleLevelNames(Message msg)
        => Char.myChar().levelNames = readTexts(msg.reader, msg.reader.readByte());

    /// <summary>
    /// Kind 2 raises both numbers: an amount of 50 adds 50 to power and 50 to potential but shows
    /// one "+50". An amount below zero lowers them and makes no companion cheer.
    /// </summary>
    private void handlePowerGain(Message msg)
    {
        const int powerKind = 0;
        const int potentialKind = 1;
        const int both = 2;
        int kind = msg.reader.readByte();
        int amount = msg.reader.readInt();

        var me = Char.myChar();
        if (kind is powerKind or both) me.power += amount;
        if (kind is potentialKind or both) me.potential += amount;
        me.updatePowerLevel();
        // By now the numbers and the level have changed; a duel only leaves out the flying text
        // and the cheer.
        if (me.pkMode == FightMode.DUEL) return;
        me.showFlyingText(withSign(amount), GameFont.KIND_GREEN);
        if (amount > 0) cheerCompanion(me, powerCompanion);
    }

    private void handleGoldToCollect(Message msg) => showGoldGain(withSign(msg.reader.readInt()));

    private void handleGoldCollected(Message msg)
    {
        int amount = msg.reader.readInt();
        addGold(amount);
        showGoldGain("+" + amount);
    }

    /// <summary>
    /// Unlike handleGoldCollected, which puts a plus before the amount unconditionally, this one
    /// also shows losses properly: -30 appears as "-30".
    /// </summary>
    private void handleGoldGain(Message msg)
    {
        int amount = msg.reader.readInt();
        addGold(amount);
        showGoldGain(withSign(amount));
    }

    /// <summary>
    /// Gives "+5" for 5, "0" for 0 and "-5" for -5, where the minus comes from ToString.
    /// </summary>
    private static string withSign(long amount) => amount > 0 ? "+" + amount : amount.ToString();

    private static void addGold(int amount) => addMoney(Char.myChar(), goldType, amount);

    private static void showGoldGain(string text) => Char.myChar().showFlyingText(text, GameFont.KIND_YELLOW, 10);

    private void handleMaxVitality(Message msg) => Char.myChar().maxVitality = msg.reader.readShort();

    private void handleVitality(Message msg) => Char.myChar().vitality = msg.reader.readShort();

    private void handleActivePoints(Message msg) => Char.myChar().activePoints = msg.reader.readInt();

    /// <summary>
    /// The message has no count: pairs of skill id and remaining milliseconds follow until it ends.
    /// </summary>
    private void handleSkillCoolDowns(Message msg)
    {
        DataReader reader = msg.reader;
        while (reader.available() > 0)
        {
            short skillId = reader.readShort();
            int remaining = reader.readInt();
            foreach (Skill skill in Char.myChar().skills.items)
            {
                if (skill.skillId == skillId && remaining < skill.coolDown)
                {
                    // The last use is dated back so that the rest of the cool-down comes out
                    // right. With a coolDown of 10000 and 3000 remaining, it is set to 7000 ms
                    // ago. A remaining time equal to or above coolDown leaves the skill as it was.
                    skill.lastUseTime = SystemUtils.currentTimeMillis() - (skill.coolDown - remaining);
                }
            }
        }
    }

    private void handleTextTimer(Message msg)
    {
        sbyte id = msg.reader.readByte();
        string text = msg.reader.readUTF();
        short seconds = msg.reader.readShort();

        // A timer that is already listed under this id is reused, so a repeated message changes
        // its text and time and adds no second one. Zero seconds takes a listed timer away.
        var timer = ItemTimer.findInScreenList(id);
        if (timer != null && seconds == 0)
        {
            GameScreen.timers.removeElement(timer);
            return;
        }
        if (timer == null)
        {
            timer = new ItemTimer();
            GameScreen.timers.addElement(timer);
        }
        timer.setInfo(id, text, seconds);
    }

    private void handleOwnHat(Message msg)
    {
        if (msg.reader.readByte() != 0) return;
        Char.myChar().hatId = msg.reader.readShort();
        SoundManager.getInstance().buildOptionTexts();
    }
}
