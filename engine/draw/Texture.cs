using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

/// <summary>A picture in memory. Drawing uploads it by itself.</summary>
public class Texture : Asset
{
    /// <summary>For pictures that are drawn again after they were put away.</summary>
    const long LeastRoom = 8 << 20;

    /// <summary>So many bytes of unpacked pictures are kept: all that were read, until they are put away.</summary>
    static long s_room = LeastRoom;

    /// <summary>All that were read from files and are still there.</summary>
    static readonly ConditionalWeakTable<Texture, object?> s_read = [];

    /// <summary>The graphics side has let go of all that was last drawn before this moment.</summary>
    static double s_keptSince;

    SKImage? _image;
    SKImage? _before;
    double _drawn = double.NegativeInfinity;

    private protected Texture(string name) => Name = name;

    Texture(string name, SKImage image) : this(name) => _image = image;

    /// <summary>A transparent picture.</summary>
    public Texture(int width, int height) : this("", Blank(Math.Max(1, width), Math.Max(1, height))) { }

    static SKImage Blank(int width, int height)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent); // its memory holds what lay there before
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>
    /// Reads a PNG or JPEG file; none when the bytes are neither. The picture keeps the file, and its unpacked pixels only until
    /// <see cref="PutAwayUnseen"/>.
    /// </summary>
    public static Texture? Read(ReadOnlySpan<byte> file, string name = "")
    {
        using var data = SKData.CreateCopy(file);
        if (SKImage.FromEncodedData(data) is not { } image || !StayPacked && !Unpack(image)) return null;
        var read = new Texture(name, image);
        s_read.Add(read, null);
        return read;
    }

    /// <summary>Whoever reads any pixel gets all of them unpacked, and the drawing library keeps them: the first frame needn't wait for that.</summary>
    static unsafe bool Unpack(SKImage image)
    {
        var pixel = 0;
        SKGraphics.SetResourceCacheTotalByteLimit(Interlocked.Add(ref s_room, image.Info.BytesSize64));
        return image.ReadPixels(new SKImageInfo(1, 1, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)(&pixel), sizeof(int), 0, 0, SKImageCachingHint.Allow);
    }

    /// <summary>The same again for a picture that was put away. Any thread may do it.</summary>
    internal bool Unpack() => _image is { IsLazyGenerated: true } image && Unpack(image);

    /// <summary>Whatever was unpacked once keeps its tools, some 60 kB a picture. Read anew, it has none until it is drawn again.</summary>
    void PackAgain()
    {
        if (_image is not { IsLazyGenerated: true } image) return;
        using var file = image.EncodedData;
        _image = SKImage.FromEncodedData(file);
    }

    /// <summary>
    /// Gives back the unpacked pixels of all pictures, what the graphics side holds of those that were not drawn since a moment of
    /// <see cref="Time.RealNow"/>, and whatever nobody holds any more. Pictures that are drawn later are unpacked again, and this frame takes
    /// longer than others, so it is for the end of a change of screen, while all is covered.
    /// </summary>
    public static void PutAwayUnseen(double since)
    {
        if (StayPacked) return;
        foreach (var (picture, _) in s_read)
            if (picture._drawn < since) picture.PackAgain();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true); // or the gaps stay with the process
        GC.WaitForPendingFinalizers(); // of pictures that are gone
        s_keptSince = since;
        Interlocked.Exchange(ref s_room, LeastRoom);
        SKGraphics.SetResourceCacheTotalByteLimit(LeastRoom);
        SKGraphics.PurgeResourceCache();
        Surfaces.Gpu?.PurgeUnusedResources((long)((Time.RealNow - since) * 1000));
        Surfaces.Gpu?.PurgeUnlockedResources(scratchResourcesOnly: true); // the room of pictures that are gone would be kept for others of their size
        Device.GiveBackMemory();
    }

    /// <summary>A copy of what was drawn, in main memory.</summary>
    internal static Texture CopyOf(Surface drawn, string name)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(drawn.Width, drawn.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        drawn.Read(bitmap);
        bitmap.SetImmutable();
        return new(name, SKImage.FromBitmap(bitmap));
    }

    public virtual int Width => _image?.Width ?? 0;
    public virtual int Height => _image?.Height ?? 0;
    public Vector2 Size => new(Width, Height);
    internal int Pixels => Width * Height;

    /// <summary>What is drawn; none once the texture is destroyed.</summary>
    internal virtual SKImage? Image
    {
        get
        {
            _drawn = Time.RealNow;
            return _image;
        }
    }

    /// <summary>See <see cref="Graphic.Way"/>. To some drivers sides that are powers of two are another matter.</summary>
    internal (bool, bool) Way => WayOf(Width, Height);
    internal static (bool, bool) WayOf(int width, int height) => (int.IsPow2(width), int.IsPow2(height));

    /// <summary>Somebody has drawn it, or made it ready for that.</summary>
    internal bool IsKnown => _drawn >= 0;

    /// <summary>It was drawn once, and put away since.</summary>
    internal bool IsPutAway => IsKnown && _drawn < s_keptSince;

    /// <summary>The same in main memory.</summary>
    private protected virtual SKImage? ReadableImage => Image;

    /// <summary>Makes it ready to be drawn at once. Without this the first frame that shows a large picture takes longer.</summary>
    public void Prepare()
    {
        if (Image is { } image) Surfaces.Bring(image);
    }

    /// <summary>All pixels, rows from the bottom.</summary>
    public unsafe Color[] GetPixels()
    {
        var pixels = new Color[Width * Height];
        fixed (Color* to = pixels)
            ReadableImage?.ReadPixels(new SKImageInfo(Width, Height, SKColorType.RgbaF32, SKAlphaType.Unpremul), (nint)to, Width * sizeof(Color));
        TurnRows(pixels, Width);
        return pixels;
    }

    /// <summary>Replaces all pixels, rows from the bottom, and the size with them.</summary>
    public unsafe void SetPixels(int width, int height, ReadOnlySpan<Color> pixels)
    {
        if (IsGone) return;
        if (pixels.Length != width * height) throw new ArgumentException($"{width} × {height} pixels are not {pixels.Length}.");
        var turned = pixels.ToArray();
        TurnRows(turned, width);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        fixed (Color* from = turned)
        {
            using var pixmap = new SKPixmap(new SKImageInfo(width, height, SKColorType.RgbaF32, SKAlphaType.Unpremul), (nint)from, width * sizeof(Color));
            pixmap.ReadPixels(bitmap.PeekPixels());
        }
        bitmap.SetImmutable();
        _image = SKImage.FromBitmap(bitmap);
        Screen.IsStale = true;
    }

    /// <summary>The same for a film, whose pictures come by the dozen: without transparency, four bytes a pixel, rows from the top.</summary>
    internal void SetPixels(int width, int height, byte[] pixels)
    {
        if (IsGone) return;
        _before?.Dispose(); // the present one may still belong to a drawn frame
        (_before, _image) = (_image, SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque), pixels, width * 4));
        Screen.IsStale = true;
    }

    /// <summary>The picture as a PNG file.</summary>
    public byte[] ToPng()
    {
        using var data = ReadableImage?.Encode(SKEncodedImageFormat.Png, 100);
        return data?.ToArray() ?? [];
    }

    protected override void OnUnloaded()
    {
        _image = null; // left to the collector: a frame under way may still use it
        Screen.IsStale = true;
    }

    static void TurnRows(Color[] pixels, int width)
    {
        if (width == 0) return;
        var height = pixels.Length / width;
        for (var y = 0; y < height / 2; y++)
            for (var x = 0; x < width; x++)
                (pixels[y * width + x], pixels[(height - 1 - y) * width + x]) = (pixels[(height - 1 - y) * width + x], pixels[y * width + x]);
    }

    public override string ToString() => $"{Name} ({Width} × {Height})";
}
