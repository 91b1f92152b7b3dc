/*
 * Defines how the music list is sorted and how that choice is saved. It follows the same pattern
 * as the other lists, with a filter set that has no groups and a sort set with an order and a
 * topic. Migration replaces a choice stored under another version with a fresh one, sorted by
 * Alphabet in ascending order.
 */
#nullable disable

using Kelm.Core.SortFilter;
using Kelm.Framework;

[MessagePackObject]
public class MusicListSortFilterSaveData : MusicSortFilterSaveData<MusicListSortFilterSaveData>;

public interface IMusicSortFilterSaveData : ISortFilterSaveData<MusicFilterData, MusicSortData>;

public abstract class MusicSortFilterSaveData<T> : SortFilterSaveData<T, MusicFilterData, MusicSortData>, IMusicSortFilterSaveData
    where T : MusicSortFilterSaveData<T>, new()
{
    /// <summary>
    /// Added to the master data's part, so a change in either normally gives a sum unlike the
    /// stored one, and the saved sorting starts anew.
    /// </summary>
    public const int SaveDataVersion = 1;

    protected override int GetCurrentVersion() => CommonValueType.MusicSortFilterSaveDataVersion.GetInt(0) + SaveDataVersion;
}

public interface IMusicFilterGroup;

public abstract class MusicFilterGroupBase : FilterGroup, IMusicFilterGroup;

public interface IMusicSortGroup;

public abstract class MusicSortGroupBase : SortGroup, IMusicSortGroup;

/// <summary>The music list filters nothing.</summary>
[MessagePackObject]
public class MusicFilterData : GroupSet<MusicFilterData>
{
    /// <summary>
    /// There is nothing to fill in, but the class is still needed: SortFilterSaveData requires a
    /// GroupSet as its filter, and completing a null one creates this empty set, so Filter is not
    /// null after migration.
    /// </summary>
    protected override void CompleteGroups() { }
}

/// <summary>For the voices of songs; the list offers no such choice.</summary>
[MessagePackObject]
public class MusicFilterGroupGender : MusicFilterGroupBase, IFilterGroup<Gender>
{
    public static MusicFilterGroupGender Create() => new() { Entities = FilterEntityHelper.CreateWithout(Gender.None) };

    public HashSet<Gender> GetSelectItems() => [.. GetSelected<Gender>()];
}

[MessagePackObject]
public class MusicSortData : GroupSet<MusicSortData>
{
    [Key(0)] public MusicSortGroupOrder Order { get; set; }
    [Key(1)] public MusicSortGroupTopic Topic { get; set; }

    /// <summary>
    /// Handles the two groups separately, so a damaged topic is rebuilt while a usable order keeps
    /// the player's choice.
    /// </summary>
    protected override void CompleteGroups()
    {
        Order = Complete(Order, MusicSortGroupOrder.Create);
        Topic = Complete(Topic, MusicSortGroupTopic.Create);
    }
}

[MessagePackObject]
public class MusicSortGroupOrder : MusicSortGroupBase, ISortOrderGroup
{
    public static MusicSortGroupOrder Create() => new() { Entities = SortEntityHelper.CreateArray(SortOrderType.Ascend) };
}

[MessagePackObject]
public class MusicSortGroupTopic : CardSortGroupBase
{
    public enum Enums
    {
        /// <summary>
        /// Must stay 0 while it is the default, because GetSelectedItem returns 0 when no entity is
        /// selected.
        /// </summary>
        Alphabet = 0,
        CharaId = 1,
    }

    public const Enums Default = Enums.Alphabet;

    public static MusicSortGroupTopic Create() => new() { Entities = SortEntityHelper.CreateArray(Default) };

    public Enums GetSelectedItem() => GetSelected<Enums>().FirstOrDefault();

    /// <summary>
    /// No selection gives the Alphabet label, not SortDefault. SortDefault appears for a stored
    /// number outside the enumeration, for example 2.
    /// </summary>
    public string GetSortName() => GetSelectedItem() switch
    {
        Enums.Alphabet => MusicSortFilterStrings.SortAlphabet,
        Enums.CharaId => MusicSortFilterStrings.SortCharacter,
        _ => MusicSortFilterStrings.SortDefault,
    };
}

[MasterStringHolder(null)]
public static class MusicSortFilterStrings
{
    public static readonly MasterString SortAlphabet = "アルファベット";
    public static readonly MasterString SortCharacter = "キャラクター";
    public static readonly MasterString SortDefault = "ソート";
}
