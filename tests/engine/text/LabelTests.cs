/*
 * Lays out, paints and touches real labels on a stage of 200 by 200 and compares the results with
 * numbers worked out by hand. Label builds a RichLabel of size 20 on the stage, and Lines turns
 * its layout into a text with a slash between lines. Whatever is fitted to its content changes
 * only in GameLoop.Step, so those tests step before they read a size. Colours are read from a
 * captured screen.
 */
using System.Runtime.CompilerServices;

namespace Tests;

public class LabelTests
{
    /// <summary>
    /// xUnit makes a new object of this class for each test case, so no label is left over from the
    /// one before.
    /// </summary>
    readonly Stage _stage = new(200, 200);

    /// <summary>
    /// Runs when the assembly is loaded, before any test, as widths and line breaks depend on the
    /// font.
    /// </summary>
    [ModuleInitializer]
    internal static void UseInstalledFont() => Font.Use(Pack.InstalledFonts.Main, Pack.InstalledFonts.Fallback);

    RichLabel Label(string text, float width = 200, float height = 200)
    {
        var made = new SceneObject("label", _stage.Root.Transform, ui: true);
        made.Rect.Size = new(width, height);
        return (RichLabel)made.AddComponent(new RichLabel { Text = text, Size = 20 });
    }

    /// <summary>
    /// First and End are places in ShownText, where tags are already gone. The line feed that ends
    /// a line is cut off, so an empty line shows as nothing between two slashes.
    /// </summary>
    static string Lines(RichLabel label) => string.Join('/', label.Lines.Select(l => label.ShownText[l.First..l.End].TrimEnd('\n')));

    /// <summary>
    /// At size 20 a Japanese letter is 20 wide, so 110 holds five of them and a sixth has to go to
    /// the next line.
    /// </summary>
    [Theory]
    [InlineData("さくらの花が咲いた", "さくらの/花が咲いた")] // no word is torn that fits the next line
    [InlineData("花が咲いた。春だ", "花が咲いた。/春だ")] // the empty half of a stop may stick out
    [InlineData("さくらさくょう", "さくらさ/くょう")]
    [InlineData("さくらと「花」", "さくらと/「花」")]
    [InlineData("残り約1,250個", "残り約/1,250個")]
    [InlineData("さくらの……", "さくらの/……")]
    [InlineData("one two three", "one two /three")]
    [InlineData("Abcdefghijklmnop", "Abcdefghij/klmnop")]
    [InlineData("　　　限度額", "　　　限度/額")]
    [InlineData("花\n\n<br>春\n", "花///春/")]
    [InlineData("さくら<r=かいか>開花</r>の日", "さくら/開花の日")]
    [InlineData("さくらの<r=かいか>開花</r>", "さくらの/開花")]
    [InlineData("春に咲く花だ", "春に/咲く花だ")] // the last line has more than a letter or two …
    [InlineData("歩は「と金」だ", "歩は/「と金」だ")]
    [InlineData("さくらさくよ", "さくらさく/よ")] // … unless that tears a word
    [InlineData("花よ、さくらさく", "花よ、/さくらさく")] // a phrase may end early, if that takes no more lines
    [InlineData("さくらだっても", "さくら/だっても")]
    [InlineData("さくらをさかせた", "さくらを/さかせた")] // を ends a phrase, whatever follows
    [InlineData("花だ「花」をさがす", "花だ/「花」を/さがす")] // nothing comes between a bracket and its particle
    [InlineData("「花に春」見た", "「花に春」/見た")] // what stands in brackets stays whole, even before a short last line
    [InlineData("花が好き ：春", "花が/好き ：春")] // a blank doesn't send a sign to the next line that can't begin one
    public void Lines_break_as_Japanese_wants_it(string text, string lines) => Assert.Equal(lines, Lines(Label(text, 110)));

    [Theory]
    [InlineData("<color=#2fc162>{0}</color><size=80%> /{1}", "{0} /{1}")]
    [InlineData("■ご<r=ちゅうい>注意</r>■", "■ご注意■")]
    [InlineData("<noparse><b>名前</b></noparse><size=-5>枚", "<b>名前</b>枚")]
    [InlineData("3 < 5 <3 <unknown> a<>b </color>", "3 < 5 <3 <unknown> a<>b ")]
    [InlineData("<br", "<br")]
    public void Tags_are_left_out_and_everything_else_stays(string text, string shown) => Assert.Equal(shown, Label(text).ShownText);

    /// <summary>
    /// The widths are sums over the letters. In the second row 50 % of 20 is 10, -10 leaves 10, +4
    /// gives 24 and 32 stands for itself: 96 together. In the fourth, eleven signs take the room of
    /// nine, since brackets and stops close up where they meet.
    /// </summary>
    [Theory]
    [InlineData("花花", 40)]
    [InlineData("<size=50%>花</size>花<size=-10>花</size><size=+4>花<size=32>花", 10 + 20 + 10 + 24 + 32)]
    [InlineData("<mspace=0.9em>1花</mspace>花", 18 + 18 + 20)]
    [InlineData("「花」「花」、（花）？", 20 * (2.5f + 2.5f + 0.5f + 2.5f + 1))]
    [InlineData("と<r=こころざし>志</r>と", 20 + 40 + 20)] // five small kana, of which one reaches over its neighbours
    public void The_width_of_a_text(string text, float width) => Assert.Equal(width, Label(text).PreferredWidth, 0.01f);

    [Fact]
    public void A_text_grows_with_its_lines_and_what_lies_below_makes_room()
    {
        // Three letters of 20 fill the width of 60, so five need two lines of 20 * 1.45 = 29 each.
        // A reading above the letter raises the factor to 1.72.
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
    public void A_word_stays_whole_if_one_more_line_has_room_and_a_text_that_grows_makes_it()
    {
        // Ten letters fill two lines of five exactly, and 58 has room for no third, so a word is
        // torn. With FitContent the height may grow to 87, and the breaks move to the ends of
        // phrases.
        var label = Label("敵全体に特大の一撃だ", 110, 2 * 29);
        Assert.Equal("敵全体に特/大の一撃だ", Lines(label));
        label.Object.AddComponent<FitContent>();
        GameLoop.Step(0.1f);
        Assert.Equal((3 * 29, "敵全体に/特大の/一撃だ"), (label.Rect.Size.Y, Lines(label)));
    }

    [Fact]
    public void Typing_a_message_moves_no_letter()
    {
        const string Text = "花<br><r=はな>花</r>";
        var label = Label(Text, 40, 80);
        (label.Size, label.LineHeight) = (40, 1);
        // ShownLength counts places in the text with its tags: 11, the place of the second letter,
        // shows no more than 1 does. The first letter must already stand where it will stay.
        Assert.Equal(["..", "r.", "r.", "rr"], new[] { 0, 1, Text.IndexOf('花', 1), Text.Length }.Select(Typed));

        // The stage is 200 high and wide: the letters stand in its middle, one above the other.
        string Typed(int length)
        {
            label.ShownLength = length;
            label.Color = Color.Parse("red");
            var pixels = Screen.Capture().GetPixels();
            // Rows count from below. The label covers 60 to 140, its first line the upper half.
            // Each strip is 40 rows high and begins so that it touches only one of the two
            // letters.
            return string.Concat(new[] { 110, 45 }.Select(y => pixels.AsSpan(y * 200, 40 * 200).ContainsAnyExcept(Color.Black) ? 'r' : '.'));
        }
    }

    [Theory]
    [InlineData("#2A2440", "#DA2963FF")]
    [InlineData("#FFF8EA", "#EE9FB9FF")]
    [InlineData("#F2B33D", "#EE9FB9FF")]
    public void Red_words_of_a_light_text_are_light_enough_for_the_dark_below_it(string text, string seen)
    {
        var label = Label("<color=#DA2963>■", 100, 100);
        (label.Size, label.Color, label.Align) = (100, Color.Parse(text), new(0.5f, 0.5f));
        // The square is 100 wide and centred, so the pixel in the middle of the stage lies inside
        // it. Only the label's own colour differs between the rows, and it decides whether the red
        // is lightened.
        Assert.Equal(seen, Screen.Capture().GetPixels()[100 * 200 + 100].ToHex());
    }

    [Fact]
    public void A_link_is_found_where_it_is_seen()
    {
        // The link runs over a line break and a colour tag, yet a touch on either part gives its
        // whole text. The first line reaches from 200 down to 171 and the second to 142, so 160
        // meets the second and 100 lies below both.
        var label = Label("花<link=\"privacy\">個<color=red>人情</color>報</link>花", 60, 200);
        label.Align = new(0, 1);
        // Lines: 花個人, 情報花. The label's upper left corner lies at 70, 200 of the screen.
        Assert.Equal([null, "個人情報", "個人情報", null, null],
            new[] { (80, 190), (100, 190), (80, 160), (120, 160), (80, 100) }.Select(p => label.LinkAt(new(p.Item1, p.Item2))?.Text));
        Assert.Equal("privacy", label.LinkAt(new(100, 190))!.Id);
    }

    [Theory]
    [InlineData("", 0, 0, 0)]
    [InlineData("花<b>", 1, 20, 0)] // tags are typed like anything else
    [InlineData("花が咲いた", 2, 0, 1)]
    [InlineData("花\n", 2, 0, 1)]
    [InlineData("花\n咲", 1, 20, 0)]
    public void A_caret_stands_before_a_letter_and_a_touch_finds_it_again(string text, int place, float x, int line)
    {
        var label = Label(text, 60, 100);
        (label.ReadsTags, label.Align, label.LineHeight) = (false, new(0, 1), 1.5f);
        var caret = label.CaretAt(place);
        // Places are measured from the label's middle: its left edge is at -30, its top at 50, and
        // a line is 30 high with its middle 15 below its top. Place 1 of the last row gives -10,
        // 35.
        Assert.Equal(new(x - 30, 50 - line * 30 - 15), Vector2.Round(caret.Center));
        Assert.Equal(place, label.GapAt(caret.Center));
    }

    [Fact]
    public void Long_texts_shrink_until_they_fit()
    {
        // Five letters fit into 80 at size 16. Once the text may wrap, fifteen letters have to
        // share a height of 30, which two lines allow at about size 10.
        var label = Label("花が咲いた", 80, 30);
        (label.Overflow, label.Wraps) = (TextOverflow.Shrink, false);
        Assert.Equal(16 * 1.45f, label.PreferredHeight, 0.01f);
        label.Wraps = true;
        label.Text = "花が咲いて春になって鳥が歌った";
        Assert.InRange(label.PreferredHeight, 20, 30);
        Assert.Equal(2, label.Lines.Count);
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
        // The first painting may fill caches, so it is done before anything is measured.
        Paint();
        Assert.Equal(0, Garbage.Of(Paint));
        // Ten changes, from 02 to 92, may cost 300 each. The digits lie on the stack and add
        // nothing themselves.
        Assert.InRange(Garbage.Of(Count), 1, 10 * 300);
        Assert.Equal("92", number.Text);

        void Paint() => Painter.Paint(canvas, 200, 200);

        void Count()
        {
            Span<char> digits = ['0', '2'];
            for (; digits[0] <= '9'; digits[0]++)
            {
                number.SetText(digits);
                Paint();
            }
        }
    }
}
