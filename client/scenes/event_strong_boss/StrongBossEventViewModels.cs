/*
 * View models for the event itself, its ranking and its rewards, made by the logic and disposed
 * with it. Reactive values hold what a challenge can change, and setting them makes the views
 * redraw. Subjects carry button presses from the views to the presenter. Texts and rewards that
 * follow from these values are worked out whenever they are read, so they can't fall behind.
 */
using Kelm.Extensions;
using Kelm.Popup.EventRewardListPopup;
using Kelm.Scene.Event;
using Kelm.UseCase.Badge;
using Vintrel.Extensions;

namespace Kelm.Scene.StrongBossEvent.ViewModel;

/// <summary>The event itself, with the stories at its beginning and end.</summary>
public sealed class StrongBossEventTopViewModel(EventMaster eventMaster, StrongBossEventMaster strongBossEventMaster, ObservableEventOpenStatus eventOpenStatus,
    QuestStageData? startAdvStageData, QuestStageData? endAdvStageData) : IDisposable
{
    public EventMaster EventMaster => eventMaster;
    public StrongBossEventMaster StrongBossEventMaster => strongBossEventMaster;
    public ObservableEventOpenStatus EventOpenStatus => eventOpenStatus;
    public QuestStageData? StartAdvStageData => startAdvStageData;
    public QuestStageData? EndAdvStageData => endAdvStageData;
    public ReactiveBadgeModel BadgeModel { get; } = BadgeUseCaseFactory.Create().BadgeModel;
    public Subject<Unit> OnShowMission { get; } = new();
    public Subject<Unit> OnCautionPopup { get; } = new();

    public void Dispose()
    {
        OnShowMission.Dispose();
        OnCautionPopup.Dispose();
        // The status was handed in, yet it is ended here. The boss list is given the same object,
        // so it must not count on it after this.
        eventOpenStatus.Dispose();
    }
}

/// <summary>Where the player stands among all troupes.</summary>
public sealed class StrongBossEventRankingViewModel(EventMaster eventMaster, StrongBossEventMaster rules, EventRankingInfo rankingInfo) : IDisposable
{
    /// <summary>Not ranked.</summary>
    public const uint InvalidRank = 0;

    public EventResourceMaster ScoreEventResourceMaster { get; } = EventResourceMaster.Get(rules.ScoreEventResourceId);
    public ReactiveValue<EventRankingInfo> RankingInfo { get; } = new(rankingInfo);
    public uint RankingScore => RankingInfo.Value.Score;
    public Subject<Unit> OnRankingPopup { get; } = new();

    public string RankStr
    {
        get
        {
            var (rank, isConfirmed) = (RankingInfo.Value.Rank, RankingInfo.Value.IsRankingConfirmed);
            // After the play an unconfirmed rank is withheld, so even rank 5 reads as being
            // counted. During the play, or once confirmed, the rank is shown: 1234 becomes 1,234位,
            // and 0 becomes ---位.
            if (eventMaster.IsFinishedPlayTerm() && !isConfirmed) return StrongBossEventStrings.RankingAggregating;
            return rank == InvalidRank ? (string)StrongBossEventStrings.RankingEmpty : StrongBossEventStrings.RankingFormat.Format(rank.ToStringWithComma());
        }
    }

    public void Dispose()
    {
        RankingInfo.Dispose();
        OnRankingPopup.Dispose();
    }
}

/// <summary>The points of all challenges together, and what they bring.</summary>
public sealed class StrongBossEventRewardViewModel(EventMaster eventMaster, StrongBossEventMaster rules, ulong cumulativeScore) : IDisposable
{
    /// <summary>
    /// Points and ranking score share one resource, so both show the same icon.
    /// </summary>
    public EventResourceMaster RewardEventResourceMaster { get; } = EventResourceMaster.Get(rules.ScoreEventResourceId);
    /// <summary>
    /// Setting this is enough to bring the rewards up to date: the popup's model and the reward on
    /// show both start from its current value.
    /// </summary>
    public ReactiveValue<ulong> CumulativeScore { get; } = new(cumulativeScore);
    public Subject<Unit> OnRewardPopup { get; } = new();
    /// <summary>
    /// Each read makes a new model with the points of that moment, so read it when the popup opens.
    /// </summary>
    public EventRewardListPopupViewModel PopupViewModel => new(eventMaster.Id, CumulativeScore.Value);

    /// <summary>The next one, or the last when the player has them all.</summary>
    public EventRewardMaster ViewRewardMaster =>
        EventRewardMaster.GetOrDefaultNextReward(eventMaster.Id, CumulativeScore.Value) ?? EventRewardMaster.GetOrDefaultLastReward(eventMaster.Id);

    public void Dispose()
    {
        CumulativeScore.Dispose();
        OnRewardPopup.Dispose();
    }
}
