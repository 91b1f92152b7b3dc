/*
 * Collects the ranking reward of an event and shows it, doing nothing unless there is one to
 * collect. ShowEventRankingRewardsResultAsync checks the ranking info and the event's open status,
 * asks the use case for the reward and wraps the response in EventRankingRewardReceivedViewModel.
 * That supplies the reward array and the rank text that the presenter takes.
 */
using Kelm.Extensions;
using Kelm.Scene.Event.ViewModel;
using Kelm.Scene.RewardReceived;
using Kelm.Scene.StrongBossEvent;
using Kelm.UseCase.Event;
using Vintrel.Extensions;

namespace Kelm.Scene.Event
{
    /// <summary>When an event with a ranking is over, its rewards are handed over where the player comes by first.</summary>
    public static class EventRankingRewardHelper
    {
        public static async Task ShowEventRankingRewardsResultAsync(uint eventId, EventRankingInfo? rankingInfo)
        {
            // Rank 0 means that the player is not ranked and has nothing to receive. Null info and
            // an unknown event end here too, before any request.
            if (rankingInfo is not { Rank: not 0, IsRankingRewardReceived: false } || EventMaster.GetOrDefault(eventId) is not { } master) return;
            using var status = new ObservableEventOpenStatus(master);
            if (status.Value != EventOpenStatusType.Receivable) return;
            var received = new EventRankingRewardReceivedViewModel(await EventRankingRewardUseCaseFactory.Create().GetAsync(eventId));
            await RewardReceivedPresenter.ShowModuleAsync(new(received.EventRewardResults, received.RankStr()));
        }
    }
}

namespace Kelm.Scene.Event.ViewModel
{
    public sealed class EventRankingRewardReceivedViewModel(Api.Event.Ranking.Reward.Receive.Response response)
    {
        readonly uint _rank = response.Rank;

        public RewardData[] EventRewardResults { get; set; } = response.RankingRewards;

        public string RankStr() => StrongBossEventStrings.RankingFormat.Format(_rank.ToStringWithComma());
    }
}
