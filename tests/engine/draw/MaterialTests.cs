/*
 * Checks how materials and shaders colour what the engine draws: that the game's shader files can
 * each paint a field, how four blends meet a ground, what a blur does to an edge, and how a
 * component can swap a graphic's material. Most tests put fields on a fresh Stage and read colours
 * back with Stage.Look; the blur draws into a render target of its own. The constructor sets
 * Folders.Content, which has to happen before a shader is looked up.
 */
namespace Tests;

public class MaterialTests
{
    readonly Stage _stage = new();

    public MaterialTests() => Folders.Content = Path.GetDirectoryName(Folders.FindAbove("content/resources"))!;

    public static TheoryData<string> Shaders()
    {
        // Member data is gathered without an instance of the class, so one is made here only for
        // its constructor to set Folders.Content.
        _ = new MaterialTests();
        var folder = Path.Combine(Folders.Content, "resources", "Shaders");
        return [.. Directory.GetFiles(folder, "*.sksl", SearchOption.AllDirectories)
            .Select(f => Path.ChangeExtension(Path.GetRelativePath(folder, f), null).Replace('\\', '/'))];
    }

    [Theory, MemberData(nameof(Shaders))]
    public void Every_shader_of_the_game_can_draw(string name)
    {
        var field = Stage.Field(_stage.Root, "#FFF", 0, 0, 100, 100);
        field.Material = new(Shader.Find(name)!);
        Stage.Look((50, 50));
        Assert.True(field.Enabled); // a graphic that fails is switched off
    }

    /// <summary>
    /// The ground is 804020 and the cover 806040. Additive gives 80+80, cut off at FF, then
    /// 40+60=A0 and 20+40=60; at half strength the cover adds only 403020, hence C07040. Multiply
    /// at half strength lands midway between ground and product, so red is 60, between 80 and 40.
    /// </summary>
    [Theory]
    [InlineData("Alpha", "806040", "805030")]
    [InlineData("Additive", "FFA060", "C07040")]
    [InlineData("Multiply", "401808", "602C14")]
    [InlineData("Subtract", "000000", "401000")]
    public void A_plain_field_can_meet_what_lies_below_in_four_ways(string blend, string whole, string half)
    {
        Stage.Field(_stage.Root, "#804020", 0, 0, 100, 100);
        var cover = new SceneObject("cover", _stage.Root.Transform, ui: true).AddComponent<RawImage>();
        cover.Rect.Fill();
        (cover.Color, cover.Material) = (Color.Parse("#806040"), new(Shader.Find("Kelm/Blend/" + blend)!));
        var seen = Stage.Look((50, 50));
        cover.Color = cover.Color.WithAlpha(0.5f);
        Assert.Equal($"{whole} {half}", $"{seen} {Stage.Look((50, 50))}");
    }

    [Fact]
    public void A_blur_mixes_neighbours_and_tints_them()
    {
        var picture = new Texture(1, 1);
        picture.SetPixels(40, 1, [.. Enumerable.Range(0, 40).Select(static x => x < 20 ? new Color(1, 0, 0) : new(0, 0, 1))]);
        var blur = new Material(Shader.Find("Hidden/Custom/GaussianBlur")!);
        // The step is a share of the width, so 1/40 is one pixel of this picture.
        blur.SetVector("_Offsets", new(1 / 40f, 0, 0, 0));
        blur.SetColor("_Color", new(0.5f, 0.5f, 0.5f));
        var target = new RenderTarget(40, 1);
        target.Draw(picture, blur);
        var pixels = target.GetPixels();
        target.Unload();
        Assert.Equal((0.5f, 0), (pixels[5].R, pixels[5].B), Near);
        // The edge lies between pixels 19 and 20, so their mean holds as much red as blue: 0.5 of
        // each, halved again by the tint.
        Assert.Equal((0.25f, 0.25f), ((pixels[19].R + pixels[20].R) / 2, (pixels[19].B + pixels[20].B) / 2), Near);
        // The nearest red pixel is three away, so this one shows that the blur reaches that far.
        Assert.InRange(pixels[22].R, 0.02f, 0.2f);
    }

    static bool Near((float, float) a, (float, float) b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.02f;

    sealed class Darken : Component, IMaterialModifier
    {
        public int Asked;

        public Material GetModifiedMaterial(Material baseMaterial)
        {
            Asked++;
            if (!IsActive || !baseMaterial.HasProperty("_Alpha")) return baseMaterial;
            // The change goes into a copy, so the field's own material keeps its _Alpha of 1 and
            // the green is back once the modifier is off.
            var own = new Material(baseMaterial);
            own.SetFloat("_Alpha", 0);
            return own;
        }
    }

    [Fact]
    public void Modifiers_on_the_object_hand_the_graphic_another_material_when_it_is_marked()
    {
        var field = Stage.Field(_stage.Root, "#0F0", 0, 0, 100, 100);
        var modifier = field.Object.AddComponent<Darken>();
        field.Material = new(Shader.Find("Kelm/Unlit/aberration_2")!);
        field.Material.SetFloat("_Alpha", 1);
        Assert.Equal("000000", Stage.Look((50, 50)));
        modifier.Enabled = false;
        field.MaterialChanged();
        Assert.Equal("00FF00", Stage.Look((50, 50)));
        Stage.Look((50, 50));
        // One question came with the first look and one after MaterialChanged, which also reaches
        // a disabled modifier; the third look marks nothing and so asks nothing.
        Assert.Equal(2, modifier.Asked);
    }
}
