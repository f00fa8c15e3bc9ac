/*
 * Checks the message handlers against a table of the protocol. For each numbered row but that of
 * KEY_REPLY, the test puts in the fields of records, lets choices pick values for the row's
 * conditions, has a RowWriter turn fields and values into bytes, and lets findFault pass these to
 * the controller and look for unread bytes or logged errors. One client serves all rows; enterGame
 * sets it up again before each, while the payloads of one row act on the same game. Faults are
 * gathered and reported together at the end.
 */
using System.Data;
using System.Text.RegularExpressions;

namespace Vorlan.Tests;

public partial class ProtocolTableTests
{
    /// <summary>
    /// Sends every row of docs/protocol/messages.tsv, again for each number in its conditions, and without its optional
    /// end. A handler that wants more, or leaves some of it, reads something else than the row says.
    /// </summary>
    [Fact]
    public void Handlers_read_what_the_table_says()
    {
        string[][] rows = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "messages.tsv"))
            .Where(line => !line.StartsWith('#')).Select(line => line.Split('\t')).ToArray();
        var records = rows.Where(row => row[0] == "REC").ToDictionary(row => row[1], row => row[2]);
        using var client = new GameClient();
        var faults = new List<string>();
        foreach (string[] row in rows)
        {
            if (!sbyte.TryParse(row[0], out sbyte command) || command == ServerCommand.KEY_REPLY) continue;
            // Records are put in once, so a record name inside a record stays as it is. An empty
            // text in a condition becomes 0, the value for which writeField writes an empty text.
            string fields = RecordName().Replace(row[2], name => records[name.Value]).Replace("(none)", "").Replace("\"\"", "0");
            enterGame(client);
            foreach (Dictionary<string, int> values in choices(row[1], fields))
            {
                foreach (bool isWhole in fields.Contains('[') ? [true, false] : new[] { true })
                {
                    byte[] payload = new RowWriter(fields, values, isWhole).payload.toArray();
                    if (findFault(client, command, payload) is { } fault) faults.Add($"{command} {row[1]}, sent {Convert.ToHexString(payload)}: {fault}");
                }
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>A game in which 0 is somebody or something: a player, a monster, money on the ground, a tab of the shop.</summary>
    private static void enterGame(GameClient client)
    {
        MainRoad.enterGame(client);
        MainRoad.giveItems(client);
        client.receive(ServerCommand.ADD_MAP_ITEM, new Payload().s(0, MainRoad.GOLD, 0, 0).i(0));
        GameScreen.chars.items[0].charId = 0;
        GamePanel panel = GameView.panel;
        panel.viewedChar = GameScreen.chars.items[0];
        (panel.pageCount, panel.pageIndex, Char.myChar().shopItems) = ([0], [0], [[]]);
        LinkState.now.downloadRunning = true;
        ServerSelectScreen.resources = ResourceState.Loading;
        DebugLog.forgetReportedLines();
        // Emptied last, since findFault would take lines logged by the setup for faults of the
        // row.
        client.host.log.Clear();
    }

    private static string? findFault(GameClient client, sbyte command, byte[] payload)
    {
        // The cast through Array gives the same bytes as signed ones without a copy; C# refuses it
        // directly.
        var message = new Message(command, (sbyte[])(Array)payload);
        Controller.getInstance().onMessage(message);
        // The rest of a map is read when its tiles are there.
        if (command == ServerCommand.MAP_INFO) client.receiveBroken(ServerCommand.NOT_MAP_COMMAND, MainRoad.grid());
        // Bytes left over are counted here only if mayHaveRest is set; otherwise a logged line
        // with "unread" in it gives them away.
        if (message.mayHaveRest && message.reader.available() > 0) return $"{message.reader.available()} bytes unread";
        return client.host.log.FirstOrDefault(line => line.Contains("Controller = ") || line.Contains("unread"));
    }

    /// <summary>The numbers that make a message one of this row: "4,5" the first field, "0/4" the first two, "8 kind 1" the first and a named one.</summary>
    private static IEnumerable<Dictionary<string, int>> choices(string numbers, string fields)
    {
        string[] names = FieldName().Matches(fields).Select(name => name.Value).ToArray();
        // A range stands for its two ends: 4..7 becomes 4 and 7.
        foreach (string choice in numbers.Replace("..", ",").Split(','))
        {
            var values = new Dictionary<string, int>();
            string[] parts = choice.Split(' ', '/');
            for (int i = 0; i < parts.Length; i++)
            {
                if (!int.TryParse(parts[i], out int number)) continue;
                // A number after a word belongs to the field of that name, any other to the field
                // at its own position. So "8 kind 1" sets the first field to 8 and kind to 1.
                values[i > 0 && !int.TryParse(parts[i - 1], out _) ? parts[i - 1] : names[i]] = number;
            }
            if (choice == "own attacker") values["attackerId"] = MainRoad.PLAYER;
            yield return values;
            foreach (Match condition in Comparison().Matches(fields))
            {
                string name = condition.Groups["name"].Value;
                int number = int.Parse(condition.Groups["number"].Value);
                if (values.ContainsKey(name)) continue;
                // Varies one comparison at a time: for kind==2 the condition holds with 2 and
                // fails with 3, while fields that the row doesn't fix keep their defaults.
                yield return new(values) { [name] = number };
                yield return new(values) { [name] = number + 1 };
            }
        }
    }

    private sealed class RowWriter
    {
        public readonly Payload payload = new();
        private readonly string fields;
        private readonly Dictionary<string, int> values;
        private readonly bool isWhole;

        /// <summary>
        /// Takes a copy of values, as writeField adds its defaults to it. In the shared dictionary
        /// they would look like choices of the row, and choices would skip its comparisons.
        /// </summary>
        public RowWriter(string fields, Dictionary<string, int> values, bool isWhole)
        {
            (this.fields, this.values, this.isWhole) = (fields, new(values), isWhole);
            write(0, true);
        }

        /// <summary>Writes the fields up to the end of their group, and returns where that is.</summary>
        private int write(int at, bool isPresent)
        {
            while (at < fields.Length && fields[at] is not (')' or ']'))
            {
                Match part = FieldOrGroup().Match(fields, at);
                Assert.True(part.Success, "Neither a field nor a group: " + fields[at..]);
                at += part.Length;
                if (part.Groups["type"].Success)
                {
                    if (isPresent) writeField(part.Groups["name"].Value, part.Groups["type"].Value);
                    continue;
                }
                int times = !isPresent || part.Value.Contains('[') && !isWhole ? 0 : compute(part.Groups["times"].Value);
                // A group that is absent is still walked through once, without writing, to find
                // its closing bracket. One with a count of 3 is written here and twice more below.
                int end = write(at, times > 0);
                for (; times > 1; times--) write(at, true);
                at = end + 1;
            }
            return at;
        }

        /// <summary>A count or a condition. One that isn't about fields of the message holds.</summary>
        private int compute(string expression)
        {
            if (expression == "") return 1;
            // DataTable.Compute wants = and <>. With kind 2, "kind==2 and n!=0" becomes "2=2 and
            // 1<>0", as the unknown n counts as 1; the result True converts to 1.
            string sum = Word().Replace(expression.Replace("==", "=").Replace("!=", "<>"),
                word => word.Value is "and" or "or" ? word.Value : values.GetValueOrDefault(word.Value, 1).ToString());
            return Convert.ToInt32(new DataTable().Compute(sum, ""));
        }

        private void writeField(string name, string type)
        {
            // Groups are there once, and texts aren't empty.
            if (!values.TryGetValue(name, out int value))
            {
                // The default is stored, so that a count or condition further on sees the value
                // that was sent.
                values[name] = value = type == "t" || Regex.IsMatch(fields, $@"(?<!-)\b{name}\b[^:;]*\*\(") ? 1 : 0;
            }
            _ = type switch
            {
                "b" or "ub" or "f" => payload.b(value),
                "s" or "us" => payload.s(value),
                "i" => payload.i(value),
                "l" => payload.l(value),
                "t" => payload.t(value == 0 ? "" : "text"),
                "blk" => payload.block(TestHost.makeImage(8, 8).texture.encode()),
                _ => throw new InvalidDataException("No type: " + type),
            };
        }
    }

    [GeneratedRegex(@"\b[A-Z_]{4,}\b")]
    private static partial Regex RecordName();

    [GeneratedRegex(@"\w+(?=:)")]
    private static partial Regex FieldName();

    [GeneratedRegex(@"(?<name>\w+)[=!<>]=(?<number>-?\d+)")]
    private static partial Regex Comparison();

    [GeneratedRegex(@"[a-zA-Z]\w*")]
    private static partial Regex Word();

    /// <summary>
    /// \G ties the match to the position given, so text that fits neither form fails instead of
    /// being skipped.
    /// </summary>
    [GeneratedRegex(@"\G[; ]*((?<name>\w+):(?<type>\w+)|(?<times>\w+|\([^)]*\))?\*\d*\(|\?(?<times>[^(]+)\(|\[)[; ]*")]
    private static partial Regex FieldOrGroup();
}
