namespace Vorlan;

public static class HttpTextFetcher
{
    public static object? request;
    public static Command? callback;
    public static void fetch(string? text, Command command) => throw new NotImplementedException();
    public static void update() => throw new NotImplementedException();
}
