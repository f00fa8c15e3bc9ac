namespace Vorlan;

/// <summary>Hands a text to a waiting command. Nothing in the client asks the web for one: the text is at hand.</summary>
public static class HttpTextFetcher
{
    public static Task<string>? request;
    public static Command? callback;

    public static void fetch(string? text, Command command)
    {
        callback = command;
        if (text != null) command.performText(text);
    }

    /// <summary>Passes on the text of a finished request, or an empty one when it failed.</summary>
    public static void update()
    {
        if (request is not { IsCompleted: true } finished) return;
        request = null;
        callback?.performText(finished.IsCompletedSuccessfully ? finished.Result : "");
    }
}
