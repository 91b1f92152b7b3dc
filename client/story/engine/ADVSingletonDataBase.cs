namespace Vintrel.ADV;

/// <summary>Data that all stories share, and a copy in their place that one story may change.</summary>
public abstract class ADVSingletonDataBase<T> : IDisposable where T : ADVSingletonDataBase<T>, new()
{
    static T? _instance;
    static T? _temp;

    public static T Instance => _temp ?? (_instance ??= new());

    /// <summary>From now on everybody gets the copy, until it is disposed.</summary>
    public static T CreateTemp()
    {
        if (_temp != null)
        {
            ADVDebugLog.LogError("Tempデータが既に存在します。");
            return _temp;
        }
        var main = Instance;
        _temp = new();
        _temp.CopyFrom(main);
        return _temp;
    }

    public virtual void Dispose() => _temp = null;

    protected abstract void CopyFrom(T copyBase);
}
