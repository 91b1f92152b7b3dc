namespace Kelm.Presentation;

/// <summary>Stands beside a root canvas and puts it under the care of the <see cref="ManagedCanvasManager"/>, on the layer that the scene gave it.</summary>
public sealed class ManagedCanvasHolder : Component
{
    readonly Canvas _canvas = null!;
    IManagedCanvasData? _data;

    public ReadOnlyReactiveValue<CanvasSortOrder> CanvasSortOrder => GetOrRegister().CanvasSortOrder;
    public Observable<Unit> OnCanvasEnabled => GetOrRegister().OnCanvasEnabled;

    public void UpdateOrder(CanvasSortOrder order) => GetOrRegister().UpdateOrder(order);

    protected override void OnCreated() => GetOrRegister();

    protected override void OnDestroyed()
    {
        _data?.Dispose();
        _data = null;
    }

    IManagedCanvasData GetOrRegister()
    {
        if (_data != null) return _data;
        var order = (CanvasSortOrder)_canvas.Order;
        return _data = ManagedCanvasManager.Add(_canvas, order) ?? new Refused(order);
    }

    /// <summary>A canvas that nobody manages keeps the layer it has.</summary>
    sealed class Refused(CanvasSortOrder order) : IManagedCanvasData
    {
        public ReadOnlyReactiveValue<CanvasSortOrder> CanvasSortOrder { get; } = new ReactiveValue<CanvasSortOrder>(order);
        public Observable<Unit> OnCanvasEnabled => Observable.Empty<Unit>();
        public void UpdateOrder(CanvasSortOrder order) { }
        public void Dispose() { }
    }
}
