/// <summary>Something measured, and between which limits it may be.</summary>
sealed record Figure(string Walk, string Name, double Value, string Unit, double Least = double.NegativeInfinity, double Most = double.PositiveInfinity)
{
    /// <summary>
    /// Both limits belong to the allowed range, and a limit left out is infinite and holds for any
    /// number. A value that is not a number fails both comparisons, so a quotient of zero by zero
    /// counts as missed.
    /// </summary>
    public bool IsReached => Value >= Least && Value <= Most;

    public override string ToString()
    {
        // No limit gives an empty goal, one gives "at most -1" or "at least 45", and two give "3
        // to 5".
        var goal = double.IsInfinity(Least) ? double.IsInfinity(Most) ? "" : $"at most {Most:0.##}" : double.IsInfinity(Most)
            ? $"at least {Least:0.##}"
            : $"{Least:0.##} to {Most:0.##}";
        return $"{Walk,-7}| {Name,-52}|{Value,8:0.0} {Unit,-5}| {goal}{(IsReached ? "" : "  missed")}";
    }
}

/// <summary>What a player would mind of how the game plays its sounds, walk by walk.</summary>
static class Figures
{
    /// <summary>Prints them, and tells whether all goals are reached.</summary>
    /// <param name="chosen">Walks of tools/sound/walks; none: all.</param>
    public static bool Print(string[] chosen)
    {
        // The walk "home" is also the measure for "battle" and "boss", so its tape is made once,
        // on first use, and not at all when neither it nor those two are chosen.
        var (home, isReached) = (new Lazy<Tape>(static () => Tape.Of("home")), true);
        foreach (var walk in chosen.Length > 0 ? chosen : ["home", "battle", "boss", "draw", "story", "result"])
        {
            var tape = walk == "home" ? home.Value : Tape.Of(walk);
            var own = walk switch
            {
                "home" => OfHome(tape),
                "battle" or "boss" => OfBattle(walk, tape, home.Value),
                "result" => OfResult(tape),
                _ => [],
            };
            foreach (var figure in OfAll(walk, tape).Concat(own))
            {
                Console.WriteLine(figure);
                // A missed goal doesn't end the loop: the remaining figures are still measured and
                // printed, and only the answer changes.
                isReached &= figure.IsReached;
            }
        }
        return isReached;
    }

    static IEnumerable<Figure> OfAll(string walk, Tape tape)
    {
        yield return new(walk, "loudness", Meter.GatedLoudness(tape.Sound), "LUFS");
        yield return new(walk, "highest peak", Meter.Peak(tape.Sound), "dB", Most: -1);
        yield return new(walk, "loudest click where a sound is cut short", tape.LoudestClick(), "times", Most: 1.2);
        // Each row weighs as much as it has sounds: 10 sounds with a share of .2 and 30 with 0
        // give 100 * 2 / 40 = 5 %. Without any rows the divisor is 1 and the figure 0.
        yield return new(walk, "effects and voices outside the music's key",
            100 * tape.Fits.Sum(static x => x.Outside * x.Sounds) / Math.Max(1, tape.Fits.Sum(static x => x.Sounds)), "%", Most: 10);
        yield return new(walk, "sounds that no volume of the player's counts for", tape.Sounds.Count(static x => x.Group == "-"), "", Most: 0);
    }

    static IEnumerable<Figure> OfHome(Tape tape)
    {
        var lines = tape.Sounds.Where(static x => x.IsVoice).ToArray();
        // One flag for each moment of the voice track, true above -50. The sums below count a
        // moment as a tenth of a second.
        var (music, spoken) = (tape.Only("BGM"), Meter.Moments(tape.Only("Voice")).Select(static power => Meter.ToLevel(power) > -50).ToArray());
        // 60 loud moments over 3 voice sounds give 60 * .1 / 3 = 2 s.
        yield return new("home", "what a King says lasts", spoken.Count(static x => x) * .1 / lines.Length, "s", Most: 2.6);
        yield return new("home", "he is louder than the music", Meter.GatedLoudness(tape.Only("Voice")) - Meter.GatedLoudness(music), "dB", Most: 0);

        // The same bar comes again in a loop. Once he speaks, and once he doesn't.
        var (moments, loop) = (Meter.Moments(music), tape.Sounds.First(static x => x.IsMusic).Length);
        // The loop in moments, so that i + round is the same place in the music one round later.
        var round = (int)Math.Round(loop * 10);
        // Begins 3 s into the tape and ends where i + round would leave it, so the tape must last
        // at least a loop and 3 s. A moment counts only when he speaks in it and is silent for
        // about a second on both sides of its repetition. Music at -23 under speech and -19 a
        // round later gives 4.
        var softer = Enumerable.Range(30, moments.Length - 30 - round)
            .Where(i => spoken[i] && !spoken[(i + round - 10)..Math.Min(spoken.Length, i + round + 10)].Contains(true))
            .Select(i => Meter.ToLevel(moments[i + round]) - Meter.ToLevel(moments[i])).Order().ToArray();
        // The middle one of the sorted differences, so that a few odd moments don't move the
        // figure. At least one pair must have been found.
        yield return new("home", "the music is softer while he speaks by", softer[softer.Length / 2], "dB", 3, 5);
    }

    static IEnumerable<Figure> OfBattle(string walk, Tape tape, Tape home)
    {
        yield return new(walk, "louder than at home", Meter.GatedLoudness(tape.Sound) - Meter.GatedLoudness(home.Sound), "LU", -2, 2);

        var (effects, music) = (tape.Only("SE"), tape.Only("BGM"));
        // For each blow, the loudest of 20 windows of 50 ms, begun 10 ms apart, since a clip may
        // reach its peak a little after it begins. The music is taken over 3 s around the blow, so
        // that a single beat doesn't decide.
        var blows = tape.Sounds.Where(static x => x.Clip.StartsWith("SE_battle_damage", StringComparison.Ordinal))
            .Select(x => Enumerable.Range(0, 20).Max(i => Meter.Loudness(Tape.Cut(effects, x.Begin + i * .01, .05)))
                - Meter.Loudness(Tape.Cut(music, x.Begin - 1.5, 3))).Order().ToArray();
        yield return new(walk, "a blow is louder than the music", blows[blows.Length / 2], "dB", 6, 8);

        // Breaths are voices too, but not speech. 12 other voice sounds in 40 s make 18 in a
        // minute.
        var spoken = tape.Sounds.Count(static x => x.IsVoice && !x.Clip.Contains("breath"));
        yield return new(walk, "Kings speak in a minute", spoken / tape.Seconds * 60, "times", Most: 35);
    }

    static IEnumerable<Figure> OfResult(Tape tape)
    {
        // Takes the music begun last in the list of sounds; the walk must contain some.
        yield return new("result", "the music of the curtain call begins anew after", tape.Sounds.Last(static x => x.IsMusic).Length, "s", Least: 45);
    }
}
