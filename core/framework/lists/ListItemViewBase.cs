#nullable disable
namespace Vintrel.List;

/// <summary>One item of a list. It shows now this record, now that one.</summary>
public abstract class ListItemViewBase<TData, TContext> : Component
{
    /// <summary>Place of the record in the list.</summary>
    public int ID { get; set; }
    public TData Data { get; set; }

    /// <summary>What all items of the list share.</summary>
    public TContext Context { get; set; }

    public UiRect LayoutRect => Rect;
    public Vector2 AnchoredPosition { set => Rect.AnchoredPosition = value; }

    /// <summary>Shows the record.</summary>
    public abstract void UpdateData(TData data);

    /// <summary>The list has been filled anew; this item is number <paramref name="index"/> of those that are seen.</summary>
    public virtual void OnListUpdated(int index) { }
}

public abstract class ListItemViewBase<TData> : ListItemViewBase<TData, Unit>;
