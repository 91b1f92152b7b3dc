/*
 * Gathers what the star event screen shows and settles on creation whether its bosses can be
 * challenged. The constructor shares the reward items with the popup, starts a countdown to the
 * end of the normal boss and compares the player's stars with those required. The presenter then
 * changes SelectingStage and the two panel flags, and reacts to them itself. It must be disposed
 * to stop the countdown; the presenter ties that to its DestroyToken.
 */
using Kelm.Core.Utils;
using Kelm.Popup.QuestStarEventRewardPopup;
using Kelm.Scene.Event.ViewModel;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.UseCase.Badge;

namespace Kelm.Scene.QuestStarEvent.ViewModel;

/// <summary>An event in which stars are gathered: its stages, what the stars bring, and the bosses whom they call.</summary>
public sealed class QuestStarEventViewModel : IDisposable
{
    /// <summary>
    /// Stays 0 when there is no normal boss, which keeps the challenge closed.
    /// </summary>
    readonly ReactiveValue<long> _remainChallengeTimeSeconds = new();
    readonly DueDateTimer? _remainTimer;
    readonly CompositeDisposable _timerDisposables = [];

    public QuestStarEventViewModel(
        EventMaster eventMaster, QuestSelectStageListItemViewModel? firstStory, QuestSelectStageListItemViewModel? lastStory,
        EventSelectStageViewModel stages, ChallengeBossSelectStageViewModel bossStages, QuestStarEventRewardViewModel rewards)
    {
        EventMaster = eventMaster;
        FirstAccessStoryStageModel = firstStory;
        FirstAccessAfterEndStoryStageModel = lastStory;
        StageViewModel = stages;
        BossStageViewModel = bossStages;
        RewardViewModel = rewards;
        RewardPopupViewModel = new(eventMaster, rewards.CurrentStarCount, rewards.MaxStarCount, rewards.RewardList);
        // The boss of normal difficulty gives the time for all difficulties. Without him there is
        // no timer.
        if (bossStages.StageListViewModel.Get(EventQuestGroupType.QuestNormal) is { Master: EventQuestStageMaster boss })
        {
            _remainTimer = new(TimeUtility.ToJstSameTime(boss.EndAt));
            // Must come before IsOpenChallengeQuest is worked out below, which reads the value
            // that the timer has delivered.
            _remainTimer.RemainSeconds.Subscribe(_remainChallengeTimeSeconds.Set).AddTo(_timerDisposables);
        }
        // An event without an entry in the table requires no stars.
        var required = QuestStarEventMaster.Table.All.FirstOrDefault(ofEvent => ofEvent.EventId == eventMaster.Id)?.RequiredStarCount ?? 0;
        // The numbers are unsigned, so taking 40 from 30 would wrap to a huge value: it is
        // compared first. With 30 required and 12 gathered, 18 remain.
        RemainRequiredStarCount = required > rewards.CurrentStarCount ? required - rewards.CurrentStarCount : 0;
        // Needs a boss, time left and enough stars. It isn't worked out again, so whoever acts on
        // it later must also look at the remaining time.
        IsOpenChallengeQuest = bossStages.HasChallengeBoss && _remainChallengeTimeSeconds.Value > 0 && RemainRequiredStarCount == 0;
    }

    public EventMaster EventMaster { get; }
    public EventSelectStageViewModel StageViewModel { get; }
    public ChallengeBossSelectStageViewModel BossStageViewModel { get; }
    public QuestStarEventRewardViewModel RewardViewModel { get; }

    /// <summary>Holds the same rewards, so that both follow a receipt.</summary>
    public QuestStarEventRewardPopupViewModel RewardPopupViewModel { get; }

    /// <summary>The stage that the player looks at.</summary>
    public ReactiveValue<QuestSelectStageListItemViewModel?> SelectingStage { get; } = new();
    /// <summary>
    /// The panel flags are apart from SelectingStage, because a panel opens only after it has been
    /// filled for the chosen stage.
    /// </summary>
    public ReactiveValue<bool> IsShowStageInfo { get; } = new();
    public ReactiveValue<bool> IsShowBossStageInfo { get; } = new();
    public ReactiveBadgeModel BadgeModel { get; } = BadgeUseCaseFactory.Create().BadgeModel;

    /// <summary>Opens the event.</summary>
    public QuestSelectStageListItemViewModel? FirstAccessStoryStageModel { get; }

    /// <summary>Closes it, when the play is over.</summary>
    public QuestSelectStageListItemViewModel? FirstAccessAfterEndStoryStageModel { get; }
    public string? TipsKeyName => EventMaster.TipsKeyName;
    public Subject<Unit> OnShowMission { get; } = new();

    /// <summary>Until other bosses come.</summary>
    public ReadOnlyReactiveValue<long> RemainChallengeTimeSeconds => _remainChallengeTimeSeconds;
    public bool IsOpenChallengeQuest { get; }
    public uint RemainRequiredStarCount { get; }
    public bool IsAllReceived => RewardViewModel.IsAllReceived;
    /// <summary>
    /// Asks for the time again, since IsOpenChallengeQuest stays true after it has run out.
    /// </summary>
    public bool IsShowChallengeBossBadge =>
        IsOpenChallengeQuest && RemainChallengeTimeSeconds.Value > 0 && !BossStageViewModel.IsAllReceivedChallengeBossRewards;

    public void Dispose()
    {
        // The timer goes first, so that it sends nothing more to the value disposed at the end.
        _remainTimer?.Dispose();
        _timerDisposables.Dispose();
        _remainChallengeTimeSeconds.Dispose();
    }
}
