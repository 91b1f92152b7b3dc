/*
 * Turns a walk's text into commands whose words are checked only when a caller asks for them by
 * index and type. ReadAll cuts and numbers the lines, and Read splits each part into words that
 * remember whether they were quoted. Bad input ends in a FormatException that names the line.
 */
using System.Globalization;

namespace Walking;

/// <summary>One line of a walk: a command and its words. A text stands in quotes.</summary>
public sealed record WalkLine(int Line, string Text, string Command, IReadOnlyList<WalkWord> Words)
{
    /// <summary>
    /// Runs lazily, so a bad line throws only when the enumeration reaches it, after earlier
    /// commands were handed out.
    /// </summary>
    public static IEnumerable<WalkLine> ReadAll(string text)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            // A # drops its own part alone: "# a · tap" still yields tap.
            foreach (var part in line.Split(" · "))
                if (part.Trim() is { Length: > 0 } trimmed && trimmed[0] != '#') yield return Read(number, trimmed);
        }
    }

    static WalkLine Read(int number, string text)
    {
        List<WalkWord> words = [];
        for (var i = 0; i < text.Length;)
        {
            if (text[i] == ' ')
            {
                i++;
                continue;
            }
            var isQuoted = text[i] == '"';
            // In: tap "OK" 2, the quote at 4 closes at 7, so the word is OK and reading resumes at
            // 8.
            var end = isQuoted ? text.IndexOf('"', i + 1) : text.IndexOf(' ', i);
            if (end < 0) end = isQuoted ? throw new FormatException($"line {number}: a quotation mark is missing: {text}") : text.Length;
            words.Add(new(isQuoted ? text[(i + 1)..end] : text[i..end], isQuoted));
            i = end + (isQuoted ? 1 : 0);
        }
        // ReadAll drops blank parts, so words[0] exists. Index 0 of Words is the first word after
        // the command.
        return new(number, text, words[0].Text, words[1..]);
    }

    public bool IsText(int index) => index < Words.Count && Words[index].IsQuoted;

    public string Word(int index) => index < Words.Count ? Words[index].Text : throw Wrong("a word is missing");

    /// <summary>
    /// For a missing word, Word throws its own message first.
    /// </summary>
    public float Number(int index) => TryNumber(index, out var value) ? value : throw Wrong($"\"{Word(index)}\" is no number");

    /// <summary>A number without sign or fraction, as ids are.</summary>
    public uint Whole(int index) =>
        uint.TryParse(Word(index), CultureInfo.InvariantCulture, out var value) ? value : throw Wrong($"\"{Word(index)}\" is no whole number");

    public T Enum<T>(int index) where T : struct, Enum => System.Enum.TryParse<T>(Word(index), out var value)
        ? value
        : throw Wrong($"\"{Word(index)}\" is none of {string.Join(", ", System.Enum.GetNames<T>())}");

    public bool TryNumber(int index, out float value)
    {
        value = 0;
        // A quoted "5" counts as text, not as a number.
        return index < Words.Count && !Words[index].IsQuoted && float.TryParse(Words[index].Text, CultureInfo.InvariantCulture, out value);
    }

    public FormatException Wrong(string why) => new($"line {Line}: {why}: {Text}");
}

public readonly record struct WalkWord(string Text, bool IsQuoted);
