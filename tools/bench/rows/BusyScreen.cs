/*
 * Builds one crowded screen in an unseen window and measures it twice: its drawing time beside
 * plain Skia calls, and the garbage of stepping the game while nothing on it changes. The
 * constructor fills two canvases, each with a camera of its own, and the lower one's camera has a
 * blur pass, so the popup stays sharp above a dimmed picture. ByHand makes the same picture from
 * recordings of both canvases; whoever changes the blur has to change it in both places.
 */
using System.Numerics;
using SkiaSharp;

namespace Bench;

/// <summary>
/// A screen as full as the game's fullest: 200 sprites, 40 labels with ruby, a long list behind a mask, and a popup over all of
/// it, blurred. It is drawn by an unseen window.
/// </summary>
sealed class BusyScreen : IDisposable
{
    const int Width = 1334, Height = 750;

    static readonly string[] s_pieces = ["button-primary-normal", "icon-button-round-normal", "gauge-track-dark", "panel-light", "checkbox-on"];

    /// <summary>
    /// Made before the constructor's body runs, so the window is already open when the first piece
    /// is loaded.
    /// </summary>
    readonly SceneObject _below = Screen("Below", 0), _popup = Screen("Popup", 1);

    public BusyScreen()
    {
        // A fixed seed puts the sprites in the same places in every run.
        var dice = new Random(1);
        for (var i = 0; i < 200; i++) Place(_below, Piece(s_pieces[i % s_pieces.Length]), dice.Next(Width - 200), dice.Next(Height - 60));
        // Eight rows of five: label 7 lies at x = 2 * 260 + 20 = 540 and y = 1 * 90 + 20 = 110.
        for (var i = 0; i < 40; i++)
            Place(_below, new RichLabel { Text = "<r=うた>歌</r>の<r=くに>国</r>から<color=#D8432F>" + i, Size = 22 }, i % 5 * 260 + 20, i / 5 * 90 + 20, 240, 40);

        var list = new SceneObject("List", _below.Transform, ui: true);
        (list.Rect.Size, list.Rect.AnchoredPosition) = (new(500, 400), new(300, 0));
        list.AddComponent<Mask>();
        // Most rows lie outside the 400 units of the list, which gives the mask something to cut.
        // Row 3 reaches from -20 to 36 and row 9 from 340 to 396; only these and the ones between
        // them show.
        for (var i = 0; i < 30; i++) Place(list, Piece("list-row-normal"), 0, i * 60 - 200, 480, 56);

        Place(_popup, Piece("popup-normal"), 380, 160, 574, 430);
        Place(_popup, Piece("button-accent-normal"), 547, 480);
        Place(_popup, new RichLabel { Text = "はじめから<r=よ>読</r>みますか？", Size = 26, Align = new(0.5f, 0.5f) }, 420, 300, 494, 60);
    }

    public void Dispose() => Window.Close();

    /// <summary>Draws it as the game does.</summary>
    public static void Paint(SKCanvas canvas)
    {
        Painter.Paint(canvas, Width, Height);
        Finish();
    }

    /// <summary>The same picture by nothing but Skia: its own calls played back, its own blur.</summary>
    public Action<SKCanvas> ByHand()
    {
        // Recorded once, outside the returned action, so that a timed call only plays back. The
        // recordings don't follow later changes of the screen.
        var (below, popup) = (Record(_below), Record(_popup));
        var (full, small) = (Surfaces.Rent(Width, Height), Surfaces.Rent(Width / 4, Height / 4));
        var smooth = new SKSamplingOptions(SKFilterMode.Linear);
        // 153 of 255 is 0.6, the same dimming that Blur gives with its second step.
        var blur = new SKPaint
        {
            ImageFilter = SKImageFilter.CreateBlur(2, 2, SKShaderTileMode.Clamp),
            ColorFilter = SKColorFilter.CreateBlendMode(new(153, 153, 153), SKBlendMode.Modulate),
        };
        return canvas =>
        {
            full.Canvas.Clear();
            full.Canvas.DrawPicture(below);
            small.Canvas.DrawImage(full.Picture, new SKRect(0, 0, small.Width, small.Height), smooth, blur);
            // The caller's canvas may still carry a matrix, and the rectangle below is meant in
            // whole pixels of the picture.
            canvas.ResetMatrix();
            canvas.DrawImage(small.Picture, new SKRect(0, 0, Width, Height), smooth);
            canvas.DrawPicture(popup);
            Finish();
        };
    }

    static SKPicture Record(SceneObject screen)
    {
        using var recorder = new SKPictureRecorder();
        Painter.PaintCanvas(recorder.BeginRecording(new(0, 0, Width, Height)), screen.GetComponent<Canvas>()!);
        return recorder.EndRecording();
    }

    /// <summary>
    /// Both ways of drawing end with the same flush, so neither leaves its work for the other's
    /// time. Needs a graphics context.
    /// </summary>
    static void Finish() => Surfaces.Gpu!.Flush(true, true);

    static SceneObject Screen(string name, int order)
    {
        // Only the first screen opens the window; the second finds it open.
        if (!Window.IsOpen)
        {
            GameLoop.Start();
            Window.Open("bench", Width, Height, unseen: true);
        }
        var camera = new SceneObject(name + "Camera").AddComponent(new Camera { Depth = order });
        if (order == 0) camera.Object.AddComponent(new Blur());
        var made = new SceneObject(name, ui: true);
        made.AddComponent(new Canvas { Order = order, IsOverlay = false, Camera = (Camera)camera });
        return made;
    }

    /// <summary>
    /// A missing sprite throws, as a screen that lacks pieces would be quicker to draw and give a
    /// false time.
    /// </summary>
    static Image Piece(string name) =>
        new() { Sprite = Resources.Load<Sprite>("UI/" + name) ?? throw new FileNotFoundException($"The built content lacks {name}.") };

    /// <summary>
    /// x and y count from the parent's top left corner with y downwards, hence the minus. Without a
    /// width the graphic takes its sprite's size, which only an Image can do, so a label has to be
    /// given one.
    /// </summary>
    static void Place(SceneObject parent, Graphic graphic, float x, float y, float width = 0, float height = 0)
    {
        var made = new SceneObject(graphic.GetType().Name, parent.Transform, ui: true);
        (made.Rect.AnchorMin, made.Rect.AnchorMax, made.Rect.Pivot, made.Rect.AnchoredPosition) = (new(0, 1), new(0, 1), new(0, 1), new(x, -y));
        made.AddComponent(graphic);
        if (width > 0) made.Rect.Size = new(width, height);
        else ((Image)graphic).FitSprite();
    }

    sealed class Blur : CameraPass
    {
        /// <summary>
        /// One step is a pixel of the quarter-size picture: 4 / 1334 across and 4 / 750 down. Only
        /// the second step dims; if both did, 0.6 would become 0.36.
        /// </summary>
        readonly Material _across = Step(new(4f / Width, 0, 0, 0), Color.White), _down = Step(new(0, 4f / Height, 0, 0), new(0.6f, 0.6f, 0.6f));

        protected internal override bool IsWanted => true;
        protected internal override bool IsStill => true;

        protected internal override void Draw(CameraPicture picture)
        {
            var small = picture.Temporary(picture.Width / 4, picture.Height / 4);
            small.Draw(picture.Target, _across);
            picture.Target.Draw(small, _down);
        }

        static Material Step(Vector4 offset, Color tint)
        {
            var made = new Material(Shader.Find("Hidden/Custom/GaussianBlur")!);
            made.SetVector("_Offsets", offset);
            made.SetColor("_Color", tint);
            return made;
        }
    }
}

sealed class DrawBusyScreen : IBenchRow
{
    public string Name => "draw a busy screen";

    public Figure Measure()
    {
        using var screen = new BusyScreen();
        // The size is known only once BusyScreen has opened the window, so the screen has to be
        // made first.
        var surface = Surfaces.Rent(Engine.Screen.Width, Engine.Screen.Height);
        var byHand = screen.ByHand();
        return Figure.Times(() => BusyScreen.Paint(surface.Canvas), () => byHand(surface.Canvas), goal: 1.3);
    }
}

sealed class StillScreenWithoutGarbage : IBenchRow
{
    public string Name => "garbage of a still screen";

    public Figure Measure()
    {
        using var screen = new BusyScreen();
        Window.IsUnseen = false; // so that frames are made as for a player
        GameLoop.Step(1 / 60f); // still from here on
        return Figure.Limit(Figure.Allocated(() => GameLoop.Step(1 / 60f)), 0, "B");
    }
}
