/*
 * Holds the numbers that the battle's formulas read, such as gauge gains, waiting times and the
 * chances of a change in tension. Most are fetched once, when the object is made, and then stay
 * fixed. The exceptions are the three chances that a script can replace through Override and the
 * ghost Kings' share, which UpdateOnChangeWave works out from the enemies it is given.
 */
namespace Kelm.Scene.Battle.Manager;

/// <summary>The values by which one battle is tuned.</summary>
public sealed class BattleContext
{
    /// <param name="questStage">Null in a battle that belongs to no stage.</param>
    public BattleContext(IQuestStageMaster? questStage)
    {
        // The property initialisers have run before this body, so these assignments replace the
        // values just fetched.
        if (BattleDebug.IsGaugeMaxOnStart) (UltGaugeDefault, SkillGaugeDefault) = (BattleConstants.MaxUltGauge, BattleConstants.MaxSkillGauge);
        // A null stage fails the type test like any other kind of stage, and the 100 of the
        // initialiser stays.
        if (questStage is DungeonQuestStageMasterWrapper) TensionDownProbability = CommonValueType.DungeonBattleTensionDownProbability.GetFloat(100);
    }

    /// <summary>Of 1, when the guardian is unhurt.</summary>
    public float TensionUpPossibilityOnWaveChange { get; private set; } = 0.25f;
    public float TensionUpPossibilityOnKillEnemy { get; private set; } = 0.1f;
    public float TensionUpPossibilityOnWholeBarrier { get; private set; } = 0.1f;
    public float SkillGaugeDefault { get; } = CommonValueType.BattleSkillGaugeDefault.GetFloat();
    public float SkillGaugePerAction { get; } = CommonValueType.BattleSkillGaugePerAction.GetFloat();
    public float SkillGaugePerKill { get; } = CommonValueType.BattleSkillGaugePerKill.GetFloat();
    public float UltGaugeDefault { get; } = CommonValueType.BattleUltGaugeDefault.GetFloat();
    public float UltGaugePerActionFrom { get; } = CommonValueType.BattleUltGaugePerActionFrom.GetFloat();
    public float UltGaugePerActionTo { get; } = CommonValueType.BattleUltGaugePerActionTo.GetFloat();
    public float DotDamageCoef { get; } = CommonValueType.BattleDotDamageCoef.GetFloat();
    public float DotRecoverCoef { get; } = CommonValueType.BattleDotRecoverCoef.GetFloat();
    public float WaitTimeBase { get; } = CommonValueType.BattleWaitTimeBase.GetFloat();
    public float WaitTimeReductionMax { get; } = CommonValueType.BattleWaitTimeReductionMax.GetFloat();
    public float WaitTimeReductionNumerator { get; } = CommonValueType.BattleWaitTimeReductionNumerator.GetFloat();
    /// <summary>Percent, when a King is hit.</summary>
    public float TensionDownProbability { get; } = 100;
    public float GhostKingSkillGaugeMultiplier { get; } = CommonValueType.BattleGhostKingSkillGaugeMultiplier.GetFloat();
    /// <summary>Shared by the ghost Kings of the wave.</summary>
    public float GhostKingUltGaugeMultiplier { get; private set; }

    /// <summary>
    /// Null keeps the present value, not the initial one: after an override to 0.5, a second one
    /// with null leaves 0.5. Zero isn't null and does replace the value.
    /// </summary>
    public void Override(BattleControlOverrideContext settings)
    {
        TensionUpPossibilityOnWaveChange = settings.TensionUpPossibilityOnWaveChange ?? TensionUpPossibilityOnWaveChange;
        TensionUpPossibilityOnKillEnemy = settings.TensionUpPossibilityOnKillEnemy ?? TensionUpPossibilityOnKillEnemy;
        TensionUpPossibilityOnWholeBarrier = settings.TensionUpPossibilityOnWholeBarrier ?? TensionUpPossibilityOnWholeBarrier;
    }

    /// <summary>
    /// Needs the enemies of the new wave. Before the first call the multiplier is 0.
    /// </summary>
    public void UpdateOnChangeWave(BattleEnemyModel[] enemyModels) => GhostKingUltGaugeMultiplier = CalcGhostKingUltGaugeMultiplier(enemyModels);

    /// <summary>
    /// Splits one value evenly, so two ghost Kings get half each and together as much as a single
    /// one. The case of 0 keeps the division from yielding infinity.
    /// </summary>
    static float CalcGhostKingUltGaugeMultiplier(BattleEnemyModel[] enemyModels) => enemyModels.Count(static enemy => enemy.IsGhostKing) switch
    {
        0 => 0,
        var count => CommonValueType.BattleGhostKingUltGaugeMultiplier.GetFloat() / count,
    };
}
