using Vintrel;
using Vintrel.List;

namespace Tests.Framework;

public class ListTests
{
    public ListTests() => GameLoop.Start();

    sealed class Item : ListItemViewBase<string, List<string>>
    {
        public string Kind = "";
        public override void UpdateData(string data) => Context.Add(data);
        public override void OnListUpdated(int index) => Context.Add($"#{index}");
    }

    sealed class Rows : VerticalGridListManager<Item, string, List<string>>;
    sealed class Columns : HorizontalGridListManager<Item, string, List<string>>;

    readonly List<string> _drawn = [];

    /// <summary>Items of 100 × 50 in a view of 320 × 180, 10 apart: three of them fit beside and under one another.</summary>
    T List<T>(string more = "", string fields = "") where T : ListManager<Item, string, List<string>>
    {
        var top = Assert.Single(SceneFiles.Read("list.xml", $"""
            <Object Size="1000 1000">
              <Canvas/>
              <{typeof(T).Name} {fields}/>
              <ListManagerListView _spacing="10" _padding="0" {more}/>
              <Object Name="Empty"/>
              <Object Name="ScrollView" Size="320 180">
                <ScrollView Content="ContentLayoutRect" IsHorizontal="{typeof(T) == typeof(Columns)}" IsVertical="{typeof(T) == typeof(Rows)}"/>
                <Object Name="ContentLayoutRect">
                  <Object Name="ListItem" Size="100 50"><Item/></Object>
                  <Object Name="Other" Size="100 50" On="false"><Item Kind="other"/></Object>
                </Object>
              </Object>
            </Object>
            """)).Clone();
        var list = top.GetComponent<T>()!;
        list.Initialize(_drawn);
        GameLoop.Step(0.1f);
        return list;
    }

    static string[] Data(int count, int from = 0) => [.. Enumerable.Range(from, count).Select(i => $"{i}")];

    static UiRect Content(Component list) => (UiRect)list.Transform.Find("ScrollView/ContentLayoutRect")!;

    static void Scroll(Component list, Vector2 to)
    {
        Content(list).AnchoredPosition = to;
        GameLoop.Step(0.1f);
    }

    /// <summary>The records in sight, each of which must stand at its place.</summary>
    string Seen(Component list, int perLine = 3)
    {
        var seen = Content(list).Object.GetComponentsBelow<Item>().OrderBy(r => r.ID).ToArray();
        foreach (var row in seen)
        {
            Assert.Equal((row.Data, row.Data), (row.ID.ToString(), row.Object.Name));
            var (line, place) = (row.ID / perLine, row.ID % perLine);
            Assert.Equal(list is Rows ? new(110 * place, -60 * line) : new(110 * line, -60 * place), row.Rect.AnchoredPosition);
        }
        return seen.Length == 0 ? "" : $"{seen[0].ID}-{seen[^1].ID}";
    }

    [Fact]
    public void Few_views_show_many_records_and_scrolling_fills_only_what_comes_into_sight()
    {
        var list = List<Rows>();
        list.SetList(Data(100));
        Assert.Equal(("0-14", new Vector2(320, 50 + 33 * 60)), (Seen(list), Content(list).Size));
        Assert.Equal(["0", "#0", "1", "#1"], _drawn.Take(4));
        _drawn.Clear();

        Scroll(list, new(0, 130));
        Assert.Equal("6-20", Seen(list));
        Assert.Equal(Data(6, from: 15), _drawn);
        Scroll(list, new(0, 1850)); // the end
        Assert.Equal("85-99", Seen(list));
        Scroll(list, new(0, 60));
        Assert.Equal("3-17", Seen(list));
    }

    [Fact]
    public void A_screen_that_is_shown_anew_leaves_its_lists_where_they_are_and_no_row_comes_in_again()
    {
        var list = List<Rows>();
        list.SetList(Data(100));
        Scroll(list, new(0, 600));
        using (Renewal.BeginWithUsing())
        {
            _drawn.Clear();
            list.SetList(Data(100), initIndex: 3);
            Assert.Equal((600, "30-44"), (Content(list).AnchoredPosition.Y, Seen(list)));
            Assert.Equal(Data(15, from: 30), _drawn);
            list.SetList(Data(20)); // there are fewer now
            Assert.Equal((7 * 60 - 10 - 180, "5-19"), (Content(list).AnchoredPosition.Y, Seen(list)));
        }
        list.SetList(Data(100));
        Assert.Equal((0, "0-14"), (Content(list).AnchoredPosition.Y, Seen(list)));
    }

    [Fact]
    public void A_row_scrolls_sideways()
    {
        var list = List<Columns>();
        list.SetList(Data(50), initIndex: 25);
        Assert.Equal(("24-38", new Vector2(-880, 0)), (Seen(list), Content(list).AnchoredPosition));
        Scroll(list, new(-330, 0));
        Assert.Equal("9-23", Seen(list));
    }

    [Theory]
    // scrolled to, record looked for, mode; scrolled to then
    [InlineData(120, 50, ScrollSnapMode.ClosestContentsRect, 16 * 60 + 60 - 180)]
    [InlineData(600, 4, ScrollSnapMode.ClosestContentsRect, 60)]
    [InlineData(120, 7, ScrollSnapMode.ClosestContentsRect, 120)] // in sight already
    [InlineData(120, 7, ScrollSnapMode.TopLeft, 120)]
    [InlineData(0, 7, ScrollSnapMode.TopLeft, 120)]
    [InlineData(0, 99, ScrollSnapMode.TopLeft, 2030 - 180)] // no further than the end
    public void A_record_is_brought_into_view(int before, int record, ScrollSnapMode mode, float after)
    {
        var list = List<Rows>();
        list.SetList(Data(100));
        Scroll(list, new(0, before));
        list.UpdateSelection($"{record}", new() { Mode = mode });
        Assert.Equal(after, Content(list).AnchoredPosition.Y);
        var first = (int)after / 60 * 3;
        Assert.Equal($"{first}-{Math.Min(first + 14, 99)}", Seen(list));
        list.UpdateSelection("nothing");
        GameLoop.Step(0.1f);
        Assert.Equal(after, Content(list).AnchoredPosition.Y);
    }

    [Fact]
    public void A_snap_with_a_duration_takes_the_views_along()
    {
        var list = List<Rows>();
        list.SetList(Data(100));
        list.UpdateSelection("30", new() { Mode = ScrollSnapMode.TopLeft, SnapDuration = 0.3f, EaseType = Ease.Linear });
        Assert.Equal("0-14", Seen(list));
        for (var i = 0; i < 4; i++) GameLoop.Step(0.1f);
        Assert.Equal(("30-44", 600), (Seen(list), Content(list).AnchoredPosition.Y));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(14)]
    [InlineData(40)]
    public void Records_can_be_added_and_each_keeps_the_template_of_its_number(int count)
    {
        var list = List<Rows>(fields: "_listItems='ListItem, Other'");
        list.SetList(Data(count));
        Scroll(list, new(0, 60));
        list.AddList(Data(1, from: count));
        list.AddList(Data(30, from: count + 1));
        GameLoop.Step(0.1f);
        Assert.All(Content(list).Object.GetComponentsBelow<Item>(), row => Assert.Equal(row.ID % 2 == 0 ? "" : "other", row.Kind));
        Assert.Equal(count < 10 ? "0-15" : "3-18", Seen(list)); // what fits into the view does not scroll
        _drawn.Clear();
        list.UpdateViews();
        Assert.Equal(16, _drawn.Count);
    }

    [Fact]
    public void An_empty_list_says_so_and_a_larger_window_shows_more()
    {
        var list = List<Rows>("_emptyMessage='Empty'");
        var message = list.Transform.Find("Empty")!.Object;
        list.SetList([]);
        Assert.Equal(("", true), (Seen(list), message.IsOn));
        list.SetList(Data(100));
        Assert.False(message.IsOn);

        ((UiRect)list.Transform.Find("ScrollView")!).SizeDelta = new(430, 300);
        GameLoop.Step(0.1f);
        Assert.Equal("0-27", Seen(list, perLine: 4));
    }
}
