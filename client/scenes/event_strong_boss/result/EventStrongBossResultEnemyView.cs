/*
 * Draws the boss on the result screen, with his HP, his attribute, the difficulty and the time
 * played. InitializeAsync does it all in one pass: it waits for the background and the boss,
 * derives his pose and the labels from how the battle ended, and then fills in the figures.
 */
using Kelm.Core.AssetLoader;
using Kelm.EventBoss.View;
using Kelm.Presentation.UIParts.Quest;
using Kelm.UIParts.Gauge;
using Kelm.UIParts.Icon.AttributeIcon;

namespace Kelm.Scene.EventStrongBossResult;

/// <summary>The boss among his books, as the battle has left him.</summary>
public sealed class EventStrongBossResultEnemyView : Component
{
    readonly RichLabel _bossNameText = null!, _hpRateText = null!, _playTimeText = null!;

    /// <summary>The second one sits on his gauge.</summary>
    readonly AttributeIconView _attributeIconView = null!, _barAttributeIconView = null!;
    readonly EventBossEnemyView _eventBossEnemyView = null!;

    /// <summary>He is beaten, or has got away.</summary>
    readonly SceneObject _defeat = null!, _lose = null!;
    readonly RectGaugeView _hpGauge = null!;
    readonly QuestDifficultyView _questDifficultyView = null!;
    readonly Image _background = null!;
    readonly ReactiveValue<uint> _hp = new();

    public async Task InitializeAsync(EventStrongBossResultSceneViewModel viewModel)
    {
        await _background.AssetLoadAndSetSpriteAsync(new(viewModel.EventMaster.GetQuestListBackgroundPath(viewModel.EventQuestGroupType)));
        await _eventBossEnemyView.InitializeAsync(viewModel.EnemyMaster);
        // Only a real victory freezes him, turns him grey and shows the defeat mark. After a
        // simulated one he keeps moving and gets no mark.
        var isBeaten = viewModel is { IsWin: true, IsSimulation: false };
        if (isBeaten) _eventBossEnemyView.SetFreeze();
        else _eventBossEnemyView.PlayIdleAnimation();
        _eventBossEnemyView.SetGrayOut(isBeaten);
        _defeat.IsOn = isBeaten;
        // A battle that is to be continued is not lost yet, and a simulation can't be lost, so
        // neither shows this mark.
        _lose.IsOn = viewModel is { IsWin: false, IsContinue: false, IsSimulation: false };

        _bossNameText.Text = viewModel.EnemyMaster.GetName();
        _attributeIconView.UpdateView(viewModel.EnemyMaster.Attribute);
        _barAttributeIconView.UpdateView(viewModel.EnemyMaster.Attribute);
        // The gauge gets its maximum before its value, so the remaining HP is measured against the
        // right full length.
        _hpGauge.Initialize(viewModel.BossMaxHp);
        // Subscribed before the value is set, so that the gauge receives it.
        _hp.Subscribe(hp => _hpGauge.Value = hp);
        _hp.Set(viewModel.BossRemainHp);
        // A maximum of 0 gives 0 instead of a division by zero, and HP above the maximum counts as
        // 100. The cast keeps the fraction: 150 of 600 gives 25.
        _hpRateText.Text = EventStrongBossResultStrings.RemainHp.Format(
            viewModel.BossMaxHp == 0 ? 0 : 100 * Math.Min(viewModel.BossRemainHp / (float)viewModel.BossMaxHp, 1));
        // Minutes are not carried into hours: 185 seconds give 3 and 5, and 3700 give 61 and 40.
        _playTimeText.Text = EventStrongBossResultStrings.PlayTime.Format(viewModel.PlayTimeSeconds / 60, viewModel.PlayTimeSeconds % 60);
        _questDifficultyView.SetEventQuestStageType(viewModel.EventQuestGroupType);
    }
}
