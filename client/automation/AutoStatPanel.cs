/*
 * Turns potential into higher base values in two ways: a typed number of points goes out at once,
 * and typed targets are worked towards while autoOn is set. The menus lead to perform, which opens
 * a question, and onChatFromMe picks the handler by the prompt that is open. For the quick
 * questions perform stores quickStat first, since the handlers and isVital read it. update calls
 * raiseStats at a fixed pace, and add holds a request back while the previous one for that value
 * is awaited.
 */
namespace Vorlan;

/// <summary>Spends the own character's potential on its base values.</summary>
public class AutoStatPanel : ActionListener, ChatInputListener, AddOnPart
{
    private const int stepTicks = 20;
    /// <summary>What one point adds to the base HP or MP.</summary>
    private const int vitalPerPoint = 20;

    public static readonly AutoStatPanel instance = new();

    /// <summary>
    /// The array handed to AddOn.ask is also the key by which onChatFromMe recognises the open
    /// question, so a new question needs an array of its own.
    /// </summary>
    public readonly string[] attackPrompt = ["Nhập Sức Đánh Mà Bạn Muốn Auto", "Sức Đánh"];
    public readonly string[] hpPrompt = ["Nhập HP Mà Bạn Muốn Auto", "HP"];
    public readonly string[] mpPrompt = ["Nhập MP Mà Bạn Muốn Auto", "MP"];
    public readonly string[] addPrompt = ["Nhập Chỉ Số Mà Bạn Muốn Cộng Thêm", "Chỉ Số"];
    public readonly string[] upToPrompt = ["Nhập Chỉ Số Mà Bạn Muốn Cộng Tới", "Chỉ Số"];

    public bool autoOn;
    /// <summary>A step raises every value below its target, not only the first.</summary>
    public bool allStatsPerTick;
    /// <summary>
    /// A target at or below the base value asks for nothing. The targets for HP and MP are in HP
    /// and MP, not in points.
    /// </summary>
    public long attackTarget;
    public long hpTarget;
    public long mpTarget;
    public int armorTarget;
    /// <summary>The value that the open question is about, one of <see cref="Stat"/>.</summary>
    public int quickStat;

    private readonly AddOnOptions options = new();
    /// <summary>By value: the last points that were asked for.</summary>
    private readonly Answer[] answers = new Answer[Stat.CRITICAL];

    public AutoStatPanel() => options.add(StatAction.toggle, "Auto", () => ref autoOn, isCostly: true);

    public void show()
    {
        var menu = new AddOnMenu(this);
        menu.add("Auto\nCộng\nChỉ Số", StatAction.autoMenu);
        menu.add("Cộng\nChỉ Số\nNhanh", StatAction.quickMenu);
        menu.open();
    }

    public void showAutoMenu()
    {
        var menu = new AddOnMenu(this);
        options.addRow(menu, StatAction.toggle);
        menu.add("Sức Đánh\n[" + TextUtils.formatNumberGrouped(attackTarget) + "]", StatAction.askAttack);
        menu.add("HP\n[" + TextUtils.formatNumberGrouped(hpTarget) + "]", StatAction.askHp);
        menu.add("MP\n[" + TextUtils.formatNumberGrouped(mpTarget) + "]", StatAction.askMp);
        menu.open();
    }

    public void showQuickMenu()
    {
        var menu = new AddOnMenu(this);
        menu.add("HP", StatAction.firstStat + Stat.HP);
        menu.add("MP", StatAction.firstStat + Stat.KI);
        menu.add("Sức Đánh", StatAction.firstStat + Stat.ATTACK);
        menu.add("Giáp", StatAction.firstStat + Stat.ARMOUR);
        menu.add("Chí Mạng", StatAction.firstStat + Stat.CRITICAL);
        menu.open();
    }

    public void showUpToMenu(int stat)
    {
        var menu = new AddOnMenu(this);
        menu.add("Cộng\nTới Mức", StatAction.askUpTo, stat);
        menu.open();
    }

    public void perform(int action, object? param)
    {
        if (options.toggle(action)) return;
        switch (action)
        {
            case StatAction.autoMenu:
                showAutoMenu();
                break;
            case StatAction.quickMenu:
                showQuickMenu();
                break;
            case StatAction.askAttack:
                AddOn.ask(this, attackPrompt, TextField.NUMERIC);
                break;
            case StatAction.askHp:
                AddOn.ask(this, hpPrompt, TextField.NUMERIC);
                break;
            case StatAction.askMp:
                AddOn.ask(this, mpPrompt, TextField.NUMERIC);
                break;
            case >= StatAction.firstStat and <= StatAction.firstStat + Stat.CRITICAL:
                showUpToMenu(action - StatAction.firstStat);
                break;
            case StatAction.askAdd when param is int stat:
                quickStat = stat;
                AddOn.ask(this, addPrompt, TextField.NUMERIC);
                break;
            case StatAction.askUpTo when param is int stat:
                quickStat = stat;
                AddOn.ask(this, upToPrompt, TextField.NUMERIC);
                break;
        }
    }

    public void onChatFromMe(string text, string to)
    {
        if (!AddOn.isAnswer(text)) return;
        bool isDone = AddOn.isAsked(addPrompt) ? addPoints(text)
            : AddOn.isAsked(upToPrompt) ? raiseTo(text)
            : AddOn.isAsked(attackPrompt) ? takeTarget(text, "Sức Đánh", ref attackTarget)
            : AddOn.isAsked(hpPrompt) ? takeTarget(text, "HP", ref hpTarget)
            : AddOn.isAsked(mpPrompt) && takeTarget(text, "MP", ref mpTarget);
        if (isDone) AutoPlayPanel.instance.closeAddOnInput();
    }

    public void onCancelChat()
    {
    }

    /// <summary>Adds a number to a value at once. False leaves the question open.</summary>
    private bool addPoints(string text)
    {
        if (!int.TryParse(text, out int number)) return refuse();
        if (!isWhole(number)) return false;
        // The player types HP or MP, but the request counts points: 400 HP become 400 / 20 = 20
        // points, while 400 attack stay 400.
        int points = isVital ? number / vitalPerPoint : number;
        // 0 and negative multiples of 20 get past isWhole and stop here. For HP and MP the limit
        // of 32767 points means 655340.
        if (points is < 1 or > short.MaxValue) return refuse();
        RequestService.getInstance().sendStatPointAdd(quickStat, points);
        AddOn.tell("Đã Cộng Xong!");
        return true;
    }

    /// <summary>Raises a value until it is as high as asked. False leaves the question open.</summary>
    private bool raiseTo(string text)
    {
        if (!int.TryParse(text, out int value)) return refuse();
        if (!isWhole(value)) return false;
        // HP, MP, attack and armor only get a target here, and raiseStats does the rest over the
        // following ticks. Critical has no target there, so its points are sent at once: with
        // critBase 3 and an answer of 10 these are 7.
        switch (quickStat)
        {
            case Stat.HP:
                hpTarget = value;
                break;
            case Stat.KI:
                mpTarget = value;
                break;
            case Stat.ATTACK:
                attackTarget = value;
                break;
            case Stat.ARMOUR:
                armorTarget = value;
                break;
            case Stat.CRITICAL:
                int missing = value - Char.myChar().critBase;
                if (missing <= 0)
                {
                    refuse();
                    return false;
                }
                RequestService.getInstance().sendStatPointAdd(Stat.CRITICAL, Math.Min(missing, short.MaxValue));
                return true;
        }
        autoOn = true;
        allStatsPerTick = true;
        return true;
    }

    private bool isVital => quickStat is Stat.HP or Stat.KI;

    /// <summary>
    /// 130 HP leave a remainder of 10 and are turned down, because steps of 20 can't add up to
    /// that. False keeps the question open for another try.
    /// </summary>
    private bool isWhole(int number)
    {
        if (!isVital || number % vitalPerPoint == 0) return true;
        AddOn.tell("Chỉ Số HP, MP Phải chia hết cho 20. Vui Lòng Nhập Lại!");
        return false;
    }

    /// <summary>
    /// Returns true so that a handler can end with it directly; onChatFromMe then closes the input.
    /// </summary>
    private static bool refuse()
    {
        AddOn.tell("Chỉ Số Không Hợp Lệ, Vui Lòng Nhập Lại!");
        return true;
    }

    /// <summary>
    /// Writes into the field passed by ref only when the text parses. It leaves autoOn alone, and
    /// both outcomes close the input.
    /// </summary>
    private static bool takeTarget(string text, string name, ref long target)
    {
        if (long.TryParse(text, out long value))
        {
            target = value;
            AddOn.tell("Auto Cộng " + name + ": " + TextUtils.formatNumberGrouped(value));
        }
        else
        {
            AddOn.tell(name + " Không Hợp Lệ, Vui Lòng Nhập Lại!");
        }
        return true;
    }

    public void changeCharacter() => options.changeCharacter();

    public void update()
    {
        if (autoOn && AddOn.isTick(stepTicks)) raiseStats();
    }

    /// <summary>Asks for the next points for the values that are below their targets, even when the potential pays for none yet.</summary>
    public void raiseStats()
    {
        var me = Char.myChar();
        if (me.attackBase < attackTarget)
        {
            add(Stat.ATTACK, me.attackBase, attackTarget - me.attackBase, attackBatch());
            // Without allStatsPerTick the later values wait until attack has reached its target,
            // even in ticks where add merely waited for an answer.
            if (!allStatsPerTick) return;
        }
        if (me.hpBase < hpTarget)
        {
            add(Stat.HP, me.hpBase, (hpTarget - me.hpBase) / vitalPerPoint, hpBatch());
            if (!allStatsPerTick) return;
        }
        if (me.mpBase < mpTarget)
        {
            add(Stat.KI, me.mpBase, (mpTarget - me.mpBase) / vitalPerPoint, mpBatch());
            if (!allStatsPerTick) return;
        }
        if (me.armorBase < armorTarget) add(Stat.ARMOUR, me.armorBase, armorTarget - me.armorBase, armorBatch());
    }

    private void add(int stat, long value, long missing, int batch)
    {
        // The next step may come before the last request has changed the value; without this check
        // the same gap would be asked for again.
        if (answers[stat].isAwaited(value)) return;
        // batch is at most 100, so the result fits an int. It may be 0, which is sent too; the
        // expected gain is then that of one point.
        int points = (int)Math.Min(missing, batch);
        // Single points may be bought by hand meanwhile.
        answers[stat].expect(value, Math.Max(points, 1) * (stat is Stat.HP or Stat.KI ? vitalPerPoint : 1));
        RequestService.getInstance().sendStatPointAdd(stat, points);
    }

    // How many points are asked for at once: with the prices of 10 and of 100.

    public int attackBatch()
    {
        var me = Char.myChar();
        long value = me.attackBase;
        // A point costs the current value times the factor and raises the value by 1, so ten cost
        // v + (v + 1) + ... + (v + 9) = 10v + 45. At 100 with factor 1 that is 1045, and 14950 for
        // a hundred.
        return batch(value, (10 * value + 45) * me.attackCostFactor, (100 * value + 4950) * me.attackCostFactor);
    }

    public int hpBatch() => vitalBatch(Char.myChar().hpBase);

    public int mpBatch() => vitalBatch(Char.myChar().mpBase);

    /// <summary>
    /// The formulas add up a price of value + 1000 per point while the value grows by 20 each time:
    /// ten points cost 10v + 10000 + 20 * 45 = 10v + 10900.
    /// </summary>
    private static int vitalBatch(long value) => batch(value, 10 * value + 10900, 100 * value + 199000);

    public int armorBatch()
    {
        long value = Char.myChar().armorBase;
        // Here a point costs (value + 5) * 100000, so ten cost (10v + 95) * 100000, written as (2v
        // + 19) * 500000. The long value keeps the product from being computed as an int.
        return batch(value, (2 * value + 19) * 500_000, (2 * value + 109) * 5_000_000);
    }

    private static int batch(long value, long priceOfTen, long priceOfHundred)
    {
        long potential = Char.myChar().potential;
        // At 1000 base HP ten points cost 20900 and a hundred 299000, so a potential of 50000
        // gives 10 and 300000 gives 100. Below the price of ten it is 1 while the potential
        // exceeds the value, else 0.
        if (potential < priceOfTen) return potential > value ? 1 : 0;
        return potential >= priceOfHundred ? 100 : 10;
    }

    private static class StatAction
    {
        public const int autoMenu = 1;
        public const int quickMenu = 2;
        public const int toggle = 3;
        public const int askAttack = 4;
        public const int askHp = 5;
        public const int askMp = 6;
        /// <summary>The values follow in the order of <see cref="Stat"/>.</summary>
        public const int firstStat = 7;
        /// <summary>
        /// The numbers from 7 to 11 belong to firstStat plus a stat, which perform subtracts again.
        /// A further stat would run into this number unless it is moved up.
        /// </summary>
        public const int askAdd = 12;
        public const int askUpTo = 13;
    }
}
