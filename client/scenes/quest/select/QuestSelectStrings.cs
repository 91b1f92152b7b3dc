/*
 * Holds the texts of quest selection as patterns, whose numbered places the callers fill in, and
 * shows the notice on how a family of quests opens. ShowOpenConditionPopupAsync picks one of four
 * texts by type and puts OpenConditionTitle above it; a type without a text gets an empty notice.
 */
using Kelm.UIParts.Popup;

namespace Kelm.Scene.QuestSelect;

[MasterStringHolder]
public static class QuestSelectStrings
{
    public static readonly MasterString OpenConditionTitle = "確認";
    /// <summary>
    /// The stage named here is plain text, as in the texts for material and ruins quests. If the
    /// real condition changes, the text has to be changed by hand.
    /// </summary>
    public static readonly MasterString AreaOpenCondition = "ハードクエストは\nメインストーリー 1-1\nをクリアすると開放されます。";
    public static readonly MasterString AreaStageOpenCondition = "{0}クリアで開放";
    public static readonly MasterString AreaFirstChapter = "ハードは{0}章から";
    public static readonly MasterString MaterialOpenCondition = "物資収集は\nメインストーリー 1-2\nをクリアすると開放されます。";
    public static readonly MasterString RuinsOpenCondition = "迷宮探索は\nメインストーリー２章４話\nを読破すると開放されます。";
    public static readonly MasterString KingOpenCondition = "キャラクタークエストは\nストーリーが実装されているキャラクターの\n信頼度を１にすると開放されます。";
    public static readonly MasterString ChapterAllClearedTitle = "次章";
    public static readonly MasterString ChapterAllCleared = "続きは次回の更新をお待ちください";
    /// <summary>
    /// The first place takes the character, the second the level of trust that is needed.
    /// </summary>
    public static readonly MasterString KingStageOpenCondition = "{0}の信頼度を{1}にすることで\n挑戦することができます";
    public static readonly MasterString KingStageAllCleared = "全てのストーリーをクリアしています。\nストーリーはキャラ詳細から確認できます";
    public static readonly MasterString RuinsStageOpenCondition = "盾を手に入れることで\n挑戦することができます";
    public static readonly MasterString RuinsStageAllCleared = "現在ある階層は\n攻略済みです";
    /// <summary>
    /// NoticeOpenConditionText has the same wording, so a change to one probably belongs in both.
    /// </summary>
    public static readonly MasterString StageOpenCondition = "一つ前のステージをクリアすることで\n挑戦することができます";
    public static readonly MasterString SceneName = "クエスト";
    public static readonly MasterString EventEnded = "イベント終了";
    public static readonly MasterString EventAlways = "常設";
    public static readonly MasterString RestTimeLabel = "あと";
    /// <summary>
    /// Groups by thousands: 12345 becomes 12,345.
    /// </summary>
    public static readonly MasterString RecommendPower = "{0:#,##0}";
    public static readonly MasterString Percent = "%";
    public static readonly MasterString CharacterNameText = "{0}";
    public static readonly MasterString StageNumber = "{0}話";
    public static readonly MasterString ClearedChapterName = "{0}クリア";
    /// <summary>
    /// Has no place {0}, yet takes the name from {1}, so it accepts the same arguments as
    /// ChapterNameText: number first, then name. The size tag isn't closed and shrinks the rest of
    /// the text.
    /// </summary>
    public static readonly MasterString Prologue = "序章　<size=80%>{1}";
    public static readonly MasterString ChapterNameEmpty = "？？？？？";
    /// <summary>
    /// Number 2 and a name give "2章", a wide space and the name at 80% size.
    /// </summary>
    public static readonly MasterString ChapterNameText = "{0}章　<size=80%>{1}";
    /// <summary>
    /// This and the next differ from the two above just in the narrower space.
    /// </summary>
    public static readonly MasterString PrologueWithHalfSpace = "序章 <size=80%>{1}";
    public static readonly MasterString ChapterNameTextWithHalfSpace = "{0}章 <size=80%>{1}";
    public static readonly MasterString QuestStageTypeNameArea = "ハード";
    public static readonly MasterString QuestStageTypeNameMain = "ノーマル";
    public static readonly MasterString QuestStageTabNameBar = "ー";
    /// <summary>
    /// Pads both numbers to two digits: chapter 1, stage 2 gives 01-02.
    /// </summary>
    public static readonly MasterString ChapterNumberAndStageNumber = "{0:00}-{1:00}";
    public static readonly MasterString StageName = "{0}";
    public static readonly MasterString StageGo = "ここへ行く";
    public static readonly MasterString StageClosed = "まだ行けません";
    public static readonly MasterString TimesRemain = "{0}";
    /// <summary>
    /// The colour stays open and reaches to the end of the text, so whatever is put behind it turns
    /// green as well.
    /// </summary>
    public static readonly MasterString TimesRemainOverLimit = "<color=#2fc162>{0}";
    /// <summary>
    /// Here the colour is closed, and text behind the number keeps its own.
    /// </summary>
    public static readonly MasterString TimesRemainEmpty = "<color=#da2963>{0}</color>";
    /// <summary>
    /// Has no place for a number; the real count isn't shown.
    /// </summary>
    public static readonly MasterString TimesRemainOver99 = "<color=#2fc162>99+";
    /// <summary>
    /// Remaining plays first, then the limit: 2 and 3 give "2/3回".
    /// </summary>
    public static readonly MasterString TimesRemainValueAndMax = "{0}/{1}回";
    /// <summary>
    /// Carries the limit alone, beginning with the slash, so it can follow a count that is shown
    /// and coloured separately.
    /// </summary>
    public static readonly MasterString TimesLimitMaxValue = "/{0}回";
    public static readonly MasterString QuestTypeTagMaterialGold = "ゴールド";
    public static readonly MasterString QuestTypeTagMaterialExp = "経験値";
    public static readonly MasterString QuestTypeTagMaterialAbilityBoard = "採掘調査";
    public static readonly MasterString QuestTypeTagSubExp = "けいこ";
    public static readonly MasterString QuestTypeTagSubGold = "金庫番";
    public static readonly MasterString QuestTypeTagSubCard = "絵と本番";
    public static readonly MasterString RuinsFloorNumber = "地下{0}階";
    public static readonly MasterString NoticeOpenConditionText = "一つ前のステージをクリアすることで\n挑戦することができます";
    public static readonly MasterString OpenAnimationTitle = "{0}開放";
    /// <summary>
    /// Needs a date and time as argument: MM is the month, mm the minutes.
    /// </summary>
    public static readonly MasterString EventStartAt = "{0:MM/dd HH:mm}〜 開催";
    public static readonly MasterString NeedStamina = "{0}";
    /// <summary>
    /// Same place as NeedStamina, but in green to the end of the text.
    /// </summary>
    public static readonly MasterString NeedStaminaWithCampaign = "<color=#2fc162>{0}";
    public static readonly MasterString PartComingSoon = "2部の公開をお待ちください";

    /// <summary>Tells what opens a family of quests.</summary>
    public static Task ShowOpenConditionPopupAsync(QuestStageType type) => CommonPopup.ShowNoticeAsync(type switch
    {
        QuestStageType.Area => AreaOpenCondition,
        QuestStageType.King => KingOpenCondition,
        QuestStageType.Ruins => RuinsOpenCondition,
        QuestStageType.Material => MaterialOpenCondition,
        _ => "",
    }, OpenConditionTitle);
}
