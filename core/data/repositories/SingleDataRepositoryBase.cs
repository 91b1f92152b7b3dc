namespace Kelm.Repository;

/// <summary>Holds one record of the player's state.</summary>
public interface ISingleDataRepository<TValue> where TValue : class
{
    /// <summary>Null until the server has sent it, which the login does.</summary>
    TValue Get();

    /// <summary>Replaces the whole record. Null changes nothing.</summary>
    void Update(TValue? value);

    Observable<TValue> OnUpdate { get; }
}

public abstract class SingleDataRepositoryBase<TValue> : ISingleDataRepository<TValue> where TValue : class
{
    readonly Subject<TValue> _onUpdate = new();
    TValue _value = null!;

    public Observable<TValue> OnUpdate => _onUpdate;

    public TValue Get() => _value;

    public void Update(TValue? value)
    {
        if (value == null) return;
        _value = value;
        _onUpdate.OnNext(value);
    }
}
