/*
 * Starts an automatic run directly on main quest stage 1002 with unit 1 and 999 total rounds,
 * without stopping for event bosses.
 */
using Kelm.Presentation;
using Kelm.Scene.QuestMain;
using Kelm.UseCase.UnitEdit;

namespace Kelm.Scene.AutoBattle;

public sealed class AutoBattleDebugStarter : PresenterDebugStarterBase
{
    protected override Task LoadAsync() => QuestMainPresenter.LoadAsync(new()
    {
        QuestStageMaster = MainQuestStageMaster.Get(1002),
        Unit = UnitEditUseCaseFactory.Create().Get(1),
        AutoBattleSettings = new(999, false, QuestStageType.None),
    });
}
