namespace Kelm.Scene.QuestMain;

/// <summary>What the battles of a run have brought.</summary>
public sealed class QuestMainRewardsResultModel
{
    readonly List<RewardResult[]> _list = [];

    public IReadOnlyList<RewardResult[]> EachBattle => _list;
    public IEnumerable<RewardResult> All => _list.SelectMany(static results => results);

    /// <summary>One for each thing and each way to get it, in the order in which they first came.</summary>
    public IEnumerable<RewardResult> TotalDropRewardResults => All.Where(static result => result.RewardGetType != RewardGetType.EventReward)
        .GroupBy(static result => (result.Reward.RewardType, result.Reward.RewardId, result.RewardGetType))
        .Select(static results => new RewardResult
        {
            Reward = new()
            {
                RewardType = results.Key.RewardType, RewardId = results.Key.RewardId, RewardNum = (uint)results.Sum(static result => result.Reward.RewardNum),
            },
            RewardGetType = results.Key.RewardGetType,
        });

    public IEnumerable<RewardResult> TotalEventRewardResults => All.Where(static result => result.RewardGetType == RewardGetType.EventReward);

    public void AddResult(Api.Quest.Battle.Result.Response response)
    {
        if (response.QuestReward is { } group) _list.Add(group.RewardResults);
    }

    public void Reset() => _list.Clear();
}
