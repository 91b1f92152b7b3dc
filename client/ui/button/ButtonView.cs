using Kelm.Sound;
using Kelm.UIParts.ToolTip;

namespace Kelm.UIParts.Button;

/// <summary>
/// The one button of the game: a click with its sound, a long hold, drags, a tooltip while it is held, and a look that follows
/// its state. What is never asked for costs nothing.
/// </summary>
public partial class ButtonView : Component
{
    ClickButton _button = null!;
    IToolTipView? _toolTipView;
    LongHoldButtonController? _longHold;
    DragButtonController? _drag;
    PointerButtonController? _pointer;
    bool _isSelected, _viewSettingsChecked;
    ButtonViewSettings? _viewSettings;
    CompositeDisposable _toolTipDisposable = new();

    public static ButtonView AddTo(SceneObject target)
    {
        var view = target.AddComponent<ButtonView>();
        view._button = target.GetOrAddComponent<ClickButton>();
        return view;
    }

    public bool IsTarget(ClickButton button) => _button == button;

    public bool Interactable
    {
        get => _button.IsInteractable;
        set
        {
            _button.IsInteractable = value;
            UpdateView();
        }
    }

    public void SetSelected(bool isSelected)
    {
        _isSelected = _button.IsSelected = isSelected;
        UpdateView();
    }

    /// <summary>Brings the look in line with the state.</summary>
    public void UpdateView()
    {
        if (!_viewSettingsChecked) (_viewSettingsChecked, _viewSettings) = (true, GetComponent<ButtonViewSettings>());
        _viewSettings.OrNull()?.Apply(_button.IsInteractable, _isSelected);
    }

    /// <summary>The click that only ends a long hold is none.</summary>
    public Observable<Unit> OnClick(SE? se = null) => _button.Clicked.Where(_ => _longHold is not { LastDownIsLongHold: true }).AddSE(se);

    /// <summary>Waits for the next click, at most as long as the button exists.</summary>
    public async Task OnClickAsync(SE? se = null, CancellationToken ct = default)
    {
        if (!ct.CanBeCanceled) ct = DestroyToken;
        ct.ThrowIfCancellationRequested();
        var click = new TaskCompletionSource();
        using (_button.Clicked.Subscribe(_ => click.TrySetResult(), _ => click.TrySetCanceled()))
        using (ct.Register(() => click.TrySetCanceled(ct)))
            await click.Task;
        if (se != SE.None) (se ?? SE.Default).Play();
    }

    public Observable<PointerEvent> OnLongHoldStart => GetLongHoldButtonController().OnLongHoldStart;
    public Observable<Unit> OnLongHoldRepeat => GetLongHoldButtonController().OnLongHoldRepeat;
    public Observable<Unit> OnLongHoldCompleted => GetLongHoldButtonController().OnLongHoldCompleted;

    /// <summary>For counters: a tap is one step, a hold is many, until the button is greyed.</summary>
    public Observable<Unit> OnLongHoldRepeatAndClick => OnLongHoldRepeat.Merge(OnClick()).Where(_ => Interactable);

    public Observable<PointerEvent> OnDrag => GetDragButtonController().OnDrag;
    public Observable<PointerEvent> OnDragStart => GetDragButtonController().OnDragStart;
    public Observable<PointerEvent> OnDragCompleted => GetDragButtonController().OnDragCompleted;

    public Observable<PointerEvent> OnPointerStart => GetPointerButtonController().OnPointer;
    public Observable<bool> OnPointerEnd => GetPointerButtonController().PointerState.Where(static x => !x);

    public void SetToolTip(string text) => SetToolTip(() => text);

    /// <summary>The text is asked for each time the tooltip appears.</summary>
    public void SetToolTip(Func<string?> textGetter) => SetToolTip(() => ToolTipView.Create(Object, textGetter));

    public void SetToolTip(Func<IToolTipView> factory)
    {
        RemoveToolTip();
        OnLongHoldStart.Subscribe(e => (_toolTipView ??= factory()).Show(e)).AddTo(_toolTipDisposable);
        OnLongHoldCompleted.Subscribe(_ => _toolTipView?.Hide()).AddTo(_toolTipDisposable);
    }

    public void RemoveToolTip()
    {
        _toolTipDisposable.Dispose();
        _toolTipDisposable = new();
        _toolTipDisposable.RegisterTo(DestroyToken);
    }

    public LongHoldButtonController GetLongHoldButtonController() => _longHold ??= new(_button);
    public DragButtonController GetDragButtonController() => _drag ??= new(_button);
    public PointerButtonController GetPointerButtonController() => _pointer ??= new(_button);
}
