using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Makes a film of what the screen shows, with the ffmpeg program.</summary>
public sealed class FilmWriter : IDisposable
{
    /// <summary>Pictures a second.</summary>
    public const int Rate = FilmReader.Rate;

    const float FadeTime = 0.5f;

    readonly string _samples = Path.GetTempFileName();
    readonly Process _program;
    readonly Task<string> _complaints;

    /// <param name="length">In seconds. A longer sound fades out there.</param>
    public FilmWriter(string file, float length, AudioClip? sound)
    {
        string[] heard = [];
        if (sound != null)
        {
            var count = Math.Min(sound.Samples.Length, (int)(length * sound.Rate) * sound.Channels);
            File.WriteAllBytes(_samples, MemoryMarshal.AsBytes(sound.Samples.AsSpan(0, count)));
            var fade = string.Create(CultureInfo.InvariantCulture, $"afade=out:st={length - FadeTime}:d={FadeTime}");
            heard = ["-f", "s16le", "-ar", $"{sound.Rate}", "-ac", $"{sound.Channels}", "-i", _samples, "-af", fade, "-c:a", "aac", "-b:a", "96k"];
        }
        _program = Process.Start(new ProcessStartInfo("ffmpeg",
        [
            "-v", "error", "-y", "-f", "rawvideo", "-pix_fmt", "rgba", "-s", $"{Screen.Width}x{Screen.Height}", "-r", $"{Rate}", "-i", "-",
            .. heard, "-c:v", "libx264", "-crf", "30", "-pix_fmt", "yuv420p", "-movflags", "+faststart", "-f", "mp4", file,
        ]) { RedirectStandardInput = true, RedirectStandardError = true })!;
        _complaints = _program.StandardError.ReadToEndAsync();
    }

    /// <summary>The screen as it is now becomes the next picture.</summary>
    public void Add()
    {
        var picture = Screen.Capture();
        using (var pixels = picture.Image!.PeekPixels()) _program.StandardInput.BaseStream.Write(pixels.GetPixelSpan());
        picture.Unload();
    }

    /// <summary>Waits until the file is whole.</summary>
    public void End()
    {
        _program.StandardInput.Close();
        _program.WaitForExit();
        if (_program.ExitCode != 0) throw new IOException(_complaints.Result.Trim());
    }

    public void Dispose()
    {
        if (!_program.HasExited) _program.Kill();
        _program.Dispose();
        File.Delete(_samples);
    }
}
