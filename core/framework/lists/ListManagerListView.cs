namespace Vintrel.List;

/// <summary>The parts of a screen that a list works with, and its measures.</summary>
public sealed class ListManagerListView : Component
{
    Vector2 _padding;
    Vector2 _spacing;
    UiRect? _viewPort;
    UiRect? _contentLayoutRect;
    ScrollView _scrollView = null!;
    bool _isCreateSpaceAtEnd;
    SceneObject? _emptyMessage;

    /// <summary>Left and right, above and below all items.</summary>
    public Vector2 Padding => _padding;

    /// <summary>Between two items.</summary>
    public Vector2 Spacing => _spacing;

    // What the list doesn't name is that of the scroll view.
    public UiRect ViewPort => _viewPort ?? _scrollView.Viewport ?? _scrollView.Rect;
    public UiRect ContentLayoutRect => _contentLayoutRect ?? _scrollView.Content!;
    public ScrollView ScrollView => _scrollView;

    /// <summary>Whether also the last item can be scrolled to the beginning of the view.</summary>
    public bool IsCreateSpaceAtEnd => _isCreateSpaceAtEnd;

    /// <summary>Seen while the list has no items.</summary>
    public SceneObject? EmptyMessage => _emptyMessage;
}
