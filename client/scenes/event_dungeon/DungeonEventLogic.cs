/*
 * Leads the party through a dungeon event: it asks the use case for each step, reads the resulting
 * party state and turns it into popups, a battle prompt or a reward. CreateAsync is the way in,
 * and CreateViewModel must follow before any move, because happenings and opened boxes update
 * ViewModel. NextPanelAsync shows the results of a move one by one and ends in
 * ShowStateConfirmAsync, which picks what comes next from what waits on the panel. What the screen
 * has to react to leaves through the stage info value and the two subjects, which Dispose ends.
 */
using Kelm.Core.Utils;
using Kelm.DataModel.Dungeon;
using Kelm.Popup.DungeonEventChooseBuff;
using Kelm.Popup.DungeonEventOverrideBuff;
using Kelm.Popup.DungeonEventRecoveredPopup;
using Kelm.Scene.RewardReceived;
using Kelm.Sound;
using Kelm.UIParts.Icon.ExclamationIcon;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Event;
using Kelm.UseCase.Quest;
using Vintrel.Input;

namespace Kelm.Scene.DungeonEvent;

/// <summary>Takes the party from panel to panel and shows what comes of it. The server decides.</summary>
public sealed class DungeonEventLogic : IDisposable
{
    /// <summary>
    /// Used twice: as the shortest time a move takes, and as the wait after a happening has been
    /// announced.
    /// </summary>
    const int Pause = 1000;

    readonly IDungeonEventUseCase _useCase;
    readonly ReactiveValue<bool> _isShowStageInfo = new();
    readonly Subject<DungeonBuffDataModel?> _onSelectedBuff = new();
    readonly Subject<DungeonPanelType> _onPlayExtraExclamation = new();

    /// <summary>
    /// Private, so that the use case has always been through InitializeAsync in CreateAsync before
    /// its data model is read here.
    /// </summary>
    DungeonEventLogic(DungeonEventPresenterLoadModel loadModel, IDungeonEventUseCase useCase)
    {
        _useCase = useCase;
        DungeonDataModel = useCase.GetDataModel();
        EventMaster = EventMaster.Get(loadModel.EventId);
        QuestStageData[] stages = [.. QuestStageDataUseCaseFactory.Create().GetListByEventId(loadModel.EventId)];
        // Array.Find gives null when no stage of the event has the id, so an event may lack either
        // story.
        StartAdvStageData = Array.Find(stages, stage => stage.QuestStageId.Id == EventMaster.StartEventQuestStageId);
        EndAdvStageData = Array.Find(stages, stage => stage.QuestStageId.Id == EventMaster.EndEventQuestStageId);
        // Opening the screen counts as a visit, and Save writes it down at once.
        EventSaveData.Instance.SetLastAccessAt(loadModel.EventId, TimeUtility.UnixTimeNow);
        EventSaveData.Instance.Save();
        // The spread runs the iterator here and now, so the list stays the same as long as this
        // object lives.
        OpeningProductions = [.. CreateProductions(loadModel.QuestResult)];
    }

    public EventMaster EventMaster { get; }
    public string TipsKeyName => EventMaster.TipsKeyName;
    public QuestStageData? StartAdvStageData { get; }
    public QuestStageData? EndAdvStageData { get; }
    public DungeonDataModel DungeonDataModel { get; }

    /// <summary>The floor that is shown; each has one of its own.</summary>
    public DungeonEventViewModel ViewModel { get; private set; } = null!;
    /// <summary>
    /// Read anew on each call, so after a move it gives the new panel. Floor and panel must both be
    /// set by then.
    /// </summary>
    public DungeonPanelDataModel CurrentPanel => DungeonDataModel.Floor.Value!.CurrentPanel.Value!;

    /// <summary>A battle waits, and the player looks at it.</summary>
    public ReadOnlyReactiveValue<bool> IsShowStageInfo => _isShowStageInfo;

    /// <summary>What the last battle has done to the Kings' mood.</summary>
    public IDungeonEventProductionModel[] OpeningProductions { get; }

    /// <summary>Null when the player goes on without one.</summary>
    public Observable<DungeonBuffDataModel?> OnSelectedBuff => _onSelectedBuff;

    /// <summary>What a covered panel has turned out to be.</summary>
    public Observable<DungeonPanelType> OnPlayExtraExclamation => _onPlayExtraExclamation;

    /// <summary>The screen has opened to the end, and takes taps.</summary>
    public bool IsInitialized { get; set; }

    public static async Task<DungeonEventLogic> CreateAsync(DungeonEventPresenterLoadModel loadModel)
    {
        var useCase = DungeonEventUseCaseFactory.Create(loadModel.EventId);
        await useCase.InitializeAsync();
        return new(loadModel, useCase);
    }

    /// <summary>
    /// Replaces the view model as a whole. It is called once while loading and again for each new
    /// floor, before the view is updated.
    /// </summary>
    public void CreateViewModel(EventMaster eventMaster, DungeonFloorDataModel floorData, ExclamationIconViewModel? overrideExclamationIcon) =>
        ViewModel = new(eventMaster, floorData, DungeonDataModel, overrideExclamationIcon);

    public void ShowStageInfo(bool isShown) => _isShowStageInfo.Set(isShown);

    /// <summary>Goes to a panel, and through all that happens there. However quick the answer, the party takes its time.</summary>
    public async Task NextPanelAsync(uint panelId)
    {
        List<IDungeonPanelResult> results;
        using (InputBlockController.BlockWithUsing())
        {
            // The wait starts before the request and is awaited after it, so the two run side by
            // side: an answer after 300 is held until 1000, one after 1500 is not held at all.
            // Input is blocked for both, and free again before the popups below need it.
            var pause = Wait.Delay(Pause);
            results = await _useCase.NextPanelAsync(panelId);
            await pause;
        }
        // Each result is shown to its end before the next, in the order the use case gave them.
        foreach (var result in results) await ShowPanelResultAsync(result);
        await ShowStateConfirmAsync();
    }

    /// <summary>Goes on with whatever waits on the party's panel.</summary>
    public async Task ShowStateConfirmAsync()
    {
        // A quest goes before a buff: the buffs are offered only when CurrentQuestInfo is null.
        var state = DungeonDataModel.PartyState.Value!;
        if (state.CurrentQuestInfo is not { } quest)
        {
            if (state.HasChooseBuff) await ChooseBuffAsync(state.ChoosingBuffs);
        }
        else if (quest.Waves is { Length: > 0 }) _isShowStageInfo.Set(true);
        else await OpenTreasureBoxAsync();
    }

    public Task NextFloorAsync() => _useCase.NextFloorAsync();

    public Task RetireAsync()
    {
        // Hidden first, so that the battle of the old run is gone before the restart is asked for.
        _isShowStageInfo.Set(false);
        return _useCase.RestartAsync();
    }

    /// <summary>Kings who refuse to fight can be won back.</summary>
    public Task ShowUnavailablePopup() => DungeonOfferings.ShowAsync(DungeonDataModel);

    public void Dispose()
    {
        _isShowStageInfo.Dispose();
        _onSelectedBuff.Dispose();
        _onPlayExtraExclamation.Dispose();
    }

    static IEnumerable<IDungeonEventProductionModel> CreateProductions(DungeonQuestResult? result)
    {
        // Without a result the id 0 is looked up, and a lookup that finds no King adds nothing.
        // One result can give both productions, the bad mood first.
        if (KingMaster.GetOrDefault(result?.BadTensionKingId ?? 0) is { } bad) yield return new DungeonEventProductionModel.BadTension(bad);
        if (KingMaster.GetOrDefault(result?.HighTensionKingId ?? 0) is { } high) yield return new DungeonEventProductionModel.HighTension(high);
    }

    async Task ShowPanelResultAsync(IDungeonPanelResult result)
    {
        switch (result)
        {
            case DungeonRecoverPanelResult recovered:
                await DungeonEventRecoveredPopup.ShowAsync(new(recovered));
                SE.DungeonEventRecovery.Play();
                break;
            case DungeonHappeningPanelResult happening:
                ViewModel.UpdatePanelViewModel(null, PanelState.Actioning);
                // An empty panel has nothing to announce, so a notice takes the place of the
                // exclamation and the pause.
                if (happening.Type == DungeonPanelType.Empty)
                {
                    await CommonPopup.ShowNoticeAsync(
                        DungeonPanelTypeExtensionsStrings.EmptyByHappeningPanel, DungeonPanelTypeExtensionsStrings.ConfirmPopupTitle);
                    break;
                }
                // The presenter plays the exclamation for this type. The wait after it lets the
                // player see it before the next result or popup covers it.
                _onPlayExtraExclamation.OnNext(happening.Type);
                using (InputBlockController.BlockWithUsing()) await Wait.Delay(Pause);
                break;
        }
    }

    async Task OpenTreasureBoxAsync()
    {
        var rewards = await _useCase.OpenTreasureBoxAsync();
        SE.DungeonEventOpenReward.Play();
        // The panel is brought up to date before the rewards are shown, and also when there are
        // none.
        ViewModel.UpdatePanelViewModel(null);
        if (rewards is { Length: > 0 }) await RewardReceivedPresenter.ShowModuleAsync(new(rewards));
    }

    /// <summary>Until the player has chosen, also against what he has already, or has put it off.</summary>
    async Task ChooseBuffAsync(DungeonBuff[] choosingBuffs)
    {
        var activeBuffs = DungeonDataModel.PartyState.Value!.BuffList ?? [];
        DungeonBuffDataModel? selected = null;
        while (true)
        {
            var choice = await DungeonEventChooseBuffPopup.ShowAsync(new(choosingBuffs, activeBuffs, selected));
            // Closing leaves before anything is sent or announced, so the choice still waits and
            // ShowStateConfirmAsync can offer it again.
            if (choice.TaskType == TaskType.Close) return;
            selected = choice.TaskType == TaskType.Yes ? choice.Data : null;
            // Group 0 clashes with nothing. A choice from group 7, with a buff of group 7 already
            // active, asks whether to replace the old one; a refusal goes round the loop and opens
            // the choice again with the same buff selected.
            var old = selected is { BuffGroupId: not 0 } ? Array.Find(activeBuffs, buff => buff.GetBuffGroupId() == selected.BuffGroupId) : null;
            if (old == null || await DungeonEventOverrideBuffPopup.ShowAsync(new(new(old), selected!))) break;
        }
        // Going on without a buff is sent as id 0. Subscribers hear of the choice only after the
        // use case has taken it.
        await _useCase.ChooseBuffAsync(selected?.BuffId ?? 0);
        _onSelectedBuff.OnNext(selected);
    }
}
