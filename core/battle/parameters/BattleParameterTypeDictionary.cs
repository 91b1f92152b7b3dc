/*
 * Keeps one array slot per battle value and finds the slot by looking up the type's position in
 * the shared list of enum values.
 */
using Vintrel.Helpers;

namespace Kelm.Battle.Parameter;

/// <summary>One slot for each battle value.</summary>
public sealed class BattleParameterTypeDictionary<T>
{
    public readonly T?[] Array = new T?[BattleParameterTypeDictionary.Count];

    public T? this[BattleParameterType type]
    {
        get => Array[BattleParameterTypeDictionary.ToIndex(type)];
        set => Array[BattleParameterTypeDictionary.ToIndex(type)] = value;
    }
}

public static class BattleParameterTypeDictionary
{
    static readonly BattleParameterType[] s_types = EnumHelper.GetValues<BattleParameterType>();

    public static int Count => s_types.Length;

    /// <exception cref="ArgumentOutOfRangeException">No such battle value.</exception>
    public static int ToIndex(BattleParameterType type)
    {
        // The search needs s_types in ascending order; a negative result means the type is absent
        // and becomes the exception.
        var index = Array.BinarySearch(s_types, type);
        return index >= 0 ? index : throw new ArgumentOutOfRangeException(nameof(type), type, null);
    }
}
