namespace Kelm.Scene.Battle.View;

/// <summary>Copies of one template. Idle ones lie below the node of all effects, whatever they hung on before.</summary>
public abstract class BattleEffectPoolBase<TPooledObject> : ComponentPool<TPooledObject> where TPooledObject : Component
{
    static readonly float[] s_rehearsed = [0.03f, 0.5f, 0.98f];

    readonly Transform _parent;

    protected BattleEffectPoolBase(Transform parent, TPooledObject template, int preloadCount) : base(template, parent)
    {
        _parent = parent;
        parent.DestroyToken.Register(Dispose);
        if (preloadCount > 0) PreloadAsync(preloadCount, parent.DestroyToken).Forget();
    }

    /// <summary>Draws one as it comes, stays and goes, so that no frame waits for the first real one. Only while the stage is covered.</summary>
    /// <param name="show">Gets the moment, from 0 to 1.</param>
    protected async Task RehearseAsync(Vector3 position, Action<TPooledObject, float> show)
    {
        var view = Rent();
        view.Transform.LocalPosition = position;
        try
        {
            foreach (var moment in s_rehearsed)
            {
                show(view, moment);
                await Wait.NextFrame(_parent.DestroyToken);
            }
        }
        finally
        {
            if (view) Return(view);
        }
    }

    protected override void OnReturn(TPooledObject instance)
    {
        if (_parent && !ReferenceEquals(instance.Transform.Parent, _parent)) instance.Transform.SetParent(_parent);
        base.OnReturn(instance);
    }
}

/// <summary>Effects that play once. Of two at one place and time only the first is shown.</summary>
public sealed class BattleOneShotEffectPool(Transform parent, BattleOneShotEffectView template)
    : BattleEffectPoolBase<BattleOneShotEffectView>(parent, template, 0)
{
    readonly BattleEffectDuplicateChecker _duplicateChecker = new();

    public async Task EmitAsync(BattlePooledEffectArgs args)
    {
        if (_duplicateChecker.IsDuplicate(args.EmitSetting.LocalPosition)) return;
        _duplicateChecker.Register(args.EmitSetting.LocalPosition);
        var (view, parent) = (Rent(), args.EmitSetting.Parent);
        if (parent != null) parent.EffectCount++;
        try { await view.EmitAsync(args); }
        finally
        {
            if (parent != null) parent.EffectCount--;
            if (view) Return(view);
        }
    }
}

/// <summary>Effects that play until they are stopped, and then come back by themselves.</summary>
public sealed class BattleRetainEffectPool(Transform parent, BattleRetainEffectView template)
    : BattleEffectPoolBase<BattleRetainEffectView>(parent, template, 0)
{
    public BattleRetainEffectView Create(BattlePooledEffectArgs args, IRetainEffectSetting? effectSetting)
    {
        var view = Rent();
        view.Play(args, effectSetting);
        return view;
    }

    protected override void OnRent(BattleRetainEffectView instance)
    {
        base.OnRent(instance);
        instance.Pool = this;
    }

    protected override void OnReturn(BattleRetainEffectView instance)
    {
        base.OnReturn(instance);
        instance.Transform.LocalRotation = Quaternion.Identity;
    }
}

/// <summary>Knows where one kind of effect has just been shown.</summary>
public sealed class BattleEffectDuplicateChecker
{
    public const float KeepDistance = 10;

    /// <summary>Seconds.</summary>
    public const float KeepDuration = 0.2f;
    public const int CleanupThreshold = 10;

    readonly List<(double EndTime, Vector3 Position)> _checkList = new(CleanupThreshold);

    public void Register(Vector3 position) => _checkList.Add((Time.Now + KeepDuration, position));

    public bool IsDuplicate(Vector3 position)
    {
        var expired = 0;
        var isFound = false;
        foreach (var (endTime, other) in _checkList)
            if (endTime < Time.Now) expired++;
            else if (Vector3.DistanceSquared(other, position) < KeepDistance * KeepDistance)
            {
                isFound = true;
                break;
            }
        if (expired > CleanupThreshold) _checkList.RemoveRange(0, expired - 1);
        return isFound;
    }
}
