/*
 * Lays out records in a grid whose lines run across the view and follow each other along the
 * scroll direction; the indices _along and _across let one set of formulas serve both directions.
 * The base class asks for the content size first, which also sets _perLine, and the number of
 * views, positions and scroll targets rest on it. Scrolling turns the offset into a first record
 * for ShowFrom, while ScrollTo starts a tween towards a line.
 */
namespace Vintrel.List;

/// <summary>Fills lines across the view, as many items to a line as fit, and scrolls from line to line.</summary>
public abstract class GridListManager<TView, TData, TContext> : ListManager<TView, TData, TContext> where TView : ListItemViewBase<TData, TContext>
{
    readonly int _along, _across;
    int _perLine = 1;
    Tween? _snap;

    private protected GridListManager(bool isVertical) => (_along, _across) = isVertical ? (1, 0) : (0, 1);

    /// <summary>How far the list is scrolled; its content goes up or to the left.</summary>
    float Scrolled => _along == 1 ? ContentLayoutRect.AnchoredPosition.Y : -ContentLayoutRect.AnchoredPosition.X;
    float Pitch => ItemAndSpacingSize[_along];
    float SeenLength => ViewPort.Size[_along];
    int SeenLines => (int)MathF.Ceiling(SeenLength / Pitch);
    int FirstSeenLine => (int)(Math.Max(0, Scrolled - Padding[_along]) / Pitch);

    protected override void OnScroll(Vector2 value)
    {
        if (DataListLength == 0) return;
        var wanted = FirstSeenLine * _perLine;
        var views = LastListItemID - FirstListItemID + 1;
        // Going forward, the head stops where the last view holds the last record: with 100
        // records and 15 views, a wanted 90 becomes 85. The outer Max keeps it from dropping below
        // the present head.
        ShowFrom(wanted <= FirstListItemID ? wanted : Math.Max(FirstListItemID, Math.Min(wanted, DataListLength - views)));
    }

    protected override Vector2 GetMaxContentSize()
    {
        // The last item of a line needs no spacing after it, so one is added to the view: 320 wide
        // with items of 100 and spacing 10 gives 330 / 110 = 3.
        _perLine = Math.Max(1, (int)((ViewPort.Size[_across] + Spacing[_across]) / ItemAndSpacingSize[_across]));
        var steps = Vector2.Zero;
        steps[_across] = _perLine - 1;
        steps[_along] = (DataListLength - 1) / _perLine + (IsCreateSpaceAtEnd ? SeenLines - 1 : 0);
        return ItemSize + ItemAndSpacingSize * steps + 2 * Padding;
    }

    /// <summary>
    /// A view that stands between two lines touches one line more than SeenLines.
    /// </summary>
    protected override int GetListCount() => _perLine * (SeenLines + 2);

    protected override bool ScrollTo(int index, ScrollSnapOptions options)
    {
        if (DataListLength == 0) return false;
        var start = Pitch * (index / _perLine);
        var end = start + Pitch - SeenLength + Padding[_along];
        var target = options.Mode == ScrollSnapMode.TopLeft || Scrolled > start ? start : end;
        if (options.Mode == ScrollSnapMode.ClosestContentsRect && Scrolled <= start && Scrolled >= end) return false;

        target = Math.Min(target, Math.Max(0, ContentLayoutRect.Size[_along] - SeenLength));
        ScrollView.Velocity = Vector2.Zero;
        _snap?.Kill();
        _snap = (_along == 1 ? ContentLayoutRect.MoveYTo(target, options.SnapDuration) : ContentLayoutRect.MoveXTo(-target, options.SnapDuration))
            .With(options.EaseType);
        return true;
    }

    protected override bool IsTopLeft(int index) => index % _perLine == 0;

    protected override Vector2 GetListItemPosition(int id)
    {
        var cell = Vector2.Zero;
        (cell[_along], cell[_across]) = (id / _perLine, id % _perLine);
        // Y points up from the top left corner, so later lines need a negative one.
        return (Padding + ItemAndSpacingSize * cell) * new Vector2(1, -1);
    }

    /// <summary>
    /// Padding 0 with spacing 10 and pitch 110 truncates 0.9 to no line; padding equal to spacing
    /// gives one.
    /// </summary>
    protected override int GetBehindItemNum() => _perLine * (int)((Padding[_along] - Spacing[_along]) / Pitch + 1);

    protected override int CalcCurrentLeftTopIndex() => DataListLength == 0 ? 0 : _perLine * FirstSeenLine;
}

/// <summary>Rows from left to right that scroll up and down. In a narrow view they are one column.</summary>
public abstract class VerticalGridListManager<TView, TData, TContext>() : GridListManager<TView, TData, TContext>(isVertical: true)
    where TView : ListItemViewBase<TData, TContext>;

public abstract class VerticalGridListManager<TView, TData> : VerticalGridListManager<TView, TData, Unit> where TView : ListItemViewBase<TData, Unit>;

/// <summary>Columns from top to bottom that scroll to the left and right. In a low view they are one row.</summary>
public abstract class HorizontalGridListManager<TView, TData, TContext>() : GridListManager<TView, TData, TContext>(isVertical: false)
    where TView : ListItemViewBase<TData, TContext>;

public abstract class HorizontalGridListManager<TView, TData> : HorizontalGridListManager<TView, TData, Unit> where TView : ListItemViewBase<TData, Unit>;
