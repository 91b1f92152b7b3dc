/*
 * Opens one popup, or fills the star condition view, as soon as the component starts, with the
 * kind set on it deciding which. Stages come from the master tables and the settings from the use
 * cases, while rewards and battle figures are made up here. Nothing waits for the popup's answer.
 */
using Kelm.Popup.RecoveryQuestCountPopup;
using Kelm.Presentation;
using Kelm.Scene.QuestMain;
using Kelm.Scene.QuestSelect.View;
using Kelm.UIParts.Reward;
using Kelm.UseCase.GameOption;
using Kelm.UseCase.Recovery;

namespace Kelm.Scene.Battle.Popup;

/// <summary>Opens a popup around battles with something to show, to look at it.</summary>
public sealed class BattlePopupSample : Component
{
    readonly Kind _kind;
    /// <summary>
    /// Needed only for StarConditions, the kind that falls to the last branch, where a missing view
    /// would throw. There the first star is shown as received and the others are not.
    /// </summary>
    readonly QuestSelectStarConditionInfoView? _stars;

    enum Kind { AutoBattleConfirm, AutoBattleOption, Retry, Continue, DamageReport, StarConditions, RecoveryQuestCount }

    protected override void OnStart() => ShowAsync().Forget();

    Task ShowAsync()
    {
        // Looked up before the kind is known, and First throws when nothing matches, so even kinds
        // that make no use of the stage need one with a star condition in the table.
        var stage = MainQuestStageMaster.Table.All.First(static stage => stage.StarCondition is { Id: > 0 });
        return _kind switch
        {
            Kind.AutoBattleConfirm => AutoBattleConfirmPopup.ShowAsync(new(stage)),
            Kind.AutoBattleOption => ShowAutoBattleOptionsAsync(),
            Kind.Retry => BattleRetryPopup.ShowAsync(new(stage, null)),
            Kind.Continue => BattleContinuePopup.ShowAsync(new(RecoveryUseCaseFactory.Create().GetRecoveryInfo(RecoveryCategory.Continue)!)),
            Kind.RecoveryQuestCount => RecoveryQuestCountPopup.ShowAsync(
                new(new() { QuestStageId = AreaQuestStageMaster.Table.All.First.ToQuestStageId(), TimesLimit = 3 })),
            Kind.DamageReport => DamageReportPopup.ShowAsync(new(MakeReport())),
            _ => _stars!.UpdateAsync(
                new(stage, [.. stage.StarCondition.GetConditions()
                .Select(static (star, i) => new RewardInfoViewModel(star.ToRewardData(), isReceived: i == 0))])),
        };
    }

    static Task ShowAutoBattleOptionsAsync()
    {
        // Both groups of settings come from this one instance. The four made-up rewards grow with
        // their index: 12, 24, 36 and 48 pieces.
        var options = GameOptionUseCaseFactory.Create();
        return AutoBattleOptionPopup.ShowAsync(new()
        {
            TotalRewardResults =
                [.. new uint[] { 40001, 70001, 40003, 10003 }.Select(static (id, i) =>
                    new RewardResult { Reward = new() { RewardType = RewardType.Item, RewardId = id, RewardNum = (uint)(12 * (i + 1)) } })],
            BattleSettings = options.BattleSettings, SoundSettings = options.SoundSettings,
        });
    }

    static QuestMainBattleReport MakeReport()
    {
        var report = new QuestMainBattleReport { Guardian = { TotalTookDamageValue = 8431 } };
        // Four kings with gaps in their ids, two of them without any recovery, so that empty
        // gauges are seen too. The unit's totals come to 67140 damage and 13550 recovered.
        foreach (var (king, damage, recovered) in new[] { (1u, 24310, 0), (2u, 9800, 12350), (4u, 18040, 0), (5u, 14990, 1200) })
            report.Kings[king] = new() { TotalHitDamageValue = damage, TotalRecoveredValue = recovered };
        return report;
    }
}
