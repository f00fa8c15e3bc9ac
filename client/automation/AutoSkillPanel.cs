/*
 * Offers the menus and questions of the automatic fight and keeps the settings that update() acts
 * on. A choice reaches perform(), which flips an option, edits the list of players, or opens the
 * menu of a key slot; the slot index travels as the menu parameter from showSlots() through
 * showSlot() to the action itself. Delays and the HP limit are typed in, so AddOn.ask() opens the
 * question and onChatFromMe() later stores the answer. The settings by key slot are arrays with
 * the same index as GameScreen.keySkills.
 */
namespace Vorlan;

/// <summary>Fights by itself: attacks the focus, uses the skills of the key slots, goes through a list of players, and fires at bosses.</summary>
public partial class AutoSkillPanel : ActionListener, ChatInputListener, AddOnPart
{
    private const int korvathRace = 2;

    public static readonly AutoSkillPanel instance = new();

    public readonly string[] delayPrompt = ["Nhập delay", "mili giây"];
    public readonly string[] bombPrompt = ["Nhập HP BomB", "HP"];

    public bool autoAttack;
    public bool targetSwitch;
    /// <summary>The players whom the character attacks in turn.</summary>
    public readonly ObjectList<Char> switchTargets = new();
    /// <summary>HP at which the focused player or boss gets the skill of the fifth slot; 0 is off.</summary>
    public int bombHp;

    // By key slot.

    public readonly bool[] autoUse = new bool[GameScreen.keySkills.Length];
    /// <summary>
    /// Milliseconds that must be exceeded since the last automatic use: with 1000 the slot is due
    /// after 1001 at the earliest. findDueSlot() sets 500 itself for a skill without a cooldown.
    /// </summary>
    public readonly long[] autoUseDelay = new long[GameScreen.keySkills.Length];

    /// <summary>The slot whose delay is asked for.</summary>
    public int delaySlot;
    /// <summary>Nothing of this part is stored.</summary>
    public bool saveSettings;

    // Nobody offers these yet.

    public bool attackForDisciple;
    /// <summary>
    /// Stands for one blow: helpDisciple() clears it after its attack, so it has to be set again
    /// for the next.
    /// </summary>
    public bool discipleNeedsHelp;
    public bool autoShield;

    private readonly AddOnOptions options = new();

    public AutoSkillPanel()
    {
        options.add(SkillAction.attack, "Tự Đánh", () => ref autoAttack);
        options.add(SkillAction.attackForDisciple, "Đánh Khi Đệ Cần", () => ref attackForDisciple);
        options.add(SkillAction.shield, "Auto Khiên Pro", () => ref autoShield);
        options.add(SkillAction.targetSwitch, "Đánh Chuyển Mục Tiêu", () => ref targetSwitch);
    }

    public void show()
    {
        Char? focus = Char.myChar().charFocus;
        var menu = new AddOnMenu(this);
        options.addRow(menu, SkillAction.attack);
        menu.add(GameScreen.keySkills.Length + " Ô Kỹ Năng", SkillAction.slots);
        // The race decides just about the menu entry; bombStep() looks at bombHp and not at the
        // race.
        if (Char.myChar().race == korvathRace)
        {
            menu.add("Auto Bomb Boss\n[" + TextUtils.formatNumberGrouped(bombHp) + " HP]", SkillAction.bomb);
        }
        menu.addSwitch("Lưu Cài Đặt", saveSettings, SkillAction.save);
        options.addRow(menu, SkillAction.targetSwitch);
        if (switchTargets.size() > 0) menu.add("Clear Danh Sách Chuyển Mục Tiêu", SkillAction.clearTargets);
        if (focus != null)
        {
            if (findSwitchTarget(focus) != null) menu.add("Xóa Khỏi Danh Sách Chuyển Mục Tiêu", SkillAction.dropTarget);
            else menu.add("Thêm Vào Danh Sách Chuyển Mục Tiêu", SkillAction.addTarget);
        }
        menu.open();
    }

    /// <summary>Whoever comes to the map again is another object with the same id.</summary>
    private Char? findSwitchTarget(Char focus) => switchTargets.items.Find(target => target.charId == focus.charId);

    private void showSlots()
    {
        var menu = new AddOnMenu(this);
        for (int slot = 0; slot < GameScreen.keySkills.Length; slot++)
        {
            menu.add(nameOf(slot) + "\n[" + (slot + 1) + "]\n", SkillAction.slot, slot);
        }
        menu.open();
    }

    private void showSlot(int slot)
    {
        var menu = new AddOnMenu(this);
        // A stored delay isn't shown while the slot is off.
        string delay = autoUse[slot] ? "[" + TextUtils.formatNumberGrouped(autoUseDelay[slot]) + " mili giây]" : "[OFF]";
        menu.add("Auto Sử Dụng\n" + delay, SkillAction.use, slot);
        menu.add("Nhập Delay\n[mili giây]", SkillAction.askDelay, slot);
        menu.add("Đóng Băng\n" + nameOf(slot), SkillAction.freeze, slot);
        menu.open();
    }

    /// <summary>
    /// An empty slot gives the word "null" as its name, so the menus can list it as well.
    /// </summary>
    private static string nameOf(int slot) => GameScreen.keySkills[slot]?.template.name ?? "null";

    public void perform(int action, object? param)
    {
        if (options.toggle(action))
        {
            // Attacking the focus and going through the list exclude each other, since both strike
            // with the current skill and the list moves the focus. Turning one on makes the right
            // side false and clears the other; turning one off makes it true and leaves the other
            // alone.
            if (action == SkillAction.attack) targetSwitch &= !autoAttack;
            if (action == SkillAction.targetSwitch) autoAttack &= !targetSwitch;
            return;
        }
        // Read again at the choice, not taken from the menu, so the focus may have changed or gone
        // since. Without one, adding and dropping do nothing.
        Char? focus = Char.myChar().charFocus;
        switch (action)
        {
            case SkillAction.slots:
                showSlots();
                break;
            case SkillAction.save:
                AddOn.tell("Không Hỗ Trợ Lưu Cài Đặt Ở Mục Này!");
                break;
            case SkillAction.clearTargets:
                // Leaves targetSwitch as it is; if it is on, switchStep() finds the empty list,
                // says so and turns itself off.
                switchTargets.removeAllElements();
                AddOn.tell("Đã Xóa Clear!");
                break;
            case SkillAction.dropTarget when focus != null:
                switchTargets.items.RemoveAll(target => target.charId == focus.charId);
                AddOn.tell($"Đã Xóa {focus.name} [{focus.charId}]");
                break;
            case SkillAction.addTarget when focus != null:
                // An entry holds just id and name. switchStep() looks up the character on the map
                // by the id at each turn, so the entry still fits after that player has left and
                // come back.
                switchTargets.addElement(new Char { charId = focus.charId, name = focus.name });
                AddOn.tell($"Đã Thêm {focus.name} [{focus.charId}]");
                break;
            case SkillAction.slot when param is int slot:
                showSlot(slot);
                break;
            case SkillAction.use when param is int slot:
                toggleUse(slot);
                break;
            case SkillAction.askDelay when param is int slot:
                AddOn.ask(this, delayPrompt, TextField.NUMERIC);
                // The answer comes back as bare text, so the slot it is meant for is kept here
                // until then.
                delaySlot = slot;
                break;
            case SkillAction.freeze when param is int slot:
                freeze(slot, " ");
                break;
            // Tried before the unguarded case below: at 0 the entry asks for a limit, at 1 or more
            // it turns the bomb off.
            case SkillAction.bomb when bombHp < 1:
                AddOn.ask(this, bombPrompt, TextField.NUMERIC);
                break;
            case SkillAction.bomb:
                bombHp = 0;
                AddOn.tellSwitch("Auto Bomb Boss", false);
                break;
        }
    }

    private void toggleUse(int slot)
    {
        autoUse[slot] = !autoUse[slot];
        if (autoUse[slot])
        {
            // Switching on drops a delay typed earlier. With -1 the test in findDueSlot() holds
            // even when 0 ms have passed, so the cooldown of the skill alone sets the pace.
            autoUseDelay[slot] = noDelay;
            tellDelay(slot);
        }
        else
        {
            AddOn.tellSwitch("Auto " + nameOf(slot), false);
        }
    }

    private void tellDelay(int slot) =>
        AddOn.tell("Auto " + nameOf(slot) + ": " + TextUtils.formatNumberGrouped(autoUseDelay[slot]) + " mili giây");

    /// <summary>Takes pause and KI cost off the current skill.</summary>
    public void freezeCurrentSkill() => freeze(currentSkillSlot(), "\n");

    private static void freeze(int slot, string separator)
    {
        if (GameScreen.keySkills[slot] is not { } skill) return;
        // Changes the skill object itself, so whatever else reads it sees the zeros: attackWait()
        // then falls to its floor of 415 ms, or to 500 for the skills with the fixed extra. The
        // former numbers aren't kept here.
        skill.coolDown = 0;
        skill.manaUse = 0;
        AddOn.tell("Đóng Băng" + separator + skill.template.name);
    }

    public void onChatFromMe(string text, string to)
    {
        bool isDelay = AddOn.isAsked(delayPrompt);
        // Text that is no answer, or that belongs to another question, changes nothing and leaves
        // the box alone.
        if (!AddOn.isAnswer(text) || (!isDelay && !AddOn.isAsked(bombPrompt))) return;
        if (isDelay && long.TryParse(text, out long delay))
        {
            autoUseDelay[delaySlot] = delay;
            // A typed delay also switches the slot on, so no separate choice in the menu is
            // needed.
            autoUse[delaySlot] = true;
            tellDelay(delaySlot);
        }
        else if (!isDelay && int.TryParse(text, out int hp))
        {
            // An answer of 0 means off, because update() runs bombStep() just for values above 0.
            bombHp = hp;
            AddOn.tell("Auto Bomb Boss dưới [" + TextUtils.formatNumberGrouped(hp) + " HP]");
        }
        else
        {
            // Reached when the text isn't a whole number or doesn't fit the type. The former
            // setting stays, and the box closes as after a good answer.
            AddOn.tell("Vui Lòng Nhập Lại " + (isDelay ? "Delay!" : "HP!"));
        }
        AutoPlayPanel.instance.closeAddOnInput();
    }

    public void onCancelChat()
    {
    }

    /// <summary>
    /// The numbers overlap with those of the hub, where 1 opens a part. They don't mix, because
    /// each menu is created with its own panel as the listener.
    /// </summary>
    private static class SkillAction
    {
        public const int attack = 1;
        public const int attackForDisciple = 2;
        public const int slots = 3;
        public const int shield = 4;
        public const int save = 5;
        public const int targetSwitch = 6;
        public const int clearTargets = 7;
        public const int dropTarget = 8;
        public const int addTarget = 9;
        public const int slot = 10;
        public const int use = 11;
        public const int askDelay = 12;
        public const int freeze = 13;
        public const int bomb = 14;
    }
}
