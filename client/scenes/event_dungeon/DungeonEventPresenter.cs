/*
 * Opens the dungeon event screen, ties the taps of its views to the logic, and plays what each
 * step brings. Loading makes the logic, then its view model, then the views that need it; the
 * opening then plays a story or what waits on the panel, and only after that do taps on the view
 * count. A tapped panel goes through a confirmation and MoveAsync, and the End panel leads on to
 * ArrivedGoalAsync, which asks for the next floor. That floor comes back as a change of the data
 * model's Floor, for which OnChangeFloorAsync makes a new view model. A debug starter opens the
 * same screen with a King in a chosen mood.
 */
using Kelm.DataModel.Dungeon;
using Kelm.Extensions;
using Kelm.Popup.DungeonEventBuffList;
using Kelm.Popup.DungeonEventPanelConfirmPopup;
using Kelm.Popup.RecoveryStamina;
using Kelm.Presentation;
using Kelm.Scene.Event;
using Kelm.Scene.Event.View;
using Kelm.Scene.Mission;
using Kelm.Scene.Mission.View;
using Kelm.Scene.QuestMain;
using Kelm.Scene.QuestSelect.View;
using Kelm.Scene.UnitEditPopup;
using Kelm.Sound;
using Kelm.UIParts.Icon.ExclamationIcon;
using Kelm.UIParts.Popup;
using Vintrel.Input;

namespace Kelm.Scene.DungeonEvent;

/// <summary>The prop room without an end: floor after floor to be played like a board game, with battles, boxes and surprises on the panels.</summary>
public sealed class DungeonEventPresenter : EventPresenterBase<DungeonEventPresenter, DungeonEventPresenterLoadModel>, IGlobalUIHolder
{
    readonly DungeonEventView _view = null!;
    readonly QuestSelectStageInfoView _stageInfoView = null!;
    readonly DungeonEventProductionView _productionView = null!;
    readonly EventEpisodesButtonView _episodesButtonView = null!;
    /// <summary>
    /// Null until OnLoadStartAsync has finished. Code that may run earlier uses this field with a
    /// null check, all else uses Logic.
    /// </summary>
    DungeonEventLogic? _logic;

    DungeonEventLogic Logic => _logic!;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        // Without the logic there is no tips key, and the comparison with true below turns null
        // into false.
        setting.TipsKeyName = _logic?.TipsKeyName;
        setting.EnableForceTips = _logic?.EventMaster.IsPlayTerm() == true;
        setting.EnableGlobalMenu(withHome: true);
        setting.EnableBackButton();
        setting.EnablePlayerStatus(new() { HasPlayerStatus = true });
    }

    public override async Task OnOpenFinishedAsync()
    {
        try { await OpenAsync(); }
        finally { Logic.IsInitialized = true; } // what has failed can be tried again
    }

    protected override async Task OnLoadStartAsync(DungeonEventPresenterLoadModel model) => _logic = await DungeonEventLogic.CreateAsync(model);

    protected override async Task OnLoadAsync(DungeonEventPresenterLoadModel model)
    {
        GlobalUI.CurrentScope.OnClickBackButton().Subscribe(_ => OnBack()).RegisterTo(DestroyToken);
        // The view is initialized from Logic.ViewModel, so this has to come first.
        Logic.CreateViewModel(Logic.EventMaster, Logic.DungeonDataModel.Floor.Value!, model.OverrideExclamationIcon);
        await _view.InitializeAsync(Logic.ViewModel, model.OverrideExclamationIcon);
        _productionView.Initialize();
        _episodesButtonView.Initialize(model.EventId);
        // The first floor has been built above; this rebuilds view model and view when another one
        // is set.
        Logic.DungeonDataModel.Floor.Changes.Subscribe(floor => OnChangeFloorAsync(floor!)).RegisterTo(DestroyToken);
        await _stageInfoView.InitializeAsync();

        // Comes after the stage info view has been initialized, because the handler fills and
        // shows that view.
        Logic.IsShowStageInfo.Subscribe(ShowStageInfoAsync).RegisterTo(DestroyToken);
        _stageInfoView.OnClickReadyButton.Subscribe(_ => OpenUnitEdit()).RegisterTo(DestroyToken);
        Logic.OnSelectedBuff.Subscribe(OnSelectedBuffAsync).RegisterTo(DestroyToken);
        Logic.DungeonDataModel.MaxFloorNo.Subscribe(_view.UpdateMaxArrivalFloorText).RegisterTo(DestroyToken);
        Logic.OnPlayExtraExclamation.Subscribe(type => _view.PlayUserExclamation(ExclamationIconType.Actioning, type, isInit: false)).RegisterTo(DestroyToken);
        // From here on the taps go through Take and are dropped until the opening is over. The
        // back button and the ready button above are not held back.
        Take(_view.OnSelectPanel, panel => OnSelectPanelAsync(panel).Forget());
        Take(_view.OnRetire, _ => OnRetireAsync().Forget());
        Take(_view.OnReturnToCurrentPanel, _ => _view.ReturnToCurrentPanel());
        Take(_view.OnBuff, _ => OnBuff());
        Take(_view.OnUnavailable, _ => Logic.ShowUnavailablePopup().Forget());
        Take(_view.OnMission, static _ => OnMission());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The screen can be destroyed before the logic has been made.
        _logic?.Dispose();
    }

    static void OnMission() => MissionPresenter.ShowModuleAsync(new(ShowType.Special)).Forget();

    static Task PlayADVAsync(QuestStageData stageData) => QuestMainPresenter.LoadAsync(new() { QuestStageMaster = stageData.QuestStageId.GetMaster() });

    /// <summary>Until the screen has opened to the end, taps go nowhere.</summary>
    void Take<T>(Observable<T> taps, Action<T> action) => taps.Where(_ => Logic.IsInitialized).Subscribe(action).RegisterTo(DestroyToken);

    /// <summary>First the event's own stories, then what the last battle has left behind, then whatever waits on the panel.</summary>
    async Task OpenAsync()
    {
        var ofEvent = Logic.EventMaster;
        // During the term it is the start story, after it the end story, and before it none. A
        // null story fails the check below like one that is closed or already cleared.
        var story = ofEvent.IsPlayTerm() ? Logic.StartAdvStageData : ofEvent.IsFinishedPlayTerm() ? Logic.EndAdvStageData : null;
        if (story is { IsOpen: true, IsClear: false })
        {
            // A story replaces the rest of the opening: no appeals, no productions, and nothing
            // that waits on the panel.
            await PlayADVAsync(story);
            return;
        }
        await ShowAppealsAsync(ofEvent);
        await base.OnOpenFinishedAsync();
        // After the term only a story or the appeals are left; nothing on the floor is taken up
        // again.
        if (ofEvent.IsFinishedPlayTerm()) return;

        foreach (var production in Logic.OpeningProductions) await _productionView.PlayAsync(production);
        // Kept from before ShowStateConfirmAsync, in which the player may make the choice, as the
        // check after it needs to know whether one was waiting.
        var hasChooseBuff = Logic.DungeonDataModel.PartyState.Value!.HasChooseBuff;
        if (hasChooseBuff) _view.PlayUserExclamation(ExclamationIconType.Actioning, DungeonPanelType.Buff, isInit: true);
        await Logic.ShowStateConfirmAsync();
        Logic.ViewModel.UpdatePanelViewModel(null);
        // A bad mood keeps its sign over the player after the opening, unless a buff was to be
        // chosen, which has brought its own exclamation.
        if (!hasChooseBuff && Logic.OpeningProductions.Any(static production => production.Type == ProductionType.BadTension))
            _view.PlayUserExclamation(ExclamationIconType.BadTension, DungeonPanelType.None, isInit: true);
        // A party that already stands on the End panel is sent down from here, as it would be
        // after a move.
        if (Logic.CurrentPanel.PanelType == DungeonPanelType.End) ArrivedGoalAsync().Forget();
    }

    void OnBack()
    {
        // The first press only closes the battle prompt, the next one leaves the screen.
        if (Logic.IsShowStageInfo.Value) Logic.ShowStageInfo(false);
        else PresenterLoader.LoadBackAsync().Forget();
    }

    async Task OnSelectPanelAsync(DungeonEventPanelViewModel panel)
    {
        // The term can run out while the screen is open, so it is checked on each tap. The player
        // then gets a notice and is taken to the event, and no move is made.
        if (Logic.EventMaster.IsFinishedPlayTerm())
        {
            SE.Default.Play();
            await CommonPopup.ShowNoticeAsync(DungeonEventStrings.EventAlreadyEnded);
            InnerLinkDefines.ToEventAsync(Logic.EventMaster.Id).Forget();
            return;
        }
        // There is no way back or sideways to a panel never opened. With the party at depth 3, an
        // unopened panel at depth 2 or 3 is ignored without a sound, while an opened one there, or
        // any at depth 4, goes on.
        if (panel.PositionX <= Logic.CurrentPanel.Depth && !panel.IsOpen) return;
        SE.Default.Play();
        // Something still waits on this panel, so it is taken up again without a confirmation or a
        // second move.
        if (panel.IsActioning || panel.IsBattleAfter) await Logic.ShowStateConfirmAsync();
        else if (panel.PanelData != Logic.CurrentPanel || panel.PanelType != DungeonPanelType.End) // else the way down failed, and is tried again
        {
            switch (await DungeonEventPanelConfirmPopup.ShowAsync(new(panel, Logic.DungeonDataModel)))
            {
                case DungeonEventPanelConfirmPopup.YesTaskId:
                    await MoveAsync(panel);
                    break;
                case DungeonEventPanelConfirmPopup.StaminaRecoveryTaskId:
                    // The move is not resumed after this; the player taps the panel again.
                    RecoveryStaminaPopupHelper.ShowRecoveryStaminaPopup(isShowGlobalMenu: true);
                    return;
                default: return;
            }
        }
        Logic.ViewModel.UpdatePanelViewModel(null);
        // SetHidden never covers an End panel, so the type is the true one here, even in fog.
        if (panel.PanelType == DungeonPanelType.End) ArrivedGoalAsync().Forget();
    }

    async Task MoveAsync(DungeonEventPanelViewModel panel)
    {
        try
        {
            // The piece walks before the use case is asked, so a move that fails has to be undone
            // below. NextPanelAsync blocks input for itself, and leaves it free for its popups.
            using (InputBlockController.BlockWithUsing()) await _view.MoveUserImageAsync(panel.PanelData);
            await Logic.NextPanelAsync(panel.PanelId);
        }
        finally
        {
            Logic.ViewModel.UpdatePanelViewModel(null);
            // The component may have been destroyed during the waits, hence the check of this. If
            // the party's panel is not the tapped one, the move has not gone through and the piece
            // returns.
            if (this && Logic.CurrentPanel != panel.PanelData) _view.PutUserImageBack();
        }
        // Not reached when the move has thrown. A buff panel gets its exclamation from
        // OnSelectedBuffAsync, and a panel where something still waits keeps the one it has.
        if (panel.PanelType != DungeonPanelType.Buff && !panel.IsActioning)
            _view.PlayUserExclamation(ExclamationIconType.Actioned, DungeonPanelType.None, isInit: false);
    }

    async Task ArrivedGoalAsync()
    {
        await PlayProductionAndUserExclamationAsync(new DungeonEventProductionModel.FloorGoal(Logic.DungeonDataModel.Floor.Value!));
        // The new floor is shown through the subscription to Floor, not from here. If the request
        // fails the party stays on the End panel, where another tap leads back to this method.
        Logic.NextFloorAsync().Forget();
    }

    async Task OnChangeFloorAsync(DungeonFloorDataModel floor)
    {
        // Must be replaced before the view is updated from it. The override icon belonged to the
        // panel on which the screen was opened, so a new floor gets none.
        Logic.CreateViewModel(Logic.EventMaster, floor, null);
        await _view.UpdateViewAsync(Logic.ViewModel, isInit: false, null);
        PlayProductionAndUserExclamationAsync(new DungeonEventProductionModel.FloorStart(floor)).Forget();
    }

    async Task ShowStageInfoAsync(bool isShown)
    {
        if (!isShown)
        {
            _stageInfoView.Hide();
            return;
        }
        await _stageInfoView.UpdateViewAsync(new(Logic.DungeonDataModel.CurrentQuestStage!, new()));
        // The player may have gone back while the view was being filled. Without this second look
        // the prompt would appear after it had been closed.
        if (Logic.IsShowStageInfo.Value) _stageInfoView.Show();
    }

    void OpenUnitEdit() => UnitEditPopupPresenter.ShowModuleAsync(
        new(Logic.DungeonDataModel.CurrentQuestStage, isEnableAutoBattle: false, isClear: false, null, Logic.DungeonDataModel)).Forget();

    async Task OnSelectedBuffAsync(DungeonBuffDataModel? buff)
    {
        // Null and id 0 both mean that no buff was taken: the call over the player stops and no
        // production is played.
        if (buff is not { BuffId: not 0 }) _view.StopUserExclamation();
        else
        {
            SE.DungeonEventChooseBuff.Play();
            await PlayProductionAndUserExclamationAsync(new DungeonEventProductionModel.SelectedBuff(buff));
        }
        Logic.ViewModel.UpdatePanelViewModel(null);
    }

    async Task PlayProductionAndUserExclamationAsync(IDungeonEventProductionModel model)
    {
        await _productionView.PlayAsync(model);
        // Comes after the production has ended. Types without an icon of their own, such as the
        // start of a floor, fall to Actioned.
        _view.PlayUserExclamation(model.Type switch
        {
            ProductionType.SelectedBuff => ExclamationIconType.ChooseBuff,
            ProductionType.HighTension => ExclamationIconType.HighTension,
            ProductionType.BadTension => ExclamationIconType.BadTension,
            _ => ExclamationIconType.Actioned,
        }, DungeonPanelType.None, isInit: false);
    }

    async Task OnRetireAsync()
    {
        if (await CommonPopup.ShowConfirmAsync(DungeonEventStrings.RetirePopupTitle, DungeonEventStrings.RetirePopupMessage,
                PopupButtonData.Decision(DungeonEventStrings.RetireButton), PopupButtonData.Cancel))
            Logic.RetireAsync().Forget();
    }

    void OnBuff() => DungeonEventBuffListPopup.ShowAsync(Logic.DungeonDataModel.BuffList).Forget();
}

/// <summary>
/// Starts the event for a test, with a quest result made up here, so that a King's mood can be seen
/// without a battle.
/// </summary>
public sealed class DungeonEventDebugStarter : EventDebugStarterBase
{
    readonly ProductionTest _productionTest;

    /// <summary>0 takes anybody.</summary>
    readonly uint _kingId;

    enum ProductionTest { None, HighTension, BadTension }

    protected override EventType EventType => EventType.DungeonEvent;

    protected override Task LoadAsync(EventMaster eventMaster)
    {
        // With id 0 each start picks a King at random. With None the King is not used, and the
        // null result brings no mood production.
        var king = _kingId != 0 ? _kingId : KingMaster.Table.All.ToArray().Random()!.Id;
        return DungeonEventPresenter.LoadAsync(new(eventMaster.Id, null, _productionTest switch
        {
            ProductionTest.HighTension => new() { HighTensionKingId = king },
            ProductionTest.BadTension => new() { BadTensionKingId = king },
            _ => null,
        }));
    }
}
