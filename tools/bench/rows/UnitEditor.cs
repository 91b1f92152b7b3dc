using System.Numerics;
using Kelm.Presentation;
using Kelm.Scene.UnitEditPopup;
using Kelm.Scene.UnitEditPopup.View;
using Kelm.Scene.UnitEditTop;
using Vintrel.Input;

namespace Bench;

/// <summary>The pages of the unit editor under a finger, beside the bare drawing of the same picture. 19 of 20 frames are quicker than what is told.</summary>
sealed class UnitSwipe : IBenchRow
{
    public string Name => "a frame of the unit editor in mid-swipe";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        UnitEditTopPresenter.LoadAsync().Forget();
        while (InputBlockController.IsBlocking || !Scenes.GetComponents<UnitEditPopupCarouselView>().Any()) HomeScreen.Step();
        for (var i = 0; i < 120; i++) HomeScreen.Step();
        return HomeScreen.UnderFinger(1.5);
    });
}

/// <summary>What lies in the scenes after the editor was opened for many stages, beside what did after the first two.</summary>
sealed class UnitOpenings : IBenchRow
{
    public string Name => "live objects after 20 openings of the unit editor";

    public Figure Measure() => UnitEditorOpenings.Measure(static () => Scenes.All.SelectMany(static scene => scene.Roots)
        .Append(GlobalModulesPresenter.Instance!.Object).Sum(static top => top.GetComponentsBelow<Component>(inactiveToo: true).Count()), "components");
}

/// <summary>The same for all that the heap holds.</summary>
sealed class UnitOpeningsMemory : IBenchRow
{
    public string Name => "memory after 20 openings of the unit editor";

    public Figure Measure() => UnitEditorOpenings.Measure(static () => GC.GetTotalMemory(forceFullCollection: true) / 1e3, "kB");
}

static class UnitEditorOpenings
{
    const int First = 2, Last = 20, Drawn = 10;

    /// <summary>Opens the editor again and again, each time for another stage than before.</summary>
    public static Figure Measure(Func<double> look, string unit) => HomeScreen.AtHome(() =>
    {
        double early = 0;
        HomeScreen.DrawnOf = Drawn;
        for (var opening = 1; opening <= Last; opening++)
        {
            var editing = UnitEditPopupPresenter.ShowModuleAsync(new(MainQuestStageMaster.Get((uint)(1 + opening % 3)), true, true, null, null));
            while (InputBlockController.IsBlocking) HomeScreen.Step();
            for (var i = 0; i < 90; i++) HomeScreen.Step();
            Touches.Press(BackButton);
            HomeScreen.Step();
            Touches.Release(BackButton);
            while (!editing.IsCompleted) HomeScreen.Step();
            for (var i = 0; i < 30; i++) HomeScreen.Step();
            if (opening == First) early = look();
        }
        return new(look(), early, 1.1, unit);
    });

    static Vector2 BackButton => Canvas.LocalToScreen(Vector2.Zero, GlobalModulesPresenter.Instance!.GlobalUI.Object.GetComponentsBelow<ClickButton>()
        .First(static button => button.Object.Name == "BackButton").Rect);
}
