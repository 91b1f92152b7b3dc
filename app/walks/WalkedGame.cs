using System.Reflection;
using Kelm.Core.UI.Popup;
using Kelm.Presentation;
using Vintrel.Input;
using Walking;

namespace App;

/// <summary>The real game, opened by the first line that needs it. Lines before that find the rules loaded and no screen.</summary>
sealed class WalkedGame : IWalkedGame
{
    const int DefaultSeed = 1;
    const string Emptied = "Empty"; // stands alone while a starter prepares the game

    static readonly Dictionary<string, (WalkCommandAttribute Mark, MethodInfo Method)> s_commands =
        Marked<WalkCommandAttribute>().ToDictionary(static command => command.Mark.Name);

    bool _hasBegun;

    public WalkedGame(LoggedErrors errors)
    {
        Errors = errors;
        Dice.Seed(DefaultSeed);
    }

    public LoggedErrors Errors { get; }
    public bool IsBusy => InputBlockController.IsBlocking || PresenterLoader.IsLoading.Value && !IsAsked || Scenes.Find(Emptied) != null;

    /// <summary>A screen that can't open may have to tell why.</summary>
    static bool IsAsked => PopupCreator.CreateParent is { } popups && popups && popups.Children.Any(static popup => popup.Object.IsOn);

    public void Begin()
    {
        if (!_hasBegun) Begin(Game.FirstScene).Forget();
    }

    public Task? Do(WalkLine line) => line.Command switch
    {
        "begin" => BeginAtAsync(line, line.Word(0)),
        _ => s_commands.TryGetValue(line.Command, out var command) ? DoAsync(line, command.Mark, command.Method) : null,
    };

    async Task DoAsync(WalkLine line, WalkCommandAttribute mark, MethodInfo method)
    {
        if (!_hasBegun && mark.Opens is { } scene) await BeginAtAsync(line, scene);
        if (!_hasBegun && MasterDatabase.Current == null) PackedContent.LoadRules();
        if (method.GetParameters().Length > 1) await method.CreateDelegate<Func<WalkLine, IWalkedGame, Task>>()(line, this);
        else if (method.ReturnType == typeof(Task)) await method.CreateDelegate<Func<WalkLine, Task>>()(line);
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

    /// <summary>The scene's own starter opens the screen as the game would. Anything else is shown to a player who is logged in.</summary>
    async Task BeginAtAsync(WalkLine line, string name)
    {
        if (_hasBegun) throw line.Wrong("the game has begun already");
        if (SceneFiles.Find(name) == null && Template.Load(name) == null)
        {
            Errors.Check(); // its file may be there, with a slip in it
            throw line.Wrong($"there is no screen, popup or template {name}");
        }
        if (HasStarter(name))
        {
            await Begin(name);
            var hasEmptied = false;
            await Until(() => hasEmptied |= Scenes.Find(Emptied) != null);
            return;
        }
        _hasBegun = true;
        MasterConfig.ClearCacheAll();
        Scenes.Active = Scenes.Create("Shown");
        var shown = new SceneObject(name).AddComponent<ShownAlone>();
        await Until(() => shown.HasShown);
    }

    Task Until(Func<bool> isOpen) => Expectation.Until(() =>
    {
        Errors.Check();
        return isOpen() && !IsBusy;
    }, "the screen to open");

    static bool HasStarter(string scene) => SceneFiles.Find(scene) is { } file && File.ReadAllText(file).Contains("DebugStarter", StringComparison.Ordinal);

    Task<GameScene> Begin(string scene)
    {
        _hasBegun = true;
        MasterConfig.ClearCacheAll(); // the game loads its rules itself
        return Scenes.LoadAsync(scene);
    }
}
