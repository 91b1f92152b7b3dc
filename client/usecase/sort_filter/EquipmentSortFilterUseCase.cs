/*
 * Filters and sorts any list whose rows can be turned into equipment. Each row is paired with what
 * the converter makes of it; the filters and GetKey read the equipment, and the last step drops it
 * again, so the caller gets its own rows.
 */
using Kelm.Battle.Parameter;
using Kelm.Core.SortFilter;
using Kelm.DataModel;

namespace Kelm.SortFilter.Equipment;

public interface IEquipmentSortFilterUseCase<T>
{
    List<T> SortFilter(IEnumerable<T> baseList, EquipmentFilterData filterData, EquipmentSortData sortData);
}

public static class EquipmentSortFilterUseCaseFactory
{
    public static IEquipmentSortFilterUseCase<T> Create<T>(Func<T, UserEquipmentDataModel> converter) => new EquipmentSortFilterInteractor<T>(converter);
}

sealed class EquipmentSortFilterInteractor<T>(Func<T, UserEquipmentDataModel> converter) : IEquipmentSortFilterUseCase<T>
{
    public List<T> SortFilter(IEnumerable<T> baseList, EquipmentFilterData filterData, EquipmentSortData sortData) => ListSortFilter.Make(() =>
    {
        // The yes-or-no properties are turned into enum values to match the choices in filterData.
        // ParameterTypes holds several values for one piece, so it needs AppendAny where the
        // others use Append.
        var filter = new CompositeFilter<(T Row, UserEquipmentDataModel Equipment)>()
            .Append(filterData.Rarity, static x => x.Equipment.Rarity)
            .Append(filterData.OptionType, static x => x.Equipment.HasSSROption ? EquipmentFilterOption.Has : EquipmentFilterOption.None)
            .Append(filterData.NameType, static x => x.Equipment.IsEditName ? EquipmentFilterName.Edit : EquipmentFilterName.None)
            .Append(filterData.LockType, static x => x.Equipment.IsLocked ? EquipmentFilterLock.Lock : EquipmentFilterLock.UnLock)
            .AppendAny(filterData.ParameterType, static x => x.Equipment.ParameterTypes);
        var topic = sortData.Topic.GetSelectedItem();
        return new CompositeSort<(T Row, UserEquipmentDataModel Equipment)>().Append(x => GetKey(x.Equipment, topic), sortData.Order.GetOrderType())
            .Sort(filter.Filter(baseList.Select(row => (row, converter(row))))).Select(static x => x.Row);
    });

    /// <summary>
    /// Equipment without a battle parameter has a total power of 0. The last arm casts the topic to
    /// the card enum by its number, so the topics that both enums share must keep equal values; the
    /// compiler won't notice when one of them is moved.
    /// </summary>
    static IComparable GetKey(UserEquipmentDataModel equipment, EquipmentSortGroupTopic.Enums topic) => topic switch
    {
        EquipmentSortGroupTopic.Enums.Rarity => equipment.Rarity,
        EquipmentSortGroupTopic.Enums.GetTime => equipment.UserEquipmentId,
        EquipmentSortGroupTopic.Enums.TotalPower =>
            equipment.BattleParameter is { } parameter ? BattleParameterHelper.GetTotalBattleValue(parameter, null, null, 0) : 0,
        EquipmentSortGroupTopic.Enums.Lv => equipment.LevelDataModel.Level,
        EquipmentSortGroupTopic.Enums.Grade => equipment.Grade,
        _ => equipment.BattleParameter.GetKey((CardSortGroupTopic.Enums)topic),
    };
}
