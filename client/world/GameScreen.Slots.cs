/*
 * Keeps which skill lies on which slot and computes where the slots and touch buttons stand.
 * Stored template ids become slot arrays through slotsFrom, and sendSlots turns the arrays back
 * into ids for the server. The slot menus attach a SlotChoice to each command, which putOnSlot can
 * then apply to an array. layoutSkillButtons sets the base places first, lets the joystick
 * override some of them, and places the slots last, as these depend on the final step.
 */
namespace Vorlan;

/// <summary>The ten skill slots of keys and screen, and where the buttons lie.</summary>
public partial class GameScreen
{
    public const int slotCount = 10;
    private const int wideTouchWidth = 449;
    private const sbyte emptySlot = -1;

    /// <summary>
    /// Returned by reference, so assigning to the property replaces the array inside the present
    /// LoginState.now.
    /// </summary>
    public static ref Skill?[] keySkills => ref LoginState.now.keySkills;
    public static ref Skill?[] onScreenSkills => ref LoginState.now.onScreenSkills;

    // Places in screen pixels; those of the slots are relative to skillButtonsX.

    public static int skillButtonsX;
    public static int skillButtonsY;
    public static int skillSlotStep;
    public static int[] skillSlotX = [];
    public static int[] skillSlotY = [];
    public static int beanButtonX;
    public static int beanButtonY;
    public static int fireButtonX;
    public static int fireButtonY;
    public static int focusButtonX;
    public static int focusButtonY;
    public static int chatButtonX;
    public static int chatButtonY;
    public static int touchButtonBaseY;

    /// <summary>Fills the key slots with the stored skills, or with the first skills when nothing is stored.</summary>
    public void loadKeySkills(sbyte[]? templateIds)
    {
        // Null means that nothing was stored: the defaults are filled in and sent back. An empty
        // array counts as stored and leaves the slots empty, without a save.
        keySkills = slotsFrom(templateIds);
        if (templateIds == null) saveKeySkills();
    }

    /// <summary>Fills the on-screen slots as <see cref="loadKeySkills"/> fills the key slots.</summary>
    public void loadOnScreenSkills(sbyte[]? templateIds)
    {
        onScreenSkills = slotsFrom(templateIds);
        if (templateIds == null) saveOnScreenSkills();
    }

    /// <summary>Takes the stored skill, or the first one, as the current skill and tells the server.</summary>
    public void loadCurrentSkill(sbyte[]? templateIds)
    {
        var me = Char.myChar();
        // Only the first id counts. When the character doesn't have that skill, the current one
        // stays. Unlike in the slot loaders, an empty array is treated like null here.
        if (templateIds is { Length: > 0 }) me.currentSkill = findOwnSkill(templateIds[0]) ?? me.currentSkill;
        else if (me.skills.size() > 0) me.currentSkill = me.skills.firstElement();
        if (me.currentSkill != null) RequestService.getInstance().selectSkill(me.currentSkill.template.id);
    }

    public void saveKeySkills() => sendSlots(keySkills);

    public void saveOnScreenSkills() => sendSlots(onScreenSkills);

    /// <summary>Asks which key shall use the skill.</summary>
    public void showSetKeySkillMenu(SkillTemplate template)
    {
        // The menu has an entry for each slot, so both label tables need at least slotCount
        // entries.
        string[] captions = TextField.isQwerty ? TextTable.skillKeyLabels : TextTable.skillKeyLabelsShort;
        showSlotMenu(template, ScreenAction.putOnKeySlot, slot => captions[slot]);
    }

    /// <summary>Asks which place of the skill bar shall use the skill.</summary>
    public void showSetOnScreenSkillMenu(SkillTemplate template)
    {
        // Slots count from 0 but are shown from 1: slot 0 reads as 1.
        showSlotMenu(template, ScreenAction.putOnScreenSlot, slot => TextTable.intoSlot + (slot + 1));
    }

    /// <summary>
    /// Sorts the character's own list in place. That order also decides which skills slotsFrom
    /// takes as defaults and which one loadCurrentSkill falls back to.
    /// </summary>
    public void sortSkills() =>
        Char.myChar().skills.items.Sort(static (a, b) => a.template.id.CompareTo(b.template.id));

    /// <summary>
    /// On a screen of 480 by 320 the base is 232; the fire button ends at 415, 262 and the focus
    /// button at 433, 219, after the shift for wide screens.
    /// </summary>
    private static void placeTouchButtons()
    {
        bool isSmall = GameView.width <= 240;
        touchButtonBaseY = GameView.height - 88;
        chatButtonX = GameView.width - (isSmall ? 35 : 40);
        chatButtonY = isSmall ? 5 : 2;
        fireButtonX = GameView.width - 55;
        fireButtonY = touchButtonBaseY + 35;
        focusButtonX = GameView.width - 37;
        focusButtonY = touchButtonBaseY - 1;
        if (GameView.width > wideTouchWidth)
        {
            focusButtonX -= 10;
            focusButtonY -= 12;
            // Unlike the others, this value isn't set above: the 7 comes off whatever it holds, so
            // each further call without a new layout moves the button up once more.
            beanButtonY -= 7;
            fireButtonX -= 10;
            fireButtonY -= 5;
        }
    }

    /// <summary>Places the skill bar and the buttons beside it.</summary>
    public static void layoutSkillButtons()
    {
        // Touch and keys have separate slot arrays, and the bar is laid out for the one in use.
        int slots = GameView.isTouch ? onScreenSkills.Length : keySkills.Length;
        if (GameView.width < 321)
        {
            skillSlotStep = 30;
            skillButtonsX = halfViewWidth - slots * skillSlotStep / 2 - 25;
            skillButtonsY = viewHeight - 6 - skillSlotStep;
        }
        else
        {
            skillSlotStep = 40;
            skillButtonsX = 10;
            skillButtonsY = GameView.height + 7 - skillSlotStep;
        }
        beanButtonX = slots * skillSlotStep;
        beanButtonY = skillButtonsY;
        if (GameView.isTouch)
        {
            // Touch replaces the place of the bar but keeps the step chosen by width, 30 or 40.
            skillButtonsX = 17;
            skillButtonsY = GameView.height - 40;
            if (joystick.smallScreen && joystickMode == 1)
            {
                beanButtonX = slots * skillSlotStep;
                beanButtonY = skillButtonsY;
            }
            else
            {
                beanButtonX = GameView.width - 45;
                beanButtonY = GameView.height - 45;
            }
            // Must come after the places above, which it overrides, and before placeSlots, since a
            // large screen changes the step to 35.
            layoutJoystickButtons();
        }
        placeSlots(slots);
    }

    /// <summary>Makes room for the joystick while it is on.</summary>
    public static void layoutJoystickButtons()
    {
        // With the joystick off, the places set before stay as they are.
        if (joystickMode == 0) return;
        // Fire and focus share one column, with focus 45 pixels above fire. On large and medium
        // screens the bean button goes 45 to the left of them.
        fireButtonX = focusButtonX = GameView.width - 45;
        if (joystick.largeScreen)
        {
            skillButtonsX = joystick.areaRight + 20;
            // The slot arrays aren't rebuilt here; placeSlots has to run afterwards for the new
            // step to show.
            skillSlotStep = 35;
            beanButtonX = fireButtonX - 45;
        }
        else if (joystick.mediumScreen)
        {
            beanButtonX = fireButtonX - 45;
        }
        fireButtonY = GameView.height - 45;
        focusButtonY = fireButtonY - 45;
    }

    private static void placeSlots(int slots)
    {
        skillSlotX = new int[slots];
        skillSlotY = new int[slots];
        for (int i = 0; i < slots; i++)
        {
            // The x is an offset, the y a full screen position: with a step of 35, slot 3 lies 105
            // right of skillButtonsX.
            skillSlotX[i] = i * skillSlotStep;
            skillSlotY[i] = skillButtonsY;
        }
    }

    /// <summary>
    /// Without ids the first ten skills are taken in list order. Ids beyond the tenth are ignored,
    /// and slots without an id, or with one the character doesn't have, stay null.
    /// </summary>
    private static Skill?[] slotsFrom(sbyte[]? templateIds)
    {
        var slots = new Skill?[slotCount];
        for (int i = 0; i < slotCount; i++)
        {
            if (templateIds == null) slots[i] = Char.myChar().skills.elementAt(i);
            else if (i < templateIds.Length) slots[i] = findOwnSkill(templateIds[i]);
        }
        return slots;
    }

    private static Skill? findOwnSkill(sbyte templateId)
    {
        foreach (Skill skill in Char.myChar().skills.items)
        {
            if (skill.template.id == templateId) return skill;
        }
        return null;
    }

    private static void sendSlots(Skill?[] slots)
    {
        sbyte[] templateIds = new sbyte[slots.Length];
        // Empty slots are sent as -1 instead of being left out, so the later skills keep their
        // positions.
        for (int i = 0; i < slots.Length; i++) templateIds[i] = slots[i]?.template.id ?? emptySlot;
        RequestService.getInstance().sendSkillSlots(templateIds);
    }

    private static void showSlotMenu(SkillTemplate template, int action, Func<int, string> caption)
    {
        Skill? skill = Char.myChar().getSkill(template);
        // A skill the character doesn't have can't be placed, so no menu opens.
        if (skill == null) return;
        var commands = new ObjectList<Command>();
        for (int slot = 0; slot < slotCount; slot++) commands.addElement(new Command(caption(slot), action, new SlotChoice(skill, slot)));
        GameView.menu.startAt(commands, 0);
    }

    /// <summary>Puts the skill on one slot only.</summary>
    private static void putOnSlot(Skill?[] slots, SlotChoice choice)
    {
        // Clearing comes first: otherwise choosing the slot where the skill already lies would
        // empty it. What lay on the target is dropped, not swapped: with A, B on slots 0 and 1,
        // putting A on 1 leaves slot 0 empty and B nowhere. Nothing is sent here.
        for (int i = 0; i < slots.Length; i++)
        {
            if (slots[i] == choice.skill) slots[i] = null;
        }
        slots[choice.slot] = choice.skill;
    }

    /// <summary>
    /// Carries the choice from the menu command to putOnSlot; slot counts from 0.
    /// </summary>
    private sealed record SlotChoice(Skill skill, int slot);
}
