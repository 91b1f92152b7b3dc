namespace Kelm.Core.Utility;

/// <summary>Hands out its objects always in the same order and takes them all back at once.</summary>
public class OrderedPool<T>(Func<T> createFunc, Action<T>? onGet = null, Action<T>? onReturn = null)
{
    readonly Func<T> _createFunc = createFunc;
    readonly Action<T>? _onGet = onGet;
    readonly Action<T>? _onReturn = onReturn;
    readonly List<T> _list = [];
    int _nextIndex;

    public T Get()
    {
        if (_nextIndex == _list.Count) _list.Add(_createFunc());
        var next = _list[_nextIndex++];
        _onGet?.Invoke(next);
        return next;
    }

    public void ReturnAll()
    {
        if (_onReturn != null) _list.ForEach(_onReturn);
        _nextIndex = 0;
    }

    /// <summary>What was handed out since the last <see cref="ReturnAll"/>.</summary>
    public IEnumerable<T> GetActiveObjects() => _list.Take(_nextIndex);

    public IReadOnlyList<T> GetAllObjects() => _list;
}
