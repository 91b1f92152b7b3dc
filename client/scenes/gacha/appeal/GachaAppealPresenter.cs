/*
 * Shows unseen cards in a full-screen module, one module for each model that has cards.
 * ShowListAsync turns the models into view models, opens the modules in turn and afterwards
 * restores the music. Inside a module ReadyAsync keeps the view model and loads the card
 * resources, on which WaitForResult relies when it has the scene view play.
 */
using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.Core.Utils;
using Kelm.Presentation;
using Kelm.UseCase.AppealProduction;

namespace Kelm.Scene.GachaAppeal;

/// <summary>Shows off cards that the player has not seen yet, over the whole screen.</summary>
public sealed class GachaAppealPresenter : PopupModulePresenterBase<GachaAppealPresenter, GachaAppealViewModel, Unit>
{
    readonly Camera _baseCamera = null!;
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly GachaAppealSceneView _sceneView = null!;
    [Live] GachaAppealViewModel _viewModel = null!;

    protected override CanvasSortOrder BottomCanvasSortOrder => _canvasHolder.CanvasSortOrder.Value;
    protected override bool WithUnload => true;

    /// <summary>One after the other. Then the music comes back, and the last that leads somewhere leads there.</summary>
    public static async Task ShowListAsync(AppealProductionModel[] showList)
    {
        var player = SoundManager.Instance?.BGMPlayer;
        // Read before the first song replaces it, since the method plays this name again at the
        // end.
        var music = player?.CurrentAudioName;
        var lastAction = "";
        foreach (var model in showList)
        {
            var viewModel = new GachaAppealViewModel(model);
            // A model without cards opens no module, but it still counts as played and can still
            // set the action.
            if (viewModel.CardList is [var first, ..])
            {
                first.PlayVocalSong();
                await ShowModuleAsync(viewModel);
            }
            model.OnPlayed();
            if (!string.IsNullOrEmpty(model.ActionOnEnd)) lastAction = model.ActionOnEnd;
        }
        if (player != null) SoundHelper.Play(player, music);
        if (lastAction != "") await InnerLinkManager.Instance.EvalAsync(lastAction);
    }

    public override Task OnLoadAsync()
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.GachaAppeal);
        GlobalModulesPresenter.Instance?.CameraManager.AddCamera(_baseCamera).RegisterTo(DestroyToken);
        return base.OnLoadAsync();
    }

    protected override Task ReadyAsync(GachaAppealViewModel model)
    {
        _viewModel = model;
        // The films must be there before the view plays, because it picks its clip by them.
        return Task.WhenAll(model.CardList.Select(static card => card.LoadResourcesAsync()));
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        // Being a using, the scope also ends when the wait is cancelled.
        using var _ = ManagedCanvasManager.CreateHideScope(CanvasSortOrder.GachaAppeal);
        await _sceneView.PlayAsync(_viewModel, ct);
        return Unit.Default;
    }
}
