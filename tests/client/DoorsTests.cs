using System.Reflection;
using System.Text.RegularExpressions;
using Kelm.Core.UI.Popup;
using Kelm.Core.Utils;
using Kelm.Presentation;
using Kelm.UseCase.ApiConnection.MyPage;
using Vintrel.Input;
using Walking;

namespace Tests;

/// <summary>Whatever can be opened is opened by a walk, as a player would; what no player opens is looked at here.</summary>
public sealed class DoorsTests
{
    static readonly Type[] s_types = typeof(ScenePresenterBase).Assembly.GetTypes();

    static readonly string[][] s_eachWalk =
        [.. Directory.EnumerateFiles(Folders.FindAbove("tests/walks")!, "*.txt", SearchOption.AllDirectories).Select(File.ReadAllLines)];

    static readonly string[] s_walks = [.. s_eachWalk.SelectMany(static lines => lines)];

    /// <summary>Up to a new start: <c>./play --draw</c> goes the way to a popup in one go.</summary>
    static readonly string[] s_ways = [.. s_eachWalk.SelectMany(static lines => lines.TakeWhile(static line => line != "restart"))];

    /// <summary>No way of a player leads to these popups.</summary>
    static readonly string[] s_samplesOnly = ["ConfirmExchangeTradeItemPopup", "EventStoryOpenPopup", "ItemListPopup"];

    static IEnumerable<string> NamesOf<T>() =>
        s_types.Where(static type => type.IsAssignableTo(typeof(T)) && !type.IsAbstract).Select(static type => type.Name);

    static IEnumerable<string> ScreensOf<T>(string kind) => NamesOf<T>().Select(presenter => $"{kind} {presenter.Replace("Presenter", "")}");

    [Fact]
    public void Every_screen_and_popup_is_opened_by_a_walk() => Assert.Empty(
        ScreensOf<IScenePresenter>("scene").Concat(ScreensOf<IModulePresenter>("module")).Except(s_walks)
            .Concat(NamesOf<PopupContentBase>().Except(s_samplesOnly).Select(static popup => "popup " + popup).Except(s_ways))
            .Except(["module GlobalModules", "module BatchDownload", "popup TitleMenuDeleteAssetPopup"]) // always there; has a test of its own; shows nothing
            .Order());

    [Fact]
    public void Every_kind_of_link_is_followed_by_a_walk() => Assert.Empty(
        from type in s_types
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public)
        from mapping in method.GetCustomAttributes<RequestMappingAttribute>()
        let pattern = new Regex($"^link {Regex.Replace(mapping.Mapping, "{[^/]+}", "[^/]+")}($|\\?)")
        where !Array.Exists(s_walks, pattern.IsMatch)
        select mapping.Mapping);

    /// <summary>Parts and popups by themselves, for whoever makes them.</summary>
    [Fact]
    public void Every_scene_of_samples_can_be_seen()
    {
        using var home = new HomeStage();
        home.Allow(""); // all errors are told below, with their places
        MyPageUseCaseFactory.Create().ConnectAsync().RunToEnd().Wait();
        GlobalModulesPresenter.Instance!.GlobalUI.Object.IsOn = false;
        using var errors = new LoggedErrors(static _ => false);
        var (popups, shots) = (PopupCreator.CreateParent, Directory.CreateTempSubdirectory());
        var faults = new List<string>();
        foreach (var name in Samples)
        {
            var opened = Scenes.LoadAsync(name);
            opened.RunToEnd().Wait();
            Scenes.Active = opened.Result;
            HomeStage.Run(1);
            var look = new Walk($"shot {name}.png", shots.FullName, new Sample(errors)).PlayAsync().RunToEnd();
            if (look.Exception is { } fault) faults.Add($"{name}: {fault.InnerException!.Message}");
            else if (s_samplesOnly.Contains(name) && !Sight.Shows(name)) faults.Add($"{name} does not open");
            Scenes.UnloadAsync(opened.Result).RunToEnd().Wait();
            foreach (var popup in popups.Children.ToArray()) popup.Object.Destroy();
            PopupCreator.CreateParent = popups; // some samples have a place of their own for them
            InputBlockController.ForceRelease();
        }
        shots.Delete(recursive: true);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Scenes that no presenter opens.</summary>
    static IEnumerable<string> Samples =>
        from file in Directory.EnumerateFiles(Path.Combine(Folders.Content, "scenes"), "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        let name = Path.GetFileNameWithoutExtension(file)
        where name != "Boot" && !Array.Exists(s_types, type => type.Name == name + "Presenter")
        select name;

    sealed class Sample(LoggedErrors errors) : IWalkedGame
    {
        public bool IsBusy => InputBlockController.IsBlocking;
        public LoggedErrors Errors => errors;
        public void Begin() { }
        public Task? Do(WalkLine line) => null;
    }
}
