namespace Kelm.UIParts.Scroll;

/// <summary>While it is on, the list around it can be pulled over its ends.</summary>
public sealed class ScrollMoveTypeSwitcher : Component
{
    ScrollView? _scrollRect;

    protected override void OnCreated()
    {
        _scrollRect = GetComponentInParents<ScrollView>();
        if (_scrollRect == null) Log.Error("ScrollRect or Scrollbar is not found.", this);
    }

    protected override void OnEnabled() => _scrollRect.OrNull()?.Movement = ScrollMovement.Elastic;
    protected override void OnDisabled() => _scrollRect.OrNull()?.Movement = ScrollMovement.Clamped;
}
