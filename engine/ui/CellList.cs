namespace Engine;

/// <summary>One place of a <see cref="CellList{TItem, TContext}"/>; shows now this item, now that.</summary>
public abstract class Cell<TItem, TContext> : Component where TContext : class
{
    /// <summary>Which item it shows.</summary>
    public int Index { get; internal set; } = -1;

    /// <summary>What all cells of the list share.</summary>
    public TContext Context { get; internal set; } = null!;

    public abstract void UpdateContent(TItem item);

    /// <summary>Its place in the view: 0 at one end, 0.5 in the middle, 1 at the other end.</summary>
    public virtual void UpdatePosition(float position) { }
}

/// <summary>Shows any number of items with as many cells as the view needs. The cells themselves turn their place into a look.</summary>
public abstract class CellList<TItem, TContext> : Component where TContext : class, new()
{
    readonly List<Cell<TItem, TContext>> _cells = [];
    float _position;

    /// <summary>From one cell to the next, as a share of the view.</summary>
    public float Interval { get; set; } = 0.2f;

    /// <summary>After the last item comes the first one.</summary>
    public bool Loop { get; set; }

    protected IReadOnlyList<TItem> ItemsSource { get; private set; } = [];

    protected TContext Context { get; } = new();

    /// <summary>Cells are clones of this object, beside it.</summary>
    protected abstract SceneObject CellTemplate { get; }

    /// <summary>Other items.</summary>
    protected virtual void UpdateContents(IReadOnlyList<TItem> items)
    {
        ItemsSource = items;
        Refresh();
    }

    /// <summary>Fills all cells anew.</summary>
    protected virtual void Refresh() => Place(_position, isNew: true);

    /// <summary>Puts the item at this position into the middle.</summary>
    protected virtual void UpdatePosition(float position) => Place(position, isNew: false);

    void Place(float position, bool isNew)
    {
        _position = position;
        var count = (int)(1 / Interval) + 1; // so many fit at most
        while (_cells.Count < count) _cells.Add(MakeCell());
        var first = (int)MathF.Ceiling(position - 0.5f / Interval - 0.001f);
        for (var i = first; i < first + _cells.Count; i++)
        {
            var cell = _cells[Repeat(i, _cells.Count)];
            var place = 0.5f + (i - position) * Interval;
            var isSeen = place < 1.001f && (Loop ? ItemsSource.Count > 0 : i >= 0 && i < ItemsSource.Count);
            if (!isSeen)
            {
                cell.Object.IsOn = false;
                continue;
            }
            var index = Repeat(i, ItemsSource.Count);
            var wasHidden = !cell.Object.IsOn;
            cell.Object.IsOn = true;
            if (isNew || wasHidden || cell.Index != index)
            {
                cell.Index = index;
                cell.UpdateContent(ItemsSource[index]);
            }
            cell.UpdatePosition(place);
        }
    }

    Cell<TItem, TContext> MakeCell()
    {
        var cell = CellTemplate.Clone(CellTemplate.Transform.Parent).GetComponent<Cell<TItem, TContext>>()
            ?? throw new InvalidOperationException($"{CellTemplate.Name} has no cell for {GetType().Name}.");
        cell.Context = Context;
        cell.Object.IsOn = false;
        return cell;
    }

    static int Repeat(int index, int count) => (index % count + count) % count;
}
