namespace Engine;

/// <summary>Children of one size in rows, from the upper left.</summary>
public sealed class GridLayout : LayoutGroup
{
    Vector2 _cellSize = new(100), _spacing;
    int _columns;

    public Vector2 CellSize { get => _cellSize; set => Layout.Set(this, ref _cellSize, value); }
    public Vector2 Spacing { get => _spacing; set => Layout.Set(this, ref _spacing, value); }

    /// <summary>0: as many as fit.</summary>
    public int Columns { get => _columns; set => Layout.Set(this, ref _columns, value); }

    int Count
    {
        get
        {
            var count = 0;
            for (var i = 0; Next(ref i) is not null;) count++;
            return count;
        }
    }

    int ColumnsNow => _columns > 0 ? _columns : Math.Max(1, (int)((Inside(0).Length + _spacing.X + 0.001f) / (_cellSize.X + _spacing.X)));

    private protected override float Measure(int axis)
    {
        var columns = ColumnsNow;
        var count = Count;
        return PaddingAlong(axis) + Length(axis, axis == 0 ? Math.Min(count, columns) : (count + columns - 1) / columns);
    }

    float Length(int axis, int cells) => cells == 0 ? 0 : cells * (_cellSize[axis] + _spacing[axis]) - _spacing[axis];

    internal override void Place(int axis)
    {
        var columns = ColumnsNow;
        var (start, room) = Inside(axis);
        var left = Math.Max(0, room - (Measure(axis) - PaddingAlong(axis)));
        var n = 0;
        for (var i = 0; Next(ref i) is { } child; n++)
        {
            Layout.SetSize(child, axis, _cellSize[axis]);
            var before = (axis == 0 ? n % columns : n / columns) * (_cellSize[axis] + _spacing[axis]);
            Layout.SetEdge(child, axis, axis == 0
                ? start + left * Align.X + before
                : start + room - left * (1 - Align.Y) - before - _cellSize.Y);
        }
    }
}
