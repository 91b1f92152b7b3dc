/*
 * Packs the visible parts of pictures into rows on one sheet and lists where each part went. The
 * first Make reads the files and passes them to the second, which sorts, places, draws and
 * describes them; places and parts share one order throughout.
 */
using System.Numerics;
using System.Text;
using Engine;
using SkiaSharp;

namespace Pack;

/// <summary>Several pictures in one file, without their empty borders.</summary>
static class Atlas
{
    const int Gap = 2; // so that no neighbour shows at the edges when the picture is drawn smaller

    public static (byte[] Picture, byte[] Sprites) Make(IEnumerable<(string Name, string File)> sprites) =>
        Make(sprites.Select(static s => (s.Name, Pictures.Read(s.File))));

    /// <summary>
    /// Needs at least one sprite. It disposes the images once they are drawn, so callers can't use
    /// them afterwards.
    /// </summary>
    public static (byte[] Picture, byte[] Sprites) Make(IEnumerable<(string Name, SKImage Image)> sprites, int effort = 3)
    {
        // Falling heights waste little room in a row, and the names settle ties, so the order of
        // the input doesn't matter.
        var parts = sprites.Select(static s => (s.Name, s.Image, Part: Pictures.VisiblePart(s.Image))).OrderByDescending(s => s.Part.Height).ThenBy(s => s.Name,
            StringComparer.Ordinal).ToArray();
        // Four parts of 98 x 98 count as 100 x 100 each: the root of 40000 is 200, so the width is
        // 250. Two fit in a row, and the sheet shrinks to 198 x 198.
        var width = Math.Max(parts.Max(p => p.Part.Width), (int)Math.Sqrt(parts.Sum(p => (double)(p.Part.Width + Gap) * (p.Part.Height + Gap))) * 5 / 4);

        var places = new SKPointI[parts.Length];
        var (x, y, rowHeight, usedWidth) = (0, 0, 0, 0);
        for (var i = 0; i < parts.Length; i++)
        {
            var part = parts[i].Part;
            if (x + part.Width > width) (x, y, rowHeight) = (0, y + rowHeight + Gap, 0);
            places[i] = new(x, y);
            rowHeight = Math.Max(rowHeight, part.Height);
            x += part.Width + Gap;
            usedWidth = Math.Max(usedWidth, x - Gap);
        }

        using var sheet = Pictures.Draw(usedWidth, y + rowHeight, canvas =>
        {
            foreach (var (i, (_, image, part)) in parts.Index())
                canvas.DrawImage(image, part, SKRect.Create(places[i].X, places[i].Y, part.Width, part.Height), new SKSamplingOptions(SKFilterMode.Nearest));
        });
        // Whole size and trim let a reader put the part back where it was in its untrimmed
        // picture.
        var lines = parts.Select((s, i) => new SpriteEntry(s.Name)
        {
            Rect = new(places[i].X, places[i].Y, s.Part.Width, s.Part.Height),
            WholeSize = new(s.Image.Width, s.Image.Height),
            Trim = new(s.Part.Left, s.Part.Top),
        }.ToString());
        var text = Encoding.UTF8.GetBytes(string.Join('\n', lines) + "\n");
        foreach (var part in parts) part.Image.Dispose();
        return (Pictures.ToPng(sheet, effort), text);
    }
}
