/*
 * Defines how an effect is applied and chooses the object that does it. GetExecutor turns a master
 * row into an executor, built once per id and then shared; the caller passes Execute the context,
 * target and effect of each use. Since executors are shared, whatever belongs to one use must
 * travel in ExecuteArgs. Executors for solid amounts also hold a SolidValueResolver, which turns
 * the effect value into HP.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>Applies one kind of effect to one target. Holds nothing of a battle: one object serves them all.</summary>
public interface IBattleActionExecutor
{
    /// <summary>What the screen has to show, or null.</summary>
    BattleActionResultDataBase? Execute(in ExecuteArgs args);

    /// <param name="ownerParameterSnapshot">The user's values when the skill was used; null for an effect that is applied at once.</param>
    readonly struct ExecuteArgs(BattleSkillContext context, BattleCharacterModelBase target, BattleCharacterSkillData.EffectParams effect,
        IBattleFinalParameter? ownerParameterSnapshot)
    {
        public BattleSkillContext Context => context;
        public BattleCharacterModelBase Owner => context.Owner;
        public BattleCharacterModelBase Target => target;
        public BattleCharacterSkillData.EffectParams Effect => effect;
        /// <summary>
        /// The snapshot keeps later changes to the user out of the result; without one, each read
        /// takes the current values.
        /// </summary>
        public IBattleFinalParameter OwnerParameter => ownerParameterSnapshot ?? context.Owner.Status.FinalParameter;
    }
}

/// <summary>
/// The executors test for Add and, where they support it, Sub; what remains is treated as Set.
/// </summary>
enum UpdateType { Set = 0, Add = 1, Sub = 2 }

public static class BattleActionExecutorExtension
{
    /// <summary>
    /// By master id. Null is stored too, so an effect that does nothing is looked up only once.
    /// </summary>
    static readonly Dictionary<uint, IBattleActionExecutor?> s_cache = [];

    /// <summary>
    /// Executors hold their master row and its target ids, so they must go when the master data is
    /// dropped. The handler is bound to this very dictionary: empty it, don't replace it.
    /// </summary>
    static BattleActionExecutorExtension() => MasterConfig.OnClearCacheAll += s_cache.Clear;

    /// <summary>An effect without a row grants its state. Null is an effect that does nothing.</summary>
    public static IBattleActionExecutor? GetExecutor(BattleExecuteEffectMaster? master)
    {
        // Key 0 stands for no row, so a row with id 0 would share the executor that grants states.
        var id = master?.Id ?? 0;
        // TryGetValue tells a stored null from a missing entry.
        if (!s_cache.TryGetValue(id, out var executor)) s_cache.Add(id, executor = MakeExecutor(master));
        return executor;
    }

    /// <summary>
    /// The null arm catches a missing row, so the arms below can use master freely. A new effect
    /// type needs an arm here, or it silently does nothing.
    /// </summary>
    static IBattleActionExecutor? MakeExecutor(BattleExecuteEffectMaster? master) => master?.EffectType switch
    {
        null => new BattleActionExecutorGrantState(),
        BattleExecuteEffectType.Attack => new BattleActionExecutorDamageDefault(),
        BattleExecuteEffectType.Recover => new BattleActionExecutorRecoverDefault(),
        BattleExecuteEffectType.SolidValueHpAdd => new BattleActionExecutorRecoverSolid(master, SolidValueResolver.Raw),
        BattleExecuteEffectType.SolidValueHpSub => new BattleActionExecutorDamageSolid(master, SolidValueResolver.Raw),
        BattleExecuteEffectType.SolidValueHpSet => new BattleActionExecutorHpSet(master, SolidValueResolver.Raw),
        BattleExecuteEffectType.MaxHpCoefHpAdd => new BattleActionExecutorRecoverSolid(master, SolidValueResolver.MaxHpCoef),
        BattleExecuteEffectType.MaxHpCoefHpSub => new BattleActionExecutorDamageSolid(master, SolidValueResolver.MaxHpCoef),
        BattleExecuteEffectType.MaxHpCoefHpSet => new BattleActionExecutorHpSet(master, SolidValueResolver.MaxHpCoef),
        BattleExecuteEffectType.ActiveSkillGaugeAdd => new BattleActionExecutorUpdateSkillGauge(UpdateType.Add),
        BattleExecuteEffectType.ActiveSkillGaugeSub => new BattleActionExecutorUpdateSkillGauge(UpdateType.Sub),
        BattleExecuteEffectType.ActiveSkillGaugeSet => new BattleActionExecutorUpdateSkillGauge(UpdateType.Set),
        BattleExecuteEffectType.TensionAdd => new BattleActionExecutorUpdateTension(UpdateType.Add),
        BattleExecuteEffectType.TensionSub => new BattleActionExecutorUpdateTension(UpdateType.Sub),
        BattleExecuteEffectType.TensionSet => new BattleActionExecutorUpdateTension(UpdateType.Set),
        BattleExecuteEffectType.InvalidateState => new BattleActionExecutorInvalidateState(master.TargetIds),
        BattleExecuteEffectType.FixStateDuration => new BattleActionExecutorFixStateDuration(master.TargetIds),
        BattleExecuteEffectType.ResetCounter => new BattleActionExecutorResetCounter(master.TargetIds),
        BattleExecuteEffectType.ResetTrigger => new BattleActionExecutorResetTrigger(master.TargetIds),
        BattleExecuteEffectType.SetContextVariable => new BattleActionExecutorContextVariable(master.TargetIds, UpdateType.Set),
        BattleExecuteEffectType.AddContextVariable => new BattleActionExecutorContextVariable(master.TargetIds, UpdateType.Add),
        _ => null,
    };
}

/// <summary>Reads an effect's value as it is, or as a share of the target's maximum HP.</summary>
sealed class SolidValueResolver
{
    public static readonly SolidValueResolver Raw = new(static (_, value, _) => value);

    /// <summary>
    /// The first target id serves as the divisor here, so it must exist and not be 0. Value 50,
    /// maximum HP 2000 and divisor 100 give 1000; fractions are cut off. The product is taken as
    /// long to keep it from overflowing.
    /// </summary>
    public static readonly SolidValueResolver MaxHpCoef =
        new(static (master, value, parameter) => (int)((long)value * parameter.MaxHp / master.TargetIds[0]));

    readonly Func<BattleExecuteEffectMaster, int, IBattleParameter, int> _resolver;

    /// <summary>
    /// Private, so Raw and MaxHpCoef are the only two ways to read a value.
    /// </summary>
    SolidValueResolver(Func<BattleExecuteEffectMaster, int, IBattleParameter, int> resolver) => _resolver = resolver;

    public int Resolve(BattleExecuteEffectMaster master, int effectValue, IBattleParameter parameter) => _resolver(master, effectValue, parameter);
}
