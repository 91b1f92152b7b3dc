using System.Collections.Concurrent;

namespace Engine;

/// <summary>Pictures of a film, read beside the game's thread a little ahead of what is shown, and all of its sound.</summary>
sealed class FilmReader : IDisposable
{
    public const int Rate = 24;
    const int Ahead = 3;
    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(20);

    readonly BlockingCollection<byte[]> _free = [];
    readonly BlockingCollection<(int Number, byte[] Pixels)> _ready = [];
    readonly TaskCompletionSource _prepared = new();
    readonly CancellationTokenSource _gone = new();
    int _shown = -1;
    volatile int _due;

    /// <param name="most">The pictures are made no larger than this. None: as large as the film is.</param>
    public FilmReader(string file, (int Width, int Height)? most)
    {
        _gone.CancelAfter(s_patience); // until the first picture is there
        Task.Run(() => Read(file, most));
    }

    public int Width { get; private set; }
    public int Height { get; private set; }
    public float Length { get; private set; }

    /// <summary>None when the film is silent.</summary>
    public AudioClip? Sound { get; private set; }

    /// <summary>The first picture and all sound are there, or never will be.</summary>
    public bool IsPrepared => _prepared.Task.IsCompleted;

    /// <summary>Why nothing can be shown.</summary>
    public string? Fault { get; private set; }

    /// <summary>Nothing can be shown because this player lacks the program that decodes such films.</summary>
    public bool LacksProgram { get; private set; }

    /// <summary>The last picture was given out, and its time is over.</summary>
    public bool IsOver(double time) => _ready.IsCompleted && (int)(time * Rate) > _shown;

    /// <summary>For whoever steps the game by hand: he wants the same picture each time, however slow the machine is.</summary>
    public void AwaitPrepared() => _prepared.Task.Wait(s_patience * 2);

    /// <summary>The picture of this moment, unless it is the last one again; late ones are dropped. Good until the next call.</summary>
    public byte[]? Next(double time, bool waits)
    {
        byte[]? newest = null;
        _due = (int)(time * Rate);
        while (_shown < _due && _ready.TryTake(out var picture, waits ? s_patience : TimeSpan.Zero))
        {
            if (newest != null) _free.Add(newest);
            (_shown, newest) = picture;
        }
        return newest;
    }

    /// <summary>Takes a picture's memory back.</summary>
    public void Return(byte[] picture) => _free.Add(picture);

    void Read(string path, (int Width, int Height)? most)
    {
        try
        {
            using var file = FilmFile.Open(path, most, _gone.Token);
            (Width, Height, Length) = (file.Width, file.Height, file.Length);
            Sound = file.ReadSound();
            for (var i = 0; i < Ahead; i++) _free.Add(new byte[Width * Height * 4]);
            // On a slow machine the picture would fall behind the sound: those whose time is over aren't decoded.
            for (var i = 0; _free.Take(_gone.Token) is var picture && file.ReadPicture(i, picture); i = Math.Max(i + 1, _due))
            {
                _ready.Add((i, picture));
                if (_prepared.TrySetResult()) _gone.CancelAfter(Timeout.Infinite);
            }
            if (!IsPrepared) Fault = "the file is damaged";
        }
        catch (OperationCanceledException) { Fault = "no picture came"; } // or nobody waits for one any more
        catch (System.ComponentModel.Win32Exception) { (LacksProgram, Fault) = (true, "the program ffmpeg is missing"); }
        catch (FileNotFoundException) { Fault = "there is no such file"; }
        catch (Exception) { Fault = "the file is damaged"; }
        finally
        {
            _ready.CompleteAdding();
            _prepared.TrySetResult();
        }
    }

    public void Dispose()
    {
        _gone.Cancel();
        Sound?.Unload();
    }
}
