namespace Engine;

/// <summary>Is on or off and changes with each tap; so does its image when there are pictures for both.</summary>
public sealed class Toggle : Component, IPointerClick
{
    readonly Subject<bool> _changed = new();
    bool _isOn;

    public bool IsInteractable { get; set; } = true;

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
        if (Object != null) ShowState();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (IsInteractable && Hits.IsInteractable(this)) IsOn = !_isOn;
    }

    protected override void OnCreated() => ShowState();

    protected override void OnDestroyed() => _changed.Dispose();

    void ShowState()
    {
        if (GetComponent<Image>() is { Sprite: { } sprite } picture) picture.Sprite = sprite.InState(_isOn ? "on" : "off");
    }
}
