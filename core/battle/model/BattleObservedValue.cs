namespace Kelm.Scene.Battle.Model;

/// <summary>A value that everybody may read and follow, but only its own class changes.</summary>
public abstract class BattleObservedValue<T>(T value) : ReadOnlyReactiveValue<T>
{
    protected readonly ReactiveValue<T> Current = new(value);

    public override T Value => Current.Value;
    public override Observable<T> Changes => Current.Changes;

    protected override IDisposable SubscribeCore(Observer<T> observer) => Current.Subscribe(observer.Wrap());
}
