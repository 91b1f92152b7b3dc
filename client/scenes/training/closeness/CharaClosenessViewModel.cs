/*
 * Pairs a King's closeness rewards with the user's level and the received ids, then sorts them
 * once when the list is built. Receiving a reward later doesn't move it; that takes a new view
 * model.
 */
namespace Kelm.Scene.CharaCloseness;

/// <summary>What one King gives for trust: first what waits for the player, last what he has.</summary>
public sealed class CharaClosenessViewModel(UserKing userKing, HashSet<uint> receivedIds)
{
    public UserKing UserKing { get; } = userKing;

    public CharaClosenessMissionListItemViewModel[] DataList { get; } =
    [
        .. KingClosenessLevelRewardMaster.Table.FindByKingId(userKing.KingMasterId, withEnded: false)
            .Select(reward => new CharaClosenessMissionListItemViewModel(reward, userKing.ClosenessLevelAndExp.Level, receivedIds.Contains(reward.Id)))
            .OrderByDescending(static reward => reward.Priority),
    ];

    /// <summary>The player wants this one.</summary>
    public Subject<CharaClosenessMissionListItemViewModel> OnSelect { get; } = new();
}

public sealed class CharaClosenessMissionListItemViewModel(KingClosenessLevelRewardMaster master, uint closenessLevel, bool isReceived)
{
    public KingClosenessLevelRewardMaster Master { get; } = master;
    public RewardData RewardData { get; } = master.ToRewardData();
    public bool IsReceived => isReceived;
    public bool IsReceivable { get; } = closenessLevel >= master.ClosenessLevel && !isReceived;
    /// <summary>
    /// At level 5, an open reward for level 3 gives 2, one for level 8 gives 1 and a received one
    /// 0. The sort is stable, so equal values keep the table's order.
    /// </summary>
    public int Priority => IsReceivable ? 2 : IsReceived ? 0 : 1;
}
