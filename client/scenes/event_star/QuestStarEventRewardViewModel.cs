/*
 * Works out which star rewards of an event exist now, which the player already has and which can
 * be taken. The list is built once from the master table and the ids received. After that, only
 * OnReceive of an item changes its state, and the views that watch the item follow.
 */
using Kelm.Core.Utils;

namespace Kelm.Scene.QuestStarEvent.ViewModel;

/// <summary>What the stars of an event bring, and how many the player has.</summary>
public sealed class QuestStarEventRewardViewModel(uint eventId, uint[] receivedRewardIds, uint maxStarCount, uint currentStarCount)
{
    /// <summary>
    /// Serves as the end of the term for rewards, so that only their start is checked.
    /// </summary>
    public static readonly DateTime MaxTime = new(9999, 1, 1, 1, 1, 1);

    /// <summary>The fewest stars first.</summary>
    public IReadOnlyList<QuestStarEventRewardItemViewModel> RewardList { get; } =
    [
        .. EventQuestStarRewardMaster.Table.FindByEventId(eventId).Where(static reward => TimeUtility.IsNowBetween(reward.OpenStartAt, MaxTime))
            .OrderBy(static reward => reward.NeedStarNum).Select(reward =>
            {
                var isReceived = receivedRewardIds.Contains(reward.Id);
                // Exactly enough stars will do: 30 stars open a reward that needs 30. The value
                // isn't worked out again when the term ends later.
                var canReceive = !isReceived && currentStarCount >= reward.NeedStarNum && !EventMaster.Get(eventId).IsFinishedReceiveTerm();
                return new QuestStarEventRewardItemViewModel(reward, isReceived, canReceive);
            }),
    ];
    public uint MaxStarCount => maxStarCount;
    public uint CurrentStarCount => currentStarCount;
    public Subject<Unit> OnClickList { get; } = new();
    public IEnumerable<QuestStarEventRewardItemViewModel> FeaturedRewardList => RewardList.Where(static reward => reward.Master.FeaturedFlag == 1);
    /// <summary>
    /// Also true when the list is empty.
    /// </summary>
    public bool IsAllReceived => RewardList.All(static reward => reward.IsReceived.Value);
}

public sealed class QuestStarEventRewardItemViewModel(EventQuestStarRewardMaster master, bool isReceived, bool canReceive)
{
    /// <summary>
    /// Kept private and shown as read-only, so that both values change together in OnReceive.
    /// </summary>
    readonly ReactiveValue<bool> _isReceived = new(isReceived), _canReceive = new(canReceive);

    public EventQuestStarRewardMaster Master => master;
    public ReadOnlyReactiveValue<bool> IsReceived => _isReceived;
    public ReadOnlyReactiveValue<bool> CanReceive => _canReceive;

    public void OnReceive()
    {
        _isReceived.Set(true);
        _canReceive.Set(false);
    }
}
