using Kelm.Core.Reboot;
using Kelm.Presentation;
using Kelm.Scene.BattleLose;
using Kelm.Scene.BattleResult;
using Kelm.Scene.BattleResult.Model;
using Kelm.Scene.CharaList;
using Kelm.Scene.DungeonEvent;
using Kelm.Scene.EventStrongBossResult;
using Kelm.Scene.MyPage;
using Kelm.Scene.QuestSelect;
using Kelm.Scene.QuestSelect.Model;
using Kelm.UIParts.Icon.ExclamationIcon;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Event;
using Kelm.UseCase.Quest;

namespace Kelm.Scene.QuestMain;

// The ways out of a run, and back into it.
partial class QuestMainPresenter
{
    /// <summary>Once such a module covers the stage, the battle that is over goes: nobody wants to see it again when the module closes.</summary>
    PopupModuleOptions BehindCurtain => new() { OnStartWaitAsync = CloseCurtain };

    /// <summary>What is cancelled now was refused or has failed, as opposed to cut off by another way out.</summary>
    bool IsStaying => this && !RebootApplicationHandler.IsRebooting;

    /// <summary>A part of the play that nobody awaits. If it fails, the player sees what he has won before, and leaves.</summary>
    void Begin(Func<Task> part) => GuardAsync(part, () =>
    {
        if (_lastAutoBattleResult is { } won) Begin(async () => ToNextScene(await ShowBattleResultViewAsync(won)));
        else ToNextScene(new(NextSceneName.QuestSelect));
        return Task.CompletedTask;
    }).Forget();

    /// <summary>Whatever fails must not leave the player in a battle that is over: there is another way.</summary>
    async Task GuardAsync(Func<Task> part, Func<Task> otherWay)
    {
        try
        {
            await part();
            return;
        }
        catch (Exception e) when (e is not RebootApplicationException && IsStaying)
        {
            if (e is not OperationCanceledException) Debug.LogException(e); // a refused call has told the player why
        }
        await Wait.Until(static () => !PresenterLoader.IsLoading.Value);
        if (!this) return; // what looked like a failure was another way out, such as a battle with a boss who has just appeared
        ResetBattleSettings();
        await otherWay();
    }

    /// <summary>What was fought for isn't lost to a server that is too busy just now: the player can send it again.</summary>
    async Task<T> SendAsync<T>(Func<Task<T>> send)
    {
        while (true)
        {
            try { return await send(); }
            catch (OperationCanceledException) when (IsStaying)
            {
                if (!await CommonPopup.ShowConfirmAsync(QuestMainStrings.ResendTitle, QuestMainStrings.ResendMessage,
                    PopupButtonData.Decision(QuestMainStrings.ResendYes), PopupButtonData.Normal(QuestMainStrings.ResendNo), closeOnTouchOut: false)) throw;
            }
        }
    }

    void ToNextScene(WayOut? way)
    {
        if (way == null) return;
        switch (_logic.NextSceneWrapper?.Invoke(way.Scene) ?? way.Scene)
        {
            case NextSceneName.None: break;
            case NextSceneName.QuestSelect: GuardAsync(() => ToQuestSelectAsync(way.Result), GoHomeAsync).Forget(); break;
            case NextSceneName.Battle: Begin(() => ReStartBattleAsync(way.Result)); break;
            case NextSceneName.Training: Begin(static () => CharaListPresenter.LoadAsync()); break;
            case NextSceneName.Ranking or NextSceneName.MyPage: Begin(static () => MyPagePresenter.LoadAsync()); break;
            case NextSceneName.Continue: Begin(ContinueBattleAsync); break;
            default: CommonPopup.ShowNoticeAsync("不正なNextSceneNameです").Forget(); break;
        }
    }

    static Task GoHomeAsync() => PresenterHelper.LeaveAsync(static () => MyPagePresenter.LoadAsync());

    async Task ToQuestSelectAsync(BattleResultSceneLoadModel? result)
    {
        switch (_logic.StageMaster)
        {
            case EventQuestStageMaster stage:
                await InnerLinkDefines.ToEventStageSelectAsync(stage.EventId);
                return;
            case DungeonQuestStageMasterWrapper stage:
                var icon = result?.ResultData.IsWin == true
                    ? new ExclamationIconViewModel(stage.DungeonPanelType, ExclamationIconType.Actioned, isInit: false)
                    : new(DungeonPanelType.None, ExclamationIconType.Actioning, isInit: false);
                await DungeonEventPresenter.LoadAsync(new(stage.EventMaster.Id, icon, result?.EventQuestResultData?.DungeonResult));
                return;
        }
        var isFirstWin = result?.IsFirstWin == true;
        await QuestSelectPresenter.LoadAsync(new((isFirstWin ? FindNextStage() : null) ?? _logic.StageMaster, QuestSelectFirstViewType.StageList)
        {
            PlayClearAnimationChapter = isFirstWin ? FindClearedChapter() : null,
        });
    }

    /// <summary>The stage that the player has just opened, if it belongs to the same kind of quest.</summary>
    IQuestStageMaster? FindNextStage()
    {
        var stage = _logic.StageMaster;
        var next = QuestStageDataUseCaseFactory.Create().GetList(stage.ToQuestStageType())
            .Where(data => data.IsOpen && data.QuestStageId.Id > stage.Id).MinBy(static data => data.QuestStageId.Id)?.QuestStageId.GetMaster();
        return stage.ToQuestType() == QuestType.None || stage.ToQuestType() == next?.ToQuestType() ? next : null;
    }

    /// <summary>None unless the stage is the last of its chapter.</summary>
    MainQuestChapterMaster? FindClearedChapter() => _logic.StageMaster is MainQuestStageMaster stage
        && MainQuestStageMaster.Table.All.Where(other => other.Chapter.Id == stage.Chapter.Id && other.IsValidTerm(withEnded: false))
            .All(other => other.Id <= stage.Id) ? stage.Chapter : null;

    async Task ReStartBattleAsync(BattleResultSceneLoadModel? result)
    {
        await _logic.InitializeAsync(resetData: true, result?.AfterData);
        await PlayAgainAsync<BattleResultPresenter>();
    }

    async Task ContinueBattleAsync()
    {
        try { await _logic.ContinueAsync(); }
        catch (OperationCanceledException) when (IsStaying)
        {
            ToNextScene(await ChooseAfterDefeatAsync()); // nothing is paid yet, and the battle still waits
            return;
        }
        await PlayAgainAsync<BattleLosePresenter>();
    }

    /// <summary>In the same screen, without the module that led here.</summary>
    async Task PlayAgainAsync<T>() where T : Component, IModulePresenter
    {
        await PresenterLoader.OpenTransitAsync();
        try
        {
            if (PresenterHelper.IsLoadedPresenter<T>()) await PresenterLoader.UnloadModuleSceneAsync(PresenterHelper.GetLoadedPresenter<T>());
            await InitializeAsync();
        }
        finally { await PresenterLoader.CloseTransitAsync(); }
        Begin(async () => ToNextScene(await PlayAsync(DestroyToken)));
    }

    async Task<WayOut> ShowBattleResultViewAsync(BattleResultSceneLoadModel model)
    {
        _lastAutoBattleResult = null; // if this fails, it would fail again
        if (model.IsStrongBoss)
        {
            await ShowStrongBossEventResult(model);
            return new(NextSceneName.QuestSelect, model);
        }
        MyPagePresenterLogic.FirstMessageShowType = HomeMessageShowType.FromQuestResult;
        return new(await BattleResultPresenter.ShowModuleAsync(model, BehindCurtain), model);
    }

    Task<NextSceneName> ShowBattleLoseAsync(bool isShowWinResultAfterLoseResult) => BattleLosePresenter.ShowModuleAsync(new(
        isShowWinResultAfterLoseResult, _logic.IsAutoBattle, _logic.StageMaster, _logic.ContinueRecoveryInfo, _logic.GetBattleReport()), BehindCurtain);

    /// <summary>Only a real victory is settled by the server. None when there is no such event any more.</summary>
    async Task<EventStrongBossResultLoadModel?> ShowStrongBossEventResult(BattleResultSceneLoadModel model)
    {
        if (EventMaster.Table.All.FirstOrDefault(static ev => ev.EventType == EventType.StrongBoss && ev.IsPlayTerm()) is not { } master) return null;
        if (model.EventStrongBossStatusInfo is not { } status) return null;
        EventStrongBossResultLoadModel result;
        if (model.ResultData.IsWin && !model.IsMockBattle)
        {
            var settled = await SendAsync(() => StrongBossResultUseCaseFactory.Create().GetAsync(master.Id, isGiveUp: false));
            Api.Event.Ranking.List.RankingUserInfo[] rivals = [];
            try { rivals = (await EventRankingUseCaseFactory.Create().GetAsync(master.Id)).RankingUsers; }
            catch (OperationCanceledException) { } // what was won is shown all the same
            result = new(settled, _logic.GetBattleReport(), rivals, _logic.BeforeData, _logic.StageMaster, _logic.ConnectionUseCase);
        }
        else
        {
            var seconds = (uint)MathF.Ceiling(model.ResultData.ClearTime);
            var boss = model.EventStrongBossInfo!;
            UserEventInfo info = new()
            {
                EventId = master.Id,
                StrongBossInfo = new()
                {
                    BossBattleEnemyData = boss.BossBattleEnemyData,
                    BossStatusInfo = status,
                    EndAt = boss.EndAt,
                    UsedCardMasterIds = boss.UsedCardMasterIds,
                    PlayTimeSeconds = boss.PlayTimeSeconds + seconds,
                },
            };
            result = new(info.StrongBossInfo.PlayTimeSeconds, info,
                EventQuestStageMaster.Get(_logic.StageMaster.Id).EventQuestGroupType, _logic.GetBattleReport(),
                isContinue: !model.IsMockBattle && status.BossRemainHp != 0, isSimulation: model.IsMockBattle,
                _logic.BeforeData, _logic.StageMaster, _logic.ConnectionUseCase);
        }
        await EventStrongBossResultPresenter.ShowModuleAsync(result, BehindCurtain);
        return result;
    }

    /// <summary>Where a run leads, and what it has brought.</summary>
    sealed record WayOut(NextSceneName Scene, BattleResultSceneLoadModel? Result = null);
}
