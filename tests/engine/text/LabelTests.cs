using System.Runtime.CompilerServices;

namespace Tests;

public class LabelTests
{
    readonly Stage _stage = new(200, 200);

    [ModuleInitializer]
    internal static void UseInstalledFont() => Font.Use(Pack.InstalledFonts.Main, Pack.InstalledFonts.Fallback);

    RichLabel Label(string text, float width = 200, float height = 200)
    {
        var made = new SceneObject("label", _stage.Root.Transform, ui: true);
        made.Rect.Size = new(width, height);
        return (RichLabel)made.AddComponent(new RichLabel { Text = text, Size = 20 });
    }

    static string Lines(RichLabel label) => string.Join('/', label.Lines.Select(l => label.ShownText[l.First..l.End].TrimEnd('\n')));

    [Theory]
    [InlineData("さくらの花が咲いた", "さくらの花/が咲いた")]
    [InlineData("花が咲いた。春だ", "花が咲いた。/春だ")] // the empty half of a stop may stick out
    [InlineData("さくらさくょう", "さくらさ/くょう")]
    [InlineData("さくらと「花」", "さくらと/「花」")]
    [InlineData("残り約1,250個", "残り約/1,250個")]
    [InlineData("さくらの……", "さくらの/……")]
    [InlineData("one two three", "one two /three")]
    [InlineData("Abcdefghijklmnop", "Abcdefghij/klmnop")]
    [InlineData("　　　限度額", "　　　限度/額")]
    [InlineData("花\n\n<br>春\n", "花///春/")]
    [InlineData("さくら<r=かいか>開花</r>の日", "さくら開花/の日")]
    [InlineData("さくらの<r=かいか>開花</r>", "さくらの/開花")]
    public void Lines_break_as_Japanese_wants_it(string text, string lines) => Assert.Equal(lines, Lines(Label(text, 110)));

    [Theory]
    [InlineData("<color=#2fc162>{0}</color><size=80%> /{1}", "{0} /{1}")]
    [InlineData("■ご<r=ちゅうい>注意</r>■", "■ご注意■")]
    [InlineData("<noparse><b>名前</b></noparse><size=-5>枚", "<b>名前</b>枚")]
    [InlineData("3 < 5 <3 <unknown> a<>b </color>", "3 < 5 <3 <unknown> a<>b ")]
    [InlineData("<br", "<br")]
    public void Tags_are_left_out_and_everything_else_stays(string text, string shown) => Assert.Equal(shown, Label(text).ShownText);

    [Theory]
    [InlineData("花花", 40)]
    [InlineData("<size=50%>花</size>花<size=-10>花</size><size=+4>花<size=32>花", 10 + 20 + 10 + 24 + 32)]
    [InlineData("<mspace=0.9em>1花</mspace>花", 18 + 18 + 20)]
    [InlineData("「花」「花」", 20 * 5.5f)]
    [InlineData("と<r=こころざし>志</r>と", 20 + 40 + 20)] // five small kana, of which one reaches over its neighbours
    public void The_width_of_a_text(string text, float width) => Assert.Equal(width, Label(text).PreferredWidth, 0.01f);

    [Fact]
    public void A_text_grows_with_its_lines_and_what_lies_below_makes_room()
    {
        var label = Label("花が咲いた", 60, 10);
        label.Object.AddComponent<FitContent>();
        GameLoop.Step(0.1f);
        Assert.Equal(2 * 20 * 1.45f, label.Rect.Size.Y, 0.01f);
        label.Text = "花";
        GameLoop.Step(0.1f);
        Assert.Equal(20 * 1.45f, label.Rect.Size.Y, 0.01f);
        label.Text = "<r=はな>花</r>";
        GameLoop.Step(0.1f);
        Assert.Equal(20 * 1.72f, label.Rect.Size.Y, 0.01f);
    }

    [Fact]
    public void Nothing_is_allocated_while_nothing_changes_and_little_when_a_number_does()
    {
        var label = Label("<color=red>花</color>が<r=さ>咲</r>いた");
        var number = Label("0");
        (label.OutlineColor, label.OutlineWidth) = (Color.Black, 2);
        (label.ShadowColor, label.ShadowBlur) = (Color.Black, 2);
        using var surface = SkiaSharp.SKSurface.Create(new SkiaSharp.SKImageInfo(200, 200));
        var canvas = surface.Canvas;
        Paint();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Paint();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        Span<char> digits = ['1', '2'];
        for (var i = 0; i < 12; i++)
        {
            if (i == 2) before = GC.GetAllocatedBytesForCurrentThread();
            digits[0] = (char)('0' + i % 10);
            number.SetText(digits);
            Paint();
        }
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 1, 10 * 300);
        Assert.Equal("12", number.Text);

        void Paint() => Painter.Paint(canvas, 200, 200);
    }
}
