namespace Vorlan.Night;

/// <summary>Works the add-on as a player does: by the captions of its menus, and by answers to its questions.</summary>
public static class AddOnMenus
{
    /// <summary>Opens the add-on and goes from menu to menu. Of each caption a part is enough; line ends count as spaces.</summary>
    public static void choose(params string[] captions)
    {
        AutoPlayPanel.instance.show();
        foreach (string caption in captions) choose(caption);
        GameView.menu.shown = false;
    }

    private static void choose(string caption)
    {
        var entries = GameView.menu.commands.items;
        var entry = entries.Find(entry => (entry.caption ?? "").Replace('\n', ' ').Contains(caption, StringComparison.Ordinal))
            ?? throw new InvalidOperationException($"no \"{caption}\" among: {string.Join(", ", entries.Select(entry => entry.caption?.Replace('\n', ' ')))}");
        GameView.menu.shown = false;
        entry.performAction();
    }

    /// <summary>Answers the questions that are asked one after the other.</summary>
    public static void answer(params string[] texts)
    {
        foreach (string text in texts) AutoPlayPanel.instance.inputBox.onKeyboardText(text);
    }
}
