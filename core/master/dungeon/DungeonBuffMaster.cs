#nullable disable
using Kelm.Core.AssetLoader;
using Vintrel.Helpers;

/// <summary>
/// Something that makes the unit stronger for the rest of the dungeon.
/// EffectTargetId is a parameter, a skill or a state, as EffectType says.
/// </summary>
[Master]
public sealed partial class DungeonBuffMaster(uint BuffId, string Description, string IconName, uint BuffGroupId,
    DungeonBuffEffectType EffectType, int EffectTargetId, float EffectValueBase, float EffectValuePerFloor, float EffectValueForHighTension,
    float EffectValueMax, DungeonBuffActivateConditionType ConditionType, uint ConditionId, uint ConditionNeedCont)
{
    public AssetPath<Sprite> GetSkillIconPath() => new($"Icons/SkillIcon/{IconName}");
}

public enum DungeonBuffEffectType
{
    [Name("なし")] None = 0,
    [Name("パラメータの固定値UP")] ParameterAdd = 1001,
    [Name("パラメータの割合UP（％）")] ParameterCoef = 2001,
    [Name("DungeonBuffSkillを設定")] DungeonBuffSkill = 3001,
    [Name("条件付き状態付与を設定")] ConditionalState = 4001,
}

/// <summary>What the unit's main cards must be for a buff to work.</summary>
public enum DungeonBuffActivateConditionType
{
    [Name("なし")] None = 0,
    [Name("メイン肖像画が指定の属性")] TargetAttribute = 2,
    [Name("メイン肖像画が指定の性別")] TargetGender = 3,
    [Name("メイン肖像画が指定の計算種別")] TargetCalcType = 4,
    [Name("メイン肖像画が指定の王様")] TargetKing = 5,
}

public static class DungeonBuffExtensions
{
    public static DungeonBuffMaster GetMaster(this DungeonBuff buff) => DungeonBuffMaster.Get(buff.BuffId);
    public static uint GetBuffGroupId(this DungeonBuff buff) => buff.GetMaster().BuffGroupId;
}
