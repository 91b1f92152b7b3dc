/*
 * Judges the pitched notes of a piece against the chord under them and against each other. The
 * constructor sorts each part by beat and gives its notes a kind; Counts and Remarks both read
 * that one list, so exchanging the piece's notes later doesn't change it. Remarks also looks at
 * the chords that follow while a note is held, and ends with the clashes between notes. The piece
 * needs chords in order of beats, the first no later than its first pitched note, because ChordAt
 * throws when it finds none.
 */
using Pack.Orchestra;

/// <summary>How the notes of a piece stand to its chords and to each other.</summary>
sealed class Melody(Piece piece)
{
    /// <summary>
    /// Counts prints the numbers in this order, and the heading in PieceReport names them in the
    /// same one, so change both together.
    /// </summary>
    enum Kind { Chord, Passing, Leaning, Escape, Wrong }

    /// <summary>
    /// Sorting by beat matters, as Read takes neighbours in the array for neighbours in the tune.
    /// One note away from the pitch of the first layer is enough to keep the whole part.
    /// </summary>
    readonly (Note Note, Kind Kind)[] _notes =
    [
        .. from note in piece.Notes
           group note by note.Part into part
           where part.Any(note => note.Pitch != part.Key.Layers[0].One("pitch", 60)) // no drum
           from read in Read(piece, [.. part.OrderBy(static note => note.Beat)])
           select read,
    ];

    /// <summary>
    /// Each name takes two characters of the string: 69 gives place 18, "a", and 69 / 12 - 1 = 4,
    /// so "a4".
    /// </summary>
    public static string NameOf(int pitch) => "c c#d d#e f f#g g#a a#b ".Substring(pitch % 12 * 2, 2).Trim() + (pitch / 12 - 1);

    /// <summary>How many notes are of each kind.</summary>
    public string Counts() => string.Join('/', Enum.GetValues<Kind>().Select(kind => _notes.Count(read => read.Kind == kind)));

    /// <summary>What may hurt the ear, and where.</summary>
    public IEnumerable<string> Remarks()
    {
        foreach (var (note, kind) in _notes)
        {
            // Only chords that the note outlasts by more than .9 beats count: for a note from beat
            // 4 to 8, a chord at 7 is checked, one at 7.5 is not.
            var later = piece.Harmony.Where(h => h.Beat > note.Beat + .01 && h.Beat < note.Beat + note.Beats - .9);
            foreach (var (_, chord) in later)
                if (!chord.Tones.Contains(note.Pitch % 12)) yield return $"{PlaceOf(note)} {note.Part.Name} {NameOf(note.Pitch)} held into {chord.Name}";
            // Without the shift this remark names the note as it is written; the other remarks
            // name the pitch that sounds.
            var written = note.Pitch - (int)note.Part.Set.One("shift");
            if (kind == Kind.Wrong) yield return $"{PlaceOf(note)} {note.Part.Name} {NameOf(written)} against {ChordAt(piece, note.Beat).Name}";
        }
        foreach (var clash in Clashes()) yield return clash;
    }

    /// <summary>Half tones that sound together for long, outside a chord that wants them.</summary>
    IEnumerable<string> Clashes()
    {
        // In order of beats over all parts, so that the search below may stop at the first note
        // that begins after this one has ended.
        Note[] notes = [.. _notes.Select(static read => read.Note).OrderBy(static note => note.Beat)];
        for (var i = 0; i < notes.Length; i++)
        {
            var (first, end) = (notes[i], notes[i].Beat + notes[i].Beats);
            foreach (var second in notes.Skip(i + 1).TakeWhile(note => note.Beat < end))
            {
                var together = Math.Min(end, second.Beat + second.Beats) - second.Beat;
                // A half tone, also with one or two octaves between. Overlaps of up to .6 beats
                // pass.
                if (Math.Abs(first.Pitch - second.Pitch) is not (1 or 13 or 25) || together <= .6) continue;
                var tones = ChordAt(piece, second.Beat).Tones;
                if (tones.Contains(first.Pitch % 12) && tones.Contains(second.Pitch % 12)) continue;
                yield return $"{PlaceOf(second)} clash {first.Part.Name} {NameOf(first.Pitch)} {second.Part.Name} {NameOf(second.Pitch)} {together:0.0} beats";
            }
        }
    }

    string PlaceOf(Note note)
    {
        var (beat, _, section) = piece.Places[note.Place];
        // Bars count from 1 within the section: 6 beats after its begin, at 4 beats a bar, is bar
        // 2.5.
        return $"{section.Name} bar {1 + (note.Beat - beat) / piece.Beats:0.0#}";
    }

    static IEnumerable<(Note, Kind)> Read(Piece piece, Note[] line)
    {
        for (var i = 0; i < line.Length; i++)
        {
            // The line is read as a ring, so the last note comes before the first, as in a loop.
            var (before, note, after) = (line[(i + line.Length - 1) % line.Length], line[i], line[(i + 1) % line.Length]);
            yield return (note, KindOf(note, ChordAt(piece, note.Beat), IsStep(before, note), IsStep(note, after)));
        }
    }

    /// <summary>A note beside the chord is right when the tune comes to it and leaves it by a step, or when it is short.</summary>
    static Kind KindOf(Note note, Chord chord, bool comesByStep, bool leavesByStep)
    {
        // The first case that fits decides, and the bass counts even if it is no tone of the
        // chord. A strange note left by a step but reached by a leap is leaning at 1 beat and
        // wrong at 2.
        if (chord.Tones.Contains(note.Pitch % 12) || chord.Bass == note.Pitch % 12) return Kind.Chord;
        if (comesByStep && leavesByStep) return Kind.Passing;
        if (leavesByStep && note.Beats <= 1.5) return Kind.Leaning;
        return comesByStep && note.Beats <= .75 ? Kind.Escape : Kind.Wrong;
    }

    /// <summary>
    /// Up to two half tones; a repeated note counts as a step too.
    /// </summary>
    static bool IsStep(Note from, Note to) => Math.Abs(from.Pitch - to.Pitch) <= 2;

    static Chord ChordAt(Piece piece, double beat) => piece.Harmony.Last(h => h.Beat <= beat + 1e-6).Chord;
}
