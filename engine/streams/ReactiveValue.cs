
namespace Engine;

/// <summary>A value that tells its subscribers of every change. A new subscriber gets the current value first.</summary>
public abstract class ReadOnlyReactiveValue<T> : Observable<T>
{
    public abstract T Value { get; }

    /// <summary>Only the changes, without the value there is now.</summary>
    public abstract Observable<T> Changes { get; }
}

/// <summary>
/// Every subscriber has run before an assignment returns. A subscriber may assign again: the inner value then
/// reaches everybody and the older one is dropped, so that all end on the newest. An equal value is silent.
/// </summary>
public sealed class ReactiveValue<T> : ReadOnlyReactiveValue<T>, IDisposable
{
    readonly List<Subscription> _subscriptions = [];
    readonly IEqualityComparer<T> _comparer;
    T _value;
    int _version;
    int _emitting;
    bool _disposed;

    public ReactiveValue() : this(default!) { }

    public ReactiveValue(T value, IEqualityComparer<T>? comparer = null)
    {
        _value = value;
        _comparer = comparer ?? EqualityComparer<T>.Default;
    }

    public override T Value => _value;

    /// <summary>Assigns and tells everybody, unless the value is equal to the present one.</summary>
    public void Set(T value)
    {
        if (!_disposed && !_comparer.Equals(_value, value)) Resend(value);
    }

    /// <summary>Assigns and tells everybody, also of an equal value.</summary>
    public void Resend(T value)
    {
        if (_disposed) return;
        _value = value;
        var version = ++_version;
        _emitting++;
        try
        {
            for (var i = 0; i < _subscriptions.Count && version == _version; i++) _subscriptions[i].Deliver(version, value);
        }
        finally
        {
            if (--_emitting == 0) _subscriptions.RemoveAll(static s => s.Ended);
        }
    }

    /// <summary>Tells everybody the present value once more.</summary>
    public void Resend() => Resend(_value);

    public override Observable<T> Changes => new WithoutFirst(this);

    protected override IDisposable SubscribeCore(Observer<T> observer) => Subscribe(observer, withCurrent: true);

    IDisposable Subscribe(Observer<T> observer, bool withCurrent)
    {
        if (_disposed)
        {
            if (withCurrent) observer.OnNext(_value);
            observer.OnCompleted();
            return Disposable.Empty;
        }
        var subscription = new Subscription(this, observer, _version);
        _subscriptions.Add(subscription);
        if (withCurrent) observer.OnNext(_value);
        return subscription;
    }

    /// <summary>Ends all subscriptions. The last value can still be read.</summary>
    public void Dispose()
    {
        if (_disposed) return;
        _disposed = true;
        _version++;
        foreach (var subscription in _subscriptions.ToArray()) subscription.Complete();
        _subscriptions.Clear();
    }

    public override string? ToString() => _value?.ToString();

    sealed class Subscription(ReactiveValue<T> owner, Observer<T> observer, int seen) : IDisposable
    {
        int _seen = seen;
        public bool Ended { get; private set; }

        public void Deliver(int version, T value)
        {
            if (Ended || _seen == version) return;
            _seen = version;
            observer.OnNext(value);
        }

        public void Complete()
        {
            if (!Ended) observer.OnCompleted();
            Ended = true;
        }

        public void Dispose()
        {
            if (Ended) return;
            Ended = true;
            if (owner._emitting == 0) owner._subscriptions.Remove(this);
        }
    }

    sealed class WithoutFirst(ReactiveValue<T> owner) : Observable<T>
    {
        protected override IDisposable SubscribeCore(Observer<T> observer) => owner.Subscribe(observer, withCurrent: false);
    }
}
