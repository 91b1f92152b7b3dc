using System.Text.RegularExpressions;

namespace Pack.Orchestra;

/// <summary>A line of notes, expanded into events measured in steps.</summary>
public sealed record Phrase(List<Phrase.Event> Events, double Length)
{
    public sealed record Event(double At, double Length, string Text, double Level = 0, double Hold = 1);

    static readonly Dictionary<string, double> s_marks = new() { ["pp"] = -14, ["p"] = -10, ["mp"] = -6, ["mf"] = -3, ["f"] = 0, ["ff"] = 3 };

    public static Phrase Read(string line, double bar)
    {
        var raw = Group(new(Regex.Matches(line, @"\[|\](:[\d.]+)?|\(|\)\d*|[^\s\[\]()]+").Select(m => m.Value)), bar, out _);
        var points = new List<(double At, double Level, bool Glide)> { (0, -3, false) };
        foreach (var e in raw.Events.Where(e => e.Length == 0))
            points.Add((e.At, s_marks.GetValueOrDefault(e.Text, points[^1].Level), e.Text is "<" or ">"));
        double LevelAt(double at)
        {
            int i = points.FindLastIndex(p => p.At <= at + 1e-9);
            var (a, b) = (points[i], points[Math.Min(i + 1, points.Count - 1)]);
            return a.Glide && b != a ? a.Level + (b.Level - a.Level) * (at - a.At) / (b.At - a.At) : a.Level;
        }
        return new([.. raw.Events.Where(e => e.Length > 0).Select(e => e with { Level = e.Level + LevelAt(e.At) })], raw.Length);
    }

    static Phrase Group(Queue<string> tokens, double bar, out string token)
    {
        var events = new List<Event>();
        double at = 0;
        while (tokens.TryDequeue(out token!) && token[0] is not (']' or ')'))
            if (token is "[" or "(")
            {
                bool squeeze = token == "[";
                var inner = Group(tokens, bar, out var close);
                double length = !squeeze ? inner.Length : close.Length > 1 ? Theory.Value(close[2..]) : 1, scale = length / inner.Length;
                for (int times = !squeeze && close.Length > 1 ? int.Parse(close[1..]) : 1; times > 0; times--, at += length)
                    events.AddRange(inner.Events.Select(e => e with { At = at + e.At * scale, Length = e.Length * scale }));
            }
            else if (token is "<" or ">" || s_marks.ContainsKey(token))
                events.Add(new(at, 0, token));
            else if (token != "|")
            {
                var m = Regex.Match(token, @"^([1-9xrRvn.-]|[a-g][#b]?\d(?:\+[a-g][#b]?\d)*|\d(?:\+\d)+)([!?']*)(?::([\d.]+))?$");
                if (!m.Success)
                    throw new FormatException($"cannot read '{token}'");
                double length = m.Groups[3].Success ? Theory.Value(m.Groups[3].Value) : 1;
                int last = events.FindLastIndex(e => e.Length > 0), louder = token.Count(c => c == '!') * 4 - token.Count(c => c == '?') * 5;
                if (token[0] == '-')
                    events[last] = events[last] with { Length = events[last].Length + length };
                else if (token[0] != '.')
                    events.Add(new(at, length, m.Groups[1].Value, louder, token.Contains('\'') ? .45 : 1));
                at += length;
            }
            else if (Math.Abs(Math.IEEERemainder(at, bar)) > 1e-6)
                throw new FormatException($"bar line after {at} steps, a bar has {bar}");
        return new(events, at);
    }
}
