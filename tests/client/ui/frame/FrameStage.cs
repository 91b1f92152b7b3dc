using Kelm.Core.Reboot;
using Kelm.Initializer;
using Kelm.Presentation;
using Kelm.UseCase;
using Vintrel.Input;

namespace Tests.Frame;

/// <summary>The game's frame as it stands after the start, and screens that a test brings.</summary>
sealed class FrameStage : IDisposable
{
    readonly SaveStore _store = new();

    public FrameStage(params (string Name, string Xml)[] scenes)
    {
        GameLoop.Start();
        ForgetPlayer();
        Screen.Resize(1334, 750);
        InputBlockController.ForceRelease(); // a test before may have been left waiting
        RepositoryBinder.UnbindAll();
        RepositoryInitializer.Initialize();
        PresenterLoader.Initialize();
        Scenes.Source = name => Array.Find(scenes, x => x.Name == name) is (_, { } xml) ? SceneFiles.Read(name + ".xml", xml) : SceneFiles.Scene(name);
        var modules = PresenterLoader.GetOrAddModuleAsync<GlobalModulesPresenter>();
        GameLoop.Run(modules);
        Modules = modules.Result!;
    }

    public GlobalModulesPresenter Modules { get; }
    public GlobalUIPresenter GlobalUI => Modules.GlobalUI;

    public static void Run(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++) GameLoop.Step(1 / 60f);
    }

    /// <summary>Whether the player sees the object of the frame.</summary>
    public bool Shows(string name) => Find(name).IsActive;

    public void Tap(string name)
    {
        Stage.Tap(Find(name).GetComponent<ClickButton>()!);
        Run(0.1f);
    }

    public void Dispose()
    {
        PresenterLoader.Initialize();
        GameLoop.Start();
        RepositoryBinder.UnbindAll();
        _store.Dispose();
        Assert.False(InputBlockController.IsBlocking);
    }

    /// <summary>What a test before has made known of its player would be shown, with rules that are gone.</summary>
    static void ForgetPlayer()
    {
        var log = Log.Handler;
        RebootApplicationHandler.Initialize(static _ => Task.CompletedTask);
        RebootApplicationHandler.Reboot();
        Log.Handler = log;
    }

    SceneObject Find(string name) => GlobalUI.Object.GetComponentsBelow<UiRect>(inactiveToo: true).First(x => x.Object.Name == name).Object;
}
