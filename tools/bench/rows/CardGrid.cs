/*
 * Times frames of the character selection's card list while it scrolls, holding 500 cards and, by
 * turns, 20. Measure opens that scene from the home screen and steps frames until input is free
 * and the list exists. HomeScreen.Scroll then fills the one grid in both ways, with 1.2 as the
 * goal.
 */
using Kelm.Presentation;
using Kelm.Scene.SelectCharacter;
using Kelm.Scene.SelectCharacterTop;
using Model.Card;
using Vintrel.Input;

namespace Bench;

/// <summary>The gallery of cards while it scrolls through 500 of them, beside the same with 20.</summary>
sealed class CardGrid : IBenchRow
{
    const int Few = 20, Many = 500;

    public string Name => "a frame of the card grid, scrolling through 500";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        SelectCharacterTopPresenter.LoadAsync().Forget();
        while (InputBlockController.IsBlocking || !Scenes.GetComponents<SelectCharacterCardListView>().Any()) HomeScreen.Step();
        var grid = Scenes.GetComponents<SelectCharacterCardListView>().First();
        var (many, few) = (Items(Many), Items(Few));
        return HomeScreen.Scroll(grid.GetComponent<ScrollView>()!, () => grid.SetList(many), () => grid.SetList(few), 1.2);
    });

    static SelectCharacterCardListItemViewModel[] Items(int count)
    {
        var cards = CardMaster.Table.All.ToArray();
        // Cards repeat once the table runs out: of 200 cards, item 437 would show cards[37].
        return [.. Enumerable.Range(0, count).Select(i => new SelectCharacterCardListItemViewModel(
            new(UserCard.Generate(cards[i % cards.Length].Id, OpenPanelType.None)), isSelected: false, isSelectable: true, editUnit: null))];
    }
}
