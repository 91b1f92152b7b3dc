/*
 * Lists the songs that allow auto battle, sorted by one chosen key in the chosen direction. The
 * factory gives an interactor without state, whose whole work runs inside ListSortFilter.Make, so
 * an exception while sorting is logged and gives an empty list.
 */
namespace Kelm.SortFilter.Music;

/// <summary>The songs to which battles can be left to themselves.</summary>
public interface IMusicSortFilterUseCase
{
    List<MusicMaster> SortFilter(MusicFilterData filterData, MusicSortData sortData);
}

public static class MusicSortFilterUseCaseFactory
{
    public static IMusicSortFilterUseCase Create() => new MusicSortFilterInteractor();
}

sealed class MusicSortFilterInteractor : IMusicSortFilterUseCase
{
    public List<MusicMaster> SortFilter(MusicFilterData filterData, MusicSortData sortData) => ListSortFilter.Make(() =>
    {
        var topic = sortData.Topic.GetSelectedItem();
        return new CompositeSort<MusicMaster>().Append(music => GetKey(music, topic), sortData.Order.GetOrderType())
            .Sort(MusicMaster.GetAllWithCanAutoBattle());
    });

    /// <summary>
    /// Sorting by CharaId needs at least one singer id in a song: the first one is the key, and a
    /// missing one throws.
    /// </summary>
    static IComparable GetKey(MusicMaster music, MusicSortGroupTopic.Enums topic) => topic switch
    {
        MusicSortGroupTopic.Enums.Alphabet => music.MusicName,
        MusicSortGroupTopic.Enums.CharaId => music.SingerCharacterIds[0],
        _ => throw new ArgumentOutOfRangeException(nameof(topic), topic, null),
    };
}
