/*
 * Exercises the in-memory repositories and the binder that hands them to use cases. Constructing a
 * use case fills its marked fields with the instance bound to each field's interface, and that
 * instance is shared until the binder is reset. The small nested types give the binder and the
 * base classes something to work on without the game's own repositories. The bindings are static
 * state, so they are cleared before and after each test.
 */
using Kelm.Repository;
using Kelm.UseCase;

namespace Tests.Data;

public class RepositoryTests : IDisposable
{
    interface IItems : IDictionaryDataRepository<uint, UserItem>;
    class Items : DictionaryDataRepositoryBase<uint, UserItem>, IItems
    {
        protected override uint ToKey(UserItem value) => value.ItemMasterId;
    }

    interface IGuides : IHashSetRepository<uint>;
    class Guides : HashSetRepositoryBase<uint>, IGuides;

    interface IUnbound;

    class Shopping : UseCaseBase
    {
        [Repository] public readonly IItems Items = null!;
        /// <summary>
        /// Its interface is never bound, and the field is expected to stay null instead of making
        /// the constructor fail.
        /// </summary>
        [Repository] public readonly IUnbound? Unbound = null;
        [Repository] public readonly IGuides Guides = null!;
    }

    public RepositoryTests() => RepositoryBinder.UnbindAll();

    public void Dispose() => RepositoryBinder.UnbindAll();

    [Fact]
    public void Use_cases_share_their_repositories_until_the_reset()
    {
        RepositoryBinder.Bind<IItems, Items>();
        RepositoryBinder.Bind<IGuides, Guides>();
        var first = new Shopping();
        Assert.Same(first.Items, new Shopping().Items);
        Assert.NotNull(first.Guides);
        Assert.Null(first.Unbound);

        // A reset drops the instances but keeps the bindings: the next use case gets a new
        // repository, and binding the same interface again still throws.
        RepositoryBinder.Reset();
        Assert.NotSame(first.Items, new Shopping().Items);

        var twice = Assert.Throws<InvalidOperationException>(RepositoryBinder.Bind<IItems, Items>);
        Assert.Equal("RepositoryのBindが重複しています。IItems:Items:Items", twice.Message);
    }

    [Fact]
    public void A_record_replaces_the_one_with_its_key()
    {
        var items = new Items();
        var updated = new List<uint>();
        var removed = new List<uint>();
        items.OnUpdate.Subscribe(x => updated.Add(x.Number));
        items.OnRemove.Subscribe(removed.Add);

        // The null entry is skipped, and the second record with id 1 replaces the first. Three
        // notices therefore arrive for two stored records.
        items.UpdateRange([new() { ItemMasterId = 1, Number = 5 }, null, new() { ItemMasterId = 2, Number = 6 }, new() { ItemMasterId = 1, Number = 7 }]);
        items.UpdateRange(null);
        Assert.Equal([5u, 6, 7], updated);
        Assert.Equal((2, 7u), (items.Count(), items.GetOrDefault(1)!.Number));

        // Entries are removed while the result of GetAll is being walked, so it has to tolerate
        // that. Removing the unknown key 9 is announced as well.
        foreach (var item in items.GetAll()) items.Remove(item.ItemMasterId);
        items.Remove(9);
        Assert.Equal([1u, 2, 9], removed);
        Assert.Null(items.GetOrDefault(1));
    }

    [Fact]
    public void A_set_tells_only_of_real_changes()
    {
        var guides = new Guides();
        var seen = new List<string>();
        guides.OnUpdate.Subscribe(x => seen.Add(string.Join(",", x.Order())));
        guides.AddRange([1, 2]);
        guides.AddRange([2, 1]);
        guides.Add(2);
        // Duplicates and order make no difference to a set, so this equals the present content and
        // stays silent. From UpdateAll(null) to the last Clear just one notice may come, that of
        // the set becoming empty.
        guides.UpdateAll([2, 2, 1]);
        guides.UpdateAll([2, 3]);
        guides.UpdateAll(null);
        guides.Remove(7);
        guides.Clear();
        guides.Clear();
        Assert.Equal(["1,2", "2,3", ""], seen);
    }

    [Fact]
    public void Every_repository_of_the_game_is_bound()
    {
        Kelm.Initializer.RepositoryInitializer.Initialize();
        var interfaces = typeof(IUserCardRepository).Assembly.GetTypes()
            .Where(x => x is { Namespace: "Kelm.Repository", IsInterface: true, IsGenericType: false }).ToArray();
        // Assert.All passes on an empty array, so the exact count guards the filter. It has to be
        // adapted when an interface is added or removed.
        Assert.Equal(26, interfaces.Length);
        Assert.All(interfaces, x => Assert.IsAssignableFrom(x, RepositoryCache.GetInstance(x)));
    }

    [Fact]
    public void Missions_are_kept_by_kind_and_recoveries_in_one_map()
    {
        var missions = new MissionUpdateDataRepository();
        // Both missions have id 1, so they survive side by side just because the kind is part of
        // the key.
        missions.UpdateRange([new() { MissionMasterId = 1, MissionType = MissionType.DailyMission },
            new() { MissionMasterId = 1, MissionType = MissionType.PanelMission }]);
        Assert.Equal(2, missions.Count());

        var recoveries = new RecoveryCountRepository();
        var updates = 0;
        recoveries.OnUpdate.Subscribe(_ => updates++);
        recoveries.UpdateValue(9, 3);
        recoveries.UpdateValue(7, 2);
        Assert.Equal(new Dictionary<uint, uint> { [7] = 2, [9] = 3 }, recoveries.Get());
        Assert.Equal(2, updates);
    }
}
