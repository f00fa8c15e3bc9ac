namespace Vorlan;

/// <summary>What all parts of the add-on use: notices, menus and questions.</summary>
internal static class AddOn
{
    public static string switchText(bool isOn) => isOn ? "[ON]" : "[OFF]";

    public static void tell(string text) => GameScreen.mainTicker.addInfo(text);

    /// <summary>A switch without a title changes silently.</summary>
    public static void tellSwitch(string title, bool isOn)
    {
        if (title.Length > 0) tell(title + "\n" + switchText(isOn));
    }

    /// <summary>Says why a job has stopped by itself. As nobody may be watching, it stands in the log, too.</summary>
    public static void tellEnd(string title, string reason)
    {
        tell(reason);
        DebugLog.info($"Add-on, {title}: {reason}");
    }

    /// <summary>Asks for a text or a number. A prompt is a title and a hint; the title also tells which question was answered.</summary>
    public static void ask(ChatInputListener listener, string[] prompt, int inputMode) =>
        AutoPlayPanel.instance.openAddOnInput(listener, prompt[0], prompt[1], inputMode);

    /// <summary>False for an empty answer, which only closes the box.</summary>
    public static bool isAnswer(string text)
    {
        if (text.Length > 0 && AutoPlayPanel.instance.inputBox.textField.text.Length > 0) return true;
        AutoPlayPanel.instance.closeAddOnInput();
        return false;
    }

    public static bool isAsked(string[] prompt) => AutoPlayPanel.instance.inputBox.title == prompt[0];

    /// <summary>For steps that are taken once in so many ticks. They come faster in a faster game.</summary>
    public static bool isTick(int every) => GameView.gameTick % every == 0;
}

/// <summary>A command menu of the add-on, put together row by row.</summary>
internal sealed class AddOnMenu(ActionListener listener)
{
    private readonly ObjectList<Command> commands = new();

    public void add(string caption, int action, object? param = null) =>
        commands.addElement(new Command(caption, listener, action, param));

    public void addSwitch(string title, bool isOn, int action) =>
        add(title + "\n" + AddOn.switchText(isOn), action);

    public void open() => GameView.menu.startAt(commands, 3);
}
