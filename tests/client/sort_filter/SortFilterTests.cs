/*
 * Shows sort and filter choices on a test stage, operates them and checks what the models and
 * buttons then hold. In the group tests a view is built from markup whose buttons carry an
 * _enumValue, Initialize ties them to the model's entities by that number, and a step of the game
 * loop follows before anything is read. The checkbox test initialises a single button and then
 * works its drop-down.
 */
using Dorv.StoryList.Cast;
using Kelm.Common.Filter;
using Kelm.Common.Sort;
using Kelm.Core.SortFilter;

namespace Tests;

public class SortFilterTests
{
    readonly Stage _stage = new();

    [Fact]
    public void One_way_to_sort_is_chosen_or_none()
    {
        var view = _stage.Show<SortGroupView>("""
            <Object Size="200 200"><VerticalLayout/><SortGroupView _buttons="./*"/>
              <Use Template="UI/SortChoice" _enumValue="0"/><Use Template="UI/SortChoice" _enumValue="1"/><Use Template="UI/SortChoice" _enumValue="7"/>
            </Object>
            """);
        // The model has no entity for 7, so after Initialize that button is no longer found and
        // two remain. Entity 1 begins as chosen and has to give way to the tapped one.
        var model = new SortGroupViewModel([new(0, false, 0), new(1, true, 0)]);
        view.Initialize(model);
        GameLoop.Step(0);
        var buttons = view.GetComponentsBelow<SortElementButton>().ToArray();
        Assert.Equal(2, buttons.Length);

        Stage.Tap(buttons[0]);
        // The argument is what comes back when nothing is chosen. Asking with Descend proves that
        // Ascend comes from the tap; the second tap takes the choice away, and Descend comes back.
        Assert.Equal(SortOrderType.Ascend, model.GetSelected(SortOrderType.Descend));
        Stage.Tap(buttons[0]);
        Assert.Equal(SortOrderType.Descend, model.GetSelected(SortOrderType.Descend));
        Assert.DoesNotContain(model.Entities, x => x.IsSelect);
    }

    [Theory]
    [InlineData("MultiSelect", "1 3")]
    [InlineData("Single", "3")]
    public void All_is_chosen_while_no_value_is(string mode, string afterOneAndThree)
    {
        var view = _stage.Show<FilterGroupView>($"""
            <Object Size="200 400"><VerticalLayout/><FilterGroupView _selectionMode="{mode}" _allButton="All" _buttons="One, Two, Three"/>
              <Use Template="UI/FilterChoice" Name="All" _enumValue="-1"/>
              <Use Template="UI/FilterChoice" Name="One" _enumValue="1"/>
              <Use Template="UI/FilterChoice" Name="Two" _enumValue="2"/>
              <Use Template="UI/FilterChoice" Name="Three" _enumValue="3"/>
            </Object>
            """);
        var model = new FilterGroupViewModel([new(1, false, 0), new(2, false, 0), new(3, false, 0)]);
        view.Initialize(model);
        GameLoop.Step(0);
        Assert.Equal("all", Chosen());
        Tap("One");
        Tap("Three");
        Assert.Equal(afterOneAndThree, Chosen());
        // The first tap on All drops the chosen values, and the second does not switch All off.
        Tap("All");
        Tap("All");
        Assert.Equal("all", Chosen());
        // Values set from code do not act like taps: All keeps its mark, and even in Single mode
        // both values are taken.
        view.SetIsSelectList([2, 3]);
        Assert.Equal("all 2 3", Chosen());
        view.Reset();
        Assert.Equal("all", Chosen());

        void Tap(string name) => Stage.Tap(view.Transform.Find(name)!.Object.GetComponent<FilterElementButton>()!);
        // "all" is read from the button and the numbers from the model, so one string checks both
        // sides.
        string Chosen() => string.Join(' ',
            (view.Transform.Find("All")!.Object.GetComponent<FilterElementButton>()!.IsSelect.Value ? ["all"] : Array.Empty<string>())
            .Concat(model.Entities.Where(x => x.IsSelect).Select(x => $"{x.EnumValue}")));
    }

    [Fact]
    public void A_checked_value_offers_a_closer_choice_with_all_first()
    {
        var button = _stage.Show<CheckboxFilterElementButton>("""<Use Template="UI/FilterCheckbox"/>""");
        var dropDown = button.GetComponentsBelow<DropDown>(inactiveToo: true).Single();
        button.Initialize(1, false, 5);
        // The keys are given out of order to show that the options are sorted by key, behind the
        // entry for all.
        button.SetSubSelectValues(new Dictionary<int, string> { [3] = "C", [1] = "A" });
        Assert.Equal(["すべて", "A", "C"], dropDown.Options);
        // Sub value 5 matches no option, so the drop-down stands at 0 while SubValue keeps its 5.
        Assert.Equal((0, 5, false), (dropDown.Value, button.SubValue.Value, dropDown.IsInteractable));
        button.IsSelect.Set(true);
        // Position 2 is "C", and its key 3 becomes the sub value, not the position.
        dropDown.Value = 2;
        Assert.Equal((3, true), (button.SubValue.Value, dropDown.IsInteractable));
    }
}
