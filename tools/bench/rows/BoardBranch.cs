using Kelm.AbilityBoard;
using Kelm.DataModel;
using Model.Card;
using SkiaSharp;
using Vintrel.Input;

namespace Bench;

/// <summary>The largest branch of an ability board with all its panels open, beside the bare drawing of the same picture.</summary>
sealed class BoardBranch : IBenchRow
{
    const uint Card = 101;
    const int Frames = 600;

    public string Name => "a frame of the largest ability board";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        OpenBranch(new(UserCard.Generate(Card, OpenPanelType.All)));
        var surface = Surfaces.Rent(HomeScreen.Width, HomeScreen.Height);
        using var picture = HomeScreen.Record();
        var (ours, bare) = (new double[Frames], new double[Frames]);
        for (var i = 0; i < Frames; i++)
        {
            ours[i] = HomeScreen.DrawFrame();
            bare[i] = HomeScreen.Milliseconds(() => surface.Canvas.DrawPicture(picture));
        }
        return new(HomeScreen.Slowest(ours), HomeScreen.Slowest(bare), 1.5, "ms");
    });

    static void OpenBranch(UserCardDataModel card)
    {
        AbilityBoardPresenter.ShowModuleAsync(card).Forget();
        while (InputBlockController.IsBlocking || !Scenes.GetComponents<AbilityBoardRootPatternView>().Any()) HomeScreen.Step();
        var logic = new AbilityBoardPresenterLogic(card);
        var patterns = AbilityBoardCardGroupMaster.Get(Card).PatternArray;
        var branch = Enumerable.Range(0, patterns.Length).Select(index => logic.CreatePatternViewModel((uint)index)).MaxBy(static x => x.AbilityBoardPanelNum)!;
        foreach (var panel in branch.PanelViewModels) panel.State.Set(PanelState.Open);
        Scenes.GetComponents<AbilityBoardRootPatternView>().First().Object.IsOn = false;
        var view = Scenes.GetComponents<AbilityBoardPresenter>().First().GetComponentsBelow<AbilityBoardBranchPatternView>(inactiveToo: true).First();
        view.Object.IsOn = true;
        view.InitializeAsync(branch).Forget();
        for (var i = 0; i < 120; i++) HomeScreen.Step();
    }
}
