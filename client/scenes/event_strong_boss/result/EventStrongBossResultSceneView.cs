/*
 * Frames the strong boss result: a cover fades away, the sheets run, the bottom buttons wait for a
 * choice, and the cover returns. ShowAsync awaits these steps one after another and returns the
 * next scene that the buttons gave. The formats for points, scores, times and ranks used by the
 * result's sheets are kept here too.
 */
using Kelm.Presentation;
using Kelm.Scene.BattleResult;
using Kelm.Scene.BattleResult.View;

namespace Kelm.Scene.EventStrongBossResult;

[MasterStringHolder]
public static class EventStrongBossResultStrings
{
    public static readonly MasterString Point = "{0:#,##0}pt";
    public static readonly MasterString Score = "{0:#,##0}";
    /// <summary>
    /// The second number is padded to two digits, so 3 and 7 give 3:07.
    /// </summary>
    public static readonly MasterString PlayTime = "{0:##0}:{1:00}";
    /// <summary>
    /// The percent sign stands outside the braces and scales nothing, so the value must already be
    /// a percentage: 12.34 gives 12.3%.
    /// </summary>
    public static readonly MasterString RemainHp = "{0:0.#}%";
    public static readonly MasterString Rank = "{0:#,##0}<size=32>位</size>";
}

/// <summary>The boss and what he has brought, then the way out. It comes out of the dark, and goes back there.</summary>
public sealed class EventStrongBossResultSceneView : Component
{
    const float FadeDuration = 0.2f;

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly EventStrongBossResultPhaseView _phaseView = null!;
    readonly BattleResultBottomButtonView _bottomButtons = null!;
    readonly CanvasGroup _fadeCover = null!;

    public Observable<Unit> OnReport => _bottomButtons.OnReport;
    public Observable<Unit> OnSaveUnit => _bottomButtons.OnSaveUnit;

    public async Task<NextSceneName> ShowAsync(EventStrongBossResultSceneViewModel viewModel)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.OverTheGlobalMenu);
        // Covers the screen at once, so that nothing half filled is seen while the sheets are
        // initialized.
        _fadeCover.Alpha = 1;
        _phaseView.Object.IsOn = false;
        await _phaseView.InitializeAsync(viewModel);
        _phaseView.Object.IsOn = true;
        await _fadeCover.FadeTo(0, FadeDuration);
        await _phaseView.ShowAsync();
        var next = await _bottomButtons.ShowAsync(viewModel);
        // The choice is already made but is returned after the fade, so the caller can't change
        // the scene before the screen is dark.
        await _fadeCover.FadeTo(1, FadeDuration);
        _phaseView.Object.IsOn = false;
        return next;
    }
}
