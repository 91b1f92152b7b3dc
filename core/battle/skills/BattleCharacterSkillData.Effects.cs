/*
 * Turns an effect id into the effects of a step and, on demand, into the numbers of each single
 * application. CreateActionEffects picks a single effect or a composite when the skill data is
 * built; whether it is an attack and whether it is immediate are settled then. MakeEffectParams is
 * lazy and computes the values anew on every enumeration. Those values come from the calculator of
 * the context, which may consume what it counts, so enumerating has side effects and must not be
 * repeated casually.
 */
using Framework.Utility;

namespace Kelm.Scene.Battle.Model;

partial class BattleCharacterSkillData
{
    /// <summary>What a step does to each of its targets.</summary>
    public interface IActionEffects
    {
        bool IsAttack { get; }
        /// <summary>Applied while the skill is evaluated, not when the screen shows it.</summary>
        bool IsImmediate { get; }
        /// <summary>Each is made when it is reached: its values may depend on what the one before has done.</summary>
        IEnumerable<EffectParams> MakeEffectParams(IBattleCharacterModel? target);
    }

    /// <summary>
    /// The sign selects the table: 12 is effect 12, -12 is composite 12, and 0 means that the step
    /// has no effects of its own.
    /// </summary>
    public static IActionEffects? CreateActionEffects(BattleSkillContext context, int effectId) => effectId switch
    {
        0 => null,
        < 0 => new CompositeActionEffect(context, BattleCompositeEffectMaster.Get((uint)-effectId)),
        _ => new SingleActionEffect(context, BattleActionEffectMaster.Get((uint)effectId)),
    };

    sealed class SingleActionEffect(BattleSkillContext context, BattleActionEffectMaster master) : IActionEffects
    {
        public bool IsAttack { get; } = BattleActionEffectTypeHelper.IsAttack(master);
        public bool IsImmediate { get; } = master.Immediate != 0;

        /// <summary>
        /// The body runs only when the sequence is enumerated, not when this is called.
        /// </summary>
        public IEnumerable<EffectParams> MakeEffectParams(IBattleCharacterModel? target)
        {
            yield return new(context, master, target);
        }
    }

    /// <summary>Its links are chosen once: all targets of the use get the same.</summary>
    sealed class CompositeActionEffect : IActionEffects
    {
        readonly BattleSkillContext _context;
        readonly List<BattleCompositeEffectLinkMaster> _dataList = [];

        /// <summary>
        /// Keeps the links whose filter accepts the owner, then draws one by weight if the
        /// composite asks for a selection. The filter comes first, so a link that does not apply
        /// cannot be drawn.
        /// </summary>
        public CompositeActionEffect(BattleSkillContext context, BattleCompositeEffectMaster composite)
        {
            _context = context;
            foreach (var link in composite.Effects)
                if (link.OwnerFilterId == 0 || new BattleActionTargetFilter(context.Owner, link.OwnerFilterId).IsTarget(context.Owner))
                    _dataList.Add(link);
            // With no link left, both properties stay false and MakeEffectParams yields nothing.
            if (_dataList.Count == 0) return;

            if (composite.SelectionType != 0) _dataList = [_dataList.ConvertAll(static link => (link, link.Weight)).RandomWithWeight()!];
            // Runs after the draw, so only links that will be applied set their view flag.
            foreach (var link in _dataList) context.SetViewFlag(link.ViewFlag);
            // The first remaining link speaks for the whole composite, whatever the others are.
            IsAttack = BattleActionEffectTypeHelper.IsAttack(_dataList[0].Effect);
            IsImmediate = _dataList[0].Effect.Immediate != 0;
        }

        public bool IsAttack { get; }
        public bool IsImmediate { get; }

        /// <summary>
        /// Repeats each link before going on to the next: A with an ActionCount of 2 and B with 1
        /// give A, A, B.
        /// </summary>
        public IEnumerable<EffectParams> MakeEffectParams(IBattleCharacterModel? target)
        {
            foreach (var link in _dataList)
                for (var i = 0u; i < link.ActionCount; i++)
                    yield return new(_context, link.Effect, target);
        }
    }

    /// <summary>One effect applied once to one target.</summary>
    public sealed class EffectParams
    {
        /// <summary>
        /// Reads all values at once for the given target. Rates are stored in hundredths and
        /// durations in thousandths: a hit rate of 80 with a bonus of 20 becomes 1, and a duration
        /// of 2500 becomes 2.5. A null target is allowed; values that refer to it are then 0.
        /// </summary>
        public EffectParams(BattleSkillContext context, BattleActionEffectMaster master, IBattleCharacterModel? target)
        {
            var owner = context.Owner;
            ActionType = context.ActionType;
            Executor = BattleActionExecutorExtension.GetExecutor(master.ExecuteEffect);
            // In this order: a value may use up what the next one counts.
            HitRate = (Value(master.HitRateValueId) + owner.Status.FinalParameter.HitRateBonus) / 100f;
            EffectValue = Value(master.EffectValueId);
            StateDuration = Value(master.DurationValueId) / 1000f;
            Attribute = owner.Attribute;
            CalcType = owner.CalcType;
            GrantState = master.State;
            StateFlag = (BattleStateFlag)master.StateFlag;
            // A pass without a target only adds up values, so it leaves no log entry.
            if (target != null)
                context.Provider.Logger?.Add(new BattleLog.ActionEffect
                {
                    SkillContextId = context.ContextId, TargetCharaId = target.BattleCharaId, EffectId = master.Id, EffectValue = EffectValue,
                });

            int Value(int valueId) => context.ValueCalculator.GetEffectValue(valueId, context.ActionLevel, target, context);
        }

        /// <summary>Null for an effect that does nothing.</summary>
        public IBattleActionExecutor? Executor { get; }
        public BattleActionType ActionType { get; }
        /// <summary>1 is certain.</summary>
        public float HitRate { get; }
        public BattleCalcType CalcType { get; }
        public BattleAttribute Attribute { get; }
        public BattleStateMaster? GrantState { get; }
        /// <summary>Seconds.</summary>
        public float StateDuration { get; }
        public uint StateStackCount => 1;
        public BattleStateFlag StateFlag { get; }
        public int EffectValue { get; private set; }

        /// <summary>
        /// The log entry was written by the constructor and keeps the value from before the
        /// override.
        /// </summary>
        public void OverrideEffectValue(int value) => EffectValue = value;
    }
}

public static class BattleActionEffectTypeHelper
{
    /// <summary>
    /// An effect without an ExecuteEffect is not an attack.
    /// </summary>
    public static bool IsAttack(BattleActionEffectMaster actionEffect) => actionEffect.ExecuteEffect?.EffectType == BattleExecuteEffectType.Attack;
}
