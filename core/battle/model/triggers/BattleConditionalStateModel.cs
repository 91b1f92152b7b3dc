namespace Kelm.Scene.Battle.Model;

/// <summary>Keeps a state on characters for as long as a condition is met.</summary>
public sealed class BattleConditionalStateModel : IDisposable
{
    readonly CompositeDisposable _disposable = [];
    readonly IBattleConditionalState _master;
    readonly BattleSkillContext _context;

    public BattleConditionalStateModel(BattleCharacterModelBase owner, IBattleConditionalState master)
    {
        _master = master;
        _context = new(owner, BattleActionType.Passive, actionLevel: 0, skill: null);
        var filter = new BattleActionTargetFilter(owner, master.TargetFilterId);
        // The monitor comes first: it has counted a new character before that can receive the state.
        var monitor = new BattleConditionMonitorModel(owner, master.Condition).AddTo(_disposable);
        if (monitor.MeetCondition is { } meetCondition)
            Internal.Provider.CharaManager.OnAddCharacter.Where(chara => !chara.Status.IsDead && filter.IsTarget(chara))
                .Subscribe(chara => KeepState(chara.Status, meetCondition)).AddTo(_disposable);
    }

    /// <summary>States that have been granted stay.</summary>
    public void Dispose() => _disposable.Dispose();

    void KeepState(BattleCharacterStatusModel receiver, Observable<bool> meetCondition)
    {
        BattleCharacterStatusModel.StateModel? granted = null;
        meetCondition.Subscribe(isMet =>
        {
            granted?.End();
            granted = isMet && !receiver.IsDead
                ? receiver.GrantBattleState(_master.State, BattleConstants.TimeAsEternal, 1, BattleStateFlag.KeepOnWaveChange, _master.EffectValue, _context)
                : null;
        }).AddTo(_disposable);
    }
}
