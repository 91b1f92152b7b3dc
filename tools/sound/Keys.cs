using System.Globalization;
using Pack;
using Pack.Orchestra;

/// <summary>
/// How effects and voices fit the music that they are heard over, after the lists that lie beside tapes: which share of what they play is outside
/// its key, and which a half tone from a note of its chord.
/// </summary>
static class Keys
{
    public sealed record Fit(string Music, string Who, int Sounds, double Outside, double Beside);

    public static void Print(string content, string[] lists)
    {
        Console.WriteLine($"{"over",-20}{"who",-12}{"sounds",7}{"outside the key",17}{"a half tone from the chord",28}");
        foreach (var fit in lists.SelectMany(list => Of(content, list)))
            Console.WriteLine($"{fit.Music,-20}{fit.Who,-12}{fit.Sounds,7}{fit.Outside,17:0 %}{fit.Beside,28:0 %}");
    }

    /// <summary>A row for each piece of music, and who was heard over it: effects, or the figure that spoke.</summary>
    public static IEnumerable<Fit> Of(string content, string list)
    {
        var pieces = Reader.Read(Scores.FilesIn(content)).ToDictionary(p => p.Name);
        var names = NamesIn(content, pieces.Keys);
        var heard = File.ReadLines(list).Skip(1).Select(line => line.Split('\t')).Where(row => names.ContainsKey(Last(row[3])))
            .Select(row => (Begin: Number(row[0]), From: Number(row[4]), Piece: pieces[names[Last(row[3])]])).ToList();
        var music = heard.FindAll(h => h.Piece.Harmony.Count > 0);
        return from sound in heard.Except(music)
               let over = music.FindLast(m => m.Begin <= sound.Begin + .01)
               where over.Piece != null
               let notes = sound.Piece.Notes.FindAll(IsPitched)
               where notes.Count > 0
               from note in notes
               let at = over.From + sound.Begin - over.Begin + note.Start
               group (Sound: sound, note.Length, Outside: IsOutside(note.Pitch, over.Piece, at), Beside: IsBeside(note.Pitch, over.Piece, at))
                   by (Music: over.Piece.Name, Who: Who(sound.Piece.Name)) into all
               let length = all.Sum(n => n.Length)
               orderby all.Key
               select new Fit(all.Key.Music, all.Key.Who, all.Select(n => n.Sound).Distinct().Count(),
                   all.Where(n => n.Outside).Sum(n => n.Length) / length, all.Where(n => n.Beside).Sum(n => n.Length) / length);
    }

    /// <summary>Noises, drums and what glides far has no pitch that could be wrong.</summary>
    static bool IsPitched(Note note)
    {
        var layer = note.Part.Layers[0];
        return !layer.Has("noise") && !layer.Has("pitch") && Math.Abs(layer.One("bend")) < 3 && !(layer.Has("partials") && layer.All("partials")[2] < .2);
    }

    static bool IsOutside(int pitch, Piece music, double second)
    {
        var set = At(music, second).Section.Set;
        return !Theory.InKey(pitch, (int)(set.One("key") + set.One("up")));
    }

    /// <summary>A note of the chord itself is none beside it.</summary>
    static bool IsBeside(int pitch, Piece music, double second)
    {
        var beat = At(music, second).Beat;
        var tones = music.Harmony.Last(h => h.Beat <= beat + 1e-6).Chord.Tones;
        return !tones.Contains(pitch % 12) && tones.Any(tone => (pitch - tone + 12) % 12 is 1 or 11);
    }

    static (Section Section, double Beat) At(Piece music, double second)
    {
        second %= music.Seconds;
        var place = music.Places.FindLastIndex(p => music.StartOf(music.Places.IndexOf(p)) <= second + 1e-6);
        var (beat, _, section) = music.Places[place];
        return (section, beat + (second - music.StartOf(place)) * section.Set.One("tempo", 120) / 60);
    }

    static string Who(string piece) => piece.Split('-') is ["voice" or "line", var figure, ..] ? figure : "effects";

    /// <summary>Which piece is heard under the last word of a path in the game.</summary>
    static Dictionary<string, string> NamesIn(string content, IReadOnlyCollection<string> pieces)
    {
        var names = new Dictionary<string, string>();
        foreach (var line in Directory.GetFiles(content, "paths.txt", SearchOption.AllDirectories).SelectMany(PathTable.Read)
            .Where(l => Path.GetExtension(l.Source) is ".wav" or ".sound"))
        {
            var parts = Path.GetFileNameWithoutExtension(line.Source).Split('*');
            foreach (var piece in pieces.Where(p => parts.Length == 1 ? p == parts[0] : p.StartsWith(parts[0]) && p.EndsWith(parts[1])))
                names[Last(line.Path.Replace("*", piece[parts[0].Length..^(parts.Length > 1 ? parts[1].Length : 0)]))] = piece;
        }
        return names;
    }

    static string Last(string path) => Path.GetFileNameWithoutExtension(path);
    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
