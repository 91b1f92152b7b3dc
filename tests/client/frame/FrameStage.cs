using Kelm.Presentation;
using Vintrel.Input;

namespace Tests;

/// <summary>The game's frame as it stands after the start, and screens that a test brings.</summary>
sealed class FrameStage : StartedGame
{
    public FrameStage(params (string Name, string Xml)[] scenes)
    {
        Scenes.Source = name => Array.Find(scenes, x => x.Name == name) is (_, { } xml) ? SceneFiles.Read(name + ".xml", xml) : SceneFiles.Scene(name);
        var modules = PresenterLoader.GetOrAddModuleAsync<GlobalModulesPresenter>();
        GameLoop.Run(modules);
        Modules = modules.Result!;
    }

    public GlobalModulesPresenter Modules { get; }
    public GlobalUIPresenter GlobalUI => Modules.GlobalUI;

    /// <summary>Whether the player sees the object of the frame.</summary>
    public bool Shows(string name) => Find(name).IsActive;

    public void Tap(string name)
    {
        Stage.Tap(Find(name).GetComponent<ClickButton>()!);
        Run(0.1f);
    }

    public override void Dispose()
    {
        base.Dispose();
        Assert.False(InputBlockController.IsBlocking);
    }

    SceneObject Find(string name) => GlobalUI.Object.GetComponentsBelow<UiRect>(inactiveToo: true).First(x => x.Object.Name == name).Object;
}
