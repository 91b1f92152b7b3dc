/*
 * Holds the texts and number formats of the tune-up screen, most of them rich text with a
 * placeholder for the value. Callers choose between variants of one text by state, such as enough
 * or lacking, and then call Format. Texts at the end bundles a part of them under the names that
 * the shared training parts use, so a change to one of those strings shows there too.
 */
using Kelm.UIParts.Training;

namespace Kelm.Scene.EquipmentTuneUp;

[MasterStringHolder]
public static class EquipmentTuneUpStrings
{
    public static readonly MasterString SceneName = "アーティファクト詳細";
    /// <summary>
    /// The pattern groups thousands and keeps a zero visible: 12345 becomes 12,345 and 0 stays 0.
    /// </summary>
    public static readonly MasterString NeedItemNumEnough = "{0:#,##0}";
    /// <summary>
    /// The colour tag isn't closed, so the colour runs to the end of the label; text appended after
    /// it would be coloured too.
    /// </summary>
    public static readonly MasterString NeedItemNumLack = "<color=#da2963>{0:#,##0}";
    public static readonly MasterString Plus = "+{0:#,##0}";
    public static readonly MasterString KingGradeValue = "{0}";
    /// <summary>
    /// For a piece already at its level limit. The next two are for a preview that reaches the
    /// limit or only rises; they look alike today, but ShowLevelUp chooses between them.
    /// </summary>
    public static readonly MasterString LevelTextMaxDefault = "<color=#da2963>{0}";
    public static readonly MasterString LevelTextMax = "<color=#2fc162>{0}";
    public static readonly MasterString LevelTextUp = "<color=#2fc162>{0}";
    public static readonly MasterString LevelTextDefault = "{0}";
    public static readonly MasterString LevelTextSmall = "<size=70%>{0}";
    /// <summary>
    /// The limit that the next grade would bring; MaxLevel2 is for a piece that has no next grade.
    /// </summary>
    public static readonly MasterString MaxLevel = "<color=#2fc162>{0}";
    public static readonly MasterString MaxLevel2 = "<color=#da2963>{0}";
    public static readonly MasterString GradeText = "{0}";
    public static readonly MasterString ExpValueAndMax = "{0:#,##0} / {1:#,##0}";
    /// <summary>
    /// Here the tag is closed after the first number, so a campaign colours the current experience
    /// but not the amount needed. Both variants take the same two arguments in the same order.
    /// </summary>
    public static readonly MasterString ExpValueAndMaxWithCampaign = "<color=#2fc162>{0:#,##0}</color> / {1:#,##0}";
    public static readonly MasterString ItemNameLabel = "｜{0}";
    public static readonly MasterString GradeResultText = "{0}";
    public static readonly MasterString GradeResultNext = "{0}";
    /// <summary>
    /// {0} is the number of the trait slot that was opened. The \n is a real line break in the
    /// notice.
    /// </summary>
    public static readonly MasterString NoticeUnlockOption = "{0}枠目の特性が開放されました!\n新しい特性を獲得しました";
    public static readonly MasterString NoticeGradeMax = "グレードが上限に達しています。";
    public static readonly MasterString GradeValue = "{0}";
    public static readonly MasterString GradeValue2 = "{0}";
    public static readonly MasterString NotEnoughMoney = "<color=#da2963>{0:#,##0}";
    public static readonly MasterString EnoughMoney = "<color=#1b1212>{0:#,##0}";
    public static readonly MasterString EnoughMoneyWithCampaign = "<color=#2fc162>{0:#,##0}";
    /// <summary>
    /// Used while a higher grade can still raise the limit, as it advises a grade-up;
    /// NoticeLevelMax2 is for level and grade both at their end.
    /// </summary>
    public static readonly MasterString NoticeLevelMax = "レベルが最大です。\nグレードアップで上限を上げることができます。";
    public static readonly MasterString NoticeLevelMax2 = "レベルが上限に達しています。";
    public static readonly MasterString UserMoneyText = "/ {0:#,##0}";
    public static readonly MasterString SelectCountText = "{0:#,##0}";
    public static readonly MasterString HavingCountText = "{0:#,##0}";
    /// <summary>
    /// LockAsync picks between this and the next text by the state it has asked for.
    /// </summary>
    public static readonly MasterString LockMessage = "アーティファクトをロックしました";
    public static readonly MasterString UnLockMessage = "アーティファクトのロックを解除しました";
    public static readonly MasterString RenamePopupTitle = "アーティファクト名変更";
    public static readonly MasterString RenamePopupMessage = "アーティファクト名を変更します";
    public static readonly MasterString CantLotteryByLocked = "ロックされているので、\n特性の付け替えを行えません";
    public static readonly MasterString FailedLottery = "特製の抽選に失敗しました";

    /// <summary>
    /// Must stay below the strings it uses: static fields are initialised in the order they are
    /// written, so a string declared further down would still be unset when it is copied here.
    /// </summary>
    internal static readonly TrainingTexts Texts = new()
    {
        ItemName = ItemNameLabel,
        SelectCount = SelectCountText,
        HavingCount = HavingCountText,
        NeedEnough = NeedItemNumEnough,
        NeedLack = NeedItemNumLack,
        EnoughMoney = EnoughMoney,
        NotEnoughMoney = NotEnoughMoney,
        EnoughMoneyWithCampaign = EnoughMoneyWithCampaign,
        UserMoney = UserMoneyText,
        LevelMax = NoticeLevelMax,
        LevelAndGradeMax = NoticeLevelMax2,
        GradeMax = NoticeGradeMax,
        CurrentGrade = GradeValue,
        NextGrade = GradeValue2,
        ResultBefore = GradeResultText,
        ResultAfter = GradeResultNext,
        PlaceReleased = NoticeUnlockOption,
    };
}
