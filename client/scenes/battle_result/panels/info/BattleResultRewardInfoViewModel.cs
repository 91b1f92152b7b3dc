/*
 * Adds to a reward its place in the list and the Kings who brought it. Both follow from the way
 * the reward was won: a cleared quest comes first, then stars, then the rest, and additions by
 * quirks come last.
 */
using Kelm.UIParts.Reward;

namespace Kelm.Scene.BattleResult.ViewModel;

/// <summary>A reward of a run, and whose quirks have added it.</summary>
public sealed class BattleResultRewardInfoViewModel(RewardResult rewardResult, bool isReceived, bool isFirst, bool forceShowOnlyNum,
    IReadOnlyList<KingQuirkyMaster>? quirkyList, bool isStarMission, bool isChallengeMission)
    : RewardInfoViewModel(rewardResult.Reward, isReceived, isFirst, forceShowOnlyNum, isStarMission, isChallengeMission)
{
    /// <summary>Null when the reward is nobody's doing.</summary>
    public uint[]? BonusKingIds { get; } = rewardResult.RewardGetType == RewardGetType.QuestRewardQuirkyEffectAdd
        ? GetBonusKingIds(rewardResult.Reward, quirkyList ?? []) : null;

    /// <summary>The highest is listed first.</summary>
    public int Priority { get; } = rewardResult.RewardGetType switch
    {
        RewardGetType.QuestClear => 3,
        RewardGetType.QuestStar => 2,
        RewardGetType.QuestRewardQuirkyEffectAdd => 0,
        _ => 1,
    };

    /// <summary>
    /// Common items are credited to GoldUp quirks, everything else to ItemUp. With GoldUp twice for
    /// King 3 and ItemUp for King 5, a common item gives 3 once and any other reward gives 5. No
    /// match gives an empty array, not null.
    /// </summary>
    static uint[] GetBonusKingIds(RewardData reward, IReadOnlyList<KingQuirkyMaster> quirkyList)
    {
        // The type is asked first, so an id is looked up among the items just for rewards that are
        // items.
        var isCommonItem = reward.RewardType == RewardType.Item && ItemMaster.Get(reward.RewardId).ItemType == ItemType.Common;
        var wanted = isCommonItem ? QuirkyType.GoldUp : QuirkyType.ItemUp;
        return [.. quirkyList.Where(quirk => quirk.Type == wanted).Select(static quirk => quirk.KingId).Distinct()];
    }
}
