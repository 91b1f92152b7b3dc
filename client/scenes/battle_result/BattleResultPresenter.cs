/*
 * Runs the result screen from its load model to the player's choice of the next scene. OnLoadAsync
 * connects the view's side actions, ReadyAsync builds the view model and starts the view, and
 * WaitForResult hands out the task that the view completes. Report and save open on top and come
 * back to the result. The next story leaves by loading its own scene and doesn't complete that
 * task.
 */
using Kelm.Presentation;
using Kelm.Scene.Battle.Popup;
using Kelm.Scene.BattleResult.Model;
using Kelm.Scene.BattleResult.View;
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.Scene.Boot;
using Kelm.Scene.QuestMain;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.BattleResult;

/// <summary>The curtain call: what a run has brought, and where to go from here.</summary>
public sealed class BattleResultPresenter : PopupModulePresenterBase<BattleResultPresenter, BattleResultSceneLoadModel, NextSceneName>
{
    readonly BattleResultSceneView _view = null!;
    readonly BattleResultSaveUnitView _saveUnitView = null!;
    BattleResultSceneLoadModel _model = null!;
    BattleResultSceneViewModel _viewModel = null!;
    /// <summary>
    /// Created at the first save and used again for later ones.
    /// </summary>
    BattleResultSaveUnitViewModel? _saveUnitViewModel;
    Task<NextSceneName> _task = null!;
    string _playGuideName = "";

    protected override string PlayGuideName => _playGuideName;
    protected override bool WithUnload => true;

    public override async Task OnLoadAsync()
    {
        await base.OnLoadAsync();
        // The handlers read _model and _viewModel at the click, so they can be connected here
        // although ReadyAsync fills those fields later.
        _view.OnReport.Subscribe(_ => DamageReportPopup.ShowAsync(new(_model.BattleReport))).RegisterTo(DestroyToken);
        _view.OnSaveUnit.Subscribe(_ => SaveUnitAsync()).RegisterTo(DestroyToken);
        _view.OnStory.Subscribe(_ => PlayNextStoryAsync(_viewModel.NextStoryStageMaster!)).RegisterTo(DestroyToken);
    }

    protected override Task ReadyAsync(BattleResultSceneLoadModel model)
    {
        _model = model;
        _viewModel = new(model);
        // An event result comes before win or loss: a battle won with an event result gets the
        // event's guide.
        _playGuideName = _viewModel.IsShowEventResult ? BattleResultStrings.PlayGuideEvent
            : _viewModel.IsWin ? BattleResultStrings.PlayGuideWin : BattleResultStrings.PlayGuideLose;
        // Kept, not awaited: it ends when the player leaves, and waiting here would keep
        // ReadyAsync from ending.
        _task = _view.ShowAsync(_viewModel);
        return Task.CompletedTask;
    }

    protected override Task<NextSceneName> WaitForResult(CancellationToken ct) => _task;

    async Task SaveUnitAsync()
    {
        _saveUnitViewModel ??= await BattleResultSaveUnitViewModel.CreateAsync(_model);
        await _saveUnitView.SaveAsync(_saveUnitViewModel, _model.ConnectionUseCase);
    }

    static async Task PlayNextStoryAsync(IQuestStageMaster stage)
    {
        var message = BattleResultStrings.NextStoryConfirmMessage.Format(stage.GetStoryNumber(), stage.GetStageName());
        // Declining returns to the result with nothing changed.
        if (!await CommonPopup.ShowConfirmAsync(BattleResultStrings.NextStoryConfirmTitle, message)) return;
        await StorageShortagePopup.ShowAsync(0);
        // Not awaited, because the loaded scene takes the place of this one.
        QuestMainPresenter.LoadAsync(new() { QuestStageMaster = stage }).Forget();
    }
}
