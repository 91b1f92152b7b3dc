using Kelm.Core.Utils;
using Kelm.Popup.PresentBox;
using Kelm.Popup.SystemSettingsPopup;
using Kelm.Popup.HelpPopup;
using Kelm.Presentation;
using Kelm.Scene.QuestSelect;
using Kelm.UIParts.Popup;
using MockServer.Database;
using MockServer.Local;
using Model.Present;
using Vintrel.Input;

namespace Bench;

/// <summary>Whatever opens from the home screen.</summary>
static class Menus
{
    public static readonly string[] Screens =
        ["QuestSelect", "Gacha/1", "UnitEditTop", "CharaList", "SelectCardTop", "SelectEquipmentTop", "Event/1", "Event/2", "Event/3", "Event/4"];
    static readonly string[] s_modules = ["CharaTraining", "Shop/1", "ItemShop", "Mission", "MissionPass", "Album", "ItemList", "Profile"];

    /// <summary>What opens over the home screen is left for it again.</summary>
    public static IEnumerable<string> All => Screens.Concat(s_modules.SelectMany(static module => new[] { "MyPage", module })).Append("MyPage");

    public static void Open(string name)
    {
        InnerLinkManager.Instance.Eval("/MoveTo/" + name);
        HomeScreen.Step();
        while (IsBusy) HomeScreen.Step();
    }

    public static bool IsBusy => InputBlockController.IsBlocking || PresenterLoader.IsLoading.Value;

    /// <summary>The curtain is shut, and nothing of the screen below can be seen.</summary>
    public static bool IsCovered => Scenes.GetComponents<TransitPresenterBase>().Any(static transit => transit is SimpleTransitPresenter
        ? transit.GetComponent<CanvasGroup>()!.Alpha == 1
        : transit.Transform.Find("Left") is UiRect half && MathF.Abs(half.AnchoredPosition.X) < 1);

    /// <summary>All doors are open to somebody who has ended the story.</summary>
    public static void EndStory()
    {
        using var _ = Preferences.Hold();
        foreach (var tips in TipsMaster.Table.All) TipsSaveData.Instance.ShowedKeys.Add(tips.KeyName);
        foreach (var stage in MainQuestStageMaster.Table.All)
            MockDatabaseQuestStage.Instance.Update(new() { QuestType = QuestStageType.Main, QuestId = stage.Id, IsOpened = true, IsCleared = true });
        foreach (var stage in EventQuestStageMaster.Table.All)
            MockDatabaseQuestStage.Instance.Update(new() { QuestType = QuestStageType.Event, QuestId = stage.Id, IsOpened = true, IsCleared = true });
    }
}

/// <summary>A call to the server on the device, for somebody who has kept everything, beside a frame of the home screen.</summary>
sealed class ChangeOfOneRecord : IBenchRow
{
    const int Owned = 1000, Calls = 60;

    public string Name => "a call that locks one of 1,000 pieces";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        using (Preferences.Hold())
            for (var i = 1u; i <= Owned; i++)
            {
                var kind = EquipmentMaster.Table.All.First.Id;
                EquipmentTable.Instance.Update(new() { UserEquipmentId = i, EquipmentMasterId = kind, Grade = 1, LevelAndExp = new() { Level = 1 } });
                PresentTable.Instance.Update(new() { PresentId = i, RewardData = new() { RewardType = RewardType.FreeDia, RewardNum = i } });
            }
        var (calls, frames) = (new double[Calls], new double[Calls]);
        for (var i = 0; i < Calls; i++)
        {
            var request = new Api.User.Equipment.Lock.Request { UserEquipmentIds = [(ulong)i + 1], IsLocked = true };
            Window.IsUnseen = true; // the frames that pass meanwhile don't belong to it
            calls[i] = HomeScreen.Milliseconds(() => GameLoop.Run(request.ConnectAsync()));
            Window.IsUnseen = false;
            frames[i] = HomeScreen.DrawFrame();
        }
        return new(calls.Order().ElementAt(Calls / 2), frames.Order().ElementAt(Calls / 2), 2, "ms");
    });
}

/// <summary>Screens, modules and popups that the player has seen before come and go, beside a frame of the home screen.</summary>
sealed class SeenBefore : PlayedRow
{
    const int Home = 100, Settled = 20, Drawn = 3;

    static readonly (string Name, Func<R3.Unit, Task> Show)[] s_popups =
        [("PresentBox", PresentBoxPopup.ShowAsync), ("SystemSettings", SystemSettingsPopup.ShowAsync), ("Help", HelpPopup.ShowAsync)];

    public override string Name => "the slowest frame as a screen comes again";

    protected override void Play(PlayedFrames frames)
    {
        Menus.EndStory();
        frames.StayHome(Home);
        HomeScreen.DrawnOf = Drawn; // all pictures are seen in a fraction of the time
        VisitAll(static _ => HomeScreen.Step());
        HomeScreen.DrawnOf = 1;
        Window.IsUnseen = false;
        VisitAll(what => frames.Step(what, counts: !Menus.IsCovered));
    }

    protected override Figure Judge(PlayedFrame[] frames) => Slowest([.. frames.Where(static frame => !frame.IsHome)],
        HomeScreen.Slowest([.. frames.Where(static frame => frame.IsHome).Select(static frame => frame.Milliseconds)]), 4);

    static void VisitAll(Action<string> step)
    {
        foreach (var menu in Menus.All)
        {
            InnerLinkManager.Instance.Eval("/MoveTo/" + menu);
            Watch(menu);
        }
        foreach (var (name, show) in s_popups)
        {
            show(default).Forget();
            Watch(name);
            Keys.Press(Key.Escape);
            Watch($"{name} closes");
            Keys.Release(Key.Escape);
            if (PopupStackCounter.Current > 0) throw new InvalidOperationException($"{name} is still open, and would lie over all that follows.");
        }

        // Until all has come to rest.
        void Watch(string what)
        {
            for (var rest = 0; rest < Settled; rest = Menus.IsBusy ? 0 : rest + 1) step(what);
        }
    }
}

/// <summary>All that is worked from a tap on the button until the screen has come and takes touches, beside frames of the home screen.</summary>
sealed class QuestOpening : PlayedRow
{
    const int Frames = 60;

    public override string Name => "opening the quest screen, beside 60 frames of the home screen";
    public override bool IsLong => false;

    protected override void Play(PlayedFrames frames)
    {
        Menus.EndStory();
        frames.StayHome(Frames);
        var opening = OpenGame.Begin("tap QuestButtonView · scene QuestSelect");
        while (!opening.IsCompleted) frames.Step("opening");
    }

    protected override Figure Judge(PlayedFrame[] frames) =>
        new(Sum(frames, isHome: false), Sum(frames, isHome: true), 3, "ms") { Note = $"{frames.Length - Frames} frames" };

    static double Sum(PlayedFrame[] frames, bool isHome) => frames.Where(frame => frame.IsHome == isHome).Sum(static frame => frame.Milliseconds);
}

/// <summary>What frames cost in which nothing moves, on the worst of five menus, beside one that is drawn.</summary>
sealed class StillMenus : IBenchRow
{
    const int Frames = 100;

    public string Name => "a frame of a menu in which nothing moves";

    public Figure Measure() => StillMenu.Worst(static () =>
    {
        var drawn = Enumerable.Range(0, Frames).Select(static _ => HomeScreen.DrawFrame()).Order().ElementAt(Frames / 2);
        var still = Enumerable.Range(0, Frames).Select(static _ => HomeScreen.Milliseconds(static () => GameLoop.Step(StillMenu.Frame))).Order()
            .ElementAt(Frames / 2);
        return new(still, drawn, 0.05, "ms");
    }, static figure => figure.Ratio);
}

sealed class StillMenusWithoutGarbage : IBenchRow
{
    public string Name => "garbage of a menu in which nothing moves";

    public Figure Measure() => StillMenu.Worst(
        static () => Figure.Limit(Figure.Allocated(static () => GameLoop.Step(StillMenu.Frame)), 0, "B"), static figure => figure.Ours);
}

static class StillMenu
{
    public const float Frame = 1 / 60f;
    const int Settling = 300;

    static readonly string[] s_menus = ["QuestSelect", "SelectCardTop", "SelectEquipmentTop", "ItemList", "Album"];

    public static Figure Worst(Func<Figure> measure, Func<Figure, double> badness) => HomeScreen.AtHome(() =>
    {
        Menus.EndStory();
        return s_menus.Select(menu =>
        {
            Menus.Open(menu);
            for (var i = 0; i < Settling; i++) HomeScreen.Step();
            return measure();
        }).MaxBy(badness)!;
    });
}

/// <summary>What the process holds after five rounds through all screens and a battle, beside what it holds after the second.</summary>
sealed class RoundsThroughAll : IBenchRow
{
    const int First = 2, Last = 5, Drawn = 20;

    public string Name => "memory after 5 rounds through all screens";
    public bool IsLong => true;

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        Menus.EndStory();
        double early = 0;
        HomeScreen.DrawnOf = Drawn;
        for (var round = 1; round <= Last; round++)
        {
            foreach (var menu in Menus.All)
            {
                Menus.Open(menu);
                for (var i = 0; i < 2 * Drawn; i++) HomeScreen.Step();
            }
            BattleStage.PlayWhole();
            if (round == First) early = Megabytes();
        }
        return new(Megabytes(), early, 1.15, "MB");
    });

    static double Megabytes()
    {
        GC.Collect();
        return Environment.WorkingSet / 1e6;
    }
}
