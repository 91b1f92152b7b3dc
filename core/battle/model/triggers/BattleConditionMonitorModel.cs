/*
 * Turns a condition on single characters into one yes or no for the group. A fitting character
 * gets its own ConditionWatcher when it is added, and the watchers share one counter that is
 * compared with the needed count. Dispose ends all the subscriptions made here.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>Watches whether enough characters meet a condition. The dead don't count.</summary>
public sealed class BattleConditionMonitorModel : IDisposable
{
    readonly CompositeDisposable _disposables = [];
    readonly BattleMonitoringConditionMaster _master;

    public BattleConditionMonitorModel(IBattleCharacterModel owner, BattleMonitoringConditionMaster master)
    {
        _master = master;
        // With no getter nothing is subscribed and MeetCondition stays null, which callers have to
        // check.
        if (GetConditionGetter() is not { } getCondition) return;

        var filter = new BattleActionTargetFilter(owner, master.TargetFilterId);
        var counter = new ReactiveValue<int>().AddTo(_disposables);
        // Whether a character is watched is decided once, when it is added.
        Internal.Provider.CharaManager.OnAddCharacter.Where(chara => !chara.Status.IsDead && filter.IsTarget(chara)).Subscribe(chara =>
        {
            var watcher = new ConditionWatcher(counter);
            // Death completes the stream, and the completion handler reports false, so a character
            // that met the condition leaves the count when it dies.
            getCondition(chara).TakeUntil(chara.Status.OnDead).Subscribe(watcher.OnNext, _ => watcher.OnNext(false)).AddTo(_disposables);
        }).AddTo(_disposables);
        // With a needed count of 2, going from 1 to 2 sends true, from 2 to 3 sends nothing, and
        // from 2 to 1 sends false.
        MeetCondition = counter.Select(count => count >= master.NeedCount).DistinctUntilChanged();
    }

    /// <summary>Tells every subscriber how it stands now, and then each change. Null when the condition asks for nothing that can be watched.</summary>
    public Observable<bool>? MeetCondition { get; }

    public void Dispose() => _disposables.Dispose();

    Func<BattleCharacterModelBase, Observable<bool>>? GetConditionGetter() => _master.VaueTarget switch
    {
        BattleMonitoringValueTarget.None => static chara => chara.Status.OnChangeHp.Select(static _ => true),
        BattleMonitoringValueTarget.HpRate => chara => chara.Status.OnChangeHp.Select(_ => IsInRange(chara.Status.HpRate)),
        BattleMonitoringValueTarget.StateCount => ToStateCondition,
        BattleMonitoringValueTarget.Tension => chara => chara.Status.Tension.Value.Select(tension => IsInRange(tension)),
        _ => null,
    };

    Observable<bool> ToStateCondition(BattleCharacterModelBase chara)
    {
        var classification = BattleStateClassificationMaster.Get(_master.TargetId);
        uint[] ids = [classification.Id];
        // The state updates the counters before it publishes, so the count read here already
        // includes the change.
        return chara.Status.OnUpdateState
            .Where(update => update.Type is UpdateStateType.Start or UpdateStateType.End && update.State.StateMaster.HasTargetClassification(ids))
            .Select(_ => IsInRange(chara.Status.GetActiveStateCount(classification)));
    }

    /// <summary>
    /// Both limits belong to the range.
    /// </summary>
    bool IsInRange(long value) => _master.ValueFrom <= value && value <= _master.ValueTo;

    /// <summary>Counts one character while it meets the condition.</summary>
    sealed class ConditionWatcher(ReactiveValue<int> counter)
    {
        bool _value;

        public void OnNext(bool value)
        {
            // Repeated values must not count twice: one character adds 1 at most, however often
            // its HP changes within the range.
            if (_value == value) return;
            _value = value;
            counter.Set(counter.Value + (value ? 1 : -1));
        }
    }
}
