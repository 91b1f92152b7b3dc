namespace Kelm.Scene.RewardReceived;

/// <summary>What there is to unwrap.</summary>
public sealed class RewardReceivedSceneLoadModel
{
    public RewardReceivedSceneLoadModel(IEnumerable<RewardResult> results, string? headerText = null, string? eventRanking = null)
    {
        Rewards = results.Select(static result => result.Converted ?? result.Reward);
        HeaderText = headerText ?? RewardReceivedStrings.DefaultHeader;
        EventRanking = eventRanking;
    }

    /// <param name="isShowCardReward">New cards of a high rarity are shown one by one before everything else.</param>
    public RewardReceivedSceneLoadModel(RewardResultGroup group, string? headerText = null, bool isShowCardReward = false, string? eventRanking = null)
        : this(group.RewardResults, headerText, eventRanking)
    {
        if (!isShowCardReward || group.UserCards == null) return;
        CardMasters = [.. group.UserCards.Select(static card => CardMaster.Get(card.CardMasterId)).Where(static card => card.Rarity > CardRarity.SR)];
    }

    public RewardReceivedSceneLoadModel(IEnumerable<RewardData> rewards, string? eventRanking)
    {
        Rewards = rewards;
        EventRanking = eventRanking;
    }

    /// <summary>What the player has really got: in place of a thing that he had already it can be something else.</summary>
    public IEnumerable<RewardData> Rewards { get; }
    public CardMaster[]? CardMasters { get; }
    public string? HeaderText { get; }

    /// <summary>The place in a ranking that has brought the rewards; it has a layout of its own.</summary>
    public string? EventRanking { get; }
}
