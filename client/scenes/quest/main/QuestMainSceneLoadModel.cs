using Kelm.DataModel.EditUnit;
using Kelm.Presentation;
using Kelm.Scene.AutoBattle.Model;
using Kelm.Scene.BattleResult;

namespace Kelm.Scene.QuestMain;

/// <summary>All that a stage is played with.</summary>
public sealed class QuestMainSceneLoadModel : IPresenterLoadModelWithBGM
{
    public IQuestStageMaster QuestStageMaster { get; set; } = null!;

    /// <summary>None unless the battle is fought again and again without the player.</summary>
    public AutoBattleSettings? AutoBattleSettings { get; set; }

    /// <summary>Who fights. None in a stage without a battle.</summary>
    public EditUnitDataModel? Unit { get; set; }

    /// <summary>Turns where the result screen leads into where the player really goes; "None" is nowhere.</summary>
    public Func<NextSceneName, NextSceneName>? NextSceneWrapper { get; set; }

    /// <summary>One of it is spent when the battle begins.</summary>
    public ItemMaster? ConsumeTensionUpItem { get; set; }

    /// <summary>The battle is only tried out.</summary>
    public bool IsMockBattle { get; set; }

    /// <summary>None where the story or the automatic run has music of its own.</summary>
    public string? GetBgmResourceName()
    {
        if (AutoBattleSettings != null || QuestStageMaster.BeforeScenarioId != 0) return null;
        if (QuestStageMaster.GetWaves().FirstOrDefault() is not { } wave) return null;
        return string.IsNullOrEmpty(wave.BgmResourceName) ? wave.Field.GetDefaultBgmName((QuestStageWaveType)wave.WaveType) : wave.BgmResourceName;
    }
}
