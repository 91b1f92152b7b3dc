using System.Reflection;
using Kelm.Presentation;
using Kelm.Shared.Master;
using Vintrel.Input;
using Walking;

namespace App;

/// <summary>The real game, opened by the first line that needs it. Lines before that find the rules loaded and no screen.</summary>
sealed class WalkedGame : IWalkedGame
{
    const int DefaultSeed = 1;
    const string Emptied = "Empty"; // while a scene's starter prepares the game

    static readonly Dictionary<string, (WalkCommandAttribute Mark, MethodInfo Method)> s_commands = Marked<WalkCommandAttribute>().ToDictionary(static command => command.Mark.Name);

    bool _hasBegun;

    public WalkedGame() => Dice.Seed(DefaultSeed);

    public bool IsBusy => InputBlockController.IsBlocking || PresenterLoader.IsLoading.Value || Scenes.Find(Emptied) != null;

    public void Begin()
    {
        if (!_hasBegun) Begin(Game.FirstScene).Forget();
    }

    public Task? Do(WalkLine line)
    {
        if (line.Command == "begin") return BeginAtAsync(line, line.Word(0));
        return s_commands.TryGetValue(line.Command, out var command) ? DoAsync(line, command.Mark, command.Method) : null;
    }

    async Task DoAsync(WalkLine line, WalkCommandAttribute mark, MethodInfo method)
    {
        if (!_hasBegun && mark.Opens is { } scene) await BeginAtAsync(line, scene);
        if (!_hasBegun && MasterDatabase.Current == null) PackedContent.LoadRules();
        if (method.ReturnType == typeof(Task)) await method.CreateDelegate<Func<WalkLine, Task>>()(line);
        else method.CreateDelegate<Action<WalkLine>>()(line);
    }

    /// <summary>All methods of the program that bear a mark of this kind.</summary>
    public static IEnumerable<(TMark Mark, MethodInfo Method)> Marked<TMark>() where TMark : Attribute =>
        from type in typeof(WalkedGame).Assembly.GetTypes()
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        let mark = method.GetCustomAttribute<TMark>()
        where mark != null
        orderby type.Name, method.Name
        select (mark, method);

    /// <summary>The scene's own starter logs in and opens the screen as the game would.</summary>
    async Task BeginAtAsync(WalkLine line, string name)
    {
        if (_hasBegun) throw line.Wrong("the game has begun already");
        var scene = await Begin(name);
        if (!scene.Roots.Any(static root => root.GetComponentsBelow<PresenterLoader.PresenterDebugStarterBase>().Any()))
            throw line.Wrong("nothing in this scene can start the game there: it has no …DebugStarter");
        await Wait.Until(() => PresenterLoader.CurrentSceneName != null && !IsBusy);
    }

    Task<GameScene> Begin(string scene)
    {
        _hasBegun = true;
        MasterConfig.ClearCacheAll(); // the game loads its rules itself
        return Scenes.LoadAsync(scene);
    }
}
