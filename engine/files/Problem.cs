using System.Xml;

namespace Engine;

/// <summary>Something wrong in a file that people write, and where.</summary>
public sealed record Problem(string File, int Line, string Text)
{
    public override string ToString() => $"{File}:{Line}: {Text}";
}

/// <summary>Collects what is wrong in one file. Reading goes on behind it: one slip costs one field, not the screen.</summary>
sealed class Problems(string file)
{
    readonly List<Problem> _all = [];

    public string File => file;
    public IReadOnlyList<Problem> All => _all;

    public void Add(IXmlLineInfo where, string text)
    {
        var problem = new Problem(file, where.LineNumber, text);
        if (!_all.Contains(problem)) _all.Add(problem);
    }

    /// <summary>" Did you mean …?", when one of the names is close to the wrong one.</summary>
    public static string Suggest(string wrong, IEnumerable<string> names)
    {
        var nearest = names.MinBy(name => Distance(wrong, name));
        return nearest != null && Distance(wrong, nearest) <= 1 + wrong.Length / 4 ? $" Did you mean \"{nearest}\"?" : "";
    }

    /// <summary>How many letters have to be put in, taken out or changed.</summary>
    static int Distance(string a, string b)
    {
        if (Math.Abs(a.Length - b.Length) > 1 + a.Length / 4) return int.MaxValue;
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
            {
                var change = diagonal + (char.ToLowerInvariant(a[i - 1]) == char.ToLowerInvariant(b[j - 1]) ? 0 : 1);
                diagonal = row[j];
                row[j] = Math.Min(change, Math.Min(row[j], row[j - 1]) + 1);
            }
        }
        return row[^1];
    }
}
