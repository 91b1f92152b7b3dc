/*
 * Checks a carousel of named items: selection by arrows, taps and drags, looping, a question
 * before a change, and an empty list. Islands and Island fill the generic base classes with
 * strings, and each cell names its object after its item, so the tests can find and read cells by
 * name. The constructor initializes the view and notes each change of the selection, while the
 * tests step the game loop to let the movement finish.
 */
using Kelm.UIParts.Carousel;

namespace Tests;

public class CarouselTests
{
    readonly Stage _stage = new();
    readonly Islands _islands;
    readonly List<string?> _selected = [];

    sealed class Islands : SelectableCarouselViewBase<string>;

    sealed class Island : SelectableCarouselCell<string>
    {
        public override void UpdateContent(string item) => Object.Name = item;
    }

    public CarouselTests()
    {
        // The one cell in the markup is the pattern handed over as _cellBase; the view makes the
        // cells for the items from it.
        _islands = _stage.Show<Islands>("""
            <Use Template="UI/Carousel" Size="600 200">
              <Islands _frameView="." _cellBase="Cell" Interval="0.25"/>
              <In Path="Cells"><Object Name="Cell" Size="140 140">
                <Image/><ClickButton/><ButtonView/><AnimationClipPlayer _animationClip="Clips/carousel-row"/><Island/>
              </Object></In>
            </Use>
            """);
        _islands.Initialize();
        _islands.SelectedData.Changes.Subscribe(_selected.Add);
    }

    /// <summary>
    /// Sorted by position, since the order of the children need not be the order on the screen.
    /// </summary>
    string Seen => string.Join(' ', _islands.Transform.Find("Cells")!.Children.Where(c => c.Object.IsOn).OrderBy(c => c.Position.X).Select(c => c.Object.Name));
    string Arrows => string.Concat(new[] { "Prev", "Next" }.Where(n => _islands.Transform.Find(n + "CellButton")!.Object.IsOn));

    /// <summary>
    /// The steps after the tap make 1.5 s, enough for the row to come to rest before anything is
    /// read.
    /// </summary>
    void Tap(string name)
    {
        Stage.Tap(_islands.GetComponentsBelow<Image>().First(i => i.Object.Name == name));
        for (var i = 0; i < 30; i++) GameLoop.Step(0.05f);
    }

    [Fact]
    public void The_selected_item_stands_in_the_middle_and_arrows_and_taps_select()
    {
        _islands.UpdateData(["港", "森", "月", "市"], 1);
        GameLoop.Step(0.05f);
        Assert.Equal(("港 森 月 市", "PrevNext"), (Seen, Arrows));
        Assert.Equal(667, _islands.Transform.Find("森")!.Position.X, 1);

        // The arrow leads from 森 to 月 and the tap on to 市. That is the last item, so only the
        // arrow back is left.
        Tap("NextCellButton");
        Tap("市");
        Assert.Equal(("森 月 市", "Prev"), (Seen, Arrows));
        var tapped = "";
        _islands.OnSelectedDataClicked.Subscribe(x => tapped = x);
        // 市 is already selected, so this tap is told as a click and adds nothing to the
        // selections.
        Tap("市");
        Assert.Equal("市", tapped);

        _islands.SetLoop(true);
        // The same item stays selected and is not noted again. With the loop on, the next one
        // after the last is 港.
        _islands.UpdateData(["港", "森", "月", "市"], 3);
        Tap("NextCellButton");
        Assert.Equal(["森", "月", "市", "港"], _selected);
    }

    [Fact]
    public void A_drag_selects_what_it_brings_to_the_middle()
    {
        _islands.UpdateData(["港", "森", "月"], 0);
        var middle = new Vector2(667, 375);
        Touches.Press(middle);
        for (var i = 0; i <= 10; i++)
        {
            // The finger reaches 160 after four steps and then rests for six, so it is let go
            // without speed and the distance alone selects the neighbour.
            Touches.Move(middle - new Vector2(Math.Min(40 * i, 160), 0));
            GameLoop.Step(0.1f);
        }
        Touches.Release(middle - new Vector2(160, 0));
        for (var i = 0; i < 20; i++) GameLoop.Step(0.05f);
        Assert.Equal(["港", "森"], _selected);
    }

    [Theory]
    [InlineData("yes", "月")]
    [InlineData("no", "港")]
    [InlineData("failure", "港")]
    public void A_change_can_ask_first_and_nothing_else_happens_meanwhile(string answer, string selected)
    {
        _islands.UpdateData(["港", "森", "月"], 0);
        var question = new TaskCompletionSource<bool>();
        _islands.SelectionChangeConfirmFunc = _ => question.Task;
        // The question about 月 is still open, so the wish for 森 is dropped and the selection stays
        // where it was.
        _islands.UpdateSelection(2);
        _islands.UpdateSelection(1);
        Assert.Equal("港", _islands.SelectedData.Value);
        // A question that fails counts as a no and must not leave the carousel blocked, which the
        // selection at the end shows.
        if (answer == "failure") question.SetException(new InvalidOperationException());
        else question.SetResult(answer == "yes");
        GameLoop.Step(0.05f);
        Assert.Equal(selected, _islands.SelectedData.Value);

        _islands.SelectionChangeConfirmFunc = null;
        _islands.UpdateSelection(1);
        Assert.Equal("森", _islands.SelectedData.Value);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_answer_that_comes_when_the_items_have_changed_is_fitted_to_them(bool answer)
    {
        // Both answers end at 市. A yes takes the wanted index 1; a no goes back to the old index
        // 2, which two items no longer have, so it is brought down to 1.
        _islands.UpdateData(["港", "森", "月"], 2);
        var question = new TaskCompletionSource<bool>();
        _islands.SelectionChangeConfirmFunc = _ => question.Task;
        _islands.UpdateSelection(1);
        _islands.UpdateData(["島", "市"], 0);
        question.SetResult(answer);
        GameLoop.Step(0.05f);
        Assert.Equal(("市", "Prev"), (_islands.SelectedData.Value, Arrows));
    }

    [Fact]
    public void Without_items_there_is_a_message_and_nothing_to_select()
    {
        _islands.UpdateData([]);
        // With no items this has to do nothing, neither fail nor report a selection.
        _islands.SelectNextCell();
        GameLoop.Step(0.05f);
        Assert.Equal((true, ""), (_islands.Transform.Find("EmptyMessage")!.Object.IsOn, Arrows));
        Assert.Empty(_selected);
    }
}
