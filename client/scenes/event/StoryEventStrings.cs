/*
 * Holds the texts for missing reward points and for what opens a reward's exchange.
 */
namespace Kelm.Scene.StoryEvent;

[MasterStringHolder]
public static class StoryEventStrings
{
    /// <summary>
    /// 1500 reads あと1,500pt, and 0 still shows its digit.
    /// </summary>
    public static readonly MasterString NextRewardPtText = "あと{0:#,##0}pt";
    public static readonly MasterString RewardExchangeCondition = "{0}クリアで交換可能";
    public static readonly MasterString RewardExchangeCondition2 = "{0} {1:#,##0}pt達成で交換可能";
}
