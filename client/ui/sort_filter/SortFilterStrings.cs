/// <summary>
/// Holds the Japanese words for ascending and descending order.
/// </summary>
[MasterStringHolder]
public static class SortFilterStrings
{
    public static readonly MasterString Ascend = "昇順";
    public static readonly MasterString Descend = "降順";
}
