namespace Engine;

/// <summary>
/// Can be tapped. Its image changes with its state when there are pictures for it (see <see cref="Sprite.InState"/>), and
/// what stands on the button follows the padding of the picture down and up again.
/// </summary>
public sealed class ClickButton : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    const float DownSeconds = 0.07f, UpSeconds = 0.14f;

    readonly Observable<Unit> _clicked;
    Subject<Unit> _listeners = new();
    bool _isInteractable = true, _isSelected, _isHeld;
    Sprite? _resting, _pressed;
    Tween? _motion;
    double _pressedAt;
    float _sunk;

    public ClickButton() => _clicked = Observable.Defer(() => _listeners);

    /// <summary>The picture that shows the state. Without one it is the object's own.</summary>
    public Image? StateImage { get; set; }

    public Observable<Unit> Clicked => _clicked;

    /// <summary>Whether taps count.</summary>
    public bool IsInteractable { get => _isInteractable; set => Set(ref _isInteractable, value); }

    /// <summary>Only a look.</summary>
    public bool IsSelected { get => _isSelected; set => Set(ref _isSelected, value); }

    /// <summary>Tells the listeners as a tap would.</summary>
    public void Click() => _listeners.OnNext(Unit.Default);

    /// <summary>Whoever listened so far hears no more clicks.</summary>
    public void RemoveListeners() => _listeners = new();

    public void OnPointerDown(PointerEvent e)
    {
        _isHeld = true;
        Sink();
    }

    public void OnPointerUp(PointerEvent e)
    {
        _isHeld = false;
        Rise();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (_isInteractable && Hits.IsInteractable(this)) Click();
    }

    public void OnPointerEnter(PointerEvent e)
    {
        if (_isHeld) Sink();
    }

    public void OnPointerExit(PointerEvent e)
    {
        if (_isHeld) Rise();
    }

    protected override void OnCreated()
    {
        if (!_isInteractable || _isSelected) ShowState();
    }

    protected override void OnDisabled()
    {
        _isHeld = false;
        _motion?.Kill();
        Release();
        Shift(0);
    }

    protected override void OnDestroyed() => _listeners.Dispose();

    Image? Picture => StateImage.OrNull() ?? GetComponent<Image>();

    void Set(ref bool field, bool value)
    {
        if (field == value) return;
        field = value;
        if (Object == null) return;
        Release();
        ShowState();
    }

    void ShowState()
    {
        if (Picture is { Sprite: { } sprite } picture) picture.Sprite = sprite.InState(!_isInteractable ? "disabled" : _isSelected ? "selected" : "normal");
    }

    void Sink()
    {
        if (!_isInteractable || !Hits.IsInteractable(this)) return;
        _motion?.Kill();
        Release();
        if (Picture is not { Sprite: { } resting } picture) return;
        (_resting, _pressed, _pressedAt) = (resting, resting.InState("pressed"), Time.UnscaledNow);
        picture.Sprite = _pressed;
        var depth = (_pressed.Padding.Top - _resting.Padding.Top + _resting.Padding.Bottom - _pressed.Padding.Bottom) / 2;
        _motion = Tween.To(() => _sunk, Shift, depth, DownSeconds).Unscaled().LinkTo(this);
    }

    /// <summary>Also a tap that is shorter than a frame is seen.</summary>
    void Rise()
    {
        if (_pressed is null) return;
        _motion?.Kill();
        var rest = (float)(_pressedAt + DownSeconds - Time.UnscaledNow);
        if (rest <= 0) Release();
        _motion = Tween.To(() => _sunk, Shift, 0, UpSeconds).With(Ease.OutBack).After(rest).OnStart(Release).Unscaled().LinkTo(this);
    }

    void Release()
    {
        if (_pressed is not null && Picture is { } picture && picture.Sprite == _pressed) picture.Sprite = _resting;
        _pressed = _resting = null;
    }

    void Shift(float sunk)
    {
        if (sunk == _sunk) return;
        foreach (var child in Transform.Children)
            if (child is UiRect rect) rect.AnchoredPosition += new Vector2(0, _sunk - sunk);
        _sunk = sunk;
    }
}
