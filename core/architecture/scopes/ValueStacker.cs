/*
 * Holds one changeable value for each living scope and sends the whole set to subscribers when a
 * scope's Property changes or a scope is disposed. The order comes from ScopedData, which without
 * a comparison keeps scopes as they were added.
 */
namespace Framework.Utility;

/// <summary>Scopes whose values may change while they live. Every change tells all values, oldest scope first.</summary>
public class ValueStacker<T>
{
    readonly ScopedData<Scope> _list = new();
    readonly Subject<IEnumerable<T>> _onUpdateSubject = new();

    public Observable<IEnumerable<T>> OnUpdate => _onUpdateSubject;

    public Scope CreateScope(T defValue) => new(this, defValue);

    /// <summary>
    /// The sequence is read lazily from the living scopes, so a subscriber who needs these values
    /// later must copy them.
    /// </summary>
    void SendUpdate() => _onUpdateSubject.OnNext(_list.All.Select(static x => x.Property.Value));

    public sealed class Scope : IDisposable
    {
        readonly ValueStacker<T> _parent;
        readonly IDisposable _scopeDisposable;
        readonly IDisposable _subscribeDisposable;

        public readonly ReactiveValue<T> Property;

        internal Scope(ValueStacker<T> parent, T defaultValue)
        {
            Property = new(defaultValue);
            _parent = parent;
            // Property is set before this, since SendUpdate reads it from every listed scope.
            _scopeDisposable = parent._list.CreateScope(this);
            _subscribeDisposable = Property.Subscribe(_ => parent.SendUpdate());
        }

        public void Dispose()
        {
            _subscribeDisposable.Dispose();
            Property.Dispose();
            _scopeDisposable.Dispose();
            // Sent last, when the scope has left the list: with 0.5 and 2 alive, disposing the
            // first sends only 2.
            _parent.SendUpdate();
        }
    }
}
