/*
 * Opens the strong boss result as a popup module and returns the scene that the player goes to
 * next. ReadyAsync builds the view model, starts the view and keeps its running task, which
 * WaitForResult later hands out as the module's result. The buttons for the damage report and for
 * saving the unit are wired once in OnLoadAsync and read the stored model when pressed.
 */
using Kelm.Popup.EventRanking;
using Kelm.Presentation;
using Kelm.Scene.Battle.Popup;
using Kelm.Scene.BattleResult;
using Kelm.Scene.BattleResult.View;

namespace Kelm.Scene.EventStrongBossResult;

/// <summary>What a challenge of the strong boss has brought.</summary>
public sealed class EventStrongBossResultPresenter
    : PopupModulePresenterBase<EventStrongBossResultPresenter, EventStrongBossResultLoadModel, NextSceneName>
{
    readonly EventStrongBossResultSceneView _view = null!;
    readonly BattleResultSaveUnitView _saveUnitView = null!;
    EventStrongBossResultLoadModel _model = null!;
    BattleResultSaveUnitViewModel? _saveUnitViewModel;
    /// <summary>
    /// The whole run of the screen, from fade-in to the chosen next scene.
    /// </summary>
    Task<NextSceneName> _task = null!;

    /// <summary>The scene of the event can show several results, and each begins anew.</summary>
    protected override bool WithUnload => true;

    public override async Task OnLoadAsync()
    {
        await base.OnLoadAsync();
        // _model is read at the press and not at the subscription, so ReadyAsync may set it later.
        _view.OnReport.Subscribe(_ => DamageReportPopup.ShowAsync(new(_model.BattleReport!))).RegisterTo(DestroyToken);
        _view.OnSaveUnit.Subscribe(_ => SaveUnitAsync()).RegisterTo(DestroyToken);
    }

    protected override Task ReadyAsync(EventStrongBossResultLoadModel input)
    {
        _model = input;
        var viewModel = new EventStrongBossResultSceneViewModel(input);
        viewModel.RegisterTo(DestroyToken);
        // Not awaited, since it ends only when the player leaves; awaiting it here would hold up
        // ReadyAsync for the whole screen.
        _task = _view.ShowAsync(viewModel);
        viewModel.OnRankingPopup
            .Subscribe(_ => EventRankingPopup.ShowAsync(new(input.EventId, input.RankingInfo!, input.RankingUserInfos!)));
        return Task.CompletedTask;
    }

    protected override Task<NextSceneName> WaitForResult(CancellationToken ct) => _task;

    async Task SaveUnitAsync()
    {
        // Created at the first press and reused for later ones.
        _saveUnitViewModel ??= await BattleResultSaveUnitViewModel.CreateAsync(_model);
        await _saveUnitView.SaveAsync(_saveUnitViewModel, _model.ConnectionUseCase!);
    }
}
