/// <summary>
/// Sorts battle actions into groups. Most tests are ranges over BattleActionType, so a value
/// numbered between two bounds joins that group.
/// </summary>
public static class BattleActionTypeExtensions
{
    public static bool IsAutoSkill(this BattleActionType type) => type is >= BattleActionType.AutoSkill1 and <= BattleActionType.AutoSkill4;
    public static bool IsActiveSkill(this BattleActionType type) => type is >= BattleActionType.ActiveSkill1 and <= BattleActionType.ActiveSkill3;
    public static bool IsUltSkill(this BattleActionType type) => type is >= BattleActionType.UltimateVelorin and <= BattleActionType.UltimateTyrant;

    public static bool IsSpecialAction(this BattleActionType type) =>
        type.IsActiveSkill() || type.IsUltSkill() || type is BattleActionType.ChaosSkill or BattleActionType.ChaosEnd;

    /// <summary>
    /// Differs from IsSpecialAction in its last part: the extra motions count here, while
    /// ChaosSkill and ChaosEnd count only there.
    /// </summary>
    public static bool IsEnemySpecialAction(this BattleActionType type) =>
        type.IsActiveSkill() || type.IsUltSkill() || type is >= BattleActionType.ExtraMotion1 and <= BattleActionType.ExtraMotion3;
}
