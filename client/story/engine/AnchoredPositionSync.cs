/*
 * Copies the anchored position of _syncFrom to this component's Rect in each late update, while a
 * source is set.
 */
namespace Vintrel.ADV;

/// <summary>Follows another element.</summary>
public sealed class AnchoredPositionSync : Component
{
    readonly UiRect? _syncFrom;
    UiRect? _rectTransform;

    protected override void OnLateUpdate()
    {
        if (!_syncFrom) return;
        if (!_rectTransform) _rectTransform = Rect;
        _rectTransform.AnchoredPosition = _syncFrom.AnchoredPosition;
    }
}
