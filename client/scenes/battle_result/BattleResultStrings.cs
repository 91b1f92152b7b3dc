/// <summary>The texts of the result screens.</summary>
[MasterStringHolder]
public static class BattleResultStrings
{
    public static readonly MasterString FixedUnitMessage = "このクエストは固定編成です\n経験値と信頼度は上がりません";
    public static readonly MasterString NoticeSavedUnit = "既に保存済みです。";
    public static readonly MasterString NoticeUnitUpdated = "クリア編成を更新しました。";
    /// <summary>
    /// The colour tag is not closed, so it also colours whatever is put behind the number in the
    /// same label.
    /// </summary>
    public static readonly MasterString LevelTextMax = "<color=#da2963>{0}";
    public static readonly MasterString LevelTextUp = "<color=#2fc162>{0}";
    public static readonly MasterString LevelTextDefault = "<color=#ffffff>{0}";
    /// <summary>
    /// A two-digit year comes first and the hours run from 00 to 23.
    /// </summary>
    public static readonly MasterString RegisteredAtText = "{0:yy/MM/dd HH:mm:ss}";
    public static readonly MasterString ShieldLevelText = "{0}";
    /// <summary>
    /// Groups the digits by thousands, and the closing 0 in the format keeps a zero visible: 12345
    /// becomes 12,345 and 0 stays 0.
    /// </summary>
    public static readonly MasterString ParamValue = "{0:#,##0}";
    /// <summary>
    /// The plus is plain text and not a sign worked out from the value, so 0 gives +0.
    /// </summary>
    public static readonly MasterString ParamValuePlus = "+{0:#,##0}";
    public static readonly MasterString StaminaValueAndMax = "{0}/{1}";
    /// <summary>
    /// The tag stands after the first number: the current value keeps the colour of its label, and
    /// just the slash and the maximum turn white.
    /// </summary>
    public static readonly MasterString StaminaValueAndMaxNoChangeMax = "{0}<color=white>/{1}";
    /// <summary>
    /// Tells of a raised maximum and a full refill; the text below, for an unchanged maximum, tells
    /// of the refill alone.
    /// </summary>
    public static readonly MasterString UserLevelUpMessage = "AP最大値が上昇し、全回復しました。";
    public static readonly MasterString UserLevelUpMessageNoChangeMax = "APが全回復しました。";
    public static readonly MasterString LevelValue = "{0}";
    public static readonly MasterString LevelUpValue = "<color=#2fc162>{0}";
    public static readonly MasterString LevelValuePlus = "+{0}";
    public static readonly MasterString ExpValueAndMax = "{0:#,##0} / {1:#,##0}";
    /// <summary>
    /// A colon must be escaped in a TimeSpan format, and the verbatim string keeps the backslash
    /// for it. A span of 75 seconds gives 01:15.
    /// </summary>
    public static readonly MasterString ClearTime = @"{0:mm\:ss}";
    /// <summary>
    /// Takes the name of the event's resource, not a number; the number goes into the text below.
    /// </summary>
    public static readonly MasterString GotEventRewardPointHeader = "｜獲得{0}";
    public static readonly MasterString GotEventRewardPoint = "{0:#,##0} pt";
    public static readonly MasterString CumulativeEventRewardPointHeader = "｜累計{0}";
    public static readonly MasterString CumulativeEventRewardPoint = "{0:#,##0}pt";
    public static readonly MasterString PlusEventRewardPoint = "+{0:#,##0}pt";
    public static readonly MasterString EventRewardReceiveHeader = "累計報酬獲得！";
    public static readonly MasterString ConfirmLoadShopTitle = "クリスタル不足確認";
    public static readonly MasterString ConfirmLoadShopMessage = "所持クリスタルが不足しています\nクリスタルを購入しますか？";
    public static readonly MasterString ConfirmLoadShopButton = "購入する";
    public static readonly MasterString BossTotalPowerText = "{0:#,##0}";
    public static readonly MasterString PlayGuideEvent = "BattleResultEvent";
    public static readonly MasterString PlayGuideWin = "BattleResultWin";
    public static readonly MasterString PlayGuideLose = "BattleResultLose";
    public static readonly MasterString NextStoryConfirmTitle = "ストーリー開放";
    /// <summary>
    /// The first slot takes the number of the story, the second its title; swapping the arguments
    /// would still format without an error.
    /// </summary>
    public static readonly MasterString NextStoryConfirmMessage = "次のストーリー\n{0}話「{1}」\nを再生しますか？";
}
