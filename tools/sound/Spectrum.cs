/*
 * Splits the power of a sound over fixed frequency bands and gives each band's share of the total.
 * Bands goes through the sound window by window, has Transform turn each one into frequencies in
 * place, and adds the power of the bins to the band that BandOf names. Only ratios to the sum are
 * returned, so Transform needs no scaling.
 */
using Pack.Orchestra;

/// <summary>Which share of a sound's power lies where between low and high.</summary>
static class Spectrum
{
    /// <summary>Hertz at which a band ends.</summary>
    static readonly double[] s_ends = [150, 600, 2500, 6000, 30000];

    /// <summary>In dB.</summary>
    public static double[] Bands(float[][] sound)
    {
        const int size = 4096;
        var power = new double[s_ends.Length];
        // Every other window is skipped, and a rest shorter than a window is left out.
        for (var start = 0; start + size <= sound[0].Length; start += size * 2)
        {
            // Both sides at once, as one complex signal: their powers add up.
            var (left, right) = (new double[size], new double[size]);
            for (var i = 0; i < size; i++)
            {
                // Fades the window in and out, since hard edges would smear power into other
                // bands.
                var window = .5 - .5 * Math.Cos(2 * Math.PI * i / size);
                (left[i], right[i]) = (sound[0][start + i] * window, sound[^1][start + i] * window);
            }
            Transform(left, right);
            // Bin 0, the constant offset, is left out.
            for (var i = 1; i < size / 2; i++) power[BandOf((double)i * Synth.Rate / size)] += PowerAt(i) + PowerAt(size - i);

            double PowerAt(int i) => left[i] * left[i] + right[i] * right[i];
        }
        var all = power.Sum();
        // The addend keeps the logarithm finite: an empty band gives -90.
        return Array.ConvertAll(power, band => 10 * Math.Log10(band / all + 1e-9));
    }

    /// <summary>
    /// An end belongs to the next band, so 150 gives 1. From 30000 on the result is -1, which can't
    /// index power: half of Synth.Rate must not exceed that.
    /// </summary>
    static int BandOf(double frequency) => Array.FindIndex(s_ends, end => frequency < end);

    /// <summary>Fourier's, in place; the length is a power of two.</summary>
    static void Transform(double[] re, double[] im)
    {
        var n = re.Length;
        // j is i with its bits reversed, for n = 8: 4, 2, 6, 1, 5, 3, 7. Swapping only when i < j
        // keeps a pair from being swapped back.
        for (int i = 1, j = 0; i < n; i++)
        {
            var bit = n >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j) (re[i], re[j], im[i], im[j]) = (re[j], re[i], im[j], im[i]);
        }
        // Joins neighbouring transforms of half the length, which works only in the reversed order
        // made above.
        for (var length = 2; length <= n; length <<= 1)
            for (var k = 0; k < length / 2; k++)
            {
                var (sin, cos) = Math.SinCos(-2 * Math.PI * k / length);
                for (var i = k; i < n; i += length)
                {
                    var o = i + length / 2;
                    var (a, b) = (re[o] * cos - im[o] * sin, re[o] * sin + im[o] * cos);
                    (re[o], im[o]) = (re[i] - a, im[i] - b);
                    (re[i], im[i]) = (re[i] + a, im[i] + b);
                }
            }
    }
}
