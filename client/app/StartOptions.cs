using System.Globalization;

namespace Vorlan;

/// <summary>What the command line asks for.</summary>
public sealed record StartOptions(string? servers, string? dataFolder, int width, int height)
{
    public const string usage = """
        Options:
          --servers LIST     use this server list for this run: "Name:host:port:language,...,default language,default server"
          --data DIR         keep all records below DIR
          --size 1600x900    size of the window at the start
        """;

    private const int smallestSide = 100;
    private const int largestSide = 8192;

    /// <summary>Reads the arguments. What they don't say stays as it is.</summary>
    /// <exception cref="FormatException">An argument is unknown, incomplete or makes no sense.</exception>
    public static StartOptions parse(string[] arguments, int width, int height)
    {
        var options = new StartOptions(null, null, width, height);
        for (int i = 0; i < arguments.Length; i += 2)
        {
            string value = i + 1 < arguments.Length ? arguments[i + 1] : "";
            if (value.Length == 0) throw new FormatException(arguments[i] + " needs a value");
            options = arguments[i] switch
            {
                "--servers" => options with { servers = value },
                // Windows hands "E:\" over as E:" because the backslash takes the quotation mark with it.
                "--data" => options with { dataFolder = value.EndsWith('"') ? value[..^1] + Path.DirectorySeparatorChar : value },
                "--size" => options.withSize(value),
                _ => throw new FormatException("Unknown option " + arguments[i]),
            };
        }
        return options;
    }

    private StartOptions withSize(string text)
    {
        string[] sides = text.Split('x');
        if (sides.Length == 2 && isSide(sides[0], out int width) && isSide(sides[1], out int height))
        {
            return this with { width = width, height = height };
        }
        throw new FormatException($"\"{text}\" is no size such as 1600x900");
    }

    private static bool isSide(string text, out int side) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out side) && side is >= smallestSide and <= largestSide;
}
