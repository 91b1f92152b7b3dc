/*
 * Holds the wording and the number formats of the unit editor, from popup texts to the reasons why
 * a battle cannot start. Texts with placeholders are filled through Format, as the load view does
 * with LoadUnitRegisteredTime, so the arguments must fit the pattern in order and type. A changed
 * placeholder therefore needs a change in the code that fills it.
 */
namespace Kelm.Scene.UnitEditPopup;

[MasterStringHolder]
public static class UnitEditPopupStrings
{
    public static readonly MasterString BattleStartCautionPopupTitle = "出撃確認";
    public static readonly MasterString BattleStartCautionPopupText = "現在のパーティの戦力が推奨戦力を下回っています。\n出撃しますか？";
    public static readonly MasterString TensionItemConfirmTitle = "確認";
    public static readonly MasterString TensionItemConfirmText = "テンションアイテムの設定は破棄されますが、よろしいですか？";
    public static readonly MasterString CautionIsNullOrEmptyFrameList = "出撃するには1人以上編成をしてください";
    public static readonly MasterString CautionIsAlreadyUsedInStrongBossBattle = "出撃済みのキャラが含まれています";
    public static readonly MasterString CautionIsAlreadyUsedInDungeonBattle = "出撃不可のキャラが含まれています";
    public static readonly MasterString CautionCheckLimitKing = "出撃するには{0}を編成してください";
    public static readonly MasterString CautionCheckLimitShield = "出撃するには{0}を装備してください";
    public static readonly MasterString CautionCheckUnitAttribute = "出撃するには編成キャラを\n{0}に統一してください";
    public static readonly MasterString NextOpenSubCardGrade = "Gradeを{0}に上げると開放されます";
    /// <summary>
    /// This and the next two show the same value plain, in green and in red. Their colour tag is
    /// left open and runs to the end of the text, so anything appended takes the colour too.
    /// </summary>
    public static readonly MasterString NextStamina = "{0}";
    public static readonly MasterString NextStaminaWithCampaign = "<color=#2fc162>{0}";
    public static readonly MasterString NextStaminaMinus = "<color=#da2963>{0}";
    public static readonly MasterString EditUnitNamePopupTitle = "編成名変更";
    public static readonly MasterString EditUnitNamePopupMessage = "編成名を設定してください";
    public static readonly MasterString NoticeUnitNameChanged = "編成名を変更しました。";
    public static readonly MasterString ClearUnitConfirmTitle = "解散確認";
    public static readonly MasterString ClearUnitConfirmMessage = "選択している編成を解散します。\nよろしいですか？";
    public static readonly MasterString LevelValue = "{0}";
    public static readonly MasterString GradeValue = "{0}";
    /// <summary>
    /// HH counts the hours from 00 to 23, so no mark for morning or afternoon is needed.
    /// </summary>
    public static readonly MasterString LoadUnitRegisteredTime = "{0:yy/MM/dd HH:mm:ss}";
    /// <summary>
    /// Groups thousands and keeps a lone zero: 12345 gives 12,345 and 0 gives 0, where a pattern of
    /// # alone would give nothing.
    /// </summary>
    public static readonly MasterString EnemyRecommendPowerText = "{0:#,##0}";
    public static readonly MasterString UnitMaxHpText = "{0:#,##0}";
    public static readonly MasterString TotalPowerText = "{0:#,##0}";
    public static readonly MasterString BattleStartButtonTextAP = "AP";
    public static readonly MasterString BattleStartButtonTextQuestTimes = "回数";
    public static readonly MasterString MockBattleStartNotice = "現在のボスと模擬戦を行います。\nこのバトルでの結果や成績は反映されません。\n模擬戦を開始しますか？";
    public static readonly MasterString MockBattleStartButtonText = "開始";
    public static readonly MasterString MockBattleStartTitleText = "模擬戦";
    /// <summary>
    /// Takes the hours as a whole number, as D2 demands, and the rest as a time span. For 3725
    /// seconds, 1 and the span give 01:02:05. The verbatim string keeps the backslash, without
    /// which a time span's format rejects the colon.
    /// </summary>
    public static readonly MasterString StrongBossRemainTimeText = @"{0:D2}:{1:mm\:ss}";
    public static readonly MasterString StrongBossTimeOutAlertTitle = "挑戦終了";
    /// <summary>
    /// Tells the player that closing the dialog leads to the result screen, so the code that shows
    /// it has to go there.
    /// </summary>
    public static readonly MasterString StrongBossTimeOutAlert =
        "挑戦可能時間が無くなったため、\nボスへの挑戦が終了しました。\nダイアログを閉じるとリザルト画面へ進みます。";
    public static readonly MasterString StrongBossBattleNoRemainChallengingCount = "挑戦回数が残っていないため、\nボスに挑戦することができません。";
    public static readonly MasterString EquipmentLevelValue = "Lv.{0}";
    public static readonly MasterString DisableOnStrongBoss = "このバトルでは\n再出撃できません";
    public static readonly MasterString DisableOnDungeon = "{0:#,##0}階まで\n出撃不可";
    public static readonly MasterString DungeonBattleItemWarningTitle = "出撃不可キャラクターが含まれています";
    public static readonly MasterString DungeonBattleItemWarningMessage =
        "バトル出撃不可のキャラクターが編成されているため、\n王室献上品を使用できません。\n\nバトル出撃不可キャラクターに\n王室献上品を渡して出撃不可を解除しますか？";
}
