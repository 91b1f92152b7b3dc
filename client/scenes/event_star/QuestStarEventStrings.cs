/*
 * Holds the texts of the star event screen, some with places that the views fill by Format.
 */
namespace Kelm.Scene.QuestStarEvent;

[MasterStringHolder]
public static class QuestStarEventStrings
{
    public static readonly MasterString MaxStarCount = "/{0}";
    public static readonly MasterString ChallengeLabel = "｜チャレンジ　";
    public static readonly MasterString ChallengeMessage = "{0}";
    public static readonly MasterString ClearedChallengeMessage = "<color=#8a8a8a>{0}";
    public static readonly MasterString NextButtonTextWithNormal = "ノーマル";
    public static readonly MasterString NextButtonTextWithHard = "ハード";
    public static readonly MasterString NextButtonTextWithExtra = "エクストラ";
    /// <summary>
    /// Takes the whole hours first and then a TimeSpan, of which only the minutes are used: 26
    /// hours and 5 minutes give "あと26:05で切替".
    /// </summary>
    public static readonly MasterString RemainTimeFormat = "あと{0:D2}:{1:mm}で切替";
    /// <summary>
    /// The place after the star sprite takes the number of stars still missing.
    /// </summary>
    public static readonly MasterString CantChallengeMessage = "開放まであと<sprite name=\"common_parts_star_2\">{0}";
    public static readonly MasterString CantChallengePopupMessage1 = "開放条件が満たされていません";
    /// <summary>
    /// Shown when the bosses' time runs out while the screen is open.
    /// </summary>
    public static readonly MasterString CantChallengePopupMessage2 = "日付が変わりました\n現在期間外となります";
    public static readonly MasterString CantChallengePopupTitle = "確認";

    /// <summary>For bosses who stay for years.</summary>
    public static readonly MasterString ChallengeAlways = "チャレンジ";
}
