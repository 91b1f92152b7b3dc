/*
 * Turns battle events into firings of a skill. Each condition is handed a counter; once the
 * counters are full, UpdateMeetConditions publishes a Consumer, or waits for the cooldown to end
 * and looks again. The receiver answers through that object: Consume leads to OnSuccess, which
 * empties the counters and starts the cooldown, while Dispose alone leads to OnFailed, which keeps
 * the counts for another try. Both end in GoOn, which lifts _isSkillPlaying and checks once more.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>Counts what happens in the battle and fires a skill of its owner when all counters are full.</summary>
public sealed partial class BattleTriggerModel
{
    /// <summary>Seconds until a skill that could not be used is tried again.</summary>
    const float RetrySpan = 0.5f;

    readonly BattleProvider _provider = Internal.Provider;
    readonly BattleCharacterModelBase _owner;
    readonly ITriggerSkillMaster _master;
    readonly List<BattleTriggerCounter> _counterList = [];
    readonly BattleTriggerCondition[] _conditionList;
    readonly Subject<Consumer> _onMeetConditions = new();
    readonly Subject<Unit> _onReset = new();
    readonly Subject<Unit> _onConsume = new();
    readonly ReactiveValue<bool> _isInvalid = new();
    float _coolTimeEnd;
    /// <summary>
    /// Not null means that a check is already booked, which keeps later calls from booking a second
    /// one.
    /// </summary>
    IDisposable? _coolTimeWaiter;
    bool _isSkillPlaying;
    /// <summary>
    /// A number and not a flag, so that causes may overlap: +1, +1, -1 leaves 1, and the trigger
    /// stays invalid until the last one is taken back.
    /// </summary>
    int _invalidateCount;

    public BattleTriggerModel(BattleCharacterModelBase owner, TriggerSkillType type, ITriggerSkillMaster master)
    {
        _owner = owner;
        Type = type;
        _master = master;

        // The shared counter is made first and so stands at index 0. With a master count of 3 and
        // conditions asking 0 and 2 the list is [3, 2]: the first condition feeds the shared
        // counter, the second its own. Without a shared counter a condition asking 0 gets one of
        // 1, so that it is not full from the start.
        var shared = master.ActivateCount == 0 ? null : AddCounter(master.ActivateCount);
        _conditionList = [.. master.Conditions.Select(condition => new BattleTriggerCondition(this, condition,
            condition.ActivateCount == 0 && shared != null ? shared : AddCounter(Math.Max(1, condition.ActivateCount))))];
    }

    public TriggerSkillType Type { get; }
    public IReadOnlyList<BattleTriggerCounter> CounterList => _counterList;
    /// <summary>Nothing counts while this is on.</summary>
    public ReadOnlyReactiveValue<bool> IsInvalid => _isInvalid;
    /// <summary>Fires the skill. Whoever hears it consumes or disposes what it is given.</summary>
    public Observable<Consumer> OnMeetConditions => _onMeetConditions;
    public Observable<Unit> OnReset => _onReset;
    public Observable<Unit> OnConsume => _onConsume;

    public void AddInvalidateCount(int add)
    {
        _invalidateCount += add;
        _isInvalid.Set(_invalidateCount > 0);
    }

    /// <summary>Starts counting anew, unless the skill is being used.</summary>
    public void Reset()
    {
        if (_isSkillPlaying) return;
        _onReset.OnNext(Unit.Default);
        ClearCounters();
        UpdateMeetConditions();
    }

    /// <summary>Takes up a count from an earlier battle.</summary>
    public void SetInitializeValue(uint value)
    {
        // Index 0 is the shared counter if there is one, else that of the first condition.
        _counterList[0].InternalCount = value;
        UpdateMeetConditions();
    }

    void UpdateMeetConditions()
    {
        if (_isSkillPlaying || _coolTimeWaiter != null || _owner.Status.IsDead || !_counterList.TrueForAll(static counter => counter.HasEnoughCount)) return;
        if (_provider.BattleTime.Value >= _coolTimeEnd)
        {
            // Set before publishing, because a listener may consume at once, and GoOn then lifts
            // it inside OnNext. Set afterwards, it would stay on and block the trigger.
            _isSkillPlaying = true;
            _onMeetConditions.OnNext(new(this));
            return;
        }
        _coolTimeWaiter = _provider.BattleTime.Changes.Where(now => now >= _coolTimeEnd).Take(1).Subscribe(_ =>
        {
            // Emptied first, else the guard of the next call would return at once. That call looks
            // at counts and owner again, since a Reset or a death may have come during the wait.
            _coolTimeWaiter = null;
            UpdateMeetConditions();
        }).AddTo(_provider.Disposable);
    }

    void OnSuccess()
    {
        // Told before the counters are cleared, so listeners still find the counts.
        _onConsume.OnNext(Unit.Default);
        ClearCounters();
        GoOn(_master.CoolTimeSec);
    }

    void OnFailed()
    {
        if (!_owner.Status.IsDead) Log.Error($"Trigger Invoke Failed. [{_master.DebugInfo}]"); // who falls before his turn has not failed
        // The counters stay full, so a failure at battle time 12 lets the skill fire again from
        // 12.5 on, if the owner lives.
        GoOn(RetrySpan);
    }

    void GoOn(float coolTime)
    {
        _coolTimeEnd = _provider.BattleTime.Value + coolTime;
        _isSkillPlaying = false;
        UpdateMeetConditions();
    }

    void ClearCounters()
    {
        foreach (var counter in _counterList) counter.InternalCount = 0;
        foreach (var condition in _conditionList) condition.Reset();
    }

    BattleTriggerCounter AddCounter(uint activateCount)
    {
        var counter = new BattleTriggerCounter(activateCount);
        _counterList.Add(counter);
        return counter;
    }

    public sealed class BattleTriggerCounter(uint activateCount)
    {
        readonly ReactiveValue<uint> _viewValue = new();

        public uint ActivateCount => activateCount;
        public bool HasEnoughCount => InternalCount >= activateCount;
        /// <summary>Never more than the trigger needs.</summary>
        public ReadOnlyReactiveValue<uint> ViewValue => _viewValue;

        internal uint InternalCount
        {
            get;
            set
            {
                field = value;
                // With a need of 3 and a count of 5 the view shows 3, while InternalCount keeps 5.
                _viewValue.Set(Math.Min(value, activateCount));
            }
        }
    }

    /// <summary>One firing. Disposed without having been consumed, it has failed and comes again.</summary>
    public sealed class Consumer : IDisposable
    {
        BattleTriggerModel? _model;

        internal Consumer(BattleTriggerModel model) => _model = model;

        public void Consume() => Take()?.OnSuccess();
        public void Dispose() => Take()?.OnFailed();

        BattleTriggerModel? Take()
        {
            // The model is given away once: a Dispose after Consume finds null and does nothing,
            // so a using block fits. After the provider is destroyed neither call has an effect.
            var model = _model;
            _model = null;
            return model?._provider.IsDestroyed == false ? model : null;
        }
    }
}
