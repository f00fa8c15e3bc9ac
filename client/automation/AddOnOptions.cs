namespace Vorlan;

/// <summary>The switches of one part of the add-on. A line for each gives it its title, notice, record and end; addRow puts it into a menu.</summary>
internal sealed class AddOnOptions
{
    public delegate ref bool Switch();

    private sealed record Option(int action, string title, Switch isOn, string? record, bool isOnAtFirst, bool isCostly, string notice);

    private readonly List<Option> options = [];
    private readonly List<(Action store, Action load)> values = [];
    private Option? saving;

    /// <param name="record">Where it is kept while the player wants options to be kept.</param>
    /// <param name="isCostly">It costs the character something, and so it ends when another one enters the game.</param>
    /// <param name="notice">The title in the notice, where it isn't that of the menu.</param>
    public void add(int action, string title, Switch isOn, string? record = null, bool isOnAtFirst = false, bool isCostly = false, string? notice = null) =>
        options.Add(new Option(action, title, isOn, record, isOnAtFirst, isCostly, notice ?? title));

    /// <summary>The switch that says whether the others are kept.</summary>
    public void addSaving(int action, string title, Switch isOn, string record)
    {
        add(action, title, isOn);
        saving = options[^1] with { record = record };
    }

    /// <summary>A value that is kept with the switches.</summary>
    public void addValue(Action store, Action load) => values.Add((store, load));

    public void addRow(AddOnMenu menu, int action)
    {
        if (find(action) is { } option) menu.addSwitch(option.title, option.isOn(), action);
    }

    /// <summary>Turns the switch of an action over. False when it has none.</summary>
    public bool toggle(int action)
    {
        if (find(action) is not { } option) return false;
        ref bool isOn = ref option.isOn();
        isOn = !isOn;
        AddOn.tellSwitch(option.notice, isOn);
        if (action == saving?.action) LocalStore.saveSwitch(saving.record!, isOn);
        keep();
        return true;
    }

    private Option? find(int action) => options.Find(option => option.action == action);

    /// <summary>Stores everything, if the player wants that.</summary>
    public void keep()
    {
        if (saving != null && saving.isOn()) store();
    }

    public void store()
    {
        foreach (Option option in options)
        {
            if (option.record != null) LocalStore.saveSwitch(option.record, option.isOn());
        }
        foreach ((Action store, _) in values) store();
    }

    public void load()
    {
        if (saving == null) return;
        saving.isOn() = isStored(saving.record!, orMissing: false);
        if (!saving.isOn()) return;
        foreach (Option option in options)
        {
            if (option.record != null) option.isOn() = isStored(option.record, option.isOnAtFirst);
        }
        foreach ((_, Action load) in values) load();
    }

    private static bool isStored(string record, bool orMissing) =>
        LocalStore.loadByteRecord(record) is var value && (value == 1 || (orMissing && value == -1));

    public void changeCharacter()
    {
        foreach (Option option in options)
        {
            if (option.isCostly) option.isOn() = false;
        }
        // The menus read the stored switches again, so they must know of it.
        keep();
    }
}
