using System.Numerics;
using Kelm.Scene.QuestSelect;
using Kelm.Scene.QuestSelect.Model;
using Kelm.Scene.QuestSelect.View;
using SkiaSharp;
using Vintrel.Input;

namespace Bench;

/// <summary>The story's map under a finger, beside the bare drawing of the same picture. 99 of 100 frames are quicker than what is told.</summary>
sealed class MapDrag : IBenchRow
{
    const int Frames = 300, Swing = 60;
    const float Reach = 500;

    public string Name => "a frame of the quest map in mid-drag";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        OpenMap();
        var surface = Surfaces.Rent(HomeScreen.Width, HomeScreen.Height);
        var (ours, bare) = (new double[Frames], new double[Frames]);
        SKPicture? picture = null;
        Touches.Press(Finger(0));
        for (var i = 0; i < Frames; i++)
        {
            Touches.Move(Finger(i));
            ours[i] = HomeScreen.DrawFrame();
            if (i % Swing == 0)
            {
                picture?.Dispose();
                picture = HomeScreen.Record();
            }
            bare[i] = HomeScreen.Milliseconds(() => surface.Canvas.DrawPicture(picture));
        }
        Touches.Release(Finger(0));
        picture!.Dispose();
        return new(HomeScreen.Slowest(ours), HomeScreen.Slowest(bare), 1.5, "ms");
    });

    static Vector2 Finger(int frame) => new(HomeScreen.Width / 2f + Reach * MathF.Sin(frame * MathF.Tau / Swing), HomeScreen.Height / 2f);

    static void OpenMap()
    {
        QuestSelectPresenter.LoadAsync(new(MainQuestStageMaster.Get(1003), QuestSelectFirstViewType.StageList)).Forget();
        while (InputBlockController.IsBlocking || !Scenes.GetComponents<QuestSelectStageCarouselView>().Any()) HomeScreen.Step();
        for (var i = 0; i < 120; i++) HomeScreen.Step();
    }
}
