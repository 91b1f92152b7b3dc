namespace Kelm.Scene.Battle.Model;

/// <summary>On while the character holds at least one state of the type, and nobody has released it for a while.</summary>
public abstract class BattleCharacterToggleStateBase() : BattleObservedValue<bool>(false), IBattleCharacterState
{
    readonly Subject<(bool IsOn, int Count)> _onToggle = new();
    int _counter;
    int _tmpRelease;

    /// <summary>Every state that comes or goes, with the number there is then.</summary>
    public Observable<(bool IsOn, int Count)> OnToggleCount => _onToggle;

    public virtual void Initialize(BattleCharacterStatusModel statusModel, BattleProvider provider) { }

    public void OnUpdate(BattleCharacterStatusModel.SpecialState stateData, UpdateStateType updateStateType)
    {
        if (updateStateType is UpdateStateType.Start or UpdateStateType.End) ToggleCount(updateStateType == UpdateStateType.Start);
    }

    public void ToggleCount(bool isOn)
    {
        _counter += isOn ? 1 : -1;
        Update();
        _onToggle.OnNext((isOn, _counter));
    }

    /// <summary>Off until the result is disposed.</summary>
    public TmpReleaseDisposable TempRelease() => new(this);

    protected void TempReleaseToggle(bool value)
    {
        _tmpRelease += value ? 1 : -1;
        Update();
    }

    protected void RestWhileFrozen(BattleCharacterStatusModel statusModel, BattleProvider provider) =>
        statusModel.Freeze.Changes.Subscribe(TempReleaseToggle).AddTo(provider.Disposable);

    void Update() => Current.Set(_counter > 0 && _tmpRelease == 0);

    public sealed class TmpReleaseDisposable : IDisposable
    {
        BattleCharacterToggleStateBase? _state;

        internal TmpReleaseDisposable(BattleCharacterToggleStateBase state)
        {
            _state = state;
            state.TempReleaseToggle(true);
        }

        public void Dispose()
        {
            var state = _state;
            _state = null;
            state?.TempReleaseToggle(false);
        }
    }
}

public sealed class BattleCharacterStateToggle : BattleCharacterToggleStateBase;

/// <summary>Draws attacks. Nobody frozen can provoke.</summary>
public sealed class BattleCharacterStateProvocation : BattleCharacterToggleStateBase
{
    public override void Initialize(BattleCharacterStatusModel statusModel, BattleProvider provider) => RestWhileFrozen(statusModel, provider);
}

/// <summary>Takes whole attacks for the others, unless its holder is frozen.</summary>
public sealed class BattleCharacterStateWholeBarrier : BattleCharacterToggleStateBase
{
    readonly ReactiveValue<bool> _isHitting = new();

    public ReadOnlyReactiveValue<bool> IsHitting => _isHitting;

    public override void Initialize(BattleCharacterStatusModel statusModel, BattleProvider provider) => RestWhileFrozen(statusModel, provider);

    /// <summary>The barrier is being hit until the result is disposed. Null when it is down or being hit already.</summary>
    public IDisposable? HitWithUsing()
    {
        if (!Value || _isHitting.Value) return null;
        _isHitting.Set(true);
        return Disposable.Create(() => _isHitting.Set(false));
    }
}
