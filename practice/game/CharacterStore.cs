using System.Text.Json;

namespace Vorlan.Practice;

/// <summary>Keeps characters as files, one an account, and what belongs to all of them. Without a folder nothing is kept.</summary>
public sealed class CharacterStore(string? folder)
{
    private const string commonsName = "world";

    private static readonly JsonSerializerOptions readable = new() { WriteIndented = true };

    public Character? Load(string account) => Read<Character>(NameOf(account));

    public void Save(string account, Character character) => Write(NameOf(account), character);

    public bool HasName(string name)
    {
        if (!Directory.Exists(folder)) return false;
        return Directory.GetFiles(folder, "*.json").Select(Path.GetFileNameWithoutExtension)
            .Any(file => file != commonsName && Read<Character>(file!)?.Name.Equals(name, StringComparison.OrdinalIgnoreCase) == true);
    }

    public Commons? LoadCommons() => Read<Commons>(commonsName);

    public void Save(Commons commons) => Write(commonsName, commons);

    private T? Read<T>(string name)
    {
        if (FileOf(name) is not { } file || !File.Exists(file)) return default;
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllText(file), readable);
        }
        catch (JsonException)
        {
            // Kept aside, so that somebody may still mend it.
            File.Move(file, file + ".damaged", overwrite: true);
            return default;
        }
    }

    private void Write<T>(string name, T value)
    {
        if (FileOf(name) is not { } file) return;
        Directory.CreateDirectory(folder!);
        File.WriteAllText(file + ".new", JsonSerializer.Serialize(value, readable));
        File.Move(file + ".new", file, overwrite: true);
    }

    private string? FileOf(string name) => folder == null ? null : Path.Combine(folder, name + ".json");

    // Account names come from outside: only letters and digits reach the file system.
    private static string NameOf(string account) => Convert.ToHexString(System.Text.Encoding.UTF8.GetBytes(account.ToLowerInvariant()));
}
