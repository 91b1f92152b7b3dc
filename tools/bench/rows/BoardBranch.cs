/*
 * Times the drawing of the ability board's largest branch, fully open, beside a recording of the
 * same picture. OpenBranch shows the board as the game does, then swaps the root pattern for a
 * branch it has built itself.
 */
using Kelm.AbilityBoard;
using Kelm.DataModel;
using Model.Card;
using Vintrel.Input;

namespace Bench;

/// <summary>The largest branch of an ability board with all its panels open, beside the bare drawing of the same picture.</summary>
sealed class BoardBranch : IBenchRow
{
    const uint Card = 101;
    const int Frames = 120;

    public string Name => "a frame of the largest ability board";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        OpenBranch(new(UserCard.Generate(Card, OpenPanelType.All)));
        return HomeScreen.BesideRecording(Frames, 1.5);
    });

    static void OpenBranch(UserCardDataModel card)
    {
        // Not awaited: the loop steps the game until input is free and the root pattern is there.
        AbilityBoardPresenter.ShowModuleAsync(card).Forget();
        while (InputBlockController.IsBlocking || !Scenes.GetComponents<AbilityBoardRootPatternView>().Any()) HomeScreen.Step();
        var logic = new AbilityBoardPresenterLogic(card);
        var patterns = AbilityBoardCardGroupMaster.Get(Card).PatternArray;
        // The view models are built only to find the one with the most panels.
        var branch = Enumerable.Range(0, patterns.Length).Select(index => logic.CreatePatternViewModel((uint)index)).MaxBy(static x => x.AbilityBoardPanelNum)!;
        foreach (var panel in branch.PanelViewModels) panel.State.Set(PanelState.Open);
        Scenes.GetComponents<AbilityBoardRootPatternView>().First().Object.IsOn = false;
        var view = Scenes.GetComponents<AbilityBoardPresenter>().First().GetComponentsBelow<AbilityBoardBranchPatternView>(inactiveToo: true).First();
        view.Object.IsOn = true;
        view.InitializeAsync(branch).Forget();
        // Initializing isn't awaited either, so a fixed number of steps gives it time.
        for (var i = 0; i < 120; i++) HomeScreen.Step();
    }
}
