namespace Engine;

/// <summary>
/// What pointers do with an object, as streams that end with it. Each one makes the object a handler of that event and of
/// no other; a begin of a drag is only heard where drags are.
/// </summary>
public static class PointerStreams
{
    public static Observable<PointerEvent> BeginDrags(this SceneObject o) => o.GetOrAddComponent<BeginDragStream>().Events;
    public static Observable<PointerEvent> Drags(this SceneObject o) => o.GetOrAddComponent<DragStream>().Events;
    public static Observable<PointerEvent> PointerUps(this SceneObject o) => o.GetOrAddComponent<PointerUpStream>().Events;
    public static Observable<PointerEvent> PointerEnters(this SceneObject o) => o.GetOrAddComponent<PointerEnterStream>().Events;
    public static Observable<PointerEvent> PointerExits(this SceneObject o) => o.GetOrAddComponent<PointerExitStream>().Events;

    /// <summary>The size of the object's rectangle whenever it has changed, before the frame is drawn.</summary>
    public static Observable<Vector2> Resizes(this SceneObject o) => o.GetOrAddComponent<ResizeStream>().Events;

    abstract class Stream<T> : Component
    {
        public readonly Subject<T> Events = new();
        protected override void OnDestroyed() => Events.Dispose();
    }

    sealed class BeginDragStream : Stream<PointerEvent>, IBeginDrag
    {
        public void OnBeginDrag(PointerEvent e) => Events.OnNext(e);
    }

    sealed class DragStream : Stream<PointerEvent>, IDrag
    {
        public void OnDrag(PointerEvent e) => Events.OnNext(e);
    }

    sealed class PointerUpStream : Stream<PointerEvent>, IPointerUp
    {
        public void OnPointerUp(PointerEvent e) => Events.OnNext(e);
    }

    sealed class PointerEnterStream : Stream<PointerEvent>, IPointerEnter
    {
        public void OnPointerEnter(PointerEvent e) => Events.OnNext(e);
    }

    sealed class PointerExitStream : Stream<PointerEvent>, IPointerExit
    {
        public void OnPointerExit(PointerEvent e) => Events.OnNext(e);
    }

    sealed class ResizeStream : Stream<Vector2>
    {
        protected override void OnRectChanged() => Events.OnNext(Rect.Size);
    }
}
