using Vintrel.List;

namespace Bench;

/// <summary>Filling a list of 10,000 records and scrolling in it for 5,000 frames, beside the same with 100 records.</summary>
sealed class ScrollList : IBenchRow
{
    public string Name => "scroll a list of 10,000";

    public Figure Measure()
    {
        GameLoop.Start();
        return Figure.Times(Scroll(10_000), Scroll(100), goal: 1.1);
    }

    static Action Scroll(int count)
    {
        var list = SceneFiles.Read("list", """
            <Object Size="750 1334">
              <Canvas/>
              <RecordList/>
              <ListManagerListView _spacing="0 10"/>
              <Object Name="ScrollView" Fill="0">
                <ScrollView Content="ContentLayoutRect"/>
                <Object Name="ContentLayoutRect" Size="750 100">
                  <Object Name="ListItem" Size="700 110"><RecordView/><Object Name="Title" Fill="20"><RichLabel/></Object></Object>
                </Object>
              </Object>
            </Object>
            """)[0].Clone().GetComponent<RecordList>()!;
        var content = (UiRect)list.Transform.Find("ScrollView/ContentLayoutRect")!;
        string[] records = [.. Enumerable.Range(0, count).Select(static i => $"{i}番目の<r=きろく>記録</r>")];
        list.Initialize(default);
        list.Object.IsOn = false;
        return () =>
        {
            list.Object.IsOn = true;
            list.SetList(records);
            for (var i = 0; i < 5000; i++)
            {
                content.AnchoredPosition = new(0, Math.Abs(i % 160 - 80) * 120);
                GameLoop.Step(1 / 60f);
            }
            list.Object.IsOn = false;
        };
    }
}

sealed class RecordList : VerticalGridListManager<RecordView, string>;

sealed class RecordView : ListItemViewBase<string>
{
    readonly RichLabel _title = null!;
    public override void UpdateData(string data) => _title.Text = data;
}
