/*
 * Feeds amounts such as damage into the counters of characters. Ready collects the states of a
 * character that apply and opens the holder, Count passes a value to each state that accepts the
 * target, and Dispose opens the way for the next. The holders are static and shared by all
 * characters, so every counter must be disposed, best with using.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>
/// With None, a state is still checked but its value goes nowhere.
/// </summary>
public enum BattleCountingStoreTargetType { None = 0, Own = 1, Target = 2 }

/// <summary>Counts what a character does into the counters that its counting states name.</summary>
public static class BattleCountingCalculator
{
    public static readonly CounterHolder AttackEffectValue = new(BattleCountTargetType.AttackSkillEffectValue);
    public static readonly CounterHolder DamageValue = new(BattleCountTargetType.DamageValue);
    public static readonly CounterHolder DefeatNum = new(BattleCountTargetType.DefeatNum);

    public sealed class CounterHolder(BattleCountTargetType targetType)
    {
        /// <summary>
        /// Filled by Ready and reused, which works because only one counter can be open on a
        /// holder.
        /// </summary>
        readonly List<BattleCharacterStatusModel.CountingState> _states = [];
        /// <summary>
        /// Doubles as the mark that a counter is open.
        /// </summary>
        BattleCharacterModelBase? _owner;

        /// <summary>Null when the character holds no state that counts this. Only one counter of a kind may be open at a time.</summary>
        public Counter? Ready(BattleCharacterModelBase owner)
        {
            if (_owner != null) throw new InvalidOperationException($"{targetType} is being counted already.");
            if (owner.Status.GetCountingStateList(targetType) is not { } states) return null;
            _states.Clear();
            foreach (var state in states)
                if (state.IsActive && state.OwnerFilter.IsTarget(owner)) _states.Add(state);
            if (_states.Count == 0) return null;
            // Set only when a counter is really handed out. On the null paths there is nothing to
            // dispose, and the holder would stay locked.
            _owner = owner;
            return new(this);
        }

        public sealed class Counter(CounterHolder holder) : IDisposable
        {
            public void Count(BattleCharacterModelBase target, int value)
            {
                var owner = holder._owner ?? throw new InvalidOperationException("This counter was given back already.");
                foreach (var state in holder._states)
                {
                    // The target filter is checked per call, since one counter may serve many
                    // targets.
                    if (!state.TargetFilter.IsTarget(target)) continue;
                    var storing = state.StoreTarget switch
                    {
                        BattleCountingStoreTargetType.Own => owner,
                        BattleCountingStoreTargetType.Target => target,
                        _ => null,
                    };
                    // Each state converts the value by its own CalcValue, so one call can add
                    // different amounts to different counters.
                    storing?.Counter.Count(state.TargetCounter, state.CalcValue(value));
                }
            }

            /// <summary>
            /// Until this runs, the next Ready on the same holder throws, whichever character asks.
            /// </summary>
            public void Dispose() => holder._owner = null;
        }
    }
}
