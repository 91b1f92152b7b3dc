using Kelm.ADV;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.QuestMain;
using Kelm.UseCase.UnitEdit;

namespace Bench;

/// <summary>What the system gives the process, graphics included: without a graphics card they lie there too.</summary>
static class Memory
{
    public static double Megabytes => Environment.WorkingSet / 1e6;

    /// <summary>Once all has come to rest.</summary>
    public static double Settled()
    {
        const int frames = 300;
        for (var i = 0; i < frames; i++) HomeScreen.Step();
        return Megabytes;
    }
}

/// <summary>The most that the process holds from the beginning of a battle until its end, beside the title.</summary>
sealed class BattleMemory : IBenchRow
{
    const int BetweenLooks = 30, Drawn = 4;

    public string Name => "memory in a battle, beside the title";
    public bool IsLong => true;

    public Figure Measure() => OpenGame.At("player ready · scene Title", static () =>
    {
        var title = Memory.Settled();
        OpenGame.Play("tap \"タップではじめる\" · scene MyPage");
        Memory.Settled();
        Menus.EndStory();
        var unit = UnitEditUseCaseFactory.Create().Get(1);
        BattleStage.Await(QuestMainPresenter.LoadAsync(new() { QuestStageMaster = MainQuestStageMaster.Get(1005), Unit = unit }));
        while (BattleProviderFactory.Instance is not { ProgressManager.BattleTime.Value: > 0 })
        {
            ADVInstanceManager.Current?.Provider.Status.SkipMode.Set(true); // the story before it
            HomeScreen.Step();
        }
        var battle = Scenes.GetComponents<BattlePresenter>().Single().GetViewModel();
        battle.SetBattleSpeed(3);
        battle.UserInput.AutoMode.Set(BattleAutoModeType.AllAuto);
        var most = 0.0;
        HomeScreen.DrawnOf = Drawn;
        for (var frame = 0; battle.BattleResult.Value == BattleResultType.Running; frame++)
        {
            HomeScreen.Step();
            if (frame % BetweenLooks == 0) most = Math.Max(most, Memory.Megabytes);
        }
        return new Figure(most, title, 1.5, "MB");
    }, isWatched: true);
}

/// <summary>The home screen after ten others, beside its first opening.</summary>
sealed class HomeMemory : IBenchRow
{
    public string Name => "memory at home after ten other screens";
    public bool IsLong => true;

    public Figure Measure() => OpenGame.At("player ready · scene Title", static () =>
    {
        OpenGame.Play("tap \"タップではじめる\" · scene MyPage");
        var first = Memory.Settled();
        Menus.EndStory();
        foreach (var screen in Menus.Screens) Visit(screen);
        Visit("MyPage");
        return new Figure(Memory.Settled(), first, 1.15, "MB");
    }, isWatched: true);

    static void Visit(string screen)
    {
        Menus.Open(screen);
        for (var i = 0; i < 60; i++) HomeScreen.Step();
    }
}

/// <summary>Of the resource server only the present revision counts: the one before stays for a game that runs while a new one is packed.</summary>
sealed class ContentSize : IBenchRow
{
    public string Name => "built content on disk";

    public Figure Measure()
    {
        var old = Directory.EnumerateFiles(Folders.Content, "current", SearchOption.AllDirectories)
            .SelectMany(static current => Directory.EnumerateDirectories(Path.GetDirectoryName(current)!, "r*")
                .Where(revision => Path.GetFileName(revision) != $"r{File.ReadAllText(current).Trim()}"));
        return Figure.Limit(Megabytes(Folders.Content) - old.Sum(Megabytes), 300, "MB");
    }

    static double Megabytes(string folder) => new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(static file => file.Length) / 1e6;
}
