/*
 * Checks the window and when the screen is drawn: that a window gives the same picture as memory,
 * that an unchanged screen isn't painted again, that a canvas can hide those below it, and how
 * window events pause or end the run. Counter stands in the scene as a graphic and counts its own
 * paintings, which is how the tests see what was drawn. The window is shared by the whole process,
 * so tests that open it close it in a finally. Window events are handed straight to Window.Hear.
 */
using System.Runtime.CompilerServices;
using SDL;
using SkiaSharp;

namespace Tests;

public class WindowTests
{
    [Fact]
    public void An_unseen_window_draws_the_same_picture_and_survives_forgotten_targets()
    {
        var stage = new Stage();
        Stage.Field(stage.Root, "#F00", 0, 0, 50, 100);
        Stage.Field(stage.Root, "#00F", 50, 0, 50, 100);
        // Taken before a window is open, as the measure for the two looks that follow.
        var inMemory = Stage.Letters([(25, 50), (75, 50)]);
        Window.Open("test", 100, 100, unseen: true);
        try
        {
            Assert.Equal(inMemory, Stage.Letters([(25, 50), (75, 50)]));
            MakeAndForget();
            for (var i = 0; i < 200; i++)
            {
                // Four collections in 200 rounds let the finalizers of the forgotten targets run
                // while Surfaces.Tidy goes on being called.
                if (i % 50 == 0)
                {
                    GC.Collect();
                    GC.WaitForPendingFinalizers();
                }
                Surfaces.Tidy();
            }
            Assert.Equal(inMemory, Stage.Letters([(25, 50), (75, 50)]));
        }
        finally { Window.Close(); }

        // Were it inlined, the caller could keep a target reachable and the collector might not
        // take it.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static void MakeAndForget()
        {
            for (var i = 0; i < 20; i++) _ = new RenderTarget(50 + i, 50).Image;
        }
    }

    /// <summary>
    /// Paints nothing itself, so it changes no colours and only tells how often its canvas was
    /// painted.
    /// </summary>
    sealed class Counter : Graphic
    {
        public int Frames;
        protected internal override void Paint(SKCanvas canvas, Vector2 size, float alpha) => Frames++;
    }

    [Fact]
    public void A_screen_is_drawn_again_only_when_something_on_it_changes()
    {
        var stage = new Stage();
        var (group, field) = (stage.Root.AddComponent<CanvasGroup>(), Stage.Field(stage.Root, "#F00", 0, 0, 50, 100));
        var texture = new Texture(1, 1);
        Stage.Canvas("picture", 1).AddComponent(new RawImage { Texture = texture });
        var counter = stage.Root.AddComponent<Counter>();
        Window.Open("test", 100, 100, unseen: true);
        try
        {
            // Opened unseen, but from here on treated as seen, so that the steps of the loop draw.
            Window.IsUnseen = false;
            GameLoop.Step(0.1f);
            // The first step has painted everything once; the two after it change nothing and must
            // add nothing.
            var frames = counter.Frames;
            GameLoop.Step(0.1f);
            GameLoop.Step(0.1f);
            Assert.Equal(frames, counter.Frames);
            // The order matters: the field is switched on again before it is moved among its
            // siblings, and it is destroyed only when no later change needs it. The texture
            // belongs to another canvas, yet changing it has the counter under the root painted
            // again too.
            foreach (var change in new Action[]
            {
                () => field.Color = Color.White, () => field.Rect.AnchoredPosition += Vector2.One,
                () => field.Rect.Size = new(5, 5), () => field.Rect.LocalAngles = new(0, 0, 9),
                () => group.Alpha = 0.5f, () => field.Object.IsOn = false, () => field.Object.IsOn = true, () => field.Transform.SetAsFirst(),
                () => texture.SetPixels(1, 1, [Color.White]),
                () => field.Object.Destroy(), () => Screen.Resize(90, 90),
            })
            {
                change();
                GameLoop.Step(0.1f);
                GameLoop.Step(0.1f);
                // Two steps follow each change, but the count may rise by exactly one: the change
                // is drawn once and then the screen rests.
                Assert.Equal(++frames, counter.Frames);
            }
        }
        finally { Window.Close(); }
    }

    /// <summary>
    /// A pass that never wants to draw and only says, through Waits, whether somebody is waiting
    /// for a picture.
    /// </summary>
    sealed class Photographer : CameraPass
    {
        public bool Waits;
        protected internal override bool IsWanted => false;
        protected internal override bool IsAwaited => Waits;
        protected internal override void Draw(CameraPicture picture) { }
    }

    [Fact]
    public void Under_a_canvas_that_hides_all_nothing_is_drawn_unless_somebody_waits_for_a_picture()
    {
        var stage = new Stage();
        var below = stage.Root.AddComponent<Counter>();
        var curtain = Stage.Canvas("curtain", 1);
        Stage.Field(curtain, "#F00", 0, 0, 100, 100);
        var above = Stage.Canvas("above", 2).AddComponent<Counter>();
        var photographer = new SceneObject("camera").AddComponent<Camera>().Object.AddComponent<Photographer>();
        var canvas = curtain.GetComponent<Canvas>()!;

        Assert.Equal((1, 1), Draw());
        canvas.HidesAllBelow = true;
        // The counter below is skipped while the one above the curtain is still painted.
        Assert.Equal((0, 1), Draw());
        Assert.Equal("r", Stage.Letters([(50, 50)]));
        photographer.Waits = true;
        // The curtain still hides all, but a waiting pass has what lies below drawn again.
        Assert.Equal((1, 1), Draw());
        photographer.Waits = false;
        // The flag stays set on the canvas, but a curtain that is switched off hides nothing.
        curtain.IsOn = false;
        Assert.Equal((1, 1), Draw());

        (int Below, int Above) Draw()
        {
            (below.Frames, above.Frames) = (0, 0);
            Screen.Capture();
            return (below.Frames, above.Frames);
        }
    }

    [Fact]
    public void Minimising_pauses_once_and_closing_ends_the_run()
    {
        GameLoop.Start();
        var heard = new List<bool>();
        using var listener = GameLoop.Paused.Subscribe(heard.Add);
        Tell(SDL_EventType.SDL_EVENT_WINDOW_RESTORED, SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED, SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED,
            SDL_EventType.SDL_EVENT_WINDOW_RESTORED);
        // The first restoring finds nothing paused and the second minimising finds it paused
        // already, so neither is told.
        Assert.Equal([true, false], heard);
        Tell(SDL_EventType.SDL_EVENT_QUIT);
        // The wish to quit has been heard before, so Run has to come back by itself; the test
        // passes by its return.
        Window.Run();

        static void Tell(params SDL_EventType[] types)
        {
            foreach (var type in types) Window.Hear(new SDL_Event { type = (uint)type });
        }
    }
}
