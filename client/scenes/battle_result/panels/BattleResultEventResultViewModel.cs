/*
 * Works out what a run brought in an event: points, rewards, a log of the battles and the state of
 * the boss. The constructor fills everything in one pass and stops early for stages outside events
 * and for events that are not story events. Whatever it has not reached keeps an empty list, null,
 * 0 or false, so readers check IsShowEventResult first. Only IsBossAppear changes later, since it
 * depends on the clock.
 */
using Kelm.Core.Utils;
using Kelm.Popup.EventRewardPointLog;
using Kelm.Presentation.UIParts.Quest;
using Kelm.Scene.QuestMain;
using Kelm.UseCase.Event;
using Kelm.UseCase.UnitEdit;

namespace Kelm.Scene.BattleResult.ViewModel;

/// <summary>What a run has brought of an event's points, and whether it woke the event's boss.</summary>
public sealed class BattleResultEventResultViewModel
{
    public BattleResultEventResultViewModel(
        uint unitId, IQuestStageMaster stageMaster, QuestMainRewardsResultModel rewards, EventQuestResultData? eventResult, bool isBossDefeated)
    {
        // A stage outside an event leaves the whole object at its defaults.
        if (stageMaster is not EventQuestStageMaster { EventMaster: { } ofEvent } stage) return;
        EventMaster = ofEvent;
        // Set before the next check, so a beaten boss is also known for events of other types.
        IsShowEventBossResult = isBossDefeated;
        if (ofEvent.EventType != EventType.StoryEvent) return;

        IsShowEventResult = true;
        // Must be set before any sum below, because SumRewardPointNum picks out the points by this
        // resource's id.
        RewardPointEventResource = ofEvent.GetOrDefaultRewardPointEventResource();
        StageInfoViewModel = new(stageMaster);
        CanRestart = stage.EventQuestGroupType != EventQuestGroupType.Boss;
        EventRewardList = [.. rewards.TotalEventRewardResults];
        GotEventRewardPoint = SumRewardPointNum(rewards.All);
        // A unit that cannot be found counts as a bonus of 0.
        var bonusRate = UnitEditUseCaseFactory.Create().Get(unitId)?.GetTotalEventBonusRate(ofEvent.Id) ?? 0;
        // The base leaves out the rewards added by event cards, while the total includes them: 100
        // points and 20 from cards give a base of 100 and a total of 120. Numbers start at 1.
        EventRewardPointLogViewModel = [.. rewards.EachBattle.Select((results, i) => new EventRewardPointLogListItemViewModel
        {
            Number = i + 1,
            BasePoint = SumRewardPointNum(results.Where(static result => result.RewardGetType != RewardGetType.EventCardBonusAdd)),
            EventBonusRate = bonusRate,
            TotalPoint = SumRewardPointNum(results),
        })];
        CumulativeEventRewardPoint = UserEventResourceUseCaseFactory.Create().GetCumulativeNumber(RewardPointEventResourceId);
        // Looked up with the sum that already includes this run, so a reward reached just now is
        // no longer the next one.
        NextRewardMaster = EventRewardMaster.GetOrDefaultNextReward(ofEvent.Id, CumulativeEventRewardPoint);
        LastRewardMaster = EventRewardMaster.GetOrDefaultLastReward(ofEvent.Id);
        // Needs a reward from this run as well, so the popup does not return on later runs when
        // everything has long been reached.
        ShowRewardCompletePopup = EventRewardList.Count > 0 && NextRewardMaster == null;
        EventBossQuestStageOpenData = eventResult?.EventBossQuestStageOpenData;

        uint SumRewardPointNum(IEnumerable<RewardResult> results) => (uint)results.Select(static result => result.Reward)
            .Where(reward => reward.RewardType == RewardType.EventResource && reward.RewardId == RewardPointEventResourceId)
            .Sum(static reward => reward.RewardNum);
    }

    public EventMaster? EventMaster { get; }

    /// <summary>None when the event counts no points.</summary>
    public EventResourceMaster? RewardPointEventResource { get; }
    /// <summary>
    /// Falls back to 0 when the event counts no points.
    /// </summary>
    public uint RewardPointEventResourceId => RewardPointEventResource?.Id ?? 0;
    public ulong GotEventRewardPoint { get; }

    /// <summary>All that the player ever gained, these included.</summary>
    public ulong CumulativeEventRewardPoint { get; }

    /// <summary>None when all are reached.</summary>
    public EventRewardMaster? NextRewardMaster { get; }
    public EventRewardMaster? LastRewardMaster { get; }

    /// <summary>What the points have brought.</summary>
    public IReadOnlyList<RewardResult> EventRewardList { get; } = [];

    /// <summary>The last of them was among these.</summary>
    public bool ShowRewardCompletePopup { get; }
    public QuestStageInfoViewModel? StageInfoViewModel { get; }
    public bool CanRestart { get; }

    /// <summary>The boss who has appeared, for as long as he waits.</summary>
    public EventBossQuestStageOpenData? EventBossQuestStageOpenData { get; }
    /// <summary>
    /// Checked against the clock on each reading, so it can turn false while a popup is open.
    /// Without open data it is false.
    /// </summary>
    public bool IsBossAppear => EventBossQuestStageOpenData?.EndAt > TimeUtility.UnixTimeNow;
    public bool IsShowEventResult { get; }

    /// <summary>One for each battle.</summary>
    public EventRewardPointLogListItemViewModel[] EventRewardPointLogViewModel { get; } = [];
    public bool IsShowEventBossResult { get; }
}
