/*
 * Holds the texts of the King and card selection, and the choice of text for a character who may
 * not fight. DisableLabel and DisableMessage both switch on the type of the reason: a strong boss
 * gives a fixed text, a dungeon also puts its floor into the message. For null or another reason
 * the label is empty and the message null, so callers must expect both.
 */
using Kelm.DataModel.EditUnit;

namespace Kelm.Scene.SelectCharacter;

[MasterStringHolder]
public static class SelectKingStrings
{
    public static readonly MasterString Title = "フィルタ解除";
    public static readonly MasterString Message = "フィルタを解除して\n全ての肖像画を表示します";
    /// <summary>
    /// The colour tag is not closed, so it holds to the end of the text: whatever is appended would
    /// be coloured too.
    /// </summary>
    public static readonly MasterString LevelMaxValue = "<color=#da2963>{0}";
    public static readonly MasterString LevelValue = "{0}";
    /// <summary>
    /// SelectCharacterSceneView picks one of these six by SetType. They read the same, but each is
    /// a string of its own, so changing one touches only one way into the selection.
    /// </summary>
    public static readonly MasterString ToSelectMainCard = "肖像画選択";
    public static readonly MasterString ToSelectSubCard = "肖像画選択";
    public static readonly MasterString ToSelectHomeCard = "肖像画選択";
    public static readonly MasterString ToSelectProfileCard = "肖像画選択";
    public static readonly MasterString ToTrainingCard = "肖像画選択";
    public static readonly MasterString ToDefaultCard = "肖像画選択";
    public static readonly MasterString SortTopicTotalPower = "戦力";
    public static readonly MasterString SortTopicHp = "HP";
    public static readonly MasterString SortTopicPhysicAttack = "ATK";
    public static readonly MasterString SortTopicPhysicDefense = "DEF";
    public static readonly MasterString SortTopicMagicAttack = "MAT";
    public static readonly MasterString SortTopicMagicDefense = "MDF";
    public static readonly MasterString SortTopicSpeed = "SPD";
    public static readonly MasterString SortTopicRedRegist = "赤耐性";
    public static readonly MasterString SortTopicBlueRegist = "青耐性";
    public static readonly MasterString SortTopicYellowRegist = "黄耐性";
    public static readonly MasterString SortTopicGreenRegist = "緑耐性";
    public static readonly MasterString SortTopicWhiteRegist = "白耐性";
    public static readonly MasterString SortTopicBlackRegist = "黒耐性";
    public static readonly MasterString UnitPosition1st = "1st";
    public static readonly MasterString UnitPosition2nd = "2nd";
    public static readonly MasterString UnitPosition3rd = "3rd";
    public static readonly MasterString UnitPosition4th = "4th";
    /// <summary>
    /// For 10 this gives 10 with a percent sign at 70% of the size; the tag stands behind the
    /// number, so only what follows it shrinks.
    /// </summary>
    public static readonly MasterString SameCharaParam = "{0}<size=70%>%";
    public static readonly MasterString SameCharaUpParam = "{0}<size=70%>％Up";
    public static readonly MasterString DisableLabelInStrongBossBattle = "出撃済";
    public static readonly MasterString DisableLabelInDungeonBattle = "出撃不可";
    public static readonly MasterString DisableMsgInStrongBossBattle = "このキャラは出撃済みです。";
    /// <summary>
    /// The floor is grouped by thousands: an EnableFloorNo of 1200 becomes 1,200, and 0 is still
    /// written as 0.
    /// </summary>
    public static readonly MasterString DisableMsgInDungeonBattle = "このキャラは出撃不可です。\n{0:#,##0}階から出撃できます";

    /// <summary>The more power a sub card of the same King adds, in per cent.</summary>
    public const uint SameCharaPercent = 10;

    /// <summary>The short word over whoever may not fight.</summary>
    public static string DisableLabel(IEditUnitDisableReason? reason) => reason switch
    {
        DisableByStrongBoss => DisableLabelInStrongBossBattle,
        DisableByDungeon => DisableLabelInDungeonBattle,
        _ => "",
    };

    /// <summary>Why he may not, and from when on he may.</summary>
    public static string? DisableMessage(IEditUnitDisableReason? reason) => reason switch
    {
        DisableByStrongBoss => DisableMsgInStrongBossBattle,
        DisableByDungeon dungeon => DisableMsgInDungeonBattle.Format(dungeon.EnableFloorNo),
        _ => null,
    };
}
