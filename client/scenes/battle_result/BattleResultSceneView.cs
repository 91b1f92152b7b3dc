/*
 * Runs the result screen from the first panel to the player's choice. ShowAsync prepares the
 * panels, keeps those that have something to show and hands them to ShowPhasesAsync, which plays
 * them in order. A panel may name a next scene, and this ends the show before the story popup and
 * the buttons; otherwise the bottom buttons give the answer.
 */
using Kelm.Popup.NextStoryQuestOpen;
using Kelm.Presentation;
using Kelm.Scene.BattleResult.ViewModel;

namespace Kelm.Scene.BattleResult.View;

/// <summary>Shows one panel after another, then the ways out.</summary>
public sealed class BattleResultSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;

    /// <summary>In the order in which they are shown.</summary>
    readonly BattleResultPhaseViewBase[] _phaseViews = [];
    readonly BattleResultBottomButtonView _bottomButtons = null!;

    public Observable<Unit> OnReport => _bottomButtons.OnReport;
    public Observable<Unit> OnSaveUnit => _bottomButtons.OnSaveUnit;
    public Observable<Unit> OnStory => _bottomButtons.OnStory;

    public async Task<NextSceneName> ShowAsync(BattleResultSceneViewModel viewModel)
    {
        // Whoever looks on from outside sees by it that the panels are still being shown.
        var unfinished = new SceneObject("[DO NOT DELETE]ShowFinishedFlagObject", Transform.Root, ui: true);
        _canvasHolder.UpdateOrder(CanvasSortOrder.BattleResult);
        // The panels are prepared side by side, but the answers come back in the order of
        // _phaseViews, so isShown[i] belongs to the panel at index i.
        var isShown = await Task.WhenAll(_phaseViews.Select(phase => phase.InitializeAsync(viewModel)));
        if (await ShowPhasesAsync([.. _phaseViews.Where((_, i) => isShown[i])]) is not NextSceneName.None and var next) return next;
        if (viewModel is { IsFirstWin: true, NextStoryStageMaster: { } story }) await NextStoryQuestOpenPopup.ShowAsync(story);
        unfinished.IsOn = false;
        return await _bottomButtons.ShowAsync(viewModel);
    }

    internal static async Task<NextSceneName> ShowPhasesAsync(BattleResultPhaseViewBase[] phases)
    {
        // The latest panel that is not an overlay. It stays visible under any overlays that follow
        // and is hidden just before the next ordinary panel appears.
        BattleResultPhaseViewBase? current = null;
        foreach (var phase in phases)
        {
            if (phase.IsOverlay)
            {
                await phase.ShowAsync();
                await phase.WaitNextAsync();
                phase.Hide();
                continue;
            }
            current.OrNull()?.Hide();
            await phase.ShowAsync();
            if (phase != phases[^1]) await phase.WaitNextAsync(); // the last one stays, with the buttons over it
            // Asked of the last panel too, and after the wait, so a panel can still lead elsewhere
            // once the player has seen it.
            if (await phase.GetNextSceneNameAsync() is not NextSceneName.None and var next) return next;
            current = phase;
        }
        return NextSceneName.None;
    }
}
