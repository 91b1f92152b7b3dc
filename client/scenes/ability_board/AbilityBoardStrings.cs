/*
 * Holds texts that the ability board and its popups show; views fill the numbered gaps with
 * Format, so a changed text must keep the gaps that its callers fill.
 */
namespace Kelm.AbilityBoard;

[MasterStringHolder]
public static class AbilityBoardStrings
{
    public static readonly MasterString OpenedSkill = "{0}スキルが開放されました";
    public static readonly MasterString ChangedVelorin = "ヴェロリンスキルがセイクリッドスキルに変わります";
    public static readonly MasterString CautionNoData = "アビリティボードのデータがありません";
    public static readonly MasterString ErrorOpenFailed = "開放に失敗しました";
    public static readonly MasterString PanelTypeSacred = "セイクリッド";
    public static readonly MasterString PanelTypeTyrant = "タイラント";
    /// <summary>
    /// Groups by thousands: 1500 gives +1,500 and 0 gives +0.
    /// </summary>
    public static readonly MasterString PlusValue = "+{0:#,##0}";
    public static readonly MasterString LevelValue = "{0}";
    public static readonly MasterString EnoughItem = "{0}";
    public static readonly MasterString NotEnoughItem = "<color=#da2963>{0}";
    /// <summary>
    /// The number is not scaled before the percent sign is added, so 45 gives 45% but 0.45 gives
    /// 0.45%.
    /// </summary>
    public static readonly MasterString ProgressValue = "{0}%";
    public static readonly MasterString OpenPanelProgress = "限界突破 <size=120%>{0}/{1}";
    public static readonly MasterString HavingCountText = "{0:#,##0}";
    public static readonly MasterString SkillLevelUp = "{0}のLv.が上がりました";
    public static readonly MasterString ResetConfirmTitle = "確認";
    public static readonly MasterString ResetConfirmText = "現在の選択状態が解除されます。\nよろしいですか？";
}
