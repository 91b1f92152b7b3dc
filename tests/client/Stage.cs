namespace Tests;

/// <summary>A screen of the design's size for what stands in a file, and a finger.</summary>
sealed class Stage
{
    public Stage()
    {
        GameLoop.Start();
        Vintrel.Input.InputBlockController.ForceRelease(); // a test before may have been left waiting
        Screen.Resize(1334, 750);
        var canvas = new SceneObject("Canvas", ui: true);
        canvas.AddComponent<Canvas>();
        Canvas = canvas.Rect;
    }

    public UiRect Canvas { get; }

    /// <summary>Puts the object of a file into the middle of the screen.</summary>
    public SceneObject Show(string xml)
    {
        var shown = SceneFiles.Read("test.xml", xml)[0];
        shown.Transform.SetParent(Canvas, keepWorld: false);
        GameLoop.Step(0);
        return shown;
    }

    public T Show<T>(string xml) where T : class => Show(xml).GetComponentBelow<T>(inactiveToo: true)!;

    public static void Press(Component on) => Touches.Press(Middle(on));

    public static void Release(Component on) => Touches.Release(Middle(on));

    public static void Tap(Component on)
    {
        Press(on);
        GameLoop.Step(0.01f);
        Release(on);
        GameLoop.Step(0.01f);
    }

    static Vector2 Middle(Component on) => Engine.Canvas.LocalToScreen(on.Rect.Area.Center, on.Rect);
}
