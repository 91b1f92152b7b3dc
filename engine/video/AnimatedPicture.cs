/*
 * Decodes an animated WebP into a caller's buffer, at the fixed rate of FilmReader instead of the
 * file's own frame times. The constructor reads the frame durations; ReadPicture then walks them
 * forwards only, keeping its position between calls. The sound is looked up in the film's folder.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A film as an animated WebP file. Its sound lies beside it under the same name.</summary>
sealed class AnimatedPicture : FilmFile
{
    readonly string _file;
    readonly SKCodec _codec;
    readonly SKImageInfo _info;
    readonly SKCodecFrameInfo[] _frames;
    readonly int _last;
    /// <summary>
    /// _frameEnd is the time, in milliseconds from the start of the film, at which _frame gives way
    /// to the next one.
    /// </summary>
    int _read = -1, _frame, _frameEnd;

    public AnimatedPicture(string file, (int Width, int Height)? most)
    {
        _file = file;
        using (var stream = File.OpenRead(file))
        using (var data = SKData.Create(stream))
            _codec = SKCodec.Create(data) ?? throw new InvalidDataException();
        _frames = _codec.FrameInfo;
        if (_frames.Length == 0) throw new InvalidDataException();
        (Width, Height) = (Math.Min(_codec.Info.Width, most?.Width ?? int.MaxValue), Math.Min(_codec.Info.Height, most?.Height ?? int.MaxValue));
        _info = new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var length = _frames.Sum(static frame => frame.Duration);
        (Length, _last) = (length / 1000f, (length * FilmReader.Rate - 1) / 1000);
        _frameEnd = _frames[0].Duration;
    }

    public override AudioClip? ReadSound() =>
        new Neighbours(Path.GetDirectoryName(_file)!).Load<AudioClip>(Path.GetFileNameWithoutExtension(_file));

    public override unsafe bool ReadPicture(int number, byte[] pixels)
    {
        // _last is the last number that begins before the film ends: 1000 ms give Rate - 1.
        // Without this bound the loop below would run past the frame list.
        number = Math.Min(number, _last);
        if (number <= _read) return false;
        // Noted before decoding, so a picture that fails is not tried again.
        _read = number;
        while (number * 1000 / FilmReader.Rate >= _frameEnd) _frameEnd += _frames[++_frame].Duration;
        // The codec writes through a bare pointer, so pixels must hold Height times RowBytes.
        fixed (byte* to = pixels)
            return _codec.GetPixels(_info, (nint)to, _info.RowBytes, new SKCodecOptions(_frame)) == SKCodecResult.Success;
    }

    public override void Dispose() => _codec.Dispose();

    sealed class Neighbours(string folder) : AssetStore
    {
        public override byte[]? Read(string file)
        {
            var path = Path.Combine(folder, file);
            return File.Exists(path) ? File.ReadAllBytes(path) : null;
        }
    }
}
