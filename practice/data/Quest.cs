using System.Text.RegularExpressions;

namespace Vorlan.Practice;

/// <summary>What ends a step: a word of quests.md with its numbers.</summary>
public sealed record QuestGoal(string Word, int[] Numbers)
{
    public bool Is(string word) => Word == word;
    public bool Is(string word, int number) => Word == word && Numbers.Contains(number);

    /// <summary>Reads "beat 0 6 7" or "change map".</summary>
    public static QuestGoal Parse(string text)
    {
        var match = Regex.Match(text, @"^([a-z ]+?)((?: \d+)*)$");
        return new(match.Groups[1].Value, match.Groups[2].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToArray());
    }
}

/// <param name="Person">Who is to be met, for each race.</param>
/// <param name="Map">Where, for each race.</param>
/// <param name="Gifts">What a talk does with items: eat, give, get.</param>
public sealed record QuestStep(Text Name, Text Guide, int[] Person, int[] Map, int Count, QuestGoal Goal, QuestGoal[] Gifts);

/// <summary>Part of a reward: item, skill, gold, gems or power, for each race.</summary>
public sealed record QuestReward(string Kind, int[] Values, int Quantity)
{
    /// <summary>Reads "item 20 x10" or "gold 0 / 500 / 500".</summary>
    public static QuestReward Parse(string text)
    {
        var match = Regex.Match(text, @"^(\w+) (.+?)(?: x(\d+))?$");
        return new(match.Groups[1].Value, Quest.ForEachRace(match.Groups[2].Value), match.Groups[3].Success ? int.Parse(match.Groups[3].Value) : 1);
    }
}

/// <summary>A task of the quest line.</summary>
public sealed record Quest(int Id, Text Name, Text Detail, QuestReward[] Rewards, QuestStep[] Steps)
{
    public static List<Quest> ReadAll(string[] lines)
    {
        var quests = new List<Quest>();
        for (int i = 0; i < lines.Length; i++)
        {
            if (Table.ReadTitle(lines[i]) is not var (id, name)) continue;
            string reward = lines.Skip(i).First(line => line.StartsWith("Reward: "))["Reward: ".Length..];
            quests.Add(new(id, name, new(lines[i + 2].Trim(), lines[i + 3].Trim()),
                reward == "-" ? [] : reward.Split("; ").Select(QuestReward.Parse).ToArray(),
                Table.ReadMarkdown("quests.md", lines.Skip(i)).Select(ReadStep).ToArray()));
        }
        return quests;
    }

    private static QuestStep ReadStep(Row row)
    {
        var ends = row["Ends with"].Split("; ").Select(QuestGoal.Parse).ToArray();
        return new(row.Text("Name"), row.Text("Text"), ForEachRace(row["Person"]), ForEachRace(row["Map"]), row.Int("Count"), ends[0], ends[1..]);
    }

    /// <summary>Reads "13 / 14 / 15", or one value for all; "-" is 0.</summary>
    internal static int[] ForEachRace(string text)
    {
        int[] values = text.Split(" / ").Select(value => value == "-" ? 0 : int.Parse(value)).ToArray();
        return values.Length == 3 ? values : [values[0], values[0], values[0]];
    }
}
