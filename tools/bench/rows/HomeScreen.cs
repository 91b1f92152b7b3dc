using System.Diagnostics;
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

/// <summary>The frames that the player sees most, beside the bare drawing of the same picture. 99 of 100 are quicker than what is told.</summary>
sealed class HomeScreen : IBenchRow
{
    internal const int Width = 1334, Height = 750;
    const int Frames = 600;
    const float Frame = 1 / 60f;

    static readonly uint[] s_storiesForNewPlayers = [901, 902, 903], s_appeals = [.. Enumerable.Range(1, 99).Select(static id => (uint)id)];

    public string Name => "a frame of the home screen";

    public Figure Measure() => AtHome(static () => BesideRecording(Frames, 1.2));

    /// <summary>Frames, each beside the bare drawing of the same picture. 99 of 100 are quicker than what is told.</summary>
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
        const int frames = 300, swing = 60;
        const float reach = 500;
        Touches.Press(Finger(0));
        var figure = BesideRecording(frames, goal, swing, static frame => Touches.Move(Finger(frame)));
        Touches.Release(Finger(0));
        return figure;

        static Vector2 Finger(int frame) => new(Width / 2f + reach * MathF.Sin(frame * MathF.Tau / swing), Height / 2f);
    }

    /// <summary>A frame while a list runs down and up again, once it has come to rest. 99 of 100 are quicker.</summary>
    internal static double Scroll(ScrollView list)
    {
        const int frames = 240;
        const float way = 750;
        for (var i = 0; i < 120; i++) Step();
        var times = new double[frames];
        for (var i = 0; i < frames; i++)
        {
            list.Content!.AnchoredPosition = new(0, way * MathF.Abs(MathF.Sin(i * MathF.PI / frames)));
            times[i] = DrawFrame();
        }
        return Slowest(times);
    }

    /// <summary>With the game open at its home screen, in a window that nobody sees.</summary>
    internal static Figure AtHome(Func<Figure> measure)
    {
        var before = Folders.Persistent;
        Folders.Persistent = Directory.CreateTempSubdirectory("bench").FullName;
        GameLoop.Start();
        Window.Open("bench", Width, Height, unseen: true);
        try
        {
            GoHome();
            Window.IsUnseen = false; // so that frames are made as for a player
            return measure();
        }
        finally
        {
            Window.Close();
            Directory.Delete(Folders.Persistent, recursive: true);
            Folders.Persistent = before;
        }
    }

    /// <summary>Milliseconds of one frame. A still one isn't drawn again: here each is.</summary>
    internal static double DrawFrame()
    {
        Screen.IsStale = true;
        return Milliseconds(static () => GameLoop.Step(Frame));
    }

    internal static double Slowest(double[] times) => times.Order().ElementAt(times.Length * 99 / 100);

    static void GoHome()
    {
        StartHookAttribute.RunAll(typeof(Request).Assembly, typeof(MyPagePresenter).Assembly);
        LocalServer.Install();
        // Nothing may cover the screen.
        InformationSaveData.Instance.LastShowStartAt = long.MaxValue;
        Resources.Load<LoginBonusTable>("LoginBonus/Bonuses")!.Bonuses = [];
        FriendInvitationSaveData.Instance.NoticeShowedCampaignIds.Add(1);
        Player.Change(static row => row.GreetedAt = long.MaxValue);
        GachaAppealSaveData.Instance.PlayedGroupIds.UnionWith(s_appeals);
        EventRewardAppealSaveData.Instance.PlayedEventIds.UnionWith(s_appeals);
        PlayGuideDebugConfig.Enabled = false;
        foreach (var story in s_storiesForNewPlayers) MockDatabaseScenarioRecord.Instance.Update(new() { ScenarioId = story, ReadTime = 1 });
        Scenes.LoadAsync("MyPage").Forget();
        var isThere = Wait.Until(static () => Scenes.Find("GlobalModules") != null && !InputBlockController.IsBlocking
            && Scenes.Active.Roots.Any(static root => root.GetComponent<MyPagePresenter>() != null));
        while (!isThere.IsCompleted) Step();
        for (var i = 0; i < 5 / Frame; i++) Step();
    }

    /// <summary>A frame while something is loading, which takes real time.</summary>
    internal static void Step()
    {
        GameLoop.Step(Frame);
        if (Http.IsBusy) Thread.Sleep(1);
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

    internal static double Milliseconds(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        Surfaces.Gpu!.Flush(true, true); // it counts as drawn when it is seen
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
