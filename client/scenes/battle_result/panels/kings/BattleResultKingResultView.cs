/*
 * Runs the Kings' phase of the battle result. InitializeAsync builds the view models from the data
 * before and after the battle, fills the places and answers whether there is a King to show.
 * WaitNextAsync starts the gauges of the places with their sound and waits for the player, and
 * Hide fades the sheet while it moves and shrinks, then switches it off.
 */
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.BattleResult.View;

/// <summary>The Kings take their bow. Their experience counts up, and two of them talk.</summary>
public sealed class BattleResultKingResultView : BattleResultPhaseViewBase
{
    const float LeaveHeight = 100, LeaveScale = 0.25f;

    readonly ButtonView _nextButtonView = null!;
    readonly BattleResultKingResultListItemView[] _kingListItemViews = [];
    readonly SceneObject _fixedUnitView = null!;
    readonly RichLabel _fixedUnitText = null!;

    public override Task<bool> InitializeAsync(BattleResultSceneViewModel model)
    {
        var viewModel = new BattleResultKingResultViewModel(model.BeforeData?.UserKingList ?? [], model.AfterData?.UserKingList ?? [],
            model.QuirkyMasterList, model.StageMaster.IsFixedUnitStage(), model.UserKingTensions ?? []);
        var kings = viewModel.GetItemViewModels();
        // Counts the places, not the Kings: with five places and three Kings the last two get null
        // and hide themselves.
        for (var i = 0; i < _kingListItemViews.Length; i++) _kingListItemViews[i].Initialize(kings.ElementAtOrDefault(i));
        _fixedUnitView.IsOn = viewModel.IsFixedUnit;
        _fixedUnitText.Text = BattleResultStrings.FixedUnitMessage;
        return Task.FromResult(kings.Length > 0);
    }

    /// <summary>For the clip in which the Kings come.</summary>
    public void Applaud() => SE.ResultApplause.Play();

    /// <summary>The first tap cuts the counting short, the next one goes on.</summary>
    public override async Task WaitNextAsync()
    {
        using var counting = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        // ToArray walks through each place and so starts its animations. If no gauge has anything
        // to count, the sound is left out and a single tap goes on.
        if (_kingListItemViews.SelectMany(view => view.AnimateAsync(counting.Token)).ToArray() is { Length: > 0 } steps)
        {
            var sound = SE.ResultGaugeUp.Play();
            await Task.WhenAny(Task.WhenAll(steps), _nextButtonView.OnClickAsync(ct: counting.Token));
            // After a tap this stops the gauges that still run. If the gauges ended first it drops
            // the click that is still awaited, so the wait below is the one to take the next tap.
            counting.Cancel();
            sound.Stop();
        }
        await _nextButtonView.OnClickAsync();
    }

    public override void Hide() => new Sequence()
        .Append(Sheet.FadeTo(0, FadeDuration))
        .Join(Rect.LocalMoveTo(Rect.LocalPosition with { Y = LeaveHeight }, FadeDuration))
        .Join(Rect.ScaleTo(new(LeaveScale), FadeDuration))
        .LinkTo(Object).OnComplete(() => Object.IsOn = false);
}
