/*
 * Names the two sort directions and switches between them; Descend toggles back to Ascend.
 */
namespace Kelm.Core.SortFilter;

public enum SortOrderType
{
    Ascend = 0,
    Descend = 1,
}

public static class SortOrderTypeHelper
{
    public static SortOrderType Toggle(this SortOrderType type) =>
        type == SortOrderType.Ascend ? SortOrderType.Descend : SortOrderType.Ascend;
}
