/*
 * Turns the rewards of the pass into one item per rank, with reactive flags for what can change
 * while the screen is open. The cells listen to these flags, while the scene view and its view
 * model set them after a purchase or a receipt. Taps travel the other way, through the two
 * subjects, and carry the item itself.
 */
using Api.MissionPass.List;

namespace Kelm.Scene.MissionPass.ViewModel;

/// <summary>Both rewards of a rank, and whether the player has come so far.</summary>
public sealed record MissionReward(bool IsCleared, bool IsPremiumOpen, RankReward NormalReward, RankReward PremiumReward);

/// <summary>The rewards of all ranks, and whose are tapped.</summary>
public sealed class MissionPassRewardListViewModel
{
    public MissionPassRewardListViewModel(MissionReward[] rewards) => UpdateDataList(rewards);

    public MissionPassRewardListItemViewModel[] DataList { get; private set; } = [];
    public Subject<MissionPassRewardListItemViewModel> OnNormalSelect { get; } = new();
    public Subject<MissionPassRewardListItemViewModel> OnPremiumSelect { get; } = new();

    /// <summary>
    /// Builds new items, so flags set on the former ones are gone and a list that shows them needs
    /// a new SetList. The two subjects stay, and with them their subscribers.
    /// </summary>
    public void UpdateDataList(MissionReward[] rewards) =>
        DataList = Array.ConvertAll(rewards, reward => new MissionPassRewardListItemViewModel(reward, rewards.Length));
}

/// <summary>One rank.</summary>
public sealed class MissionPassRewardListItemViewModel(MissionReward reward, int ranks)
{
    public RewardData? NormalRewardData { get; } = reward.NormalReward.Reward;
    public RewardData? PremiumRewardData { get; } = reward.PremiumReward.Reward;
    /// <summary>
    /// Taken from the normal reward alone, so both rewards passed in have to belong to the same
    /// rank.
    /// </summary>
    public uint Rank { get; } = reward.NormalReward.Rank;
    /// <summary>
    /// Compares the rank with the number of items, which works when ranks run from 1 without a gap:
    /// of 50 items, the one with rank 50 is the last.
    /// </summary>
    public bool IsLastItem => Rank == ranks;

    /// <summary>The player has reached the rank.</summary>
    public ReactiveValue<bool> IsCleared { get; } = new(reward.IsCleared);
    /// <summary>
    /// The same for the whole pass, but kept in each item so that a cell needs to listen to its own
    /// item only.
    /// </summary>
    public ReactiveValue<bool> IsPremiumOpen { get; } = new(reward.IsPremiumOpen);
    public ReactiveValue<bool> IsNormalReceived { get; } = new(reward.NormalReward.IsReceived);
    public ReactiveValue<bool> IsPremiumReceived { get; } = new(reward.PremiumReward.IsReceived);

    /// <summary>
    /// False both for a missing reward and for one with the number 0.
    /// </summary>
    public bool HasNormalRewardData => NormalRewardData is { RewardNum: not 0 };
    public bool HasPremiumRewardData => PremiumRewardData is { RewardNum: not 0 };
}
