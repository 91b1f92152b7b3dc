/*
 * Checks the text line that scrolls when it is wider than its window and rests in the middle when
 * it is not. The parts are put together by hand, and each reading of the position may also advance
 * the game loop.
 */
using System.Reflection;
using Kelm.UIParts.Text;

namespace Tests;

public class LoopTextTests
{
    readonly RichLabel _label;
    readonly LoopText _line;

    public LoopTextTests()
    {
        GameLoop.Start();
        var window = new SceneObject("Window", ui: true);
        window.Rect.Size = new(300, 40);
        _label = (RichLabel)new SceneObject("Text", window.Rect, ui: true).AddComponent(new RichLabel { Size = 20, Align = new(0.5f) });
        _line = window.AddComponent<LoopText>();
        // The two fields are not public, so they are filled by reflection, and this has to happen
        // before SetText needs them.
        Fill("_container", window.Rect);
        Fill("_text", _label);

        void Fill(string field, object value) => typeof(LoopText).GetField(field, BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(_line, value);
    }

    [Fact]
    public void A_long_text_scrolls_without_a_seam_and_a_short_one_stands_in_the_middle()
    {
        _line.SetText(new('花', 21), "　");
        // 21 characters of 20 units make 420. The text is written twice with a 20 wide gap
        // between, so the second copy can take over without a visible jump.
        Assert.Equal((420 + 20 + 420, 0), (_label.PreferredWidth, _label.Align.X));
        // The numbers are step lengths, not points in time. The first step does not move the text;
        // after that it runs 150 units a second, so 1.5 seconds take it from -150 to -375.
        Assert.Equal([0, 0, -75, -150, -375], new[] { 0, 0.5f, 0.5f, 0.5f, 1.5f }.Select(After));
        Assert.Equal(-10, After(0.5f)); // 440 units on, it began again

        _line.SetText("花", "　");
        Assert.Equal((0, 0.5f, 0.5f, "花"), (After(1), _label.Align.X, _label.Rect.AnchorMin.X, _label.Text));

        float After(float seconds)
        {
            if (seconds > 0) GameLoop.Step(seconds);
            return MathF.Round(_label.Rect.AnchoredPosition.X);
        }
    }
}
