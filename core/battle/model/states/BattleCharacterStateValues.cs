/*
 * Turns the special states of one type into a value that the battle can read. Some classes keep a
 * running or cached result, others work it out per question because it depends on a target, a
 * trigger type or another state. Sums are whole numbers, while multiplied percentages come out as
 * a fraction to add, where 0 means no change. Starts and ends must come in pairs, since they are
 * what moves a state into a result and out again.
 */
using static Kelm.Scene.Battle.Model.BattleCharacterStatusModel;

namespace Kelm.Scene.Battle.Model;

public sealed class BattleCharacterStateSumValue() : BattleObservedValue<int>(0), IBattleCharacterState
{
    public void OnUpdate(SpecialState stateData, UpdateStateType updateStateType)
    {
        // No list is kept, so a state's Value must be the same at its end as at its start, or a
        // remainder would stay in the sum.
        if (updateStateType == UpdateStateType.Start) Current.Set(Value + stateData.Value);
        else if (updateStateType == UpdateStateType.End) Current.Set(Value - stateData.Value);
    }
}

/// <summary>Percentages that multiply: +20 and +50 make 0.8.</summary>
public sealed class BattleCharacterStateMultipliedValue : BattleCharacterStateBase
{
    /// <summary>
    /// Null marks the product as stale; the next read of Value works it out from the list, which
    /// has already changed when OnChanged runs.
    /// </summary>
    float? _value;

    public float Value => _value ??= States.Multiply();

    protected override void OnChanged(SpecialState stateData) => _value = null;
}

/// <summary>A sum that depends on the classifications of the state that is asked about.</summary>
public sealed class BattleCharacterStateClassificationTargetValue : BattleCharacterStateBase
{
    readonly Subject<SpecialState> _onUpdate = new();

    /// <summary>A state that changes the sums started or ended.</summary>
    public Observable<SpecialState> OnUpdated => _onUpdate;

    /// <summary>
    /// Without a target state the sum is 0, as no classification can match.
    /// </summary>
    public int CalcSumValue(BattleStateMaster? targetState)
    {
        var sum = 0;
        if (States.Count > 0 && targetState != null)
            foreach (var state in States)
                if (targetState.HasTargetClassification(state.Master.TargetIds)) sum += state.Value;
        return sum;
    }

    /// <summary>
    /// Fires after the list has changed, so a subscriber that asks for a sum at once gets the new
    /// one.
    /// </summary>
    protected override void OnChanged(SpecialState stateData) => _onUpdate.OnNext(stateData);
}

/// <summary>Percentages that multiply, but only against characters that a state's filters admit.</summary>
public sealed class BattleCharacterStateFilterTargetValue : IBattleCharacterState
{
    readonly List<(SpecialState State, BattleActionTargetFilter[] Filters)> _states = [];

    public void OnUpdate(SpecialState stateData, UpdateStateType updateStateType)
    {
        // The filters are built once, at the start, from the point of view of the character that
        // holds the state.
        if (updateStateType == UpdateStateType.Start)
            _states.Add((stateData, Array.ConvertAll(stateData.Master.TargetIds, id => new BattleActionTargetFilter(stateData.Parent.Owner, (int)id))));
        else if (updateStateType == UpdateStateType.End)
            _states.RemoveAll(entry => entry.State == stateData);
    }

    /// <summary>
    /// One admitting filter is enough for a state to count, and a state without filters never does.
    /// </summary>
    public float CalcMultipliedValue(IBattleCharacterModel target) => _states.Count == 0
        ? 0
        : _states.Where(entry => Array.Exists(entry.Filters, filter => filter.IsTarget(target))).Select(entry => entry.State).Multiply();
}

/// <summary>A sum for each type of trigger.</summary>
public sealed class BattleCharacterStateTriggerTypeValue : BattleCharacterStateBase
{
    public int CalcSumValue(TriggerSkillType type)
    {
        var sum = 0;
        foreach (var state in States)
            if (state.Master.TargetIds.AsSpan().Contains((uint)type)) sum += state.Value;
        return sum;
    }
}

/// <summary>A value that the latest state replaces.</summary>
public sealed class BattleCharacterStateReplacableValue<T>(T defaultValue, Func<uint, T> changer)
    : BattleObservedValue<T>(defaultValue), IBattleCharacterState, IDisposable
{
    readonly T _defaultValue = defaultValue;
    readonly List<SpecialState> _states = [];

    public void OnUpdate(SpecialState stateData, UpdateStateType updateStateType)
    {
        if (updateStateType == UpdateStateType.Start) _states.Add(stateData);
        else if (updateStateType == UpdateStateType.End) _states.Remove(stateData);
        else return;
        // Only the last state is looked at. With ids 3 and then 5 the value comes from 5; when
        // that state ends it goes back to 3, and after both to the default. A last state without
        // ids also gives the default.
        Current.Set(_states is [.., { Master.TargetIds: [var replacement, ..] }] ? changer(replacement) : _defaultValue);
    }

    public void Dispose() => Current.Dispose();
}

/// <summary>
/// Each value becomes a factor and the final 1 is taken off again: +20 and -50 give 1.2 * 0.5 - 1 =
/// -0.4. No states give 0, and a single -100 gives -1 whatever the others are.
/// </summary>
static class SpecialStateExtensions
{
    public static float Multiply(this IEnumerable<SpecialState> states) =>
        states.Aggregate(1f, static (product, state) => product * ((state.Value + 100) / 100f)) - 1;
}
