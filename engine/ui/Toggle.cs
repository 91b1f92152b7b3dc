/*
 * Holds a boolean that a tap flips, and shows it through sprite states and the anchors of an
 * optional knob. The IsOn setter lets SetSilently store and redraw before listeners hear of it, so
 * they already read the new state. While there is no object yet, only the fields change; OnCreated
 * then draws the result without a slide.
 */
namespace Engine;

/// <summary>Is on or off and changes with each tap; so does its image when there are pictures for both.</summary>
public sealed class Toggle : Component, IPointerClick
{
    const float SlideSeconds = 0.14f;

    readonly Subject<bool> _changed = new();
    bool _isOn, _isInteractable = true;

    /// <summary>Optional: slides from the left end of its parent to the right one.</summary>
    public UiRect? Knob { get; set; }

    public bool IsInteractable
    {
        get => _isInteractable;
        set
        {
            _isInteractable = value;
            if (Object != null) ShowState();
        }
    }

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value) return;
            SetSilently(value);
            _changed.OnNext(value);
        }
    }

    public Observable<bool> Changed => _changed;

    /// <summary>Nobody is told.</summary>
    public void SetSilently(bool isOn)
    {
        _isOn = isOn;
        if (Object == null) return;
        ShowState();
        Slide(SlideSeconds);
    }

    public void OnPointerClick(PointerEvent e)
    {
        // Only taps are refused here; code can still set IsOn while the toggle is not
        // interactable.
        if (IsInteractable && Hits.IsInteractable(this)) IsOn = !_isOn;
    }

    protected override void OnCreated()
    {
        ShowState();
        Slide(0);
    }

    protected override void OnDestroyed() => _changed.Dispose();

    void ShowState()
    {
        Show(GetComponent<Image>());
        Show(Knob.OrNull()?.Object.GetComponent<Image>());

        void Show(Image? image)
        {
            if (image is not { Sprite: { } sprite }) return;
            sprite = sprite.InState(_isOn ? "on" : "off");
            // The disabled picture is asked of the on or off sprite, so the choice made above
            // comes first.
            image.Sprite = _isInteractable ? sprite : sprite.InState("disabled");
        }
    }

    void Slide(float seconds)
    {
        if (Knob.OrNull() is not { } knob) return;
        // The slide starts from where the knob stands, not from the opposite end. Both anchors get
        // the same X, 0 for off and 1 for on.
        Tween.To(() => knob.AnchorMin.X, Place, _isOn ? 1 : 0, seconds).Unscaled().LinkTo(knob);

        void Place(float x) => (knob.AnchorMin, knob.AnchorMax) = (knob.AnchorMin with { X = x }, knob.AnchorMax with { X = x });
    }
}
