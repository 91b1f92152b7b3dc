using Kelm.Core.SortFilter;

namespace Kelm.SortFilter;

/// <summary>What all lists that the player sorts and filters have in common.</summary>
static class ListSortFilter
{
    /// <summary>Keeps what is of a selected kind. A group in which all or nothing is selected keeps everything.</summary>
    public static CompositeFilter<T> Append<T, TEnum>(this CompositeFilter<T> filter, IFilterGroup<TEnum> group, Func<T, TEnum> kindOf) =>
        filter.AppendAny(group, row => [kindOf(row)]);

    /// <summary>For what can be of several kinds: one of them is enough.</summary>
    public static CompositeFilter<T> AppendAny<T, TEnum>(this CompositeFilter<T> filter, IFilterGroup<TEnum> group, Func<T, TEnum[]> kindsOf)
    {
        if (group.IsAllOrEmpty()) return filter;
        var selected = group.GetSelectItems();
        return filter.Append(row => kindsOf(row).Any(selected.Contains));
    }

    /// <summary>A list that can't be made is empty: the screen stays usable.</summary>
    public static List<T> Make<T>(Func<IEnumerable<T>> sortFilter)
    {
        try { return [.. sortFilter()]; }
        catch (Exception e)
        {
            Debug.LogException(e);
            return [];
        }
    }

    /// <summary>The battle values by which cards, equipment and Kings are sorted.</summary>
    public static IComparable GetKey(this IBattleParameter? parameter, CardSortGroupTopic.Enums topic) => topic switch
    {
        CardSortGroupTopic.Enums.Hp => parameter?.MaxHp ?? 0,
        CardSortGroupTopic.Enums.PhysicAttack => parameter?.PhysicAttack ?? 0,
        CardSortGroupTopic.Enums.PhysicDefense => parameter?.PhysicDefense ?? 0,
        CardSortGroupTopic.Enums.MagicAttack => parameter?.MagicAttack ?? 0,
        CardSortGroupTopic.Enums.MagicDefense => parameter?.MagicDefense ?? 0,
        CardSortGroupTopic.Enums.Speed => parameter?.Speed ?? 0,
        CardSortGroupTopic.Enums.RedResist => parameter?.ResistRed ?? 0,
        CardSortGroupTopic.Enums.BlueResist => parameter?.ResistBlue ?? 0,
        CardSortGroupTopic.Enums.YellowResist => parameter?.ResistYellow ?? 0,
        CardSortGroupTopic.Enums.GreenResist => parameter?.ResistGreen ?? 0,
        CardSortGroupTopic.Enums.WhiteResist => parameter?.ResistWhite ?? 0,
        CardSortGroupTopic.Enums.BlackResist => parameter?.ResistBlack ?? 0,
        _ => throw new ArgumentOutOfRangeException(nameof(topic), topic, null),
    };
}
