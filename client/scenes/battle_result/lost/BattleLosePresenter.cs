/*
 * Shows the screen of a lost battle and turns the player's click into the next scene. OnLoadAsync
 * wires the buttons, ReadyAsync builds the view models and fills the view, and WaitForResult hands
 * out a task that stays open until a button completes it. Training, exit and the tap on the screen
 * complete it directly, while continuing first goes through a popup. The damage report leaves it
 * open.
 */
using Kelm.Presentation;
using Kelm.Scene.Battle.Popup;
using Kelm.Scene.BattleLose.Model;
using Kelm.Scene.BattleLose.View;
using Kelm.Scene.BattleLose.ViewModel;
using Kelm.Scene.BattleResult;
using Kelm.Scene.Shop;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.BattleLose;

/// <summary>A lost battle: a piece of advice, and where to go from here.</summary>
public sealed class BattleLosePresenter : PopupModulePresenterBase<BattleLosePresenter, BattleLoseSceneLoadModel, NextSceneName>
{
    readonly BattleLoseSceneView _view = null!;
    /// <summary>
    /// Completed once: the clicks use TrySetResult, so the first choice counts and a later one
    /// changes nothing instead of throwing.
    /// </summary>
    readonly TaskCompletionSource<NextSceneName> _taskCompletion = new();
    BattleLoseSceneViewModel _viewModel = null!;
    DamageReportPopupViewModel _damageReportViewModel = null!;

    protected override bool WithUnload => true;

    public override async Task OnLoadAsync()
    {
        await base.OnLoadAsync();
        On(_view.OnTraining, () => _taskCompletion.TrySetResult(NextSceneName.Training));
        On(_view.OnNext, () => _taskCompletion.TrySetResult(NextSceneName.None));
        On(_view.OnExit, () => _taskCompletion.TrySetResult(NextSceneName.QuestSelect));
        On(_view.OnContinue, () => ContinueAsync().Forget());
        On(_view.OnReport, () => DamageReportPopup.ShowAsync(_damageReportViewModel).Forget());

        void On(Observable<Unit> click, Action action) => click.Subscribe(_ => action()).RegisterTo(DestroyToken);
    }

    protected override Task ReadyAsync(BattleLoseSceneLoadModel model)
    {
        _viewModel = new(model);
        _damageReportViewModel = new(model.BattleReport);
        return _view.InitializeAsync(_viewModel);
    }

    protected override Task<NextSceneName> WaitForResult(CancellationToken ct) => _taskCompletion.Task;

    async Task ContinueAsync()
    {
        // The recovery info is not null here, because the continue button is visible only when
        // IsShowContinue has found an offer.
        switch (await BattleContinuePopup.ShowAsync(new(_viewModel.ContinueRecoveryInfo!)))
        {
            case BattleContinuePopup.ResultType.Cancel:
                // Returning without a result keeps the screen open, so the player can choose
                // again.
                return;
            case BattleContinuePopup.ResultType.OpenShop:
                var wantsShop = await CommonPopup.ShowConfirmAsync(BattleResultStrings.ConfirmLoadShopTitle, BattleResultStrings.ConfirmLoadShopMessage,
                    PopupButtonData.Decision(BattleResultStrings.ConfirmLoadShopButton));
                // The shop is opened without waiting for it and sets no result, so the lost battle
                // still waits for a choice.
                if (wantsShop) ShopPresenter.ShowModuleAsync(new(false, ShopCategoryType.Crystal)).Forget();
                return;
            default:
                _taskCompletion.TrySetResult(NextSceneName.Continue);
                return;
        }
    }
}
