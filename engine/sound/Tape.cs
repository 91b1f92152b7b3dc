using System.Globalization;
using System.Text;
using SDL;

namespace Engine;

/// <summary>
/// Stands in for the device and writes down what one would have heard, as fast as the frames come: a wave file, and beside it a list of what
/// began when, with tabs between the columns.
/// </summary>
sealed class Tape : IDisposable
{
    const int Channels = 2, Rate = 48000, HeaderSize = 44;

    readonly string _file;
    readonly BinaryWriter _wave;
    readonly List<Row> _rows = [];
    float[] _heard = [], _part = [];
    double _time;
    long _written; // samples of each channel

    /// <param name="file">The wave file. The list has the same name, and ends with .txt.</param>
    public Tape(string file)
    {
        _file = file;
        _wave = new(File.Create(file));
        WriteHeader();
    }

    /// <summary>Loudness isn't limited: what is over 1 would be cut off by a device.</summary>
    public static SDL_AudioSpec Format => new() { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = Channels, freq = Rate };

    public void Note(AudioVoice voice, AudioClip clip, MixerGroup? group, double position) =>
        _rows.Add(new(voice, clip.Name, group?.Path ?? "-", position, _time));

    public void Record(List<AudioVoice> voices, float seconds)
    {
        _time += seconds;
        var size = (int)((long)(_time * Rate) - _written) * Channels;
        if (_heard.Length < size) (_heard, _part) = (new float[size], new float[size]);
        var heard = _heard.AsSpan(0, size);
        heard.Clear();
        foreach (var voice in voices)
        {
            var count = voice.Read(_part.AsSpan(0, size));
            for (var i = 0; i < count; i++) heard[i] += _part[i];
        }
        foreach (var sample in heard) _wave.Write(sample);
        _written += size / Channels;
    }

    public void End(AudioVoice voice) => _rows.Find(row => row.Voice == voice)!.End = _time;

    public void Dispose()
    {
        _wave.Seek(0, SeekOrigin.Begin);
        WriteHeader();
        _wave.Dispose();
        File.WriteAllLines(Path.ChangeExtension(_file, ".txt"),
        [
            "begin\tend\tgroup\tclip\tfrom\tvolume",
            .. _rows.Select(row => string.Create(CultureInfo.InvariantCulture,
                $"{row.Begin:0.000}\t{row.End ?? _time:0.000}\t{row.Group}\t{row.Clip}\t{row.From:0.000}\t{row.Voice.Loudest:0.000}")),
        ]);
    }

    void WriteHeader()
    {
        const short Float = 3;
        var size = (int)_written * Channels * sizeof(float);
        _wave.Write(Encoding.ASCII.GetBytes("RIFF"));
        _wave.Write(size + HeaderSize - 8);
        _wave.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        _wave.Write(16);
        _wave.Write(Float);
        _wave.Write((short)Channels);
        _wave.Write(Rate);
        _wave.Write(Rate * Channels * sizeof(float));
        _wave.Write((short)(Channels * sizeof(float)));
        _wave.Write((short)(8 * sizeof(float)));
        _wave.Write(Encoding.ASCII.GetBytes("data"));
        _wave.Write(size);
    }

    sealed record Row(AudioVoice Voice, string Clip, string Group, double From, double Begin)
    {
        public double? End { get; set; }
    }
}
