using System.Globalization;
using System.Text;
using SDL;

namespace Engine;

/// <summary>
/// Stands in for the device and writes down what one would have heard, as fast as the frames come: a wave file, others with what each group
/// of the mixer had in it (heard-BGM.wav), and a list of what began when, with tabs between the columns.
/// </summary>
sealed class Tape : IDisposable
{
    const int Channels = 2, Rate = 44100;

    readonly string _file;
    readonly Track _all;
    readonly Dictionary<string, Track> _groups = [];
    readonly List<Row> _rows = [];
    float[] _part = [];
    double _time;
    long _written; // samples of each channel

    /// <param name="file">The wave file. The list has the same name, and ends with .txt.</param>
    public Tape(string file) => (_file, _all) = (file, new(file));

    /// <summary>Loudness isn't limited: a device cuts off what is over 1.</summary>
    public static SDL_AudioSpec Format => new() { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = Channels, freq = Rate };

    public void Note(AudioVoice voice, AudioClip clip, MixerGroup? group, double position) =>
        _rows.Add(new(voice, clip.Name, clip.Length, group, position, _time));

    public void Record(float seconds)
    {
        _time += seconds;
        var size = (int)((long)(_time * Rate) - _written) * Channels;
        if (_part.Length < size) _part = new float[size];
        foreach (var row in _rows)
        {
            if (row.End != null) continue;
            var part = _part.AsSpan(0, row.Voice.Read(_part.AsSpan(0, size)));
            _all.Add(part);
            TrackOf(row.Group).Add(part);
        }
        foreach (var track in _groups.Values.Prepend(_all)) track.Write(size);
        _written += size / Channels;
    }

    public void End(AudioVoice voice) => _rows.Find(row => row.Voice == voice)!.End = _time;

    public void Dispose()
    {
        foreach (var track in _groups.Values.Prepend(_all)) track.Dispose();
        File.WriteAllLines(Path.ChangeExtension(_file, ".txt"), _rows
            .Select(row => string.Create(CultureInfo.InvariantCulture, $"{row.Begin:0.000}\t{row.End ?? _time:0.000}\t{row.Group?.Path ?? "-"}\t"
                + $"{row.Clip}\t{row.From:0.000}\t{row.Length:0.000}\t{row.Voice.Loudest:0.000}"))
            .Prepend("begin\tend\tgroup\tclip\tfrom\tlength\tvolume"));
    }

    /// <summary>Groups within a group are a part of it.</summary>
    Track TrackOf(MixerGroup? group)
    {
        var name = group?.Path.Split('/') is [_, var first, ..] ? first : "none";
        if (!_groups.TryGetValue(name, out var track)) _groups[name] = track = new($"{Path.ChangeExtension(_file, null)}-{name}.wav", _written * Channels);
        return track;
    }

    sealed record Row(AudioVoice Voice, string Clip, float Length, MixerGroup? Group, double From, double Begin)
    {
        public double? End { get; set; }
    }

    sealed class Track : IDisposable
    {
        const int HeaderSize = 44;

        readonly BinaryWriter _wave;
        float[] _heard = [];

        /// <param name="silent">So many samples were silent before.</param>
        public Track(string file, long silent = 0)
        {
            _wave = new(File.Create(file));
            _wave.BaseStream.Position = HeaderSize + silent * sizeof(float);
        }

        public void Add(ReadOnlySpan<float> part)
        {
            if (_heard.Length < part.Length) Array.Resize(ref _heard, part.Length);
            for (var i = 0; i < part.Length; i++) _heard[i] += part[i];
        }

        public void Write(int size)
        {
            for (var i = 0; i < size; i++) _wave.Write(i < _heard.Length ? _heard[i] : 0);
            Array.Clear(_heard);
        }

        public void Dispose()
        {
            const short floats = 3;
            var size = (int)_wave.BaseStream.Position - HeaderSize;
            _wave.Seek(0, SeekOrigin.Begin);
            _wave.Write(Encoding.ASCII.GetBytes("RIFF"));
            _wave.Write(size + HeaderSize - 8);
            _wave.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
            _wave.Write(16);
            _wave.Write(floats);
            _wave.Write((short)Channels);
            _wave.Write(Rate);
            _wave.Write(Rate * Channels * sizeof(float));
            _wave.Write((short)(Channels * sizeof(float)));
            _wave.Write((short)(8 * sizeof(float)));
            _wave.Write(Encoding.ASCII.GetBytes("data"));
            _wave.Write(size);
            _wave.Dispose();
        }
    }
}
