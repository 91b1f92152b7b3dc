using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Pack.Orchestra;

/// <summary>
/// The little theatre: a few near walls, things that scatter the sound, and eight delay lines that all feed each other, so that nothing rings on
/// a single tone.
/// </summary>
public static class Room
{
    const int Size = 4096; // samples that a line can hold
    const float Damping = .6f; // cloth and paper swallow the highs

    static readonly int[] s_lines = [1129, 1361, 1579, 1823, 2081, 2339, 2617, 2903], s_scatter = [113, 191, 307, 433];
    static readonly (int At, float Gain)[][] s_walls = [[(331, .6f), (617, -.4f), (1013, .3f)], [(419, .6f), (709, -.4f), (887, .3f)]];

    /// <summary>What each side hears of a sound that is sent into the room.</summary>
    /// <param name="seconds">Until it has fallen by 60 dB.</param>
    /// <param name="early">So many samples of its end are heard before the start: a loop has the room of its end there.</param>
    public static float[][] Ring(float[] send, double seconds, int early, int sides)
    {
        float[] before = [.. send.AsSpan(send.Length - early), .. send], scattered = Scatter(before);
        float[][] heard = [.. Enumerable.Range(0, sides).Select(_ => new float[send.Length])];
        float[] keep = [.. s_lines.Select(size => (float)(Math.Pow(10, -3 * size / (seconds * Synth.Rate)) / Math.Sqrt(8)))];
        var (keepLow, keepHigh) = (Vector128.Create(keep), Vector128.Create(keep, 4));
        var lines = new float[Size * 8];
        Span<Vector128<float>> cells = MemoryMarshal.Cast<float, Vector128<float>>(lines.AsSpan());
        Vector128<float> low = default, high = default;
        for (int i = 0; i < before.Length; i++)
        {
            low += Damping * (Vector128.Create(Old(lines, i, 0), Old(lines, i, 1), Old(lines, i, 2), Old(lines, i, 3)) - low);
            high += Damping * (Vector128.Create(Old(lines, i, 4), Old(lines, i, 5), Old(lines, i, 6), Old(lines, i, 7)) - high);
            var (one, other) = (keepLow * low, keepHigh * high);
            var (sum, gap) = (Cross(one + other), Cross(one - other));
            var fresh = Vector128.Create(scattered[i]);
            cells[(i & Size - 1) * 2] = sum + fresh;
            cells[(i & Size - 1) * 2 + 1] = gap + fresh;
            if (i < early) continue;
            for (int side = 0; side < sides; side++)
            {
                float all = gap[side + 1];
                foreach (var (at, gain) in s_walls[side])
                    all += i < at ? 0 : gain * before[i - at];
                heard[side][i - early] = all;
            }
        }
        return heard;
    }

    static float Old(float[] lines, int now, int line) => lines[(now - s_lines[line] & Size - 1) * 8 + line];

    /// <summary>Four sums in which each part has another sign.</summary>
    static Vector128<float> Cross(Vector128<float> v)
    {
        v = Vector128.Shuffle(v, Vector128.Create(2, 3, 0, 1)) + v * Vector128.Create(1f, 1, -1, -1);
        return Vector128.Shuffle(v, Vector128.Create(1, 0, 3, 2)) + v * Vector128.Create(1f, -1, 1, -1);
    }

    /// <summary>All-passes in a row: one clap becomes many, and no tone gets louder.</summary>
    static float[] Scatter(float[] sound)
    {
        var line = new float[512];
        foreach (int size in s_scatter)
        {
            var all = new float[sound.Length];
            Array.Clear(line);
            for (int i = 0; i < sound.Length; i++)
            {
                float old = line[i - size & 511], cell = line[i & 511] = sound[i] + .6f * old;
                all[i] = old - .6f * cell;
            }
            sound = all;
        }
        return sound;
    }
}
