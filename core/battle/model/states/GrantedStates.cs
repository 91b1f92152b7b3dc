/*
 * Keeps the states granted to one character and decides when they end. A grant builds a
 * StateModel, files its effects in lists by parameter, rule or count target, and then starts it.
 * Ends come from the clock, from used-up counts, from stacking limits and from wave changes; the
 * first two are found by UpdateStates, which also works out when it next has to look. Extra skills
 * that an end or a use sets off are queued and run once that walk is over. The public subjects
 * tell listeners about the changes.
 */
namespace Kelm.Scene.Battle.Model;

public enum UpdateStateType { Start = 0, Consume = 1, End = 2, TimeReset = 3 }

public enum BattleStateEffectType { None = 0, Buff = 1, SpecialState = 2, Counting = 3 }

/// <summary>What uses up a state.</summary>
public enum BattleStateConsumeTriggerType { None = 0, EndangerByPhysicalDamage = 11, EndangerByMagicalDamage = 12, OnActiveSkill = 21 }

// The states that the character holds: how they come, stack, are used up and run out. States that have ended stay listed until
// the next wave. A listener may grant and end states while a list is walked, so every walk goes by index and stops at the
// length that the list had at its start.
public sealed partial class BattleCharacterStatusModel
{
    /// <summary>
    /// Later than the clock gets, so an unforced UpdateStates returns at once while no active state
    /// has an end to wait for.
    /// </summary>
    const float NoCheck = float.MaxValue;

    readonly Subject<(StateModel State, UpdateStateType Type)> _onUpdateState = new();
    readonly Subject<(SpecialState State, UpdateStateType Type)> _onUpdateSpecialState = new();
    readonly Subject<(BuffState State, UpdateStateType Type)> _onUpdateBuffState = new();
    readonly List<StateModel> _stateModelList = [];
    readonly Dictionary<BattleParameterType, List<BuffState>> _buffListDir = [];
    readonly Dictionary<BattleSpecialStateType, List<SpecialState>> _ssListDir = [];
    readonly Dictionary<BattleCountTargetType, List<CountingState>> _countingListDir = [];
    readonly Dictionary<BattleStateConsumeTriggerType, List<StateModel>> _triggerConsumeListDir = [];
    /// <summary>
    /// Skills set off by ending or consuming states. They wait here so that they don't run in the
    /// middle of a walk; ExecuteTriggeredExtraSkills empties the list.
    /// </summary>
    readonly List<BattleExtraSkillMaster> _triggeredExtraSkillList = [];
    /// <summary>
    /// Both counters add up the remaining uses of active states, not the number of states: one
    /// state granted with a count of 3 counts as 3 here.
    /// </summary>
    readonly Dictionary<uint, int> _stateCounter = new(20);
    readonly Dictionary<uint, int> _stateClassificationCounter = new(30);
    float _nextStateUpdate = NoCheck;

    public Observable<(StateModel State, UpdateStateType Type)> OnUpdateState => _onUpdateState;
    public Observable<(SpecialState State, UpdateStateType Type)> OnUpdateSpecialState => _onUpdateSpecialState;
    public Observable<(BuffState State, UpdateStateType Type)> OnUpdateBuffState => _onUpdateBuffState;

    public int GetActiveStateCount(BattleStateMaster? state) => state == null ? 0 : _stateCounter.GetValueOrDefault(state.Id);
    public int GetActiveStateCount(BattleStateClassificationMaster? classification) =>
        classification == null ? 0 : _stateClassificationCounter.GetValueOrDefault(classification.Id);

    /// <summary>
    /// The list itself, not a copy. It can hold states that have ended or not yet started, so check
    /// IsActive on what comes out. Without createIfEmpty the result is null until a state with such
    /// an effect has been granted.
    /// </summary>
    public List<BuffState>? GetBuffList(BattleParameterType type, bool createIfEmpty = false) => GetList(_buffListDir, type, createIfEmpty);
    public List<SpecialState>? GetSpecialStateList(BattleSpecialStateType type, bool createIfEmpty = false) => GetList(_ssListDir, type, createIfEmpty);
    public List<CountingState>? GetCountingStateList(BattleCountTargetType type, bool createIfEmpty = false) => GetList(_countingListDir, type, createIfEmpty);

    /// <summary>The oldest first. A copy: whoever walks it may end and grant states.</summary>
    public IEnumerable<StateModel> GetActiveStateList() => _stateModelList.FindAll(static state => state.IsActive);

    /// <param name="duration">Seconds on the battle clock.</param>
    /// <param name="count">How often the state can be used.</param>
    /// <param name="skillSettingValue">What the values of the effects are worked out from.</param>
    /// <returns>The new state, or the one that was there and has got its time back.</returns>
    public StateModel GrantBattleState(BattleStateMaster master, float duration, uint count, BattleStateFlag flag, int skillSettingValue,
        BattleSkillContext context)
    {
        // Only this overlapping type looks for a state to refresh, and only when a skill grants
        // it. Master and skill must both match; ended states are passed over because they are
        // still listed.
        var state = master.OverlappingType == BattleStateOverlappingType.TimeOverwriteOnSameSkill && context.Skill != null
            ? _stateModelList.Find(other => !other.IsEnded && other.StateMaster == master && other.SkillContext.Skill == context.Skill)
            : null;
        if (state != null)
        {
            // The state keeps its own duration, count and effect values. The new duration and
            // setting value go to the log only.
            state.TimeReset();
            LogGrant(state, duration, skillSettingValue, context);
        }
        else
        {
            state = new(this, master, duration, count, flag, context);
            // With a solid value of 10, a multiplier of 2 and a setting value of 50, the effect is
            // worth 10 + 50 * 2 = 110.
            foreach (var effect in master.Effects) AddEffect(state, effect, effect.SolidValue + skillSettingValue * effect.ValueMultiplier);
            if (master.ConsumeTrigger is { Id: var trigger })
                GetList(_triggerConsumeListDir, (BattleStateConsumeTriggerType)trigger, createIfEmpty: true)!.Add(state);
            LogGrant(state, duration, skillSettingValue, context);
            // The state has to be listed, with its effects filed, before Start: Start walks this
            // list to take off excess stacks and to find the next end, and then publishes the
            // effects. The log entry comes before it because Start may already run extra skills.
            _stateModelList.Add(state);
            state.Start();
        }
        // Sent for a refreshed state too, so a refresh reaches the listeners as another grant.
        _provider.EventManager.GrantState.Observer?.OnNext((context.Owner, Owner, master));
        return state;
    }

    /// <summary>Uses up the oldest states that end by this trigger.</summary>
    public void TriggeredConsume(BattleStateConsumeTriggerType trigger, int consumeCount)
    {
        // No filter is needed, since only states with this trigger were put in the list.
        if (_triggerConsumeListDir.TryGetValue(trigger, out var states)) ConsumeStateCount(states, null, consumeCount);
    }

    public void ConsumeStateCount(BattleStateMaster state, int consumeCount) => ConsumeStateCount(_stateModelList, state, consumeCount);

    /// <summary>Ends the states that belong to the wave alone and forgets all that have ended.</summary>
    public void OnWaveChange()
    {
        // End only queues the extra skills. They run in the UpdateStates call below, after the
        // ended states have left the lists.
        for (int i = 0, count = _stateModelList.Count; i < count; i++)
            if (_stateModelList[i] is { IsActive: true } state && !state.Flag.IsKeepOnWaveChange()) state.End();

        _stateModelList.RemoveAll(static state => state.IsEnded);
        foreach (var list in _triggerConsumeListDir.Values) list.RemoveAll(static state => state.IsEnded);
        foreach (var list in _buffListDir.Values) list.RemoveAll(static state => state.IsEnded);
        foreach (var list in _ssListDir.Values) list.RemoveAll(static state => state.IsEnded);
        foreach (var list in _countingListDir.Values) list.RemoveAll(static state => state.IsEnded);
        // Forced, because the states that have just gone may have been the ones that set the next
        // time to look.
        UpdateStates(force: true);
    }

    void AddEffect(StateModel state, BattleStateEffectMaster effect, int value)
    {
        // Each effect goes both into the state, which publishes it, and into the list for its
        // type, where it is looked up. An effect of type None adds nothing.
        switch ((BattleStateEffectType)effect.StateEffectType)
        {
            case BattleStateEffectType.Buff:
                var buff = state.AddEffect(BattleBuffMaster.Get(effect.TargetId), value);
                GetBuffList(buff.TargetType, createIfEmpty: true)!.Add(buff);
                break;
            case BattleStateEffectType.SpecialState:
                var special = state.AddEffect(BattleSpecialStateMaster.Get(effect.TargetId), value);
                GetSpecialStateList(special.StateType, createIfEmpty: true)!.Add(special);
                break;
            case BattleStateEffectType.Counting:
                // Takes no value: a counting state works its result out later, in CalcValue.
                var counting = state.AddEffect(BattleCountingStateMaster.Get(effect.TargetId));
                GetCountingStateList(counting.TargetType, createIfEmpty: true)!.Add(counting);
                break;
        }
    }

    void LogGrant(StateModel state, float duration, int skillSettingValue, BattleSkillContext context) => _provider.Logger?.Add(new BattleLog.GrantState
    {
        SkillContextId = context.ContextId,
        GrantStateId = state.GrantId,
        TargetCharaId = Owner.BattleCharaId,
        StateMasterId = state.StateMaster.Id,
        Duration = duration,
        EffectValue = skillSettingValue,
    });

    /// <summary>
    /// Spreads the uses over the states from the oldest on. With 2 and 3 uses left and 4 to
    /// consume, the first gives 2 and the second gives 2, which leaves it with 1. States that reach
    /// zero are ended by the UpdateStates call after the loop. A null filter lets all states
    /// through.
    /// </summary>
    void ConsumeStateCount(List<StateModel> states, BattleStateMaster? filter, int consumeCount)
    {
        for (int i = 0, count = states.Count; i < count && consumeCount > 0; i++)
        {
            var state = states[i];
            if (!state.IsActive || filter != null && state.StateMaster.Id != filter.Id) continue;
            var consumed = Math.Min(consumeCount, state.RestCount);
            state.Consume(consumed);
            consumeCount -= consumed;
        }
        UpdateStates(force: true);
    }

    /// <summary>Ends what has run out, once the clock has reached the time of the next end.</summary>
    void UpdateStates(bool force)
    {
        var now = _provider.BattleTime.Value;
        if (!force && now < _nextStateUpdate) return;

        // The end time itself still belongs to the state, as only a later clock ends it. A held
        // state outlives both its time and its last use.
        for (int i = 0, count = _stateModelList.Count; i < count; i++)
            if (_stateModelList[i] is { IsActive: true, NeedsHold: false } state && (state.EndTime < now || state.RestCount <= 0)) state.End();

        _nextStateUpdate = NoCheck;
        // Looks for the earliest end among the states still active. A held state past its end
        // gives a time that has gone by, so later calls keep walking the list until the hold is
        // over.
        foreach (var state in _stateModelList)
            if (state.IsActive) _nextStateUpdate = Math.Min(_nextStateUpdate, state.NeedsHold ? state.EndTime + 0.001f : state.EndTime);
        ExecuteTriggeredExtraSkills();
    }

    void ExecuteTriggeredExtraSkills()
    {
        if (_triggeredExtraSkillList.Count == 0) return;
        // Copied and cleared before anything runs: a skill may grant or end states and so come
        // back here, and it must find only the skills queued since, not the ones already being
        // run.
        BattleExtraSkillMaster[] skills = [.. _triggeredExtraSkillList];
        _triggeredExtraSkillList.Clear();
        foreach (var skill in skills) BattleActionResultCalculator.ExecuteExtraSkill(_provider, Owner, skill);
    }

    void AddCount(StateModel state, int value)
    {
        // Keeps entries of zero out of the counters when nothing changes.
        if (value == 0) return;
        Add(_stateCounter, state.StateMaster.Id);
        // A state with the classifications 5 and 7 adds its uses to both. One without a definition
        // counts only under its own id.
        foreach (var id in state.StateMaster.Definition?.ClassificationIds ?? []) Add(_stateClassificationCounter, id);

        void Add(Dictionary<uint, int> counter, uint id) => counter[id] = counter.GetValueOrDefault(id) + value;
    }

    static List<TState>? GetList<TKey, TState>(Dictionary<TKey, List<TState>> lists, TKey key, bool createIfEmpty) where TKey : notnull
    {
        // When the key is missing and nothing may be created, the lookup has left list null, and
        // that is returned.
        if (!lists.TryGetValue(key, out var list) && createIfEmpty) lists[key] = list = [];
        return list;
    }
}
