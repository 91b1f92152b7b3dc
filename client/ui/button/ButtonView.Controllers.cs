/*
 * Holds the three gesture helpers that ButtonView creates on first use, each turning raw pointer
 * events of one ClickButton into observables. The long hold helper passes on the streams of a
 * handler component, while the drag and pointer helpers subscribe to the button's events in their
 * constructors and keep their own state.
 */
namespace Kelm.UIParts.Button;

public partial class ButtonView
{
    public sealed class LongHoldButtonController(ClickButton button)
    {
        /// <summary>
        /// Reuses a handler already on the object, so its streams and LastDownIsLongHold are shared
        /// by whoever else uses it.
        /// </summary>
        readonly ButtonLongHoldStateHandler _handler = button.Object.GetOrAddComponent<ButtonLongHoldStateHandler>();

        public Observable<PointerEvent> OnLongHoldStart => _handler.OnLongHoldStart;
        public Observable<Unit> OnLongHoldRepeat => _handler.OnLongHoldRepeat;
        public Observable<Unit> OnLongHoldCompleted => _handler.OnLongHoldCompleted;
        public bool LastDownIsLongHold => _handler.LastDownIsLongHold;
    }

    public sealed class DragButtonController
    {
        const float DragDistance = 1;
        const float DragRepeatSec = 0.2f;

        readonly ReactiveValue<bool> _state = new();
        readonly Subject<PointerEvent> _onDrag = new();

        public DragButtonController(ClickButton button)
        {
            var repeats = new CompositeDisposable();
            button.Object.BeginDrags().Subscribe(e => FirstPointerPosition = e.Position);
            button.Object.Drags().Subscribe(e =>
            {
                LastPointerDown = e;
                // Measured from where the drag began, not from the previous step; a move of
                // exactly 1 does not count yet.
                if (Vector2.Distance(FirstPointerPosition, e.Position) <= DragDistance) return;
                _state.Set(true);
                // Each step past the distance adds a timer, first firing after 0.2 s. A tick sends
                // the LastPointerDown of that moment, so older timers also report the newest
                // position.
                Observable.Interval(TimeSpan.FromSeconds(DragRepeatSec)).Subscribe(_ => _onDrag.OnNext(LastPointerDown)).AddTo(repeats);
            });
            button.Object.PointerUps().Subscribe(_ =>
            {
                // Clear stops the timers but leaves the collection usable for the next drag, which
                // Dispose would not. It runs before the state changes, so no timer is left when
                // OnDragCompleted fires.
                repeats.Clear();
                _state.Set(false);
            });
            // Ends the timers if the button is destroyed in the middle of a drag.
            repeats.RegisterTo(button.DestroyToken);
        }

        public Vector2 FirstPointerPosition { get; private set; }

        /// <summary>The latest step of the drag.</summary>
        public PointerEvent LastPointerDown { get; private set; } = null!;

        public ReadOnlyReactiveValue<bool> DragState => _state;

        /// <summary>Once for every step of the finger, again and again until it is lifted.</summary>
        public Observable<PointerEvent> OnDrag => _onDrag;

        public Observable<PointerEvent> OnDragStart => _state.Where(static x => x).Select(_ => LastPointerDown);
        /// <summary>
        /// The state begins as false, and Skip(1) drops that first value so that it doesn't pass
        /// for a finished drag.
        /// </summary>
        public Observable<PointerEvent> OnDragCompleted => _state.Where(static x => !x).Skip(1).Select(_ => LastPointerDown);
    }

    public sealed class PointerButtonController
    {
        readonly ReactiveValue<bool> _pointerState = new();
        readonly Subject<PointerEvent> _onPointer = new();

        public PointerButtonController(ClickButton button)
        {
            button.Object.PointerEnters().Subscribe(e =>
            {
                // Set before the event goes out, so a listener of OnPointer already finds
                // PointerState true.
                _pointerState.Set(true);
                _onPointer.OnNext(e);
            });
            button.Object.PointerExits().Subscribe(_ => _pointerState.Set(false));
        }

        /// <summary>Whether the pointer is over the button.</summary>
        public ReadOnlyReactiveValue<bool> PointerState => _pointerState;
        public Observable<PointerEvent> OnPointer => _onPointer;
    }
}
