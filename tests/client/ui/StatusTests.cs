/*
 * Checks two small status displays: a value that shows by arrow and colour how it changed, and a
 * mood icon that shows the direction of a change before the new mood.
 */
using Kelm.Parameter.UIParts;
using Kelm.UIParts.Icon.TensionIcon;

namespace Tests;

public class StatusTests
{
    readonly Stage _stage = new();

    /// <summary>
    /// The text is the new value with thousands separators; the old one only decides arrow and
    /// colour. Equal values give white and no arrow.
    /// </summary>
    [Theory]
    [InlineData(100, 1234567, "1,234,567", "UpArrow", "#2FC162")]
    [InlineData(120, 100, "100", "DownArrow", "#FF9E8C")]
    [InlineData(7, 7, "7", "", "#FFFFFF")]
    public void A_value_tells_whether_it_rose_or_fell(uint before, uint after, string text, string arrow, string color)
    {
        var view = _stage.Show<StatusValueView>("<Use Template='UI/StatusValueView'/>");
        view.UpdateView(before, after);
        var label = view.Transform.Find("Text")!.GetComponent<RichLabel>()!;
        Assert.Equal((text, Color.Parse(color)), (label.Text, label.Color));
        Assert.Equal(arrow, string.Join(' ', view.Transform.Find("Arrow")!.Children.Where(c => c.Object.IsOn).Select(c => c.Object.Name)));
    }

    [Fact]
    public void A_mood_that_changes_shows_the_way_first()
    {
        var view = _stage.Show<TensionIconView>("<Use Template='UI/TensionIconView'/>");
        // The initial update shows the mood at once, even though animation is asked for.
        view.UpdateView(1, withAnimation: true, isInit: true);
        Assert.Equal("tension-1", Seen());
        view.UpdateView(7, withAnimation: true, isInit: false);
        Assert.Equal("tension-up-2", Seen());
        // The direction picture gives way to the mood within these 1.8 seconds.
        GameLoop.Step(0.9f);
        GameLoop.Step(0.9f);
        Assert.Equal("tension-4", Seen());
        view.UpdateView(3, withAnimation: true, isInit: false);
        Assert.Equal("tension-down-1", Seen());
        // The same mood again is no change: the running animation is dropped and the final picture
        // stands there without a frame passing.
        view.UpdateView(3, withAnimation: true, isInit: false);
        Assert.Equal("tension-3", Seen());

        // Pictures that are not in use may stay switched on with alpha 0, so visibility is judged
        // by colour.
        string Seen() => string.Join(' ', view.GetComponentsBelow<Image>().Where(i => i.Color.A > 0).Select(i => i.Sprite!.Name));
    }
}
