/*
 * Holds the counts and flags behind the badges, each as a private value that can be written and a
 * public one that can only be watched. Counts come from the server's notifications or from a list
 * of missions, while flags are worked out from gachas, quests, Kings and cards. Callers within the
 * assembly write through the InternalUpdate and InternalDec methods. Between two answers of the
 * server the present counts are lowered locally.
 */
using Kelm.UseCase.Utility;

namespace Kelm.UseCase.Badge;

/// <summary>The marks and counters on buttons that tell the player of something waiting.</summary>
public sealed class ReactiveBadgeModel : ReactiveDataModelBase<ReactiveBadgeModel>
{
    /// <summary>
    /// Counts start at 0 and flags at false, so no badge shows before the first update.
    /// </summary>
    readonly ReactiveValue<int> _canReceivePresentCount = new();
    readonly ReactiveValue<int> _canReceiveMissionCount = new();
    readonly ReactiveValue<int> _canReceiveMissionPassCount = new();
    readonly ReactiveValue<int> _canReceiveMissionPassPresentCount = new();
    readonly ReactiveValue<int> _canReceivePanelMissionCount = new();
    readonly ReactiveValue<int> _canTradeEventCount = new();
    readonly ReactiveValue<int> _canReceiveShopFreeRewardCount = new();
    readonly ReactiveValue<bool> _isEnableQuestBadge = new();
    readonly ReactiveValue<bool> _isEnableCardBadge = new();
    readonly ReactiveValue<bool> _isEnableKingBadge = new();
    readonly ReactiveValue<bool> _isEnableGachaBadge = new();
    readonly ReactiveValue<bool> _isEnableEventBannerBadge = new();

    public ReadOnlyReactiveValue<int> CanReceivePresentCount => _canReceivePresentCount;

    /// <summary>Missions that are done and whose reward waits.</summary>
    public ReadOnlyReactiveValue<int> CanReceiveMissionCount => _canReceiveMissionCount;

    /// <summary>The same for the missions of the season pass.</summary>
    public ReadOnlyReactiveValue<int> CanReceiveMissionPassCount => _canReceiveMissionPassCount;

    /// <summary>Rewards for ranks of the season pass.</summary>
    public ReadOnlyReactiveValue<int> CanReceiveMissionPassPresentCount => _canReceiveMissionPassPresentCount;
    /// <summary>
    /// Filled from the mission list together with the two mission counts above, not from the
    /// notifications.
    /// </summary>
    public ReadOnlyReactiveValue<int> CanReceivePanelMissionCount => _canReceivePanelMissionCount;
    /// <summary>
    /// Comes from the EventTrade notification alone.
    /// </summary>
    public ReadOnlyReactiveValue<int> CanTradeEventCount => _canTradeEventCount;
    /// <summary>
    /// Comes from the Shop notification alone.
    /// </summary>
    public ReadOnlyReactiveValue<int> CanReceiveShopFreeRewardCount => _canReceiveShopFreeRewardCount;

    /// <summary>There is a new stage.</summary>
    public ReadOnlyReactiveValue<bool> IsEnableQuestBadge => _isEnableQuestBadge;

    /// <summary>A panel of some card's ability board can be opened.</summary>
    public ReadOnlyReactiveValue<bool> IsEnableCardBadge => _isEnableCardBadge;

    /// <summary>A reward for some King's trust waits.</summary>
    public ReadOnlyReactiveValue<bool> IsEnableKingBadge => _isEnableKingBadge;

    /// <summary>There is a gacha that the player has not looked at.</summary>
    public ReadOnlyReactiveValue<bool> IsEnableGachaBadge => _isEnableGachaBadge;
    /// <summary>
    /// Takes the value its caller hands in; nothing is worked out here.
    /// </summary>
    public ReadOnlyReactiveValue<bool> IsEnableEventBannerBadge => _isEnableEventBannerBadge;

    /// <summary>Kinds that the server leaves out keep their count.</summary>
    internal void InternalUpdateNotifications(Dictionary<NotificationType, int>? notifications)
    {
        // Counts replace the old ones and are not added: an answer with Present at 3 sets that
        // count to 3 and touches no other. Without notifications nothing changes.
        foreach (var (type, count) in notifications ?? []) CountOf(type).Set(count);
    }

    /// <summary>
    /// On when at least one open gacha is missing from the saved ids already read. Open 1 and 2
    /// with only 1 read turns it on; with 1, 2 and 3 read it is off. No open gacha means off, as an
    /// empty set is a subset of any.
    /// </summary>
    internal void InternalUpdateEnableGachaBadge(HashSet<uint> hashSetOpenGachaIds) =>
        _isEnableGachaBadge.Set(!hashSetOpenGachaIds.IsSubsetOf(AlreadyReadSaveData.Instance.GachaIds));

    /// <summary>
    /// Sets all three mission counts from this list alone. A kind with no entry that counts goes to
    /// 0, unlike in the notifications, where a missing kind keeps its count.
    /// </summary>
    internal void InternalUpdateMissionCounts(IEnumerable<MissionUpdateData> updates)
    {
        // Only missions that are cleared but not yet received count. Two of the ordinary kind and
        // one panel mission give 2, 0 and 1 below.
        var done = updates.Where(static x => x.MissionStatus == MissionStatus.ClearNotReceived)
            .CountBy(static x => x.MissionType.ToMissionMasterType()).ToDictionary();
        _canReceiveMissionCount.Set(done.GetValueOrDefault(MissionMasterType.MissionMaster));
        _canReceiveMissionPassCount.Set(done.GetValueOrDefault(MissionMasterType.MissionPassMissionMaster));
        _canReceivePanelMissionCount.Set(done.GetValueOrDefault(MissionMasterType.PanelMissionMaster));
    }

    /// <summary>
    /// One stage with a badge is enough, and an empty list turns the flag off.
    /// </summary>
    internal void InternalUpdateEnableQuestBadge(IEnumerable<QuestStageData> stages) => _isEnableQuestBadge.Set(stages.Any(static stage => stage.IsSetBadge()));
    internal void InternalUpdateEnableKingBadge(bool isEnable) => _isEnableKingBadge.Set(isEnable);
    internal void InternalUpdateEnableCardBadge(bool isEnable) => _isEnableCardBadge.Set(isEnable);
    internal void InternalUpdateEnableEventBannerBadge(bool isEnable) => _isEnableEventBannerBadge.Set(isEnable);

    /// <summary>May fall below 0 until the server's next count.</summary>
    internal void InternalDecPresentCounts(int n) => _canReceivePresentCount.Set(_canReceivePresentCount.Value - n);
    /// <summary>
    /// Lowers the count at once, without waiting for the server: 5 less 2 shows 3. The next
    /// MissionPass notification overwrites it.
    /// </summary>
    internal void InternalDecMissionPassPresentCounts(int n) => _canReceiveMissionPassPresentCount.Set(_canReceiveMissionPassPresentCount.Value - n);

    /// <summary>
    /// Picks the value that a notification writes to. MissionPass means the rewards for ranks here;
    /// the finished missions of the pass are counted in InternalUpdateMissionCounts. A kind not
    /// listed throws, so a new one needs its own case.
    /// </summary>
    ReactiveValue<int> CountOf(NotificationType type) => type switch
    {
        NotificationType.Present => _canReceivePresentCount,
        NotificationType.EventTrade => _canTradeEventCount,
        NotificationType.MissionPass => _canReceiveMissionPassPresentCount,
        NotificationType.Shop => _canReceiveShopFreeRewardCount,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
