using Kelm.Presentation;

namespace Kelm.Scene.UnitEditPopup;

/// <summary>Opens the editor for one stage, as if all of its stars were won.</summary>
public sealed class UnitEditPopupDebugStarter : PresenterDebugStarterBase
{
    readonly QuestStageType _type = QuestStageType.Main;

    /// <summary>Counts from 0, among the stages of the family that have a battle.</summary>
    readonly int _index;

    protected override Task LoadAsync()
    {
        IEnumerable<IQuestStageMaster> stages = _type switch
        {
            QuestStageType.Main => MainQuestStageMaster.Table.All,
            QuestStageType.Area => AreaQuestStageMaster.Table.All,
            QuestStageType.King => KingQuestStageMaster.Table.All,
            QuestStageType.Sub => SubQuestStageMaster.Table.All,
            QuestStageType.Ruins => RuinsQuestStageMaster.Table.All,
            QuestStageType.Material => MaterialQuestStageMaster.Table.All,
            QuestStageType.Event => EventQuestStageMaster.Table.All,
            QuestStageType.Tutorial => TutorialQuestStageMaster.Table.All,
            _ => [],
        };
        var stage = stages.Where(static stage => stage.HasBattle()).ElementAtOrDefault(_index);
        UnitEditPopupPresenter.ShowModuleAsync(new(stage, isEnableAutoBattle: true, isClear: true, null, null)).Forget();
        return Task.CompletedTask; // it has begun, though the player stays
    }
}
