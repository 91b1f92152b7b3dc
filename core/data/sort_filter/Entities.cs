/*
 * Holds the values that sort and filter groups offer, and builds the arrays of them. An entity
 * keeps its enumeration member as a plain int beside the selection flag, and As turns that number
 * back into the member. New filter arrays start with nothing selected, new sort arrays with the
 * given default selected. The clone helpers build new entities, so a change to a copy does not
 * reach its source.
 */
#nullable disable

using System.Runtime.CompilerServices;
using Vintrel.Helpers;

/// <summary>One value that a sort or filter group offers.</summary>
public abstract class SelectableEntity(int enumValue, bool isSelect, int subValue)
{
    /// <summary>
    /// Stored as a number, so renumbering an enumeration changes what saved choices mean.
    /// </summary>
    [Key(0)] public int EnumValue { get; set; } = enumValue;
    [Key(1)] public bool IsSelect { get; set; } = isSelect;
    /// <summary>A second choice that some buttons offer with the value.</summary>
    [Key(2)] public int SubValue { get; set; } = subValue;

    /// <summary>
    /// BitCast throws NotSupportedException when the sizes differ, so T needs a four-byte
    /// underlying type. A number that T does not define passes unchecked.
    /// </summary>
    internal T As<T>() where T : struct, Enum => Unsafe.BitCast<int, T>(EnumValue);
}

[MessagePackObject]
public class FilterEntity(int enumValue, bool isSelect, int subValue) : SelectableEntity(enumValue, isSelect, subValue);

[MessagePackObject]
public class SortEntity(int enumValue, bool isSelect, int subValue) : SelectableEntity(enumValue, isSelect, subValue);

public static class FilterEntityHelper
{
    public static FilterEntity[] Create<T>(params T[] array) where T : struct, Enum =>
        Array.ConvertAll(array, static x => new FilterEntity(Unsafe.BitCast<T, int>(x), false, 0));

    public static FilterEntity[] CreateArray<T>() where T : struct, Enum => Create(EnumHelper.GetValues<T>());

    public static FilterEntity[] CreateWithout<T>(params T[] excludes) where T : struct, Enum =>
        Create(Array.FindAll(EnumHelper.GetValues<T>(), x => !excludes.Contains(x)));

    public static FilterEntity[] CloneArray(this FilterEntity[] self) =>
        Array.ConvertAll(self, static x => new FilterEntity(x.EnumValue, x.IsSelect, x.SubValue));
}

public static class SortEntityHelper
{
    /// <summary>All values, with this one selected.</summary>
    public static SortEntity[] CreateArray<T>(T def) where T : struct, Enum =>
        Array.ConvertAll(EnumHelper.GetValues<T>(), x => new SortEntity(Unsafe.BitCast<T, int>(x), x.Equals(def), 0));

    public static List<SortEntity> Clone(this List<SortEntity> self) =>
        self.ConvertAll(static x => new SortEntity(x.EnumValue, x.IsSelect, x.SubValue));
}
