/*
 * Fills a column of expandable rows from an array. Rows are cloned only when there are too few,
 * and those beyond the data are hidden and kept for a longer list.
 */
namespace Kelm.UIParts.ExpandableList;

/// <summary>Titles one below the other, each with a text that opens at a tap.</summary>
public abstract class ExpandableListView<TView, TData> : Component where TView : ExpandableListItemView<TData>
{
    TView _itemViewBase = null!;
    readonly List<TView> _itemViews = [];

    public void SetList(TData[] dataList)
    {
        for (var i = 0; i < dataList.Length; i++)
        {
            if (i == _itemViews.Count) _itemViews.Add(_itemViewBase.Clone(_itemViewBase.Transform.Parent));
            // Duration 0 closes a reused row before it gets its new data, so it does not stay open
            // with another text.
            _itemViews[i].ToggleAsync(false, 0).Forget();
            _itemViews[i].SetData(dataList[i]);
            _itemViews[i].Object.IsOn = true;
        }
        foreach (var spare in _itemViews.Skip(dataList.Length)) spare.Object.IsOn = false;
    }
}
