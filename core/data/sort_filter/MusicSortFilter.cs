#nullable disable

using Kelm.Core.SortFilter;
using Kelm.Framework;

[MessagePackObject]
public class MusicListSortFilterSaveData : MusicSortFilterSaveData<MusicListSortFilterSaveData>;

public abstract class MusicSortFilterSaveData<T> : SortFilterSaveData<T, MusicFilterData, MusicSortData> where T : MusicSortFilterSaveData<T>, new()
{
    public const int SaveDataVersion = 1;

    protected override int GetCurrentVersion() => CommonValueType.MusicSortFilterSaveDataVersion.GetInt(0) + SaveDataVersion;
}

/// <summary>The music list filters nothing.</summary>
[MessagePackObject]
public class MusicFilterData : GroupSet<MusicFilterData>
{
    protected override void CompleteGroups() { }
}

[MessagePackObject]
public class MusicSortData : GroupSet<MusicSortData>
{
    [Key(0)] public MusicSortGroupOrder Order { get; set; }
    [Key(1)] public MusicSortGroupTopic Topic { get; set; }

    protected override void CompleteGroups()
    {
        Order = MusicSortGroupOrder.Complete(Order);
        Topic = MusicSortGroupTopic.Complete(Topic);
    }
}

[MessagePackObject]
public class MusicSortGroupOrder : SortOrderGroup<MusicSortGroupOrder>
{
    protected override SortEntity[] CreateEntities() => SortEntityHelper.CreateArray(SortOrderType.Ascend);
}

[MessagePackObject]
public class MusicSortGroupTopic : SortTopicGroup<MusicSortGroupTopic, MusicSortGroupTopic.Enums>
{
    public enum Enums
    {
        Alphabet = 0,
        CharaId = 1,
    }

    public override string GetSortName() => GetSelectedItem() switch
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
