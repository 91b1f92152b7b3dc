/*
 * Loads how the event stands and holds the view models that the screen is bound to.
 * InitializeAsync has to finish before anything else is used, for until then the view models are
 * null in spite of their types. It waits for the event and for the ranking, and builds the view
 * models from both answers and the master data. After a challenge, UpdateStandings sends the new
 * figures into the ranking and reward models and puts a new popup model in place of the old one.
 */
using Kelm.Core.Utils;
using Kelm.Popup.EventRanking;
using Kelm.Scene.Event;
using Kelm.Scene.StrongBossEvent.ViewModel;
using Kelm.UseCase.Event;
using Kelm.UseCase.Quest;
using RankingUserInfo = Api.Event.Ranking.List.RankingUserInfo;

namespace Kelm.Scene.StrongBossEvent;

/// <summary>Fetches how the event stands, and keeps what its screen shows.</summary>
public sealed class StrongBossEventLogic : IDisposable
{
    uint _eventId;

    public StrongBossEventTopViewModel TopViewModel { get; private set; } = null!;
    public StrongBossEventBossListViewModel BossListViewModel { get; private set; } = null!;
    public StrongBossEventRankingViewModel RankingViewModel { get; private set; } = null!;
    public StrongBossEventRewardViewModel RewardViewModel { get; private set; } = null!;
    public EventRankingPopupViewModel EventRankingPopupViewModel { get; private set; } = null!;

    public async Task InitializeAsync(uint eventId)
    {
        _eventId = eventId;
        var response = await StrongBossEventUseCaseFactory.Create().GetAsync(eventId);
        var ranking = await EventRankingUseCaseFactory.Create().GetAsync(eventId);
        var (ofEvent, rules) = (EventMaster.Get(eventId), StrongBossEventMaster.Get(eventId));
        // Written only when both requests have succeeded; a load that fails before this leaves the
        // earlier time as it was.
        EventSaveData.Instance.SetLastAccessAt(eventId, TimeUtility.UnixTimeNow);
        EventSaveData.Instance.Save();

        QuestStageData[] stages = [.. QuestStageDataUseCaseFactory.Create().GetListByEventId(eventId)];
        // The top and the boss list get this same object, so both see the play end at the same
        // moment.
        var status = new ObservableEventOpenStatus(ofEvent);
        TopViewModel = new(ofEvent, rules, status, FindStory(ofEvent.StartEventQuestStageId), FindStory(ofEvent.EndEventQuestStageId));
        // Stages without a battle, such as the stories, are kept out of the boss list.
        var battles = Array.FindAll(stages, static stage => stage.QuestStageId.GetMaster().HasBattle());
        BossListViewModel = new(ofEvent, rules, status, battles, response.BossInfo, response.RemainBossChallengeCount);
        RankingViewModel = new(ofEvent, rules, response.RankingInfo);
        RewardViewModel = new(ofEvent, rules, response.CumulativeScore);
        EventRankingPopupViewModel = new(eventId, response.RankingInfo, ranking.RankingUsers);

        // An id of 0 stands for no story. An id that is not among the event's stages gives null as
        // well, so callers have one case to check.
        QuestStageData? FindStory(uint id) => id == 0 ? null : Array.Find(stages, stage => stage.QuestStageId.Id == id);
    }

    /// <summary>What a challenge has brought.</summary>
    public void UpdateStandings(EventRankingInfo info, RankingUserInfo[] users, ulong cumulativeScore)
    {
        RankingViewModel.RankingInfo.Set(info);
        RewardViewModel.CumulativeScore.Set(cumulativeScore);
        // This one is replaced, not updated, so read it from the property when the popup opens and
        // don't keep it.
        EventRankingPopupViewModel = new(_eventId, info, users);
    }

    /// <summary>A load can end before it has brought everything.</summary>
    public void Dispose()
    {
        TopViewModel?.Dispose();
        BossListViewModel?.Dispose();
        RankingViewModel?.Dispose();
        RewardViewModel?.Dispose();
    }
}
