namespace Engine;

/// <summary>How loud each pitch is in a moment of a clip. Its tables are made once for each length; reading allocates nothing.</summary>
sealed class Spectrum
{
    static readonly Dictionary<int, Spectrum> s_made = [];

    readonly float[] _window;
    readonly int[] _order;
    readonly Vector2[] _turns;
    readonly Vector2[] _waves;
    readonly float _scale;

    Spectrum(int size)
    {
        const float floor = 0.54f; // of the Hamming window: it hides that the moment was cut out of something longer
        _window = new float[size];
        for (var i = 0; i < size; i++) _window[i] = floor - (1 - floor) * MathF.Cos(MathF.Tau * i / (size - 1));
        _scale = 2 / _window.Sum();
        _order = new int[size];
        for (var i = 1; i < size; i++) _order[i] = _order[i / 2] / 2 + i % 2 * size / 2;
        _turns = new Vector2[size / 2];
        for (var i = 0; i < size / 2; i++) _turns[i] = new(MathF.Cos(MathF.Tau * i / size), -MathF.Sin(MathF.Tau * i / size));
        _waves = new Vector2[size];
    }

    /// <summary>One that tells so many pitches, from 0 to half the sample rate.</summary>
    public static Spectrum Of(int pitches)
    {
        if (s_made.TryGetValue(pitches, out var made)) return made;
        if (pitches < 2 || !BitOperations.IsPow2(pitches)) throw new ArgumentException($"A spectrum has a power of two of values, not {pitches}.");
        return s_made[pitches] = new(pitches * 2);
    }

    /// <summary>Reads the first channel of what was heard up to a sample. A tone as loud as can be has a magnitude of 1.</summary>
    public void Read(AudioClip.Reader clip, int upTo, Span<float> magnitudes)
    {
        var size = _waves.Length;
        var (from, to) = (Math.Max(0, upTo - size), Math.Min(upTo, clip.Count));
        var samples = clip.Read(from, Math.Max(0, to - from));
        for (var i = 0; i < size; i++)
        {
            var place = upTo - size + i;
            _waves[_order[i]] = new(place >= from && place < to ? samples[(place - from) * clip.Channels] / (float)short.MaxValue * _window[i] : 0, 0);
        }
        for (var half = 1; half < size; half *= 2)
            for (var start = 0; start < size; start += half * 2)
                for (int i = start, turn = 0; i < start + half; i++, turn += size / 2 / half)
                {
                    var (wave, by) = (_waves[i + half], _turns[turn]);
                    var turned = new Vector2(wave.X * by.X - wave.Y * by.Y, wave.X * by.Y + wave.Y * by.X);
                    (_waves[i], _waves[i + half]) = (_waves[i] + turned, _waves[i] - turned);
                }
        for (var i = 0; i < magnitudes.Length; i++) magnitudes[i] = _waves[i].Length() * _scale;
    }
}
