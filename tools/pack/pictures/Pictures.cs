/*
 * Reads, stacks and encodes pictures with SkiaSharp, and measures how much of a picture is
 * visible. Draw hands a canvas in memory to a callback and returns what was drawn there; Stack
 * builds on Read and Draw, and ToPng and ToWebp turn an image into the bytes of a file. Nothing is
 * kept between calls, and whoever receives an SKImage has to dispose of it.
 */
using SkiaSharp;

namespace Pack;

static class Pictures
{
    public static SKImage Read(string file) => SKImage.FromEncodedData(file) ?? throw new FormatException($"{file} is no picture");

    /// <param name="image">A picture in memory.</param>
    /// <param name="effort">0 to 9: more makes the file smaller and takes longer.</param>
    public static byte[] ToPng(SKImage image, int effort = 3)
    {
        // PeekPixels gives null for an image whose pixels do not lie in memory; those of an image
        // from Draw do.
        using var pixels = image.PeekPixels() ?? throw new InvalidOperationException("The picture has no pixels.");
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, effort));
        return png!.ToArray();
    }

    /// <summary>For large pictures: it takes a fifth of the room, and nobody sees the difference.</summary>
    public static byte[] ToWebp(SKImage image)
    {
        using var pixels = image.PeekPixels() ?? throw new InvalidOperationException("The picture has no pixels.");
        using var webp = pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 85));
        return webp!.ToArray();
    }

    public static SKImage Draw(int width, int height, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        draw(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>Pictures of one size, laid over each other.</summary>
    public static SKImage Stack(string[] files)
    {
        // There must be at least one file. The first sets the size, so a larger one after it loses
        // what reaches beyond the right and bottom edges. A single file is returned as it was read
        // and must stay undisposed here.
        var first = Read(files[0]);
        if (files.Length == 1) return first;
        var stack = Draw(first.Width, first.Height, canvas =>
        {
            canvas.DrawImage(first, 0, 0, SKSamplingOptions.Default);
            foreach (var file in files[1..])
            {
                using var image = Read(file);
                canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
            }
        });
        first.Dispose();
        return stack;
    }

    /// <summary>The smallest rectangle that holds everything visible.</summary>
    public static SKRectI VisiblePart(SKImage image)
    {
        using var bitmap = SKBitmap.FromImage(image);
        var pixels = bitmap.GetPixelSpan();
        var part = SKRectI.Empty;
        for (var y = 0; y < image.Height; y++)
        {
            var row = pixels.Slice(y * bitmap.RowBytes, image.Width * 4);
            // The fourth byte of a pixel is its alpha. Visible pixels at 3 and 7 make this (3, 7)
            // and the rectangle 3 to 8, since right and bottom lie just outside. A row without any
            // is skipped, so a wholly transparent picture gives the empty rectangle.
            var (first, last) = (-1, -1);
            for (var x = 0; x < image.Width; x++)
                if (row[x * 4 + 3] > 0) (first, last) = (first < 0 ? x : first, x);
            if (first < 0) continue;
            var line = new SKRectI(first, y, last + 1, y + 1);
            part = part.IsEmpty ? line : SKRectI.Union(part, line);
        }
        return part;
    }
}
