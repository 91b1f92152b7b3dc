/*
 * Checks two list views with small row types made for the test. Both lists are filled twice in a
 * row before a frame passes, so rows of the first filling must not survive or disturb the second.
 * Time is then stepped by hand until the opening or appearing animation has run, and sizes,
 * positions and child objects are read back.
 */
using Kelm.UIParts.ExpandableList;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Tests;

public class ListViewTests
{
    readonly Stage _stage = new();

    /// <summary>
    /// The generic views are closed over string here so that the markup can name them as plain
    /// elements.
    /// </summary>
    sealed class Answers : ExpandableListView<Answer, string>;

    sealed class Answer : ExpandableListItemView<string>
    {
        /// <summary>
        /// The text becomes the object's name, which lets the test read back which row shows which
        /// record.
        /// </summary>
        public override void SetData(string data) => Object.Name = data;
    }

    sealed class Gifts : VerticalGridListManager<Gift, string>;

    sealed class Gift : ListItemViewAnimation<string>
    {
        public override void UpdateData(string data) => Object.Name = data;
    }

    [Fact]
    public void An_answer_opens_below_its_question_and_moves_the_next_one_down()
    {
        var list = _stage.Show<Answers>("""
            <Object Size="706 700"><VerticalLayout/>
              <Answers/>
              <Use Template="UI/ExpandableRow" Name="ItemViewBase" On="false">
                <Answer _vertical="true" _closeSize="706 68" _openBaseSize="706 76" _toggle="Toggle" _icon="Icon" _expandArea="ExpandArea"/>
              </Use>
            </Object>
            """);
        list.SetList(["一", "二", "三"]);
        list.SetList(["ひとつ", "ふたつ"]);
        GameLoop.Step(0);
        Assert.Equal(["ひとつ", "ふたつ"], Seen().Select(a => a.Object.Name));
        var second = Seen()[1].Transform.Position.Y;

        // Half a second of small frames gives the row time to finish opening before its size is
        // measured.
        Stage.Tap(Seen()[0].GetComponentsBelow<Toggle>().Single());
        for (var i = 0; i < 10; i++) GameLoop.Step(0.05f);
        var body = ((UiRect)Seen()[0].Transform.Find("ExpandArea")!).Size.Y;
        Assert.Equal(76 + body, Seen()[0].Rect.Size.Y, 1);
        // A closed row is 68 high and an open one 76 plus its body, so the next row sinks by 8
        // plus the body. Positions grow upwards, hence the subtraction.
        Assert.Equal(second - 8 - body, Seen()[1].Transform.Position.Y, 1);
        // The area of a closed row is folded flat by a vertical scale of 0.
        Assert.Equal([1, 0], Seen().Select(a => a.Transform.Find("ExpandArea")!.LocalScale.Y));

        Answer[] Seen() => [.. list.GetComponentsBelow<Answer>()];
    }

    [Fact]
    public void New_records_appear_one_after_another_and_leave_nothing_behind()
    {
        var list = _stage.Show<Gifts>("""
            <Use Template="UI/RecordList">
              <Gifts _listView="." _listItem="Row"/>
              <In Path="Content">
                <Use Template="UI/ListRow" Name="Row" Size="660 88"><Gift _animationTemplate="/UI/RowAppear"/><Object Name="Icon"/></Use>
              </In>
            </Use>
            """);
        list.Initialize(default);
        list.SetList(["一", "二", "三"]);
        list.SetList(["あ", "い", "う"]);
        // After a tenth of a second the rows are at different stages: the first is the most
        // visible and the third has not begun.
        for (var i = 0; i < 10; i++) GameLoop.Step(0.01f);
        // Single also demands that a row carries exactly one animation group, although the list
        // was set twice.
        var alphas = Rows().Select(r => r.GetComponentsBelow<CanvasGroup>().Single().Alpha).ToArray();
        Assert.True(alphas[0] > alphas[1] && alphas[1] > alphas[2] && alphas[2] == 0, string.Join(' ', alphas));

        Rows()[2].OnListUpdated(0); // begins anew before the first time has ended
        for (var i = 0; i < 10; i++) GameLoop.Step(0.05f);
        foreach (var row in Rows())
        {
            // The group that carried the fade must be gone again, with the row's own children back
            // in their order and the icon back at its place, even where two runs overlapped.
            Assert.Equal(["Label", "Icon"], row.Transform.Children.Select(c => c.Object.Name));
            Assert.Equal(Vector2.Zero, ((UiRect)row.Transform.Children[1]).AnchoredPosition);
        }

        Gift[] Rows() => [.. list.GetComponentsBelow<Gift>()];
    }
}
