using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Engine;

/// <summary>Pictures of a film, decoded by the ffmpeg program a little ahead of what is shown, and all of its sound.</summary>
sealed class FilmReader : IDisposable
{
    public const int Rate = 24;
    const int Ahead = 6;
    const int SoundRate = 44100;
    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(20);

    readonly BlockingCollection<byte[]> _free = [];
    readonly BlockingCollection<byte[]> _ready = [];
    readonly CancellationTokenSource _gone = new();
    readonly List<Process> _programs = [];
    readonly Task _prepared;
    readonly Task _pictures;
    int _shown = -1;

    /// <param name="size">Of the pictures; none: as large as the film is.</param>
    public FilmReader(string file, (int Width, int Height)? size)
    {
        var opened = Task.Run(() => Open(file, size));
        _pictures = opened.ContinueWith(_ => ReadPictures(file), TaskContinuationOptions.OnlyOnRanToCompletion);
        _prepared = Task.WhenAll(opened, Task.Run(() => ReadSound(file)), Task.Run(AwaitFirst));
    }

    public int Width { get; private set; }
    public int Height { get; private set; }
    public float Length { get; private set; }

    /// <summary>None when the film is silent.</summary>
    public AudioClip? Sound { get; private set; }

    /// <summary>The first picture and all sound are there, or never will be.</summary>
    public bool IsPrepared => _prepared.IsCompleted;

    /// <summary>Why nothing can be shown.</summary>
    public string? Fault { get; private set; }

    /// <summary>The last picture was given out, and its time is over.</summary>
    public bool IsOver(double time) => _ready.IsCompleted && (int)(time * Rate) > _shown;

    /// <summary>For whoever steps the game by hand: he wants the same picture each time, however slow the machine is.</summary>
    public void AwaitPrepared()
    {
        try { _prepared.Wait(s_patience * 2); }
        catch (AggregateException) { } // told by Fault
    }

    /// <summary>The picture of this moment, unless it is the last one again; late ones are dropped. Good until the next call.</summary>
    public byte[]? Next(double time, bool waits)
    {
        byte[]? newest = null;
        while (_shown < (int)(time * Rate) && _ready.TryTake(out var picture, waits ? s_patience : TimeSpan.Zero))
        {
            if (newest != null) _free.Add(newest);
            newest = picture;
            _shown++;
        }
        return newest;
    }

    /// <summary>Takes a picture's memory back.</summary>
    public void Return(byte[] picture) => _free.Add(picture);

    void Open(string file, (int Width, int Height)? size)
    {
        try
        {
            if (!File.Exists(file)) throw new FileNotFoundException("there is no such file");
            using var told = JsonDocument.Parse(ReadAll(Start("ffprobe", "-v", "error", "-protocol_whitelist", "file", "-f", "mp4",
                "-show_entries", "stream=codec_type,width,height:format=duration", "-of", "json", $"file:{file}")));
            var picture = told.RootElement.GetProperty("streams").EnumerateArray()
                .First(static stream => stream.GetProperty("codec_type").ValueEquals("video"));
            (Width, Height) = size ?? (picture.GetProperty("width").GetInt32(), picture.GetProperty("height").GetInt32());
            Length = float.Parse(told.RootElement.GetProperty("format").GetProperty("duration").GetString()!, CultureInfo.InvariantCulture);
            for (var i = 0; i < Ahead; i++) _free.Add(new byte[Width * Height * 4]);
        }
        catch (Exception e)
        {
            Fault = e is System.ComponentModel.Win32Exception ? "the program ffmpeg is missing" : e is FileNotFoundException ? e.Message
                : "the file is damaged";
            _ready.CompleteAdding();
            throw;
        }
    }

    void ReadPictures(string file)
    {
        try
        {
            var film = Start("ffmpeg", "-v", "error", "-nostdin", "-protocol_whitelist", "file", "-f", "mp4", "-i", $"file:{file}", "-an",
                "-vf", $"fps={Rate},scale={Width}:{Height}", "-f", "rawvideo", "-pix_fmt", "rgba", "-").StandardOutput.BaseStream;
            while (_free.Take(_gone.Token) is var picture && film.ReadAtLeast(picture, picture.Length, throwOnEndOfStream: false) == picture.Length)
                _ready.Add(picture, _gone.Token);
        }
        catch (Exception e) when (_gone.IsCancellationRequested || e is IOException) { } // stopped, or cut off: it ends early
        finally { _ready.CompleteAdding(); }
    }

    void ReadSound(string file)
    {
        var samples = ReadAll(Start("ffmpeg", "-v", "quiet", "-nostdin", "-protocol_whitelist", "file", "-f", "mp4", "-i", $"file:{file}", "-vn",
            "-f", "s16le", "-ac", "2", "-ar", $"{SoundRate}", "-"));
        if (samples.Length >= 4) Sound = new(MemoryMarshal.Cast<byte, short>(samples.AsSpan(0, samples.Length / 4 * 4)).ToArray(), 2, SoundRate);
    }

    void AwaitFirst()
    {
        for (var waited = Stopwatch.StartNew(); _ready.Count == 0 && !_ready.IsCompleted && !_gone.IsCancellationRequested; Thread.Sleep(2))
            if (waited.Elapsed > s_patience)
            {
                Fault = "no picture came";
                return;
            }
        if (_ready.Count == 0) Fault ??= "the file is damaged";
    }

    Process Start(string program, params string[] words)
    {
        var started = new ProcessStartInfo(program, words) { RedirectStandardOutput = true, RedirectStandardError = true, UseShellExecute = false,
            CreateNoWindow = true };
        lock (_programs)
        {
            _gone.Token.ThrowIfCancellationRequested();
            var process = Process.Start(started)!;
            process.ErrorDataReceived += static (_, _) => { }; // what nobody reads would stop the program
            process.BeginErrorReadLine();
            _programs.Add(process);
            return process;
        }
    }

    static byte[] ReadAll(Process program)
    {
        using var all = new MemoryStream();
        program.StandardOutput.BaseStream.CopyTo(all);
        return all.ToArray();
    }

    public void Dispose()
    {
        _gone.Cancel();
        lock (_programs)
            foreach (var program in _programs)
            {
                try { program.Kill(); }
                catch (InvalidOperationException) { } // it has ended by itself
                program.Dispose();
            }
        _ = _prepared.ContinueWith(static task => task.Exception, TaskContinuationOptions.OnlyOnFaulted);
        _ = _pictures.ContinueWith(static task => task.Exception, TaskContinuationOptions.OnlyOnFaulted);
        Sound?.Unload();
    }
}
