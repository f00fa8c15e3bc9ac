namespace Vorlan;

/// <summary>Tells developers, once each, what a player asked for and this version doesn't have yet.</summary>
public static class MissingFeature
{
    private static readonly HashSet<string> noted = new();

    public static void note(string name)
    {
        if (noted.Add(name))
        {
            DebugLog.info("Not there yet: " + name);
        }
    }
}
