/*
 * Holds the texts and number formats of the event's screen, one of which the result screen uses
 * too. A changed text must keep its placeholders, since callers pass their arguments by position
 * and type.
 */
namespace Kelm.Scene.StrongBossEvent;

[MasterStringHolder]
public static class StrongBossEventStrings
{
    public static readonly MasterString RankingAggregating = "集計中";
    public static readonly MasterString RankingEmpty = "---位";
    public static readonly MasterString RankingFormat = "{0}位";
    /// <summary>
    /// Thousands are separated and zero keeps its digit: 12345 gives 12,345pt and 0 gives 0pt.
    /// </summary>
    public static readonly MasterString ScoreFormat = "{0:#,##0}pt";
    /// <summary>
    /// The first argument must be a whole number and the second a time span, whose minutes start
    /// again at each hour. So 26 with a span of 26:05:09 gives 26:05:09.
    /// </summary>
    public static readonly MasterString RemainTimeFormat = @"{0:D2}:{1:mm\:ss}";
    /// <summary>
    /// The percent sign stands outside the braces, so nothing is multiplied by 100: pass 12.5 to
    /// get 12.5%.
    /// </summary>
    public static readonly MasterString HpPercentFormat = "{0:0.#}%";
    public static readonly MasterString RemainChallengeCountInvalid = "---";
    public static readonly MasterString RemainChallengeCountMax = "/{0}回";
    public static readonly MasterString BossPlayTimeFormat = "{0}:{1:ss}";
    public static readonly MasterString DateChangedPopupMessage = "日付が変わりました\nリロードします";
    public static readonly MasterString GiveUpPopupTitle = "挑戦終了確認";
    public static readonly MasterString GiveUpPopupBody = "諦めるを選択すると敗北となります。\n本当に諦めてもよろしいですか？\n※消費した挑戦可能回数は戻ってきません";
    public static readonly MasterString GiveUpPopupYes = "諦める";
    public static readonly MasterString GroupTypeNormal = "NORMAL";
    public static readonly MasterString GroupTypeHard = "HARD";
    public static readonly MasterString GroupTypeExtra = "EXTRA";
    public static readonly MasterString CautionPopupTitle = "注意事項";
    public static readonly MasterString CautionPopupInnerTitle = "注意事項";
    public static readonly MasterString ChallengeCountRed = "<color=#da2963>{0}</color>";
}
