/*
 * Checks the way from an SVG drawing to pixels in an atlas, and the text that describes each
 * sprite there. The tests of drawing write an SVG to a temporary place, draw it with SvgDrawing or
 * DrawnPictures, and compare pixels or files. The tests of SpriteEntry need no files: they read
 * lines of text and look at what comes back or what is thrown.
 */
using Pack;
using SkiaSharp;

namespace Tests;

public class PictureTests
{
    /// <summary>The order matters: hair lies over the face, brows over the hair, the hand over all.</summary>
    const string Portrait = """
        <svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><defs><linearGradient id="g"><stop stop-color="#fa0"/></linearGradient></defs>
          <g transform="translate(5,5)">
            <rect width="30" height="30" fill="url(#g)"/>
            <g id="face-calm"><rect x="5" y="5" width="10" height="10" fill="#00f"/></g>
            <g id="face-angry" display="none"><rect x="5" y="5" width="12" height="12" fill="#f00"/></g>
            <rect x="5" y="2" width="20" height="6" fill="#850"/>
            <g id="brows-calm"><rect x="6" y="6" width="8" height="1" fill="#000"/></g>
            <g id="brows-angry" display="none"><rect x="6" y="5" width="8" height="2" fill="#000"/></g>
          </g>
          <rect x="12" y="14" width="4" height="20" fill="#0a0"/>
        </svg>
        """;

    [Fact]
    public void The_layers_of_a_portrait_make_the_whole_again_from_an_atlas()
    {
        var folder = Directory.CreateTempSubdirectory("picture").FullName;
        var svg = Path.Combine(folder, "red.svg");
        File.WriteAllText(svg, Portrait);
        var drawn = new DrawnPictures(folder);
        // Listed from the bottom up, since they are painted in this order below. Only the calm
        // groups have ids here: "back" is what lies before the face, "hair" what lies between face
        // and brows, and "front" the green hand after them.
        string[] layers = ["back", "face-calm", "hair", "brows-calm", "front"];
        // Want only gives the file's path; DrawMissing has to run before Atlas.Make can read the
        // pictures.
        var files = layers.Select(l => (l, drawn.Want(svg, l))).ToArray();
        drawn.DrawMissing(_ => { });
        var (picture, sprites) = Atlas.Make(files);

        using var whole = SKBitmap.FromImage(SvgDrawing.Draw(svg, ""));
        using var atlas = SKBitmap.Decode(picture);
        using var rebuilt = new SKBitmap(new SKImageInfo(40, 40));
        using (var canvas = new SKCanvas(rebuilt))
        {
            var entries = SpriteEntry.ReadAll(System.Text.Encoding.UTF8.GetString(sprites)).ToDictionary(s => s.Name);
            foreach (var layer in layers)
            {
                var entry = entries[layer];
                // Rect is the sprite's place in the atlas: X and Y are its corner, Z and W its
                // width and height. Trim says where that corner lay in the 40 by 40 drawing.
                // Source and target are equally large, so nothing is scaled and the pixels can be
                // compared exactly.
                var part = SKRect.Create(entry.Rect!.Value.X, entry.Rect.Value.Y, entry.Rect.Value.Z, entry.Rect.Value.W);
                canvas.DrawBitmap(atlas, part, SKRect.Create(entry.Trim.X, entry.Trim.Y, part.Width, part.Height), SKSamplingOptions.Default);
            }
        }
        Assert.Equal(whole.Pixels, rebuilt.Pixels);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The two squares differ only in colour and place. If a filtered piece were reused by its size
    /// and filter alone, the second would come out red. The point (14, 4) lies in the second
    /// square, which the group moves 10 to the right.
    /// </summary>
    [Fact]
    public void Two_pieces_of_one_size_with_the_same_shadow_keep_their_own_colours()
    {
        var svg = Path.GetTempFileName();
        File.WriteAllText(svg, """
            <svg xmlns="http://www.w3.org/2000/svg" width="20" height="10"><defs><filter id="shadow"><feOffset in="SourceGraphic"/></filter></defs>
              <rect width="8" height="8" fill="#f00" filter="url(#shadow)"/>
              <g transform="translate(10,0)"><rect width="8" height="8" fill="#00f" filter="url(#shadow)"/></g>
            </svg>
            """);
        using var picture = SKBitmap.FromImage(SvgDrawing.Draw(svg));
        Assert.Equal((SKColors.Red, SKColors.Blue), (picture.GetPixel(4, 4), picture.GetPixel(14, 4)));
        File.Delete(svg);
    }

    [Fact]
    public void A_changed_picture_is_drawn_again_and_its_old_one_goes()
    {
        var folder = Directory.CreateTempSubdirectory("picture").FullName;
        var svg = Path.Combine(folder, "red.svg");
        // Makes a new DrawnPictures on the same folder, as another run of the program would.
        // DrawMissing tells of each picture it draws, so the length of the list shows how many
        // were drawn: one, then none for the same source, then one when the hand's colour changes.
        string Draw(string source, List<string> told)
        {
            File.WriteAllText(svg, source);
            var drawn = new DrawnPictures(folder);
            var file = drawn.Want(svg);
            drawn.DrawMissing(told.Add);
            return file;
        }
        List<string> first = [], second = [], third = [];
        var old = Draw(Portrait, first);
        Draw(Portrait, second);
        var changed = Draw(Portrait.Replace("#0a0", "#0b0"), third);

        Assert.Equal((1, 0, 1), (first.Count, second.Count, third.Count));
        Assert.Equal((false, true), (File.Exists(old), File.Exists(changed)));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The words stand in the order in which ToString writes them, or the texts would differ.
    /// Assert.Single also proves that the comment, the Windows line end and the empty line give no
    /// sprite of their own.
    /// </summary>
    [Theory]
    [InlineData("button rect 0 0 288 116 whole 300 120 trim 2 3 pivot 0.5 0 scale 2 margin 24 24 24 20 slice 48 57 48 57 stretch width"
        + " padding 24 0 24 6 window 7 7 82 82 text #2A2440")]
    [InlineData("plain")]
    public void What_is_told_of_a_sprite_reads_back(string line) =>
        Assert.Equal(line, Assert.Single(SpriteEntry.ReadAll("# comment\n" + line + "\r\n\n")).ToString());

    /// <summary>
    /// In turn: a number too few, a word in place of a number, an unknown property, and an unknown
    /// way to stretch. ToList makes sure that the line is read even if ReadAll returns its entries
    /// lazily.
    /// </summary>
    [Theory]
    [InlineData("a rect 0 0 5")]
    [InlineData("a rect 0 0 5 x")]
    [InlineData("a colour red")]
    [InlineData("a stretch wildly")]
    public void A_broken_line_about_a_sprite_is_named(string line) =>
        Assert.Contains(line, Assert.Throws<FormatException>(() => SpriteEntry.ReadAll(line).ToList()).Message);
}
