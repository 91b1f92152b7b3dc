namespace Kelm.Core.Effect;

public static class SimplePool
{
    /// <summary>Clones of a template. They are handed out switched off, so that they can be placed before they are seen.</summary>
    public sealed class Pool<T>(T prefab, Transform instanceRoot) : IDisposable where T : Component
    {
        readonly Queue<T> _idle = [];
        IDisposable? _shrinkTimer;
        bool _isDisposed;

        public T Rent()
        {
            ObjectDisposedException.ThrowIf(_isDisposed, this);
            while (_idle.TryDequeue(out var idle))
                if (idle) return idle;
            var instance = prefab.Clone(instanceRoot);
            instance.Object.IsOn = false;
            return instance;
        }

        public void Return(T instance)
        {
            instance.Object.IsOn = false;
            if (_isDisposed) instance.Object.Destroy();
            else if (instance) _idle.Enqueue(instance);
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
        }

        void Shrink(int kept)
        {
            while (_idle.Count > kept) _idle.Dequeue().Object.Destroy();
        }
    }
}
