/*
 * Reads the recipe blocks once, in the constructor, and sorts them by kind into instruments, parts
 * and pieces. playAll then renders the pieces in parallel; each call of play has its own mixer,
 * notes and voices, and only reads what is shared. play goes through the lines of a piece from top
 * to bottom, so tempo, steps and voices must stand above the play line that uses them. playPart
 * and addVoice turn the bars of a part into notes, and the mixer turns all notes into the bytes of
 * a wav file.
 */
namespace Vorlan.Art.Sound;

/// <summary>Knows all recipes and plays the sounds and tunes that the client asks for.</summary>
public class Band
{
    readonly Dictionary<string, Instrument> instruments;
    readonly Dictionary<string, RecipeBlock> parts;
    readonly List<RecipeBlock> pieces;

    public Band(string art)
    {
        var blocks = Recipes.read(Path.Combine(art, "sound")).ToList();
        // A name that occurs twice makes ToDictionary throw, so instrument names must be unique
        // across all files, and so must part names.
        instruments = blocks.Where(block => block.Kind == "instrument").ToDictionary(block => block.Name, Instrument.read);
        parts = blocks.Where(block => block.Kind == "part").ToDictionary(block => block.Name);
        pieces = blocks.Where(block => block.Kind is "sound" or "music").ToList();
    }

    public List<PackEntry> playAll()
    {
        var made = new PackEntry[pieces.Count];
        // Each piece has its own slot, so the result keeps the recipe order whichever thread is
        // done first. An exception from a piece arrives wrapped in an AggregateException.
        Parallel.For(0, pieces.Count, index => made[index] = new PackEntry($"res/{pieces[index].Kind}/{pieces[index].Name}.wav", play(pieces[index]), "sound"));
        return [.. made];
    }

    byte[] play(RecipeBlock piece)
    {
        var mixer = new Mixer();
        var notes = new List<Note>();
        var voices = new Dictionary<string, RecipeLine>();
        double step = 0;
        int steps = 0;
        foreach (var (place, text) in piece.Lines)
        {
            string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // These words are tested before the instrument names, and those before the settings:
            // an instrument called "peak" would hide that setting.
            if (words[0] == "voice")
            {
                voices[words[1]] = Recipes.parse(place, string.Join(' ', words[2..]));
            }
            else if (words[0] == "play")
            {
                double start = 0;
                // Parts follow one another, but each play line begins at 0 again, so a second play
                // line sounds together with the first.
                foreach (string part in words[1..]) start += playPart(part, place, voices, step, steps, start, notes);
                if (mixer.loopTime < 0) mixer.loopTime = start;
            }
            else if (instruments.TryGetValue(words[0], out var instrument))
            {
                notes.Add(Note.read(instrument, Note.pitch(words[1], place), Recipes.parse(place, text)));
            }
            else
            {
                var line = Recipes.parse(place, text);
                mixer.peak = line.number("peak", mixer.peak);
                if (line.find("room") is { } room) (mixer.roomLevel, mixer.roomTime) = (room[0], room[1]);
                // -1 only asks for a loop; the next play line puts its own length here, so "loop"
                // has to stand above it.
                if (line.find("loop") is not null) mixer.loopTime = -1;
                // Seconds for one step of a bar: tempo 120 gives 30 / 120 = 0.25.
                if (line.find("tempo") is [var tempo, ..]) step = 30 / tempo;
                steps = (int)line.number("steps", steps);
            }
        }
        // The same name gives the same noise in every build. Seeds go up by 10 for each note and
        // by 1 for each layer.
        uint seed = 10000 * (uint)piece.Name.Sum(letter => letter);
        return mixer.mix(notes, seed, piece.Kind == "music");
    }

    /// <summary>Adds the notes of all voices of a part and tells how long it is.</summary>
    double playPart(string name, string asker, Dictionary<string, RecipeLine> voices, double step, int steps, double start, List<Note> notes)
    {
        if (!parts.TryGetValue(name, out var part)) throw new ArtException(asker, $"there is no part '{name}'");
        var lines = part.Lines.Select(line => (line.place, bars: line.text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)));
        int length = 0;
        // Lines that share a first word are joined in their order, so a voice may go on over
        // several lines; "chords" lines are not played.
        foreach (var voice in lines.Where(line => line.bars[0] != "chords").GroupBy(line => line.bars[0]))
        {
            if (!voices.TryGetValue(voice.Key, out var options)) throw new ArtException(voice.First().place, $"nobody plays '{voice.Key}'");
            var tokens = voice.SelectMany(line => line.bars.Skip(1).SelectMany(bar => tokensOf(bar, steps, line.place))).ToList();
            if (length > 0 && length != tokens.Count)
            {
                throw new ArtException(voice.First().place, $"'{voice.Key}' has another number of bars");
            }
            length = tokens.Count;
            addVoice(options, tokens, step, start, notes);
        }
        // Two bars of 8 steps at 0.25 seconds last 16 * 0.25 = 4 seconds.
        return length * step;
    }

    static IEnumerable<(string token, string place)> tokensOf(string bar, int steps, string place)
    {
        string[] tokens = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Rests and held steps count too: with 8 steps, "c4 - . e4" is refused because it has only
        // 4.
        if (tokens.Length != steps) throw new ArtException(place, $"a bar has {steps} steps, not {tokens.Length}");
        return tokens.Select(token => (token, place));
    }

    void addVoice(RecipeLine options, List<(string token, string place)> tokens, double step, double start, List<Note> notes)
    {
        var instrument = instruments[options.Words[0].word];
        double loose = options.number("loose", 0);
        for (int index = 0; index < tokens.Count; index++)
        {
            var (token, place) = tokens[index];
            if (token is "." or "-") continue;
            // "c4 - - ." is held for 3 steps. The list spans all bars of the voice, so a note can
            // be held across a bar line.
            int held = 1;
            while (index + held < tokens.Count && tokens[index + held].token == "-") held++;
            // The mark belongs to the whole chord: "c4+e4!" makes both notes 2 dB louder.
            double louder = token[^1] switch { '?' => -3, '!' => 2, _ => 0 };
            foreach (string name in token.TrimEnd('?', '!').Split('+'))
            {
                // Between 0 and loose seconds late. It depends on the count of notes so far, not
                // on chance, so each run gives the same timing.
                double late = loose * (.5 + .5 * Math.Sin(12.9898 * notes.Count));
                var note = Note.read(instrument, Note.pitch(name, place), options, start + index * step + late, held * step);
                notes.Add(note with { Gain = note.Gain + louder });
            }
        }
    }
}
