/*
 * Holds the texts of the event pages as format patterns to be filled with points, times, stock and
 * conditions, and DescribeEnd, which picks the text for the end of play.
 */
using Kelm.Core.Utils;
using Kelm.Scene.QuestSelect;

namespace Kelm.Scene.StoryEvent;

[MasterStringHolder]
public static class StoryEventStrings
{
    /// <summary>
    /// The pattern groups thousands and keeps a lone zero: 12345 gives あと12,345pt where the culture
    /// uses commas, and 0 gives あと0pt.
    /// </summary>
    public static readonly MasterString NextRewardPtText = "あと{0:#,##0}pt";
    /// <summary>
    /// Takes an integer and a TimeSpan, of which only minutes and seconds appear: 26 and 1.02:03:07
    /// give 26:03:07, so the hours must come in the first.
    /// </summary>
    public static readonly MasterString RemainTimeText = @"{0:D2}:{1:mm\:ss}";
    public static readonly MasterString StageNumber = "{0}話";
    public static readonly MasterString EventEndTime = "〜 {0:yyyy/M/d hh:mm}まで";
    public static readonly MasterString RewardReceiveEndTime = "{0:yyyy/M/d hh:mm}まで";
    public static readonly MasterString RestStockNum = "残数: {0:#,##0}";
    public static readonly MasterString ExchangeEndTime = "交換可能期間: 〜{0:yyyy/M/d}";
    public static readonly MasterString RewardExchangeCondition = "{0}クリアで交換可能";
    public static readonly MasterString RewardExchangeCondition2 = "{0} {1:#,##0}pt達成で交換可能";
    public static readonly MasterString TradeCostNumText = "{0:#,##0}";
    public static readonly MasterString TradeItemCountText = "{0:#,##0}";
    public static readonly MasterString TradePointText = "{0:#,##0}";
    public static readonly MasterString TotalRewardPtText = "{0:#,##0}pt";

    /// <summary>In place of the shop's last day.</summary>
    public static readonly MasterString ExchangeEnded = "交換期間は終了しました";

    /// <summary>In place of the way to the stages: what can still be done when the play is over.</summary>
    public static readonly MasterString PlayEnded = "舞台はおわりました\n<size=80%>屋台と報酬は、まだひらいています";
    public static readonly MasterString AllEnded = "お祭りはおわりました\n<size=80%>おはなしは、まだ読めます";

    /// <summary>
    /// An endless event has no date worth printing, so it gets the fixed text instead.
    /// </summary>
    public static string DescribeEnd(EventMaster master) =>
        TimeUtility.IsEndless(master.PlayEndAt) ? QuestSelectStrings.EventAlways : EventEndTime.Format(master.PlayEndAt);
}
