/*
 * Checks which unit the editor's logic opens on, what a stage puts on it and what a save stores.
 * Each test gets its logic from Open, changes or saves it, and reads the outcome from a new logic
 * or from the use cases. HomeStage is made anew for each test and disposed after it.
 */
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.UseCase.Card;
using Kelm.UseCase.Shield;
using Kelm.UseCase.UnitEdit;

namespace Tests;

public sealed class EditorLogicTests : IDisposable
{
    readonly HomeStage _stage = new();

    public void Dispose() => _stage.Dispose();

    static UnitEditPopupPresenterLogic Open(IQuestStageMaster? stage) => new(stage == null ? null : new(stage, false, false, null, null));

    [Fact]
    public void The_editor_opens_on_the_players_last_own_unit_whatever_he_plays_meanwhile()
    {
        // Each logic is disposed before the next one opens, so the choice of unit 3 has to outlive
        // it.
        using (var menu = Open(null)) menu.UpdateUnitId(3);
        using (var lent = Open(SubQuestStageMaster.Get(2)))
        {
            Assert.Equal((UnitType.Fixed, 1), (lent.UnitType, lent.ViewUnitList.Length));
            lent.UpdateUnitId(lent.CurrentUnit.UnitId);
        }
        using (var ruins = Open(RuinsQuestStageMaster.Table.All.First)) ruins.UpdateUnitId(ruins.CurrentUnit.UnitId);
        using var stage = Open(MainQuestStageMaster.Get(1));
        Assert.Equal((UnitType.Own, 3u, 2), (stage.UnitType, stage.CurrentUnit.UnitId, stage.CurrentUnitIndex));
    }

    /// <summary>The server rewards the unit that it knows, so the shield of the ruins must reach it before the battle.</summary>
    [Fact]
    public void What_a_stage_demands_is_worn_at_once_and_stored_before_the_battle()
    {
        // The shield must not be 1 and must be one that the player has; First throws if no floor
        // fits.
        var floor = RuinsQuestStageMaster.Table.All.First(static floor =>
            floor.LimitEditShieldId != 1 && UserShieldUseCaseFactory.Create().Get(floor.LimitEditShieldId) != null);
        using var logic = Open(floor);
        Assert.All(logic.ViewUnitList, page => Assert.Equal(floor.LimitEditShieldId, page.DataModel.Shield.ShieldId));
        // RunToEnd only makes sure that the task has ended; Wait raises its error if it failed.
        logic.SaveIfChangedAsync().RunToEnd().Wait();
        Assert.Equal(floor.LimitEditShieldId, UnitEditUseCaseFactory.Create().Get(logic.CurrentUnit.UnitId)!.Shield.ShieldId);
    }

    [Fact]
    public void A_unit_of_an_older_game_with_a_card_in_two_places_can_be_saved_again()
    {
        var useCase = UnitEditUseCaseFactory.Create();
        uint[] cards = [.. UserCardUseCaseFactory.Create().GetList().DistinctBy(static card => card.KingId).Select(static card => card.CardMasterId).Take(2)];
        // cards[1] stands behind the first King and is also the second one's main card. The check
        // below wants both main places kept and the two absent characters filled up with 0.
        useCase.UpdateLocal(new()
        {
            UnitId = 1, UnitName = "編成", ShieldId = 1,
            Characters = [new() { MainCardId = cards[0], SubCardIds = [cards[1], 0, 0, 0] }, new() { MainCardId = cards[1] }],
        });
        using var logic = Open(null);
        logic.UpdateUnitId(1);
        logic.SaveAsync().RunToEnd().GetAwaiter().GetResult();
        Assert.Equal([.. cards, 0, 0], useCase.Get(1)!.ToUserUnit().Characters.Select(static character => character.MainCardId));
    }
}
