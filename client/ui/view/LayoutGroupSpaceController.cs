using Vintrel.Extensions;

namespace Framework.View.Utility;

/// <summary>The more children a group has, the closer they stand.</summary>
public sealed class LayoutGroupSpaceController : Component
{
    readonly LineLayout? _layoutGroup;

    /// <summary>By number of children; the last one holds for any more.</summary>
    readonly float[] _values = [];
    readonly int _ignoreCount;
    int _count = -1;

    protected override void OnLateUpdate()
    {
        var count = Transform.Children.Count;
        if (count == _count) return;
        _count = count;
        if (_layoutGroup && _values.Length > 0) _layoutGroup.Spacing = _values.ElementAtClamped(count - _ignoreCount);
    }
}
