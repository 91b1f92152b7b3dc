/*
 * Checks how sprites are cut, stretched, trimmed, masked and put together, and how textures and
 * colours are converted. Picture turns rows of letters into a texture, a test shows it through an
 * image, a sprite renderer or a render target, and Across and Down read the screen back as letters
 * of the same kind. The screen is 100 by 100 pixels and counted from its lower left corner.
 * Expected strings can therefore be worked out pixel by pixel from the letters that went in.
 */
namespace Tests;

public class SpriteTests
{
    readonly Stage _stage = new();

    /// <summary>One letter a pixel, the upper row first: r, g, b, or a dot for nothing.</summary>
    static Texture Picture(params string[] rows)
    {
        var texture = new Texture(1, 1);
        // SetPixels takes the lowest row first, so the rows are turned round. The first row gives
        // the width, and the others must be just as long.
        texture.SetPixels(rows[0].Length, rows.Length,
            [.. rows.Reverse().SelectMany(r => r)
                .Select(static c => c switch { 'r' => new Color(1, 0, 0), 'g' => new(0, 1, 0), 'b' => new(0, 0, 1), _ => Color.Clear })]);
        return Texture.Read(texture.ToPng())!; // as all that the game shows
    }

    static string Across(int y, params int[] x) => Stage.Letters(x.Select(x => (x, y)));
    static string Down(int x, params int[] y) => Stage.Letters(y.Select(y => (x, y)));

    [Fact]
    public void Edges_keep_their_size_and_the_shadow_lies_outside_the_widget()
    {
        var framed = Picture("bbbbbb", "brrrrb", "brggrb", "brggrb", "brrrrb", "bbbbbb");
        var image = Stage.Field(_stage.Root, "#FFF", 20, 20, 40, 40);
        // The margin of 1 is the blue ring, which is drawn outside the widget. The slice of 2
        // counts from the picture's edge, so it holds the blue ring and the red one and leaves the
        // green as the part that grows.
        image.Sprite = new(framed, new SpriteEntry("") { Margin = new(1, 1, 1, 1), Slice = new(2, 2, 2, 2) });
        // The widget covers 20 to 59. Blue is therefore at 19 and 60, one pixel of red at 20 and
        // 59, and green between them.
        Assert.Equal(".brggrb.", Across(40, 18, 19, 20, 22, 57, 59, 60, 61));
        Assert.Equal(".brggrb.", Down(40, 18, 19, 20, 22, 57, 59, 60, 61));
        image.FitSprite();
        // The picture is 6 wide, and the margins on both sides don't count.
        Assert.Equal(new(4, 4), image.Rect.Size);
    }

    [Theory]
    [InlineData(SpriteStretch.Width, "rrggrr")] // twice as high as drawn, so its ends are twice as wide
    [InlineData(SpriteStretch.Crop, "gggggg")]
    [InlineData(SpriteStretch.Tile, "rggrrg")]
    public void The_middle_grows_as_the_sprite_says(SpriteStretch stretch, string across)
    {
        // For Crop the widget is narrower than the picture's 40 pixels, so the red ends have to
        // go.
        var width = stretch == SpriteStretch.Crop ? 20 : 60;
        var image = Stage.Field(_stage.Root, "#FFF", 0, 0, width, 20);
        image.Sprite = new(Picture([.. Enumerable.Repeat(new string('r', 10) + new string('g', 20) + new string('r', 10), 10)]),
            new SpriteEntry("") { Slice = new(10, 2, 10, 2), Stretch = stretch });
        // Six points from left to right. Tiling repeats the whole picture every 40 pixels: red up
        // to 10, green to 30, red to 50 across the seam, then green. Points 5, 15, 25, 35, 45 and
        // 55 lie in the middle of these stretches, away from their edges.
        Assert.Equal(across, Across(10, [.. Enumerable.Range(0, 6).Select(i => i * width / 6 + (stretch == SpriteStretch.Tile ? 5 : 1))]));
    }

    [Fact]
    public void A_part_without_its_empty_borders_lies_where_it_lay_in_the_whole()
    {
        var sheet = Picture("....", ".rg.", "....");
        var image = Stage.Field(_stage.Root, "#FFF", 0, 0, 40, 40);
        // The whole is 4 by 4 on a field of 40, so a pixel becomes 10. The trim of 2 puts the part
        // at 20 to 40, and 0 is counted from the top, which is why it is looked for at height 35.
        image.Sprite = new(sheet, new SpriteEntry("") { Rect = new(1, 1, 2, 1), WholeSize = new(4, 4), Trim = new(2, 0) });
        Assert.Equal("..rg", Across(35, 5, 15, 25, 35));
        Assert.Equal(new Vector2(4, 4), image.Sprite.Size);
        // An image whose texture has been unloaded draws nothing and doesn't fail.
        image.Sprite.Texture.Unload();
        Assert.Equal("....", Across(35, 5, 15, 25, 35));
    }

    [Fact]
    public void Pictures_come_from_files_and_go_into_files()
    {
        var read = Texture.Read(Picture("rg", "b.").ToPng())!;
        Assert.Equal(["0000FF", "000000", "FF0000", "00FF00"], read.GetPixels().Select(Stage.Hex)); // rows from the bottom
        Texture.PutAwayUnseen(since: Time.RealNow);
        // The pixels can still be read after the texture was put away.
        Assert.Equal("0000FF", Stage.Hex(read.GetPixels()[0]));
        Assert.Null(Texture.Read("no picture"u8));
    }

    [Fact]
    public void Sprites_can_be_put_together_into_one_picture()
    {
        var target = new RenderTarget(40, 20);
        target.Draw(new Sprite(Picture("r")), new(0, 0, 40, 20));
        // The part takes the two green pixels, and they go into the lower right quarter, as
        // heights count from below here too.
        target.Draw(new Sprite(Picture("rrgg"), part: new(2, 0, 2, 1)), new(20, 0, 20, 10));
        Stage.Canvas("over", 1).AddComponent(new RawImage { Texture = target });
        Assert.Equal("rrrg", Stage.Letters([(25, 25), (25, 75), (75, 75), (75, 25)]));
        target.Unload();
    }

    [Fact]
    public void Of_a_group_in_the_field_only_that_is_seen_which_lies_under_its_mask()
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.FieldHeight, camera.Layers) = (1, "Default"); // a pixel of a picture is one of the screen
        Put("behind", 'b', null);
        var group = new SceneObject("window");
        group.AddComponent<SortingGroup>();
        Put("inside", 'r', group.Transform);
        Assert.Equal("rrrr", Across(50, 32, 48, 52, 68));
        var mask = group.AddComponent<SpriteMask>();
        // A mask without a sprite lets nothing of its group through.
        Assert.Equal("bbbb", Across(50, 32, 48, 52, 68));
        mask.Sprite = new(Picture([.. Enumerable.Repeat(new string('.', 10) + new string('g', 10), 20)]));
        // The mask covers 40 to 60, but its left half is clear. Only 52 lies under the opaque
        // half, and the mask's own green isn't drawn.
        Assert.Equal("bbrb", Across(50, 32, 48, 52, 68));
        mask.Enabled = false;
        Assert.Equal("rrrr", Across(50, 32, 48, 52, 68));

        static void Put(string name, char color, Transform? parent) => new SceneObject(name, parent).AddComponent(
            new SpriteRenderer { Sprite = new(Picture([.. Enumerable.Repeat(new string(color, 40), 40)])) });
    }

    /// <summary>
    /// In the third row 0.55 is 3.3 sixths of the circle, between cyan and blue. Blue is the full
    /// 0.5 or 80, and green is 0.5 × (1 − 0.8 × 0.3) = 0.38 or 61.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, "FF0000")]
    [InlineData(0.5f, 1, 1, "00FFFF")]
    [InlineData(0.55f, 0.8f, 0.5f, "196180")]
    [InlineData(-0.25f, 1, 1, "8000FF")]
    public void A_colour_has_a_place_on_the_colour_circle(float hue, float saturation, float value, string hex)
    {
        var color = Color.FromHue(hue, saturation, value);
        Assert.Equal(hex, Stage.Hex(color));
        var (h, s, v) = color.ToHue();
        // Hues outside 0 to 1 go round the circle, so −0.25 comes back as 0.75.
        Assert.Equal((hue - MathF.Floor(hue), saturation, value), (MathF.Round(h, 3), MathF.Round(s, 3), MathF.Round(v, 3)));
    }
}
