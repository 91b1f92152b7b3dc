using Kelm.Common.Filter;
using Kelm.Common.Sort;

namespace Kelm.Popup.SortFilter;

/// <summary>A value to filter by, on paper that is dark while it is chosen.</summary>
public sealed class SortFilterElementButton : FilterElementButton
{
    protected override void OnCheck(bool isCheck)
    {
        base.OnCheck(isCheck);
        SetNameTextColor(SortFilterButtonColors.Of(isCheck));
    }
}

/// <summary>A key to sort by, on the same paper.</summary>
public sealed class SortFilterSortElementButton : SortElementButton
{
    protected override void OnSelect(bool isSelect)
    {
        SetNameTextColor(SortFilterButtonColors.Of(isSelect));
        Button.SetSelected(isSelect);
    }
}

static class SortFilterButtonColors
{
    static readonly Color s_normal = Color.Parse("#1b1212");

    public static Color Of(bool isSelected) => isSelected ? Color.White : s_normal;
}
