/*
 * Checks the views that turn a number into something seen: gauges, page numbers and a count badge.
 * Views are built from markup on a stage, given values, and read back through their child objects.
 * Gliding depends on the game loop, so those checks advance time by hand, with a step of zero
 * first to let a new glide begin.
 */
using Kelm.UIParts.Badge;
using Kelm.UIParts.Gauge;
using Kelm.UIParts.Indicator;

namespace Tests;

public class GaugeTests
{
    readonly Stage _stage = new();

    [Fact]
    public void A_gauge_glides_to_the_newest_value_and_tells_only_of_that_one()
    {
        var gauge = _stage.Show<RectGaugeView>("""<Use Template="UI/Gauge" Size="204 18"><RectGaugeView _ease="Linear" _easeDuration="1"/></Use>""");
        var bar = gauge.Transform.Find("BarRect")!;
        var reached = 0;
        gauge.OnComplete.Subscribe(_ => reached++);
        gauge.Initialize(20);
        // The glide runs from 0 to 20 in one second and evenly, so half a second later the value
        // reads 10.
        gauge.Value = 20;
        GameLoop.Step(0);
        GameLoop.Step(0.5f);
        Assert.Equal(10, gauge.Value, 3);
        // The new target cuts the first glide short at 10. Half a second later the value is 5 of
        // 20, a quarter of the full bar width of 200, hence 50.
        gauge.Value = 0;
        GameLoop.Step(0);
        GameLoop.Step(0.5f);
        Assert.Equal(50, ((UiRect)bar).Size.X, 1);
        // The first glide never arrived, so nothing has been told yet; only the second one counts.
        Assert.Equal(0, reached);
        GameLoop.Step(0.5f);
        Assert.Equal((0, 1), (gauge.Value, reached));

        // 25 lies above the maximum of 20, so the bar stops at its full 200. Setting a value at
        // once does not count as a completed glide.
        gauge.SetImmediateValue(25);
        Assert.Equal((200, 1), (((UiRect)bar).Size.X, reached));
    }

    [Fact]
    public void Parts_of_a_gauge_fill_one_after_another_and_what_belongs_to_a_range_is_switched()
    {
        var gauge = _stage.Show<SeparatedGaugeView>("""
            <Object Size="300 20">
              <SeparatedGaugeView _gaugeMaxViews="Full"/>
              <RangedValueObjectController><_rangedGameObjects>
                <RangedValueControlGameObject _to="0.5" _gameObject="Low" _activeInRange="true"/>
              </_rangedGameObjects></RangedValueObjectController>
              <Object Name="GaugeList">
                <Object><FilledImageGaugeView _image="."/><Image/></Object>
                <Object><FilledImageGaugeView _image="."/><Image/></Object>
                <Object><FilledImageGaugeView _image="."/><Image/></Object>
              </Object>
              <Object Name="Full"/>
              <Object Name="Low"/>
            </Object>
            """);
        // Three parts share a maximum of 6, so each holds 2: a value of 3 fills the first and half
        // of the second. 3 is also exactly half of the maximum, which shows that the upper end of
        // the range belongs to it.
        gauge.Initialize(6);
        Assert.Equal("1 0.5 0, low", Look(3));
        Assert.Equal("1 1 1, full", Look(6));

        string Look(float value)
        {
            gauge.Value = value;
            var amounts = string.Join(' ', gauge.GetComponentsBelow<Image>().Select(i => i.FillAmount));
            return $"{amounts}, {(IsOn("Full") ? "full" : "")}{(IsOn("Low") ? "low" : "")}";
        }

        bool IsOn(string name) => gauge.Transform.Find(name)!.Object.IsOn;
    }

    [Fact]
    public void Page_numbers_stand_in_order_and_can_be_tapped_after_every_change()
    {
        var pages = _stage.Show<NumericButtonIndicator>("""<Use Template="UI/PageNumbers"/>""");
        List<int> tapped = [];
        pages.OnClickSelectItem!.Subscribe(tapped.Add);
        pages.Initialize(5);
        // Going from five pages to four must leave neither a spare label nor a second
        // subscription, or the tapped indices below would repeat.
        pages.Initialize(4);
        pages.SelectedIndex = 2;
        GameLoop.Step(0);
        var labels = pages.GetComponentsBelow<RichLabel>().ToArray();
        Assert.Equal(["1", "2", "3", "4"], labels.Select(l => l.Text));
        foreach (var label in labels) Stage.Tap(label);
        // Labels count from 1 but the reported index counts from 0, and the selected page 2
        // reports its tap too.
        Assert.Equal([0, 1, 2, 3], tapped);

        // A single page leaves nothing to choose, so the whole indicator is hidden.
        pages.Initialize(1);
        Assert.False(pages.Object.IsOn);
    }

    /// <summary>
    /// null stands for a hidden badge, which is how a count of 0 looks. 99 is the last number
    /// written out.
    /// </summary>
    [Theory]
    [InlineData(0, null)]
    [InlineData(99, "99")]
    [InlineData(100, "99+")]
    public void A_badge_counts_to_99(int count, string? seen)
    {
        var badge = _stage.Show<CountBadgeView>("""<Use Template="UI/Badge"/>""");
        badge.SetBadge(count);
        Assert.Equal(seen, badge.Object.IsOn ? string.Concat(badge.GetComponentsBelow<RichLabel>().Select(l => l.Text)) : null);
    }
}
