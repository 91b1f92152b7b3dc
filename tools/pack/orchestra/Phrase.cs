/*
 * Turns a written line of notes into timed events. Read splits the line into tokens, Group walks
 * them recursively and times its events from the start of their own group, and Read then turns the
 * loudness marks among them into levels for the notes. Sung is a separate step on a finished
 * phrase: it gives a copy with reshaped levels, or the same phrase.
 */
using System.Text.RegularExpressions;

namespace Pack.Orchestra;

/// <summary>A line of notes, expanded into events measured in steps.</summary>
public sealed record Phrase(List<Phrase.Event> Events, double Length)
{
    /// <summary>
    /// A Length of 0 stands for a loudness mark between Group and Read, which drops it. Level is a
    /// sum: accents first, then the mark in force, then the curve of Sung.
    /// </summary>
    public sealed record Event(double At, double Length, string Text, double Level = 0, double Hold = 1);

    static readonly Dictionary<string, double> s_marks = new() { ["pp"] = -14, ["p"] = -10, ["mp"] = -6, ["mf"] = -3, ["f"] = 0, ["ff"] = 3 };

    public static Phrase Read(string line, double bar)
    {
        var raw = Group(new(Regex.Matches(line, @"\[|\](:[\d.]+)?|\(|\)\d*|[^\s\[\]()]+").Select(m => m.Value)), bar, out _);
        var points = new List<(double At, double Level, bool Glide)> { (0, -3, false) };
        // A glide starts from the level in force and aims at the next mark: in "p < c4 c4 f c4"
        // the notes get -10, -5 and 0.
        foreach (var e in raw.Events.Where(e => e.Length == 0))
            points.Add((e.At, s_marks.GetValueOrDefault(e.Text, points[^1].Level), e.Text is "<" or ">"));
        double LevelAt(double at)
        {
            // Of several marks at one time the last counts. The point after it lies later, so the
            // division below is not by 0.
            int i = points.FindLastIndex(p => p.At <= at + 1e-9);
            var (a, b) = (points[i], points[Math.Min(i + 1, points.Count - 1)]);
            return a.Glide && b != a ? a.Level + (b.Level - a.Level) * (at - a.At) / (b.At - a.At) : a.Level;
        }
        return new([.. raw.Events.Where(e => e.Length > 0).Select(e => e with { Level = e.Level + LevelAt(e.At) })], raw.Length);
    }

    /// <summary>As players sing it: a tune grows towards the top of each phrase, and ends it softly. A phrase ends before a rest, or with a long
    /// note at the end of a bar. What isn't written note by note stays even.</summary>
    public Phrase Sung(double bar)
    {
        if (!Events.All(e => e.Text.Length > 1 && char.IsLetter(e.Text[0]))) return this;
        var sung = new List<Event>();
        int first = 0;
        for (int i = 0; i < Events.Count; i++)
        {
            double end = Events[i].At + Events[i].Length;
            // With a bar of 16 steps, a note of 6 that ends on the bar line closes a phrase, as 16
            // * .37 is 5.92.
            bool isEnd = i + 1 == Events.Count || Events[i + 1].At > end + .01 || Events[i].Length >= bar * .37 && Math.Abs(Math.IEEERemainder(end, bar)) < .01;
            if (!isEnd) continue;
            var phrase = Events[first..(i + 1)];
            first = i + 1;
            // A chord counts by the note written last in it, and the first of equal tops wins.
            var top = phrase.MaxBy(e => Theory.Value(e.Text.Split('+')[^1]))!;
            double from = phrase[0].At, last = phrase[^1].At;
            // Notes at 0, 4, 8 and 12 with the top at 8 get -1, .25, 1.5 and -1.5. Max prevents 0
            // / 0 when the top comes first; a top at the end leaves the second formula unused.
            sung.AddRange(phrase.Count < 3 ? phrase : phrase.Select(e => e with
            {
                Level = e.Level + (e.At <= top.At ? 1.5 - 2.5 * (top.At - e.At) / Math.Max(1, top.At - from) : 1.5 - 3 * (e.At - top.At) / (last - top.At)),
            }));
        }
        return this with { Events = sung };
    }

    /// <summary>
    /// Reads up to the closing bracket and hands it back in token, with its number. Time starts at
    /// 0 in each group, so a bar line inside one is measured from there.
    /// </summary>
    static Phrase Group(Queue<string> tokens, double bar, out string token)
    {
        var events = new List<Event>();
        double at = 0;
        while (tokens.TryDequeue(out token!) && token[0] is not (']' or ')'))
            if (token is "[" or "(")
            {
                bool squeeze = token == "[";
                var inner = Group(tokens, bar, out var close);
                // "[c4 d4 e4]:2" fits three steps into two, so each note lasts 2/3; without a
                // number the group fills one step. "(c4 d4)3" keeps its lengths and comes three
                // times.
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
                // Marks have no length and are skipped here, so "-" lengthens the note before
                // them.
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
