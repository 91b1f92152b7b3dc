/*
 * Fills the main page for a battle in which an event's boss was beaten, with his figure, name,
 * attribute, level and power. It takes exactly those results that BattleResultInfoView turns down,
 * since both ask the same flag. The common parts of the page are set up by Initialize of the base,
 * and the boss's data come from a small view model.
 */
using Kelm.EventBoss;
using Kelm.EventBoss.View;
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.UIParts.Icon.AttributeIcon;

namespace Kelm.Scene.BattleResult.View;

/// <summary>After a battle that has beaten an event's boss: he stands where the stars would.</summary>
public sealed class BattleResultEventBossResultInfoView : BattleResultInfoViewBase
{
    readonly RichLabel _bossNameText = null!, _bossLevelText = null!, _bossTotalPowerText = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly EventBossEnemyView _eventBossEnemyView = null!;

    public override async Task<bool> InitializeAsync(BattleResultSceneViewModel model)
    {
        if (!model.IsShowEventBossResult) return false;
        Initialize(model);
        // Made after the check above, because its constructor reads the event result without
        // asking for null.
        var viewModel = new BattleResultEventBossResultInfoViewModel(model);
        // Awaited before the next two calls, so that freezing and graying act on a figure that has
        // been set up.
        await _eventBossEnemyView.InitializeAsync(viewModel.BossEnemyMaster);
        _eventBossEnemyView.SetFreeze();
        _eventBossEnemyView.SetGrayOut(true);
        _bossNameText.Text = viewModel.BossEnemyMaster.GetName();
        _attributeIconView.UpdateView(viewModel.BossEnemyMaster.Attribute);
        _bossLevelText.Text = EventBossStageInfoStrings.BossLevel.Format(viewModel.BossLevel);
        _bossTotalPowerText.Text = BattleResultStrings.BossTotalPowerText.Format(viewModel.BossTotalPower);
        return true;
    }
}

/// <param name="model">Of a result with a beaten boss.</param>
public sealed class BattleResultEventBossResultInfoViewModel(BattleResultSceneViewModel model)
{
    public EnemyMaster BossEnemyMaster { get; } = EnemyMaster.Get(model.EventQuestResultData!.DefeatBossBattleEnemyData.EnemyId);
    public uint BossLevel { get; } = model.EventQuestResultData!.DefeatBossBattleEnemyData.Level;
    /// <summary>
    /// The power shown is the one recommended for the stage; it is not worked out from the boss's
    /// own values.
    /// </summary>
    public uint BossTotalPower { get; } = model.StageMaster.RecommendPower;
}
