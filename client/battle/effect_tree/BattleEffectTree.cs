namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>A step of an effect tree. It ends when the next one may begin; what plays on is told to the action.</summary>
public interface IBattleViewEffect
{
    Task PlayAsync(BattleEffectOptions options, CancellationToken ct);
}

/// <summary>One effect of an action: a thing that is seen, and what happens to it and around it, step by step.</summary>
public sealed class BattleEffectTree : DataAsset
{
    /// <summary>Which layer of the stage the effect lies on.</summary>
    public enum SortingOrderSetting
    {
        /// <summary>That of the effect which has started this one, or else of the acting figure.</summary>
        Parent = 0,
        Owner = 1,
        WholeFront = 30,
        WholeBehind = 31,
        SpotlightCoverFront = 40,
    }

    /// <summary>None: the tree shows nothing of its own.</summary>
    readonly BattleRetainEffectDefine? _effectDefine;
    readonly IRetainEffectSetting? _overrideSetting;

    /// <summary>What it faces when it comes up.</summary>
    readonly IBattleViewEffectTargetPosition? _directionTarget;
    readonly SortingOrderSetting _sortingOrder = SortingOrderSetting.Parent;
    readonly IBattleViewEffect?[] _effects = [];

    /// <summary>For those who edit it.</summary>
    [Live] public bool IsLocked { get; set; }

    public async Task PlayAsync(
        BattleActionViewModel actionViewModel, BattleActionTarget? target, IBattleViewEffectSpawnPoint? spawnPoint, IBattlePooledEffectOwner? parent,
            float scale, CancellationToken ct)
    {
        var owner = actionViewModel.Animator.View;
        var place = spawnPoint?.GetFieldPosition(actionViewModel, target) ?? Vector3.Zero;
        var args = new BattlePooledEffectArgs(parent ?? owner, actionViewModel, new(null, GetSortingOrder(owner, parent), place), null, scale);
        var view = BattleSceneView.Manager!.PooledEffect.CreateRetainEffect(args, _effectDefine, _overrideSetting);
        var options = new BattleEffectOptions(Name, actionViewModel, view, target);
        var isFinished = false;
        try
        {
            if (_directionTarget != null) view.SetDirectionTo(_directionTarget.CalcTargetLocalPosition(options));
            foreach (var effect in _effects)
            {
                if (effect == null)
                {
                    Debug.LogError("EffectTreeの設定が外れています:" + options.DebugInfo);
                    return;
                }
                await effect.PlayAsync(options, ct);
            }
            isFinished = true;
            await view.StopAsync(ct);
        }
        finally
        {
            foreach (var results in options.WaitingResults) BattleCharacterAnimationHelper.DoEffect(options, results);
            options.OnEnd();
            if (!isFinished && view) view.StopAsync(default).Forget();
        }
    }

    /// <summary>Just behind the effects that play once on the same layer.</summary>
    int GetSortingOrder(BattleCharacterView owner, IBattlePooledEffectOwner? parent) => _sortingOrder switch
    {
        SortingOrderSetting.Parent => (parent ?? owner).SortingOrder,
        SortingOrderSetting.Owner => owner.SortingOrder,
        SortingOrderSetting.WholeFront => BattleSortingOrder.WholeFront - 1,
        SortingOrderSetting.WholeBehind => BattleSortingOrder.WholeBehind - 1,
        SortingOrderSetting.SpotlightCoverFront => BattleSortingOrder.SpotlightCoverFront - 1,
        _ => -1,
    };
}

/// <summary>What the steps of one playing tree share.</summary>
public sealed class BattleEffectOptions(string treeName, BattleActionViewModel action, BattleRetainEffectView view, BattleActionTarget? target)
{
    readonly string _treeName = treeName;

    /// <summary>Taken from the action, and not shown yet.</summary>
    public List<List<BattleActionIndividualData>> WaitingResults { get; } = [];
    public BattleActionViewModel Action { get; } = action;

    /// <summary>The tree's own effect, which steps move and turn.</summary>
    public BattleRetainEffectView EffectView { get; } = view;
    public BattleActionTarget? Target { get; } = target;

    /// <summary>Called once, when the tree ends.</summary>
    public event Action? OnEndEffect;

    public string DebugInfo => $"{Action.DebugInfo}\n => {_treeName}:{Target}";

    public BattlePooledEffectArgs MakeEffectArgs(Vector3? direction, BattlePooledEffectEmitSetting emitSetting) =>
        new(EffectView, Action, emitSetting, direction, 1);

    public void OnEnd()
    {
        var callbacks = OnEndEffect;
        OnEndEffect = null;
        callbacks?.Invoke();
    }
}
