/*
 * Checks tabs, a checkbox and a button that goes round its states, driven by taps as a user would.
 * The tab tests share one piece of markup with two tabs, where the first owns one page and the
 * second owns two. Selection is read from TabIndex and from which page objects are switched on.
 * One test changes the number of tabs before the row is on the canvas.
 */
using Kelm.Core.UIParts.Checkbox;
using Kelm.UIParts.Button;

namespace Tests;

public class TabTests
{
    const string Row = """
        <Object Name="Page">
          <Object Name="Tabs" Anchor="0 1" Size="- 56">
            <HorizontalLayout/>
            <TabButtonListView _buttons="./*"><_contents><ContentList _contents="Mail"/><ContentList _contents="History, Note"/></_contents></TabButtonListView>
            <Use Template="UI/Tab"/>
            <Use Template="UI/Tab"/>
          </Object>
          <Object Name="Mail"/>
          <Object Name="History"/>
          <Object Name="Note"/>
        </Object>
        """;

    readonly Stage _stage = new();

    [Fact]
    public void A_tap_turns_to_the_page_of_the_tab()
    {
        var page = _stage.Show(Row);
        var tabs = page.GetComponentBelow<TabButtonListView>()!;
        List<int> told = [];
        // The tab chosen at the start is not told, so the list holds later changes only.
        tabs.TabIndex.Changes.Subscribe(told.Add);
        Assert.Equal("Mail", Seen());
        Tap(1);
        Assert.Equal("History Note", Seen());
        // A tap on the current tab and one on a disabled tab both leave the index alone, so the
        // single 1 from the first tap remains.
        Tap(1);
        tabs.ToggleEnabled(0, false);
        Tap(0);
        Assert.Equal([1], told);

        // The first child is the tab row itself and is skipped.
        string Seen() => string.Join(' ', page.Transform.Children.Skip(1).Where(c => c.Object.IsOn).Select(c => c.Object.Name));
        void Tap(int index) => Stage.Tap(page.GetComponentsBelow<TabButtonView>().ElementAt(index));
    }

    [Fact]
    public void Two_tabs_can_stand_for_on_and_off()
    {
        var tabs = _stage.Show<TabButtonListView>(Row);
        var isOn = new ReactiveValue<bool>(false);
        tabs.SynchronizeTab(isOn);
        // The first tab stands for on and the second for off, so false selects index 1 and a tap
        // on the first tab writes true back.
        Assert.Equal(1, tabs.TabIndex.Value);
        Stage.Tap(tabs.GetComponentsBelow<TabButtonView>().First());
        Assert.True(isOn.Value);
    }

    [Fact]
    public void A_row_gets_as_many_tabs_as_it_has_texts()
    {
        var row = SceneFiles.Read("test.xml", Row)[0];
        // The row is not on the canvas yet, so the search has to include inactive objects. The
        // markup holds two tabs, and the third must be added.
        row.GetComponentBelow<TabButtonListView>(inactiveToo: true)!.SetButtons(["一", "二", "三"]);
        row.Transform.SetParent(_stage.Canvas, keepWorld: false);
        GameLoop.Step(0);
        var tabs = row.GetComponentsBelow<TabButtonView>().ToArray();
        Assert.Equal(["一", "二", "三"], tabs.Select(t => t.GetComponentsBelow<RichLabel>().First().Text));
        // The new third tab has no content list, but it still has to be selectable.
        Stage.Tap(tabs[2]);
        Assert.Equal(2, row.GetComponentBelow<TabButtonListView>()!.TabIndex.Value);
    }

    [Fact]
    public void A_checkbox_and_a_round_of_states_follow_taps()
    {
        var box = _stage.Show<CheckboxView>("""<Use Template="UI/Checkbox"/>""");
        Stage.Tap(box);
        Assert.True(box.IsChecked.Value && box.Transform.Find("CheckMark")!.Object.IsOn && !box.Transform.Find("UncheckMark")!.Object.IsOn);

        var speed = _stage.Show<ToggleButtonView>("""
            <Use Template="UI/RoundButton">
              <ToggleButtonView><_switchContents><Contents _gameObjects="Once"/><Contents _gameObjects="Twice"/></_switchContents></ToggleButtonView>
              <Object Name="Once"/>
              <Object Name="Twice"/>
            </Use>
            """);
        Assert.Equal("Once", Seen());
        Stage.Tap(speed);
        Assert.Equal("Twice", Seen());
        // The round has two states, so the second tap leads back to the first.
        Stage.Tap(speed);
        Assert.Equal("Once", Seen());

        // The template may bring children of its own; Once and Twice come after them, hence the
        // last active child.
        string Seen() => speed.Transform.Children.Last(c => c.Object.IsOn).Object.Name;
    }
}
