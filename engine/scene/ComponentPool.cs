using R3;

namespace Engine;

/// <summary>Clones of a template, used again and again: whoever has been idle the longest comes first.</summary>
public class ComponentPool<T>(T template, Transform? parent = null) : IDisposable where T : Component
{
    readonly Queue<T> _idle = [];
    IDisposable? _shrinkTimer;
    bool _isDisposed;

    /// <summary>An idle instance, or a new one. Fails once the pool is disposed.</summary>
    public T Rent()
    {
        ObjectDisposedException.ThrowIf(_isDisposed, this);
        T? instance = null;
        while (_idle.Count > 0 && instance == null) instance = _idle.Dequeue(); // somebody may have destroyed it
        if (instance == null) instance = template.Clone(parent ?? template.Transform.Parent);
        OnRent(instance);
        return instance;
    }

    public void Return(T instance)
    {
        OnReturn(instance);
        if (_isDisposed) instance.Object.Destroy();
        else _idle.Enqueue(instance);
    }

    /// <summary>Destroys idle instances again and again, down to a share of them.</summary>
    public void StartShrinkTimer(TimeSpan interval, float keptShare, int keptAtLeast)
    {
        _shrinkTimer?.Dispose();
        _shrinkTimer = Observable.Interval(interval).Subscribe(_ => Shrink(Math.Max(keptAtLeast, (int)(_idle.Count * keptShare))));
    }

    public void Dispose()
    {
        _isDisposed = true;
        _shrinkTimer?.Dispose();
        Shrink(0);
        GC.SuppressFinalize(this);
    }

    /// <summary>Makes an instance ready for its next use. Unless a pool says otherwise, it is switched on.</summary>
    protected virtual void OnRent(T instance) => instance.Object.IsOn = true;

    /// <summary>Puts an instance away. Unless a pool says otherwise, it is switched off.</summary>
    protected virtual void OnReturn(T instance) => instance.Object.IsOn = false;

    /// <summary>Idle instances, one a frame until there are so many.</summary>
    protected async Task PreloadAsync(int count, CancellationToken token)
    {
        while (_idle.Count < count && !_isDisposed)
        {
            Return(template.Clone(parent ?? template.Transform.Parent));
            await Wait.NextFrame(token);
        }
    }

    void Shrink(int kept)
    {
        while (_idle.Count > kept) _idle.Dequeue().Object.Destroy();
    }
}
