/*
 * Keeps fixed texts of two kinds: templates, whose numbered places are filled by position, and
 * finished labels for skills, attributes, missions, quests and stories. The order of the places in
 * a template is a contract with whoever formats it. Nothing here chooses a label; that is left to
 * the caller.
 */
namespace Kelm.MasterData.Extensions;

/// <summary>The words that the game puts around the names in its master data.</summary>
[MasterStringHolder]
public static class MasterExtensionsStrings
{
    public static readonly MasterString CardAndKingName = "{0}{1}";
    public static readonly MasterString CardAndKingNameIncludeRarity = "{0}{1}{2}";

    /// <summary>
    /// The format groups thousands and its last 0 keeps a zero visible: 1500 ends in ×1,500 and 0
    /// in ×0. It works on a number only, as a string passed for {1} would ignore it.
    /// </summary>
    public static readonly MasterString RewardNameAndNum = "{0}×{1:#,##0}";

    public static readonly MasterString BattleAutoSkill1 = "オート１";
    public static readonly MasterString BattleAutoSkill2 = "オート２";
    public static readonly MasterString BattleActiveSkill = "ロイヤル";
    public static readonly MasterString BattleUltimateVelorin = "ヴェロリン";
    public static readonly MasterString BattleUltimateSacred = "セイクリッド";
    public static readonly MasterString BattleUltimateTyrant = "タイラント";

    public static readonly MasterString BattleAttributeRed = "赤属性";
    public static readonly MasterString BattleAttributeBlue = "青属性";
    public static readonly MasterString BattleAttributeYellow = "黄属性";
    public static readonly MasterString BattleAttributeGreen = "緑属性";
    public static readonly MasterString BattleAttributeWhite = "白属性";
    public static readonly MasterString BattleAttributeBlack = "黒属性";

    public static readonly MasterString MissionTypeNormal = "メイン";
    public static readonly MasterString MissionTypeDaily = "デイリー";
    /// <summary>
    /// The markup is part of the value, so comparing or measuring the text counts the tag too.
    /// </summary>
    public static readonly MasterString MissionTypeWeekly = "<color=#7c5ee0>ウィークリー";
    public static readonly MasterString MissionTypeMissionPassDaily = "デイリー";
    public static readonly MasterString MissionTypeMissionPassWeekly = "<color=#7c5ee0>ウィークリー";

    /// <summary>
    /// With 赤属性 for {0} this reads 赤属性のみ編成, nothing but that attribute, whereas the next text only
    /// demands that somebody be included.
    /// </summary>
    public static readonly MasterString QuestUnitConditionAttribute = "{0}のみ編成";
    public static readonly MasterString QuestUnitConditionChara = "{0}を編成";
    public static readonly MasterString QuestUnitFixed = "固定編成";

    public static readonly MasterString QuestTypeMaterialGoldQuest = "資金調達";
    public static readonly MasterString QuestTypeMaterialExpQuest = "勲章獲得";
    public static readonly MasterString QuestTypeMaterialAbilityBoardQuest = "採掘調査";

    /// <summary>
    /// These labels divide stories more finely than ScenarioCategory, which has no value of its own
    /// for area, sub, ruins or material stories.
    /// </summary>
    public static readonly MasterString ScenarioCategoryMain = "メインストーリー";
    public static readonly MasterString ScenarioCategoryArea = "エリアストーリー";
    public static readonly MasterString ScenarioCategoryKing = "キャラストーリー";
    public static readonly MasterString ScenarioCategorySub = "サブストーリー";
    public static readonly MasterString ScenarioCategoryRuins = "遺跡探索ストーリー";
    public static readonly MasterString ScenarioCategoryMaterial = "素材収集ストーリー";
    public static readonly MasterString ScenarioCategoryEvent = "イベントストーリー";
}
