namespace Engine;

/// <summary>What the file of a film holds. It is read in one thread, beside the game's own.</summary>
abstract class FilmFile : IDisposable
{
    public int Width { get; protected init; }
    public int Height { get; protected init; }

    /// <summary>In seconds.</summary>
    public float Length { get; protected init; }

    /// <summary>Its first bytes tell what it is, whatever its name says.</summary>
    /// <param name="most">The pictures are made no larger than this. None: as large as the film is.</param>
    public static FilmFile Open(string file, (int Width, int Height)? most, CancellationToken gone)
    {
        Span<byte> start = stackalloc byte[12];
        using (var bytes = File.OpenRead(file)) bytes.ReadAtLeast(start, start.Length, throwOnEndOfStream: false);
        return start.StartsWith("RIFF"u8) && start.EndsWith("WEBP"u8) ? new AnimatedPicture(file, most)
            : start[4..].StartsWith("ftyp"u8) ? new ForeignFilm(file, most, gone)
            : throw new InvalidDataException();
    }

    /// <summary>None when the film is silent.</summary>
    public abstract AudioClip? ReadSound();

    /// <summary>The picture of this number, of which there are <see cref="FilmReader.Rate"/> a second. Numbers only grow; one beyond the end is
    /// the last picture. False when that was read before.</summary>
    public abstract bool ReadPicture(int number, byte[] pixels);

    public abstract void Dispose();
}
