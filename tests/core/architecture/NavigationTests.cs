/*
 * Runs the presenter loader on a small world of screens, modules and one cover, each with a scene
 * file in a content folder that lives as long as the test. The presenters report their steps into
 * s_heard, and s_loads lets a test hold or fail the load step of a scene by its name. The tests
 * then compare the order of steps, the scenes left over and the way back. Loader, reboot handler
 * and log are shared by the whole process, so the constructor sets them up once the game loop has
 * started and Dispose resets them.
 */
using Kelm.Core.Reboot;
using Kelm.Presentation;
using Vintrel.Input;

namespace Tests.Architecture;

public sealed class NavigationTests : IDisposable
{
    static readonly List<string> s_heard = [];
    /// <summary>
    /// From scene name to what its load step does after it has been noted; a scene without an entry
    /// finishes loading at once.
    /// </summary>
    static readonly Dictionary<string, Func<Task>> s_loads = [];

    /// <summary>
    /// Replace drops each "Presenter" in a class name, so PresenterOfTwoWordsPresenter gets
    /// scenes/OfTwoWords.xml. NowherePresenter has no file here, and opening it must end in a
    /// FileNotFoundException.
    /// </summary>
    readonly ContentFolder _content = new([.. new[]
        {
            nameof(HomePresenter), nameof(ShopPresenter), nameof(QuestPresenter), nameof(PresenterOfTwoWordsPresenter), nameof(CoverPresenter),
            nameof(MenuPresenter), nameof(GoodsPresenter), nameof(TalkPresenter), nameof(VoicePresenter),
        }
        .Select(static x => ($"scenes/{x.Replace("Presenter", "")}.xml", $"<Object><{x}/></Object>"))]);
    /// <summary>
    /// A field initialiser runs before the constructor's body, so this is the handler from before
    /// the reboot handler was set up.
    /// </summary>
    readonly ILogHandler _logBefore = Log.Handler;
    int _reboots;

    public NavigationTests()
    {
        GameLoop.Start();
        s_heard.Clear();
        s_loads.Clear();
        // Plays the return to the title: a reboot is known by the count and by OfTwoWords being
        // the only scene left.
        RebootApplicationHandler.Initialize(_ =>
        {
            _reboots++;
            return Scenes.LoadAsync("OfTwoWords", alone: true);
        });
        PresenterLoader.Initialize();
    }

    public void Dispose()
    {
        PresenterLoader.Initialize();
        RebootApplicationHandler.Initialize(static _ => Task.CompletedTask);
        // Comes after Initialize, so that whatever handler that call leaves behind gives way to
        // the one found at the start.
        Log.Handler = _logBefore;
        _content.Dispose();
        // A load that failed or was cancelled must have given the input back too; checked here,
        // this holds for each test.
        Assert.False(InputBlockController.IsBlocking);
    }

    abstract class Teller : Component, IPresenter
    {
        protected string Name => PresenterLoader.GetSceneName(this);
        /// <summary>
        /// The returned task is already finished, so steps take no time and s_heard has them in the
        /// order in which the loader called them.
        /// </summary>
        protected Task Say(string what)
        {
            s_heard.Add($"{Name} {what}");
            return Task.CompletedTask;
        }
        /// <summary>
        /// Notes the step before running the entry, so a scene that is held or fails has still been
        /// heard: "Quest load", then "Quest gone".
        /// </summary>
        protected async Task Load()
        {
            await Say("load");
            if (s_loads.TryGetValue(Name, out var load)) await load();
        }
        protected override void OnDestroyed() => Say("gone");
    }

    abstract class ScreenPresenter : Teller, IScenePresenter
    {
        public IPresenterLoadModel? Model;
        public GameScene Scene => Object.Scene!;
        public Task OnLoadAsync(IPresenterLoadModel model)
        {
            Model = model;
            return Load();
        }
        /// <summary>
        /// "stands" and "vanishes" mean that no animation was asked for, which is how a test sees
        /// that a change went on beneath the cover.
        /// </summary>
        public Task OpenAsync(bool showAnimation) => Say(showAnimation ? "opens" : "stands");
        public Task CloseAsync(bool showAnimation) => Say(showAnimation ? "closes" : "vanishes");
        public Task OnOpenFinishedAsync() => Say("is open");
    }

    abstract class PartPresenter : Teller, IModulePresenter
    {
        public Task OnLoadAsync() => Load();
        /// <summary>
        /// A module loaded by itself gets null even while a screen stands, and its line then ends
        /// after "in ".
        /// </summary>
        public Task OnInjectAsync(IScenePresenter? scenePresenter) => Say($"in {scenePresenter?.Scene.Name}");
        public Task OpenAsync(bool showAnimation) => Say(showAnimation ? "opens" : "stands");
        public Task CloseAsync(bool showAnimation) => Say(showAnimation ? "closes" : "vanishes");
    }

    /// <summary>
    /// The type of a [Module] field tells the loader what to bring along, and private readonly
    /// fields count as well. Home and Shop share Menu, only Shop needs Goods, and Talk is a module
    /// with a module of its own, Voice.
    /// </summary>
    sealed class HomePresenter : ScreenPresenter { [Module] public MenuPresenter Menu = null!; }
    sealed class ShopPresenter : ScreenPresenter { [Module] readonly GoodsPresenter _goods = null!; [Module] readonly MenuPresenter _menu = null!; }
    sealed class QuestPresenter : ScreenPresenter;
    sealed class PresenterOfTwoWordsPresenter : ScreenPresenter;
    sealed class NowherePresenter : ScreenPresenter;
    sealed class MenuPresenter : PartPresenter;
    sealed class GoodsPresenter : PartPresenter;
    sealed class TalkPresenter : PartPresenter { [Module] readonly VoicePresenter _voice = null!; }
    sealed class VoicePresenter : PartPresenter;

    sealed class CoverPresenter : Teller, ITransitPresenter
    {
        public Task OnLoadAsync() => Load();
        public Task OpenAsync() => Say("covers");
        /// <summary>
        /// Closing is called before opening, and both without animation, hence "Shop vanishes"
        /// ahead of "Quest stands". The cover stays until both have ended.
        /// </summary>
        public Task ProgressAsync(Func<bool, Task> closeAsync, Func<bool, Task> openAsync) => Wait.All(closeAsync(false), openAsync(false));
        public Task CloseAsync() => Say("uncovers");
    }

    /// <summary>
    /// Runs frames until the load has ended and throws what the load threw, on which the
    /// Assert.Throws calls rely.
    /// </summary>
    static void Open<T>(IPresenterLoadModel? model = null) where T : IScenePresenter =>
        GameLoop.Run(PresenterLoader.LoadAsync<T>(model ?? new EmptyPresenterLoadModel()));

    /// <summary>
    /// Sorted by name, so that the order of loading does not matter to a comparison.
    /// </summary>
    static IEnumerable<string> Loaded => Scenes.All.Select(static x => x.Name).Order();

    /// <summary>Holds a presenter in its load step.</summary>
    static TaskCompletionSource Hold(string scene)
    {
        var hold = new TaskCompletionSource();
        s_loads[scene] = () => hold.Task;
        return hold;
    }

    /// <summary>
    /// Static, because xUnit makes a new instance for each test and an instance field would let the
    /// same transit be added again. A test that leaves Shop without calling CoverFromNowOn may meet
    /// the cover or not, depending on the tests before it, so it must not compare those steps.
    /// </summary>
    static bool s_isCovered;
    static void CoverFromNowOn()
    {
        if (!s_isCovered) PresenterLoader.AddTransit<ShopPresenter, IScenePresenter, CoverPresenter>(); // stays for the life of the process
        s_isCovered = true;
    }

    [Fact]
    public void A_change_of_screen_keeps_the_shared_module_and_goes_in_the_stated_order()
    {
        CoverFromNowOn();
        Open<HomePresenter>();
        // A module named by a field is loaded and opened before its screen, and is told of the
        // screen in between.
        Assert.Equal(["Menu load", "Home load", "Menu in Home", "Menu opens", "Home opens", "Home is open"], s_heard);
        s_heard.Clear();

        Open<ShopPresenter>();
        // Menu belongs to both screens, so it is only told of Shop and neither loaded, closed nor
        // opened again. Home closes before Shop opens but is destroyed after it.
        Assert.Equal(
        [
            "Goods load", "Shop load", "Goods in Shop", "Menu in Shop", "Home closes", "Goods opens", "Shop opens", "Home gone", "Shop is open",
        ], s_heard);
        s_heard.Clear();

        Open<QuestPresenter>();
        // The cover hides the old screen before Quest starts to load. The old scenes are destroyed
        // only after it has lifted, and "is open" still comes last.
        Assert.Equal(
        [
            "Cover load", "Cover covers", "Quest load", "Goods vanishes", "Menu vanishes", "Shop vanishes", "Quest stands", "Cover uncovers",
            "Goods gone", "Menu gone", "Shop gone", "Cover gone", "Quest is open",
        ], s_heard);
        Assert.Equal(["Quest"], Loaded);
        Assert.Equal(("Quest", "Quest"), (PresenterLoader.CurrentSceneName, Scenes.Active.Name));

        Open<QuestPresenter>(); // anew
        // Single throws if the earlier Quest still stood beside the new one.
        Assert.Same(Scenes.All.Single(), PresenterHelper.GetLoadedScene<QuestPresenter>());
    }

    [Fact]
    public void The_way_back_leads_over_the_screens_that_asked_for_it()
    {
        // The models are told apart by reference, so Assert.Same shows which entry was used. The
        // second Shop takes the place of the first, so the way back from Quest is Shop with
        // second, then Home with first, then nothing.
        IPresenterLoadModelStackable first = new EmptyPresenterLoadModelStackable(), second = new EmptyPresenterLoadModelStackable();
        Open<HomePresenter>(first);
        Open<ShopPresenter>(new EmptyPresenterLoadModelStackable());
        Open<ShopPresenter>(second); // in the place of the one before
        Open<QuestPresenter>();
        GameLoop.Run(PresenterLoader.LoadBackAsync());
        Assert.Same(second, PresenterHelper.GetLoadedPresenter<ShopPresenter>().Model);
        GameLoop.Run(PresenterLoader.LoadBackAsync());
        Assert.Same(first, PresenterHelper.GetLoadedPresenter<HomePresenter>().Model);

        // With nowhere left to go, the exception comes from the call itself; the task is thrown
        // away, so one held in it would go unseen.
        Assert.Throws<RebootApplicationException>(() => { _ = PresenterLoader.LoadBackAsync(); });
    }

    [Fact]
    public void A_module_asked_for_during_a_load_opens_with_the_screen_or_if_it_comes_later_by_itself()
    {
        var talk = Hold("Talk");
        // Quest's load step waits for Goods but not for Talk, which is held; the screen must
        // therefore open without Talk.
        s_loads["Quest"] = () =>
        {
            PresenterLoader.GetOrAddModuleAsync<TalkPresenter>().Forget();
            return PresenterLoader.GetOrAddModuleAsync<GoodsPresenter>();
        };
        Open<QuestPresenter>();
        // A module asked for in the load step opens after its screen, unlike one named by a field.
        Assert.True(s_heard.IndexOf("Quest opens") < s_heard.IndexOf("Goods opens"));
        Assert.DoesNotContain("Talk opens", s_heard);

        // Once released, Talk opens by itself in the next frame, after its own module Voice, which
        // opens just once.
        talk.SetResult();
        GameLoop.Step(0.1f);
        Assert.Equal("Talk opens", s_heard[^1]);
        Assert.Single(s_heard, "Voice opens");
        s_heard.Clear();
        // Reading Result without running a frame shows that a loaded module is handed out at once.
        Assert.Same(PresenterHelper.GetLoadedPresenter<TalkPresenter>(), PresenterLoader.GetOrAddModuleAsync<TalkPresenter>().Result);
        // Modules that the next screen does not name leave with the old one, even those that were
        // asked for by hand.
        Open<HomePresenter>();
        Assert.Equal(["Home", "Menu"], Loaded);
    }

    [Fact]
    public void A_module_alone_comes_with_its_own_modules_and_is_refused_to_a_second_caller_meanwhile()
    {
        Open<HomePresenter>();
        s_heard.Clear();
        // The initializer runs after the load step: it finds "Talk load" and takes it out, which
        // is why the list below lacks that line.
        var talk = PresenterLoader.GetOrAddModuleAsync<TalkPresenter>(initializer: _ => Task.FromResult(s_heard.Remove("Talk load")));
        // While Talk loads, a second request for it gets null at once. A screen is refused by an
        // exception inside the returned task, so LoadAsync itself can be called outside
        // Assert.Throws.
        Assert.Null(PresenterLoader.GetOrAddModuleAsync<TalkPresenter>().Result);
        var other = PresenterLoader.LoadAsync<ShopPresenter>(new EmptyPresenterLoadModel());
        Assert.Equal("PresenterLoader is already loading.ShopPresenter",
            Assert.Throws<InvalidOperationException>(() => other.GetAwaiter().GetResult()).Message);
        Assert.True(InputBlockController.IsBlocking);
        GameLoop.Run(talk);
        Assert.Equal(["Voice load", "Voice in ", "Talk in ", "Voice opens", "Talk opens"], s_heard);

        // Only Talk's scene is unloaded; Voice, which came with it, stays.
        GameLoop.Run(PresenterLoader.UnloadModuleSceneAsync(talk.Result!));
        Assert.Equal(["Home", "Menu", "Voice"], Loaded);
    }

    [Fact]
    public void A_module_that_comes_after_the_one_beside_which_it_was_asked_for_is_not_loaded_twice()
    {
        Open<HomePresenter>();
        var hold = Hold("Goods");
        Task<GoodsPresenter?>? goods = null;
        // Goods is asked for inside Voice's initializer and held, so it ends later than the load
        // beside which it began.
        GameLoop.Run(PresenterLoader.GetOrAddModuleAsync<VoicePresenter>(initializer: _ =>
        {
            goods = PresenterLoader.GetOrAddModuleAsync<GoodsPresenter>();
            return Task.CompletedTask;
        }));
        hold.SetResult();
        GameLoop.Run(goods!);
        // Had the loader lost track of Goods, this request would load another one and return a
        // different instance.
        Assert.Same(goods!.Result, GetNow<GoodsPresenter>());

        static T? GetNow<T>() where T : Component, IModulePresenter
        {
            var module = PresenterLoader.GetOrAddModuleAsync<T>();
            GameLoop.Run(module);
            return module.Result;
        }
    }

    [Fact]
    public void After_a_failed_first_load_or_module_the_next_one_works()
    {
        // A cancelled load and a missing file both strike before any screen stands. Neither may
        // leave a scene behind or keep the loader busy, or the next Open would be refused.
        s_loads["Home"] = static () => throw new OperationCanceledException();
        Assert.ThrowsAny<OperationCanceledException>(static () => Open<HomePresenter>());
        Assert.Throws<FileNotFoundException>(static () => Open<NowherePresenter>());
        Assert.Empty(Loaded);
        s_loads.Clear();
        Open<HomePresenter>();

        s_loads["Talk"] = static () => throw new TimeoutException();
        Assert.Throws<TimeoutException>(() => GameLoop.Run(PresenterLoader.GetOrAddModuleAsync<TalkPresenter>()));
        // Voice was brought along for the failed Talk and has to go with it.
        Assert.Equal(["Home", "Menu"], Loaded);
        s_loads.Clear();
        GameLoop.Run(PresenterLoader.GetOrAddModuleAsync<TalkPresenter>());
        // A failed first load or a failed module is left to the caller and does not lead to the
        // title.
        Assert.Equal(0, _reboots);
    }

    [Fact]
    public void Who_is_refused_the_next_screen_stays_where_he_was_and_keeps_his_way_back()
    {
        CoverFromNowOn();
        Open<HomePresenter>(new EmptyPresenterLoadModelStackable());
        Open<ShopPresenter>(new EmptyPresenterLoadModelStackable());
        GameLoop.Run(PresenterLoader.GetOrAddModuleAsync<TalkPresenter>());
        s_heard.Clear();
        // A cancellation counts as a refusal and leaves the player where he is; a TimeoutException
        // at the same place leads to the title, as the next test shows.
        s_loads["Quest"] = s_loads["Home"] = static () => throw new OperationCanceledException();
        Assert.ThrowsAny<OperationCanceledException>(static () => Open<QuestPresenter>(new EmptyPresenterLoadModelStackable()));
        // Only the new scene and the cover go. Shop and its modules are not heard at all, since
        // closing them waits until the new screen has loaded.
        Assert.Equal(["Cover load", "Cover covers", "Quest load", "Quest gone", "Cover uncovers", "Cover gone"], s_heard);
        // The refused way back must not use up the entry for Home, as the same call has to reach
        // it below.
        Assert.ThrowsAny<OperationCanceledException>(static () => GameLoop.Run(PresenterLoader.LoadBackAsync()));
        Assert.Equal(["Goods", "Menu", "Shop", "Talk", "Voice"], Loaded);
        Assert.Equal(("Shop", 0), (PresenterLoader.CurrentSceneName, _reboots));

        s_loads.Clear();
        GameLoop.Run(PresenterLoader.LoadBackAsync());
        Assert.Equal(["Home", "Menu"], Loaded);
    }

    [Fact]
    public void A_failed_change_returns_to_the_title_and_nothing_of_it_goes_on_there()
    {
        CoverFromNowOn();
        Open<ShopPresenter>();
        // The cover is opened by hand, so that one already stands when the change fails.
        GameLoop.Run(PresenterLoader.OpenTransitAsync());
        s_loads["Quest"] = static () => throw new TimeoutException();
        Assert.Throws<TimeoutException>(static () => Open<QuestPresenter>());
        GameLoop.Step(0.1f);
        Assert.Equal((1, "OfTwoWords"), (_reboots, Assert.Single(Loaded)));

        Open<ShopPresenter>();
        // If the cover from before the reboot were still remembered, opening and closing would not
        // end with a new one being destroyed.
        GameLoop.Run(PresenterLoader.OpenTransitAsync()); // the old one is forgotten
        GameLoop.Run(PresenterLoader.CloseTransitAsync());
        Assert.Equal("Cover gone", s_heard[^1]);

        // Here the reboot comes from outside while Quest hangs in its load step. The frames before
        // Reboot let the load get that far, those after it let the title appear, and only then is
        // Quest released.
        var quest = Hold("Quest");
        var load = PresenterLoader.LoadAsync<QuestPresenter>(new EmptyPresenterLoadModel());
        GameLoop.Step(0.1f);
        GameLoop.Step(0.1f);
        RebootApplicationHandler.Reboot();
        GameLoop.Step(0.1f);
        GameLoop.Step(0.1f);
        quest.SetResult();
        // The released load ends as cancelled and does not open Quest over the title. No screen is
        // current and the loader is free again.
        Assert.ThrowsAny<OperationCanceledException>(() => GameLoop.Run(load));
        Assert.Equal((2, null, false), (_reboots, PresenterLoader.CurrentSceneName, PresenterLoader.IsLoading.Value));
        Assert.Equal(["OfTwoWords"], Loaded);
    }

    /// <summary>
    /// Placed in a scene beside its presenter, it asks the loader for that screen when the scene is
    /// opened directly.
    /// </summary>
    sealed class QuestStarter : PresenterLoader.PresenterDebugStarterBase
    {
        protected override Task LoadAsync() => PresenterLoader.LoadAsync<QuestPresenter>(new EmptyPresenterLoadModel());
    }

    [Fact]
    public void A_scene_that_is_opened_alone_starts_as_in_the_game()
    {
        s_heard.Clear();
        // Overwrites the file from the constructor, adding the starter to the scene.
        Folders.WriteWhole(Path.Combine(_content.Path, "scenes/Quest.xml"), "<Object><QuestPresenter/><QuestStarter/></Object>"u8.ToArray());
        GameLoop.Run(Scenes.LoadAsync("Quest"));
        // The starter keeps the task of its load to itself, so the test runs a fixed number of
        // frames instead of waiting for it.
        for (var i = 0; i < 10; i++) GameLoop.Step(0.1f);
        // The presenter of the directly opened scene is destroyed without having loaded; the
        // loader then brings a fresh one, hence "gone" before "load".
        Assert.Equal(["Quest gone", "Quest load", "Quest opens", "Quest is open"], s_heard);
        Assert.Equal(["Quest"], Loaded);
    }

    [Fact]
    public void Presenters_are_found_by_their_class()
    {
        // Asked for before any Home exists: the task stays open until the later load has brought
        // one, whereas GetLoadedScene throws at once.
        var early = PresenterHelper.GetLoadedPresenterAsync<HomePresenter>();
        Assert.Equal("シーンがロードされていません", Assert.Throws<InvalidOperationException>(PresenterHelper.GetLoadedScene<HomePresenter>).Message);
        Open<HomePresenter>();
        GameLoop.Run(early);
        Assert.Same(early.Result.Menu, early.Result.GetModule<MenuPresenter>());
        // Home names no Goods, and asking for it gives null rather than an exception.
        Assert.Null(early.Result.GetModule<GoodsPresenter>());
    }
}
