/*
 * Prints a row for each instrument with its error in cents at fixed pitches. Print picks the parts
 * and OffBy plays the first layer of each, then looks for the lag at which the sound best matches
 * itself.
 */
using Pack.Orchestra;

/// <summary>How many cents each instrument is off at some pitches.</summary>
static class Tuning
{
    static readonly double[] s_frequencies = [110, 220, 440, 880, 1320];

    public static void Print(IEnumerable<Piece> pieces)
    {
        // Parts with the same layers would sound alike here, so one stands for them.
        var parts = pieces.SelectMany(static piece => piece.Parts.Values)
            .Where(static part => !part.Layers[0].Has("noise") && !part.Layers[0].Has("pitch"))
            .DistinctBy(static part => part.Layers);
        foreach (var part in parts)
        {
            var cents = s_frequencies.Select(frequency => OffBy(part.Layers[0], frequency) is { } off ? $"{off,8:0.0}" : "   short");
            Console.WriteLine($"{part.Name,-10}{string.Concat(cents)}");
        }
    }

    /// <summary>By autocorrelation over some fifty periods. None when the sound is too short for that.</summary>
    static double? OffBy(Settings layer, double frequency)
    {
        const int attack = 1500, most = 12000, least = 2000;
        var sound = new Synth().Play(new(layer, frequency, 1.5, 0, 0, 1)).ToArray();
        // Half is compared and half is left for the lag, so that i + lag stays inside the sound.
        var size = Math.Min(most, sound.Length - attack) / 2;
        if (size < least) return null;

        var period = Synth.Rate / frequency;
        // A lag of many whole periods makes small errors visible: at 2400 samples, one sample is
        // about 0.7 cents.
        var expected = period * (int)Math.Max(1, size * .4 / period);
        // Less than half a period to either side, so that the peak of a neighbouring period isn't
        // taken.
        var best = Enumerable.Range((int)Math.Round(expected) - (int)(.4 * period), (int)(.8 * period) + 1).MaxBy(Match);
        double before = Match(best - 1), at = Match(best), after = Match(best + 1);
        // Top of a parabola through three points: 8, 10, 9 puts it 1/6 sample after best.
        var between = .5 * (before - after) / (before - 2 * at + after); // the true peak lies beside the sample
        // A shorter lag than expected means a higher pitch and gives a positive number.
        return 1200 * Math.Log2(expected / (best + between));

        double Match(int lag)
        {
            double sum = 0;
            for (var i = attack; i < attack + size; i++) sum += sound[i] * sound[i + lag];
            return sum;
        }
    }
}
