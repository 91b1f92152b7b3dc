/*
 * Gathers both units for the question whether to save. The public CreateAsync methods take stage
 * and unit id from either result model, and the private one loads the unit kept for the stage and
 * looks up the player's unit by its id. Both sides share one stage info. The constructor is
 * private, so a model is made through CreateAsync.
 */
using Kelm.Core.Utils;
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.Scene.BattleResult.Model;
using Kelm.Scene.EventStrongBossResult;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.UseCase.UnitEdit;

namespace Kelm.Scene.BattleResult.View;

/// <summary>The unit that is kept for a stage, and the one that could take its place.</summary>
public sealed class BattleResultSaveUnitViewModel
{
    BattleResultSaveUnitViewModel(BattleResultSaveUnitBeforeAfterViewModel before, BattleResultSaveUnitBeforeAfterViewModel after, DateTime? registeredAt) =>
        (Before, After, RegisteredAt) = (before, after, registeredAt);

    public BattleResultSaveUnitBeforeAfterViewModel Before { get; }
    public BattleResultSaveUnitBeforeAfterViewModel After { get; }

    /// <summary>On Japan's clock. None when no unit is kept yet.</summary>
    public DateTime? RegisteredAt { get; }
    /// <summary>
    /// BattleResultSaveUnitView sets this after a save and checks it before the next. A newly
    /// created model starts with false.
    /// </summary>
    public bool IsSaved { get; set; }

    public static Task<BattleResultSaveUnitViewModel> CreateAsync(BattleResultSceneLoadModel model) => CreateAsync(model.StageMaster, model.BeforeData!.UnitId);

    public static Task<BattleResultSaveUnitViewModel> CreateAsync(EventStrongBossResultLoadModel model) =>
        CreateAsync(model.StageMaster!, model.BeforeData!.UnitId);

    static async Task<BattleResultSaveUnitViewModel> CreateAsync(IQuestStageMaster stage, uint unitId)
    {
        var units = UnitEditUseCaseFactory.Create();
        var (kept, registeredAt) = await units.LoadClearUnitAsync(stage.ToQuestStageId());
        var stageInfo = new UnitEditPopupStageInfoViewModel(stage, eventMaster: null, isEnableAutoBattle: false, isClear: false);
        // A time of 0 means that no unit is kept and becomes null, which hides the label.
        // Converted like the others, it would show a date around the start of 1970.
        return new(new(kept, stageInfo), new(units.Get(unitId)!, stageInfo), registeredAt == 0 ? null : TimeUtility.FromUnixTimeToLocalTime(registeredAt));
    }
}

/// <summary>
/// Reads shield, cards and totals once, when it is made, so later changes to the unit's frames or
/// totals don't reach it. The model itself must not be null: an empty unit is one whose frames have
/// no card.
/// </summary>
public sealed class BattleResultSaveUnitBeforeAfterViewModel(EditUnitDataModel model, UnitEditPopupStageInfoViewModel stageInfo)
{
    public ShieldMaster? Shield { get; } = model.Shield?.ShieldMaster;

    /// <summary>One for each place in the unit, which can be empty.</summary>
    public UserCardDataModel?[] CardModels { get; } = Array.ConvertAll(model.FrameList, static frame => frame?.MainCard);
    public uint TotalPower { get; } = model.FrameListTotalBattleValue;
    public uint MaxHp { get; } = model.FrameListTotalHpValue;
    public UnitEditPopupStageInfoViewModel StageInfo => stageInfo;
}
