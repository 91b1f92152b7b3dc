#nullable disable

/// <summary>The three stars of a stage. Set 0 stands for a stage without stars.</summary>
[Master, Link("Condition1", typeof(StarConditionMaster), "__ConditionId1__"),
 Link("Condition2", typeof(StarConditionMaster), "__ConditionId2__"), Link("Condition3", typeof(StarConditionMaster), "__ConditionId3__")]
public sealed partial class QuestStarConditionMaster(uint Id, uint __ConditionId1__, uint __ConditionId2__, uint __ConditionId3__)
{
    List<StarConditionMaster> _conditions;

    /// <summary>The conditions of the three stars, in their order.</summary>
    public List<StarConditionMaster> GetConditions() => _conditions ??= [Condition1, Condition2, Condition3];
}

[Master]
public sealed partial class StarConditionMaster(uint ConditionId, uint Value, uint Type, string Description, uint RewardId,
    RewardType RewardType, uint RewardNum, uint[] TypeTargets, uint[] TypeTargetValues) : IConditionMaster, IRewardMaster;

/// <summary>One more task, of event stages only.</summary>
[Master]
public sealed partial class ChallengeConditionMaster(uint ConditionId, uint Value, uint Type, string Description, uint RewardId,
    RewardType RewardType, uint RewardNum, uint[] TypeTargets, uint[] TypeTargetValues) : IConditionMaster, IRewardMaster;
