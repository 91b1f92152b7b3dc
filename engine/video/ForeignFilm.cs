/*
 * Reads an mp4 through child processes. The constructor lets ffprobe run to its end for size and
 * length, then starts ffmpeg, whose raw pictures wait in one pipe. ReadSound runs another ffmpeg
 * over the same file and takes all its output at once, while ReadPicture draws on the pipe and can
 * only go forward. Cancelling the token kills whichever of these programs still runs, which also
 * ends a read that waits for them.
 */
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Engine;

/// <summary>An mp4 file, as a server may have it. The program ffmpeg decodes it, where the player has that.</summary>
sealed class ForeignFilm : FilmFile
{
    const int SoundRate = 44100;

    readonly string _file;
    readonly CancellationToken _gone;
    readonly Stream _pictures;
    /// <summary>
    /// How many whole pictures have left the pipe, and so the number of the next one.
    /// </summary>
    int _read;

    public ForeignFilm(string file, (int Width, int Height)? most, CancellationToken gone)
    {
        (_file, _gone) = (file, gone);
        using var told = JsonDocument.Parse(ReadAll(Start("ffprobe", "-v", "error", "-protocol_whitelist", "file", "-f", "mp4",
            "-show_entries", "stream=codec_type,width,height:format=duration", "-of", "json", $"file:{file}")));
        var picture = told.RootElement.GetProperty("streams").EnumerateArray()
            .First(static stream => stream.GetProperty("codec_type").ValueEquals("video"));
        Width = Math.Min(picture.GetProperty("width").GetInt32(), most?.Width ?? int.MaxValue);
        Height = Math.Min(picture.GetProperty("height").GetInt32(), most?.Height ?? int.MaxValue);
        Length = float.Parse(told.RootElement.GetProperty("format").GetProperty("duration").GetString()!, CultureInfo.InvariantCulture);
        // The fps filter makes picture n stand at n / Rate seconds, as FilmReader counts; scale
        // and rgba make each exactly Width * Height * 4 bytes.
        _pictures = Start("ffmpeg", "-v", "error", "-nostdin", "-protocol_whitelist", "file", "-f", "mp4", "-i", $"file:{file}", "-an",
            "-vf", $"fps={FilmReader.Rate},scale={Width}:{Height}", "-f", "rawvideo", "-pix_fmt", "rgba", "-");
    }

    public override AudioClip? ReadSound()
    {
        var samples = ReadAll(Start("ffmpeg", "-v", "quiet", "-nostdin", "-protocol_whitelist", "file", "-f", "mp4", "-i", $"file:{_file}", "-vn",
            "-f", "s16le", "-ac", "2", "-ar", $"{SoundRate}", "-"));
        // One moment of stereo takes 4 bytes, so a torn end is cut: 10 bytes give 8, or 4 samples.
        return samples.Length < 4 ? null : new(MemoryMarshal.Cast<byte, short>(samples.AsSpan(0, samples.Length / 4 * 4)).ToArray(), 2, SoundRate);
    }

    public override bool ReadPicture(int number, byte[] pixels)
    {
        var isNew = false;
        // Skipped pictures are read over each other: with _read at 3 and number 5, pictures 3, 4
        // and 5 fill the same array and 5 remains.
        for (; _read <= number && _pictures.ReadAtLeast(pixels, pixels.Length, throwOnEndOfStream: false) == pixels.Length; _read++) isNew = true;
        return isNew;
    }

    /// <summary>What a program prints. It ends with the film.</summary>
    Stream Start(string program, params string[] words)
    {
        var process = Process.Start(new ProcessStartInfo(program, words)
        {
            RedirectStandardOutput = true, RedirectStandardError = true, UseShellExecute = false, CreateNoWindow = true,
        })!;
        process.ErrorDataReceived += static (_, _) => { }; // what nobody reads would stop the program
        process.BeginErrorReadLine();
        // If the token is cancelled already, this runs at once.
        _gone.Register(() =>
        {
            try { process.Kill(); }
            catch (InvalidOperationException) { } // it has ended by itself
        });
        return process.StandardOutput.BaseStream;
    }

    static byte[] ReadAll(Stream printed)
    {
        using var all = new MemoryStream();
        printed.CopyTo(all);
        return all.ToArray();
    }

    public override void Dispose() => _pictures.Dispose();
}
