using Kelm.Core.UI.Popup;
using Kelm.Presentation;
using Vintrel.Input;

namespace Tests;

/// <summary>A screen with a place for popups, and a finger.</summary>
sealed class PopupStage
{
    public PopupStage()
    {
        GameLoop.Start();
        Vintrel.Input.InputBlockController.ForceRelease(); // a test before may have been left waiting
        Screen.Resize(1334, 750);
        InputBlockController.ForceRelease();
        var cameras = Template.Load("Popup/Part/SampleStage")!.Clone().GetComponent<CameraStackingManager>()!;
        cameras.Initialize();
        ManagedCanvasManager.Initialize(cameras);
        PopupCreator.CreateParent = new SceneObject("Popups").Transform;
        PopupCreator.OnShowTask = null;
    }

    public static IReadOnlyList<Transform> Frames => PopupCreator.CreateParent.Children;

    /// <summary>All that can be read in popups.</summary>
    public static IEnumerable<string> Texts => PopupCreator.CreateParent.Object.GetComponentsBelow<RichLabel>().Select(x => x.ShownText);

    /// <summary>Until the newest popup has opened and stands still.</summary>
    public static void Settle()
    {
        for (var i = 0; i < 40; i++) GameLoop.Step(1 / 60f);
        Assert.False(InputBlockController.IsBlocking);
    }

    public static void Tap(string text)
    {
        Settle();
        var labels = PopupCreator.CreateParent.Object.GetComponentsBelow<RichLabel>().Where(x => x.ShownText == text);
        var label = labels.LastOrDefault(static x => x.GetComponentInParents<ClickButton>() != null) ?? labels.Last(); // the title may say the same
        var area = label.Rect.Area;
        Tap(Canvas.LocalToScreen(new(area.X + label.PreferredWidth / 2 + (area.Width - label.PreferredWidth) * label.Align.X, area.Center.Y), label.Rect));
    }

    public static void TapOutside()
    {
        Settle();
        Tap(new Vector2(20, 20));
    }

    public static T Finish<T>(Task<T> task)
    {
        GameLoop.Run(task, atMost: 100);
        return task.Result;
    }

    static void Tap(Vector2 at)
    {
        Touches.Press(at);
        GameLoop.Step(1 / 60f);
        Touches.Release(at);
        GameLoop.Step(1 / 60f);
    }
}
