/*
 * Renders each piece, measures the sound and writes the result as one line of text. Print has the
 * reports made in parallel and prints them afterwards; Of stops after the levels and bands when a
 * piece has no harmony, and otherwise adds what Melody, the line lengths and Syllables find. In
 * detail it also measures the parts, for which LoudnessOf exchanges the notes of the piece for a
 * while. So one piece must not stand twice in the array, nor be read elsewhere meanwhile.
 */
using Pack.Orchestra;

/// <summary>What pieces measure, a line each. In detail also how their parts and sections stand to each other, and what may be wrong.</summary>
static class PieceReport
{
    public static void Print(Piece[] pieces, bool isDetailed)
    {
        Console.WriteLine($"{"piece",-13}{"sec",6}{"LUFS",7}{"peak",7}{"limit%",7}{"DC",8}{"seam",6}{"L=R",5}"
            + " | <150 -600 -2k5  -6k  >6k dB | melody: chord/passing/leaning/escape/wrong");
        // Each run writes only its own place, which keeps the lines in the order of the pieces
        // whichever is done first.
        var reports = new string[pieces.Length];
        Parallel.For(0, pieces.Length, i => reports[i] = Of(pieces[i], isDetailed));
        foreach (var report in reports) Console.WriteLine(report);
    }

    static string Of(Piece piece, bool isDetailed)
    {
        var sound = Mixer.Render(piece);
        var line = $"{Levels(piece, sound)} |{string.Concat(Spectrum.Bands(sound).Select(static band => $"{band,5:0}"))}    |";
        // Must come before Melody is made, which can't judge a pitched note without a chord.
        if (piece.Harmony.Count == 0) return line; // an effect or a voice
        var melody = new Melody(piece);
        line += " " + melody.Counts();
        // A section that comes several times gives the same remark each time, as the text names
        // only the section; Distinct keeps one.
        string[] remarks = [.. melody.Remarks().Concat(LinesThatDontFit(piece)).Concat(Syllables.Remarks(piece)).Distinct()];
        if (isDetailed) return string.Join("\n  ", [line, Parts(piece), Sections(piece, sound), .. remarks]);
        return remarks.Length > 0 ? $"{line} ({remarks.Length} remarks)" : line;
    }

    static string Levels(Piece piece, float[][] sound)
    {
        var length = sound[0].Length;
        // The highest sample of either side in decibels: 1 gives 0, .5 gives about -6.
        var peak = 20 * Math.Log10(sound.Max(static side => side.Max(Math.Abs)));
        // The percentage of samples beyond .7, counted on the first side only.
        var limited = 100.0 * sound[0].Count(static v => Math.Abs(v) > .7) / length;
        var offset = sound.Max(static side => Math.Abs(side.Average(static v => (double)v)));
        // The jump from the last sample back to the first, as a multiple of a step that is wide
        // but usual in this sound: .02 against .04 gives .5. Much above 1, the loop may click.
        // What plays once has no seam.
        var seam = piece.Set.Has("once") ? 0 : sound.Max(static side => Math.Abs(side[0] - side[^1])) / sound.Max(UsualStep);
        return $"{piece.Name,-13}{(double)length / Synth.Rate,6:0.0}{Meter.Loudness(sound),7:0.0}{peak,7:0.0}"
            + $"{limited,7:0.00}{offset,8:0.00000}{seam,6:0.00}{Meter.Likeness(sound),5:.00}";
    }

    /// <summary>How far apart two neighbours are, but for the widest steps.</summary>
    static double UsualStep(float[] side) =>
        Enumerable.Range(1, side.Length - 1).Select(i => Math.Abs(side[i] - side[i - 1])).OrderDescending().Skip(side.Length / 1000).First();

    static IEnumerable<string> LinesThatDontFit(Piece piece)
    {
        foreach (var (_, beats, section) in piece.Places)
            foreach (var (name, text) in section.Lines)
            {
                // Both lengths are in steps: a line of 64 fits twice into a section of 128, while
                // one of 48 fits 2.67 times and is reported.
                var times = beats * piece.Step / Phrase.Read(text, piece.Beats * piece.Step).Length;
                if (Math.Abs(times - Math.Round(times)) > 1e-6 || times < .99) yield return $"{section.Name} {name}: line fits {times:0.00} times";
            }
    }

    /// <summary>How much softer each part is than the whole, and from where to where it plays.</summary>
    static string Parts(Piece piece)
    {
        // Measured in the same way as each part below, with the same mix and gate, so that the
        // difference tells only how the part stands in the whole: -24 against -18 gives -6.
        var whole = LoudnessOf(piece, piece.Notes);
        var parts = from part in piece.Parts.Values
                    let notes = piece.Notes.FindAll(note => note.Part == part)
                    where notes.Count > 0
                    select $"{part.Name} {LoudnessOf(piece, notes) - whole:0}{RangeOf(part, notes)}; ";
        return $"parts: {string.Concat(parts)}counter above the tune {CounterAboveTune(piece)} %";
    }

    /// <summary>A drum has none.</summary>
    static string RangeOf(Part part, List<Note> notes) => notes.TrueForAll(note => note.Pitch == part.Layers[0].One("pitch", 60))
        ? "" : $" ({Melody.NameOf(notes.Min(static note => note.Pitch))}..{Melody.NameOf(notes.Max(static note => note.Pitch))})";

    /// <summary>How loud these notes alone are, in the tenths of a second in which something sounds.</summary>
    static double LoudnessOf(Piece piece, List<Note> notes)
    {
        // A fifth of a second in samples. What is left at the end and fills no block is not
        // measured.
        const int block = Synth.Rate / 5;
        var all = piece.Notes;
        // The mixer is given the piece itself, so its notes are exchanged for the mix and put back
        // straight after it. Parts and Sections read the full list later.
        piece.Notes = notes;
        var sound = Mixer.Mix(piece);
        piece.Notes = all;
        // Levels become powers here, because an average of decibels would not be that of the
        // sound.
        var powers = Enumerable.Range(0, sound[0].Length / block)
            .Select(i => Math.Pow(10, Meter.Loudness(Cut(sound, i * block, (i + 1) * block)) / 10)).ToArray();
        // A hundredth of the greatest power is 20 dB below it. Softer blocks are left out, so that
        // a part with long rests isn't taken for a soft one.
        var gate = powers.Max() / 100;
        return 10 * Math.Log10(powers.Where(power => power > gate).Average());
    }

    static int CounterAboveTune(Piece piece)
    {
        var tune = piece.Notes.FindAll(static note => note.Part.Name is "lead" or "sing" or "reed" or "low" or "box");
        var counter = piece.Notes.FindAll(static note => note.Part.Name == "counter");
        // Whole percent, rounded down: 1 of 3 gives 33. Without a counter part it is 0.
        return 100 * counter.Count(IsAbove) / Math.Max(1, counter.Count);

        bool IsAbove(Note note)
        {
            // The notes of the tune that sound when this one begins. It must be at least as high
            // as all of them, a unison included; over a rest in the tune it is not above.
            var over = tune.FindAll(other => other.Beat <= note.Beat && other.Beat + other.Beats > note.Beat);
            return over.Count > 0 && over.TrueForAll(other => other.Pitch <= note.Pitch);
        }
    }

    static string Sections(Piece piece, float[][] sound)
    {
        // A section is cut from its first note to the first note of the next, and the last one to
        // the end of the sound, hence one bound more than places. Each place needs a note, as Min
        // throws without one.
        int[] begins =
        [
            .. piece.Places.Select((_, place) => (int)(piece.Notes.Where(note => note.Place == place).Min(static note => note.Start) * Synth.Rate)),
            sound[0].Length,
        ];
        return "sections: " + string.Concat(piece.Places.Select((place, i) =>
        {
            var section = Cut(sound, begins[i], begins[i + 1]);
            return $"{place.Section.Name} {Meter.Loudness(section):0.0} [{string.Join(' ', Spectrum.Bands(section).Select(static band => $"{band:0}"))}]; ";
        }));
    }

    /// <summary>
    /// The sample at "to" is left out, so sections that follow each other share none.
    /// </summary>
    static float[][] Cut(float[][] sound, int from, int to) => Array.ConvertAll(sound, side => side[from..to]);
}
