using System.Numerics;
using Kelm.MockServer;
using Kelm.Network;
using Kelm.Scene.MyPage;
using Kelm.UseCase.PlayGuide;
using MockServer.Database;
using MockServer.Local;
using SkiaSharp;
using Vintrel.Input;

namespace Bench;

/// <summary>The frames that the player sees most, beside the bare drawing of the same picture. 19 of 20 are quicker than what is told.</summary>
sealed class HomeScreen : IBenchRow
{
    internal const int Width = 1334, Height = 750;
    const int Frames = 150;
    const float Frame = 1 / 60f;

    public string Name => "a frame of the home screen";

    public Figure Measure() => AtHome(static () => BesideRecording(Frames, 1.2));

    /// <summary>Frames, each beside the bare drawing of the same picture. 19 of 20 are quicker than what is told.</summary>
    /// <param name="renewal">After so many frames the picture is recorded anew; without it one serves for all.</param>
    internal static Figure BesideRecording(int frames, double goal, int renewal = int.MaxValue, Action<int>? move = null)
    {
        var surface = Surfaces.Rent(Width, Height);
        var (ours, bare) = (new double[frames], new double[frames]);
        SKPicture? picture = null;
        for (var i = 0; i < frames; i++)
        {
            move?.Invoke(i);
            ours[i] = DrawFrame();
            if (i % renewal == 0)
            {
                picture?.Dispose();
                picture = Record();
            }
            bare[i] = Milliseconds(() => surface.Canvas.DrawPicture(picture));
        }
        picture?.Dispose();
        return new(Slowest(ours), Slowest(bare), goal, "ms");
    }

    /// <summary>The same while a finger pulls the middle of the screen to and fro.</summary>
    internal static Figure UnderFinger(double goal)
    {
        const int frames = 120, swing = 60;
        const float reach = 500;
        Touches.Press(Finger(0));
        var figure = BesideRecording(frames, goal, swing, static frame => Touches.Move(Finger(frame)));
        Touches.Release(Finger(0));
        return figure;

        static Vector2 Finger(int frame) => new(Width / 2f + reach * MathF.Sin(frame * MathF.Tau / swing), Height / 2f);
    }

    /// <summary>
    /// A frame while a list runs down and up again, filled in one way and in another, by turns. Each turn has the same frames, and of each the
    /// quickest counts; 19 of 20 are quicker than what is told.
    /// </summary>
    internal static Figure Scroll(ScrollView list, Action fill, Action fillPeer, double goal)
    {
        const int frames = 80, turns = 6;
        const float way = 750;
        var (ours, peer) = (new double[frames], new double[frames]);
        Array.Fill(ours, double.MaxValue);
        Array.Fill(peer, double.MaxValue);
        for (var turn = 0; turn < turns; turn++)
        {
            Run(fill, ours);
            Run(fillPeer, peer);
        }
        return new(Slowest(ours), Slowest(peer), goal, "ms");

        void Run(Action fill, double[] times)
        {
            fill();
            BattleStage.Run(2); // until it has come to rest
            for (var i = 0; i < frames; i++)
            {
                list.Content!.AnchoredPosition = new(0, way * MathF.Abs(MathF.Sin(i * MathF.PI / frames)));
                times[i] = Math.Min(times[i], DrawFrame());
            }
        }
    }

    /// <summary>With the game open at its home screen, and nothing over it.</summary>
    internal static Figure AtHome(Func<Figure> measure) => OpenGame.At("player ready · begin MyPage · wait 5", measure);

    /// <summary>Milliseconds of one frame. A still one isn't drawn again: here each is.</summary>
    internal static double DrawFrame()
    {
        Screen.IsStale = true;
        return Milliseconds(static () => GameLoop.Step(Frame));
    }

    internal static double Slowest(double[] times) => times.Order().ElementAt(times.Length * 19 / 20);

    /// <summary>
    /// Of so many frames that aren't measured one is drawn. Where many are played to see what they leave behind, all pictures are seen in
    /// a fraction of the time.
    /// </summary>
    internal static int DrawnOf { get; set; } = 1;

    /// <summary>A frame that isn't measured. What is loaded beside it has come by the next one.</summary>
    internal static void Step()
    {
        if (DrawnOf > 1) Window.IsUnseen = Time.Frame % DrawnOf != 0;
        GameLoop.AwaitWork();
        GameLoop.Step(1f / Time.TargetFrameRate);
        if (!Window.IsUnseen) Surfaces.Gpu!.Flush(true, true); // a window waits for its picture too
    }

    /// <summary>All that is on the screen, as the drawing library's own calls.</summary>
    internal static SKPicture Record()
    {
        using var recorder = new SKPictureRecorder();
        var target = recorder.BeginRecording(new(0, 0, Width, Height));
        foreach (var canvas in Scenes.All.SelectMany(static scene => scene.Roots).SelectMany(static root => root.GetComponentsBelow<Canvas>())
            .Where(static canvas => canvas.IsRoot && canvas.Enabled).OrderBy(static canvas => canvas.Order)) Painter.PaintCanvas(target, canvas);
        return recorder.EndRecording();
    }

    internal static double Milliseconds(Action action) => ThreadTime.Of(() =>
    {
        action();
        Surfaces.Gpu!.Flush(true, true); // it counts as drawn when it is seen
    });
}
