namespace Framework.Utility;

/// <summary>
/// Several parties ask for a value, each for as long as its scope lives. The newest scope wins or,
/// with a comparison, the greatest value.
/// </summary>
public class ScopedData<T>(Comparison<T>? comparison = null)
{
    readonly List<Scope> _scopes = [];
    readonly ReactiveValue<T> _current = new();
    readonly Comparison<Scope>? _comparison = comparison == null ? null : (a, b) => comparison(a.Data, b.Data);

    public ReadOnlyReactiveValue<T> Current => _current;

    public IEnumerable<T> All => _scopes.Select(static x => x.Data);

    public IDisposable CreateScope(T data)
    {
        var scope = new Scope(this, data);
        _scopes.Add(scope);
        if (_comparison != null) _scopes.Sort(_comparison);
        UpdateActiveScope();
        return scope;
    }

    void UpdateActiveScope() => _current.Set(_scopes.Count > 0 ? _scopes[^1].Data : default!);

    public sealed class Scope(ScopedData<T> parent, T data) : IDisposable
    {
        readonly ScopedData<T> _parent = parent;
        public T Data { get; } = data;

        public void Dispose()
        {
            _parent._scopes.Remove(this);
            _parent.UpdateActiveScope();
        }
    }
}
