/*
 * Opens and closes an area below a title by turning an icon, resizing the row and scaling the
 * area. A change of the toggle plays a sound and runs ToggleAsync with input blocked; ToggleAsync
 * can also be called directly, without a sound.
 */
using Kelm.Sound;
using Vintrel.Input;

namespace Kelm.UIParts.ExpandableList;

/// <summary>A title that opens and closes what lies below it.</summary>
public abstract class ExpandableListItemView<TData> : Component
{
    const float ToggleSeconds = 0.3f;

    bool _horizontal, _vertical;
    Toggle _toggle = null!;
    Transform _icon = null!;
    Vector2 _closeSize, _openBaseSize;
    UiRect _expandArea = null!;

    public abstract void SetData(TData data);

    public async Task ToggleAsync(bool isOpen, float duration)
    {
        // The area's scale serves as the open state, so a call for the present state ends here.
        if (_expandArea.LocalScale is { X: > 0, Y: > 0 } == isOpen) return;
        // Silent, or Changed would play the sound and start another run.
        _toggle.SetSilently(isOpen);
        _ = _icon.TurnTo(new(0, 0, isOpen ? -90 : 0), duration);
        // A base of (300, 80) and an area of (300, 200), vertical only, give (300, 280).
        var grown = _openBaseSize + _expandArea.Size * new Vector2(_horizontal ? 1 : 0, _vertical ? 1 : 0);
        _ = Rect.SizeTo(isOpen ? grown : _closeSize, duration);
        await _expandArea.ScaleTo(new(isOpen || !_horizontal ? 1 : 0, isOpen || !_vertical ? 1 : 0, 1), duration);
    }

    protected override void OnStart() => _toggle.Changed.Subscribe(isOpen =>
    {
        (isOpen ? SE.OpenWindow : SE.CloseWindow).Play();
        OpenOrCloseAsync(isOpen).WithInputBlock().Forget();
    });

    /// <summary>What opens at the lower edge would be seen only by its title.</summary>
    async Task OpenOrCloseAsync(bool isOpen)
    {
        await ToggleAsync(isOpen, ToggleSeconds);
        if (isOpen) GetComponentInParents<ScrollView>()?.Reveal(Rect);
    }
}
