namespace Kelm.Scene.Battle.ViewModel;

/// <summary>What the views of one character may switch for each other.</summary>
public sealed class BattleCharacterViewFlags
{
    /// <summary>States come and go without an effect.</summary>
    public bool IsHideStateEffect { get; set; }
}

/// <summary>
/// Where the rules, the figure and the display of one character meet. The HP shown here follow what is seen, not what the
/// rules have computed already.
/// </summary>
public abstract class BattleCharacterViewModelBase : IBattleCharacterViewModel
{
    readonly Dictionary<object, Delegate> _animations = [];
    readonly ReactiveValue<int> _hp;
    readonly CompositeDisposable _disposable = [];
    int _lastInvokedHpActionResultId;
    int _lastInvokedHpActionResultHp;

    protected BattleCharacterViewModelBase(IBattleCharacterModel model)
    {
        Model = model;
        _hp = new(Status.Hp);
        Status.OnExceptionalHpChange.Subscribe(growth => _hp.Set(_hp.Value + growth)).AddTo(_disposable);
    }

    public IBattleCharacterModel Model { get; }
    public ReadOnlyReactiveValue<int> Hp => _hp;
    public virtual Color EffectColor => Color.White;
    public abstract string PrefabPath { get; }

    public BattleCharacterViewFlags Flags { get; } = new();
    public bool IsDeadAnimationDisplayed { get; set; }

    public BattleCharacterStatusModel Status => Model.Status;
    public BattleAttribute Attribute => Model.Attribute;
    public bool IsLeftward => Model.Team == BattleTeam.Player;

    /// <summary>A ghost King: what was staged for the other side is played mirrored.</summary>
    public bool IsFlipMode => Model.IsGhostKing();

    /// <summary>Only when the last HP have gone on the screen too.</summary>
    public bool IsDead => Status.IsDead && _hp.Value < 1;

    /// <summary>What nobody can play takes a frame.</summary>
    public Task AnimationAsync<T>(BattleCharacterAnimationType.Define<T> type, T data, CancellationToken token)
    {
        if (typeof(T) == typeof(BattleCharacterSkillResult)) BattleDebug.OnSkillStart();
        return _animations.TryGetValue(type, out var function) ? ((IBattleCharacterViewModel.AnimationFunc<T>)function)(data, token) : Wait.NextFrame(token);
    }

    /// <summary>Takes the place of an earlier function.</summary>
    public void RegisterAnimationFunc<T>(BattleCharacterAnimationType.Define<T> type, IBattleCharacterViewModel.AnimationFunc<T> function) =>
        _animations[type] = function;

    /// <summary>The damage is seen now.</summary>
    public void OnDamage(BattleDamageData damage) => ShowHp(damage, damage.ResultHp, _hp.Value - Math.Min(damage.Value, _hp.Value));

    /// <summary>The recovery is seen now.</summary>
    public void OnRecovery(BattleRecoverData recovery) => ShowHp(recovery, recovery.ResultHp, Math.Min(_hp.Value + recovery.Value, Status.MaxHp));

    /// <summary>The character has left the stage.</summary>
    public virtual void OnRemoved() => _disposable.Dispose();

    /// <summary>Results may be shown in another order than they came about. A late one never brings older HP back.</summary>
    void ShowHp(BattleActionResultDataBase data, int resultHp, int hp)
    {
        if (data.ResultId <= _lastInvokedHpActionResultId)
        {
            _hp.Set(_lastInvokedHpActionResultHp);
            return;
        }
        (_lastInvokedHpActionResultId, _lastInvokedHpActionResultHp) = (data.ResultId, resultHp);
        _hp.Set(hp);
    }
}

public static class BattleCharacterViewModelExtensions
{
    public static bool IsFreezing(this BattleCharacterViewModelBase viewModel) => !viewModel.IsDead && viewModel.Status.Freeze.Value;
}
