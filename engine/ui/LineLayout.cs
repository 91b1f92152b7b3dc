namespace Engine;

/// <summary>
/// Children in a line, each as long as it wants to be. When the room is too short, those with a
/// <see cref="LayoutElement"/> give way down to their smallest size.
/// </summary>
public abstract class LineLayout : LayoutGroup
{
    readonly int _along;
    float _spacing;
    bool _stretches;

    private protected LineLayout(int along) => _along = along;

    public float Spacing { get => _spacing; set => Layout.Set(this, ref _spacing, value); }

    /// <summary>All children become as wide as a column, or as high as a row.</summary>
    public bool Stretches { get => _stretches; set => Layout.Set(this, ref _stretches, value); }

    private protected override float Measure(int axis)
    {
        float sum = 0, longest = 0;
        var count = 0;
        for (var i = 0; Next(ref i) is { } child; count++)
        {
            var wish = Layout.Wish(child, axis);
            sum += wish;
            longest = Math.Max(longest, wish);
        }
        return PaddingAlong(axis) + (axis == _along ? sum + _spacing * Math.Max(0, count - 1) : longest);
    }

    internal override void Place(int axis)
    {
        var (start, room) = Inside(axis);
        if (axis != _along)
        {
            for (var i = 0; Next(ref i) is { } child;)
            {
                var length = _stretches ? room : Layout.Wish(child, axis);
                if (room > 0 && child.Fitter?.Fits(axis) == true) length = Math.Min(length, room); // a long text goes on in the next line
                Layout.SetSize(child, axis, length);
                Layout.SetEdge(child, axis, start + (room - length) * Align[axis]);
            }
            return;
        }
        var lacking = Measure(axis) - PaddingAlong(axis) - room;
        var give = lacking > 0 ? Math.Min(1, lacking / Math.Max(0.001f, Slack(axis))) : 0;
        // Columns are filled from the top, rows from the left.
        var edge = axis == 0 ? start + Math.Max(0, -lacking) * Align.X : start + room - Math.Max(0, -lacking) * (1 - Align.Y);
        for (var i = 0; Next(ref i) is { } child;)
        {
            var length = Layout.Wish(child, axis);
            if (child.Element is { } element) length -= (length - element.Min(axis)) * give;
            Layout.SetSize(child, axis, length);
            if (axis == 1) edge -= length;
            Layout.SetEdge(child, axis, edge);
            edge += axis == 1 ? -_spacing : length + _spacing;
        }
    }

    /// <summary>How much shorter the children could be.</summary>
    float Slack(int axis)
    {
        var slack = 0f;
        for (var i = 0; Next(ref i) is { } child;)
            if (child.Element is { } element) slack += Layout.Wish(child, axis) - element.Min(axis);
        return slack;
    }
}

/// <summary>Children one below the other.</summary>
public sealed class VerticalLayout() : LineLayout(1);

/// <summary>Children side by side.</summary>
public sealed class HorizontalLayout() : LineLayout(0);
