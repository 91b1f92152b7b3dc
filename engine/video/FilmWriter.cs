using SkiaSharp;

namespace Engine;

/// <summary>Makes a film of what the screen shows: an animated WebP file whose pictures are each whole, so that nothing stays behind of the
/// one before and any can be shown alone.</summary>
public sealed class FilmWriter : IDisposable
{
    /// <summary>Pictures a second.</summary>
    public const int Rate = FilmReader.Rate;

    const int Quality = 60, FileHeader = 12;
    const byte Moves = 2, Covers = 2;

    readonly BinaryWriter _file;
    int _pictures;

    public FilmWriter(string file)
    {
        _file = new(File.Create(file));
        Begin("RIFF", 0); // its size comes at the end
        _file.Write("WEBP"u8);
        Begin("VP8X", 10);
        Write24(Moves);
        _file.Write((byte)0);
        Write24(Screen.Width - 1);
        Write24(Screen.Height - 1);
        Begin("ANIM", 6);
        _file.Write(0);
        _file.Write((short)1); // played once
    }

    /// <summary>The screen as it is now becomes the next picture.</summary>
    public void Add()
    {
        var screen = Screen.Capture();
        using var pixels = screen.Image!.PeekPixels();
        using var opaque = new SKPixmap(pixels.Info.WithAlphaType(SKAlphaType.Opaque), pixels.GetPixels(), pixels.RowBytes);
        using var encoded = opaque.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, Quality));
        var picture = encoded!.AsSpan()[FileHeader..];
        Begin("ANMF", 16 + picture.Length);
        Write24(0);
        Write24(0);
        Write24(Screen.Width - 1);
        Write24(Screen.Height - 1);
        Write24(TimeOf(_pictures + 1) - TimeOf(_pictures++));
        _file.Write(Covers);
        _file.Write(picture);
        screen.Unload();
    }

    static int TimeOf(int picture) => (int)Math.Round(picture * 1000.0 / Rate);

    void Begin(string part, int size)
    {
        _file.Write(System.Text.Encoding.ASCII.GetBytes(part));
        _file.Write(size);
    }

    void Write24(int number)
    {
        _file.Write((ushort)number);
        _file.Write((byte)(number >> 16));
    }

    public void Dispose()
    {
        var size = (int)_file.BaseStream.Length - 8;
        _file.Seek(4, SeekOrigin.Begin);
        _file.Write(size);
        _file.Dispose();
    }
}
