namespace Vintrel.Input;

/// <summary>A switch that is on while anybody holds it. A temporary lift cancels the holds there are at that moment.</summary>
public class EnableCounter
{
    readonly Subject<Unit> _onEnabled = new();
    readonly Subject<Unit> _onDisabled = new();
    readonly HashSet<TempDisableObject> _tempDisableObjects = [];
    DisposeObject? _disposeObject;
    int _count;

    public bool Enabled { get; private set; }

    /// <summary>Fires before <see cref="Enabled"/> changes.</summary>
    public Observable<Unit> OnEnabled => _onEnabled;

    /// <summary>Fires before <see cref="Enabled"/> changes.</summary>
    public Observable<Unit> OnDisabled => _onDisabled;

    /// <summary>With a text, every change is logged behind it.</summary>
    public string? DebugHeader { get; set; }

    public void Enable()
    {
        _count++;
        Check();
    }

    public void Disable(int disableCount = 1)
    {
        _count -= disableCount;
        if (_count < 0)
        {
            if (DebugHeader != null) Log.Warning($"{DebugHeader} _count is Negative. {_count}");
            _count = 0;
        }
        Check();
    }

    public void ForceDisable() => Disable(_count);

    /// <summary>One hold for each call; each disposal of the handle, which all share, gives one back.</summary>
    public IDisposable EnableWithUsing()
    {
        Enable();
        return _disposeObject ??= new(this);
    }

    /// <summary>Off until the handle is disposed, as far as the holds of now are concerned.</summary>
    public IDisposable TempDisableWithUsing()
    {
        if (!Enabled) return Disposable.Empty;
        var lift = new TempDisableObject(this, EffectiveCount);
        _tempDisableObjects.Add(lift);
        Check();
        return lift;
    }

    int EffectiveCount => _count - _tempDisableObjects.Sum(static x => x.Count);

    void Check()
    {
        if (_count == 0) _tempDisableObjects.Clear();
        var effective = EffectiveCount;
        if (DebugHeader != null) Log.Info($"{DebugHeader} _count: {_count} _tempDisableCount: {_count - effective}");
        if (Enabled == effective > 0) return;
        (Enabled ? _onDisabled : _onEnabled).OnNext(Unit.Default);
        Enabled = !Enabled;
        if (DebugHeader != null) Log.Error($"{DebugHeader} {(Enabled ? "Enabled" : "Disabled")}. FrameCount: {Time.Frame}");
    }

    sealed class DisposeObject(EnableCounter parent) : IDisposable
    {
        public void Dispose() => parent.Disable();
    }

    sealed class TempDisableObject(EnableCounter parent, int count) : IDisposable
    {
        public int Count => count;

        public void Dispose()
        {
            if (parent._tempDisableObjects.Remove(this)) parent.Check();
        }
    }
}
