using Kelm.MockServer;
using MockServer.Local;

namespace Api.Event.Top.QuestStar
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            EventStages.OpenNext(request.EventId);
            var stages = EventStages.GetArray(request.EventId);
            return new()
            {
                StageList = stages,
                ReceivedQuestStarRewardIds =
                    [.. EventQuestStarRewardMaster.Table.FindByEventId(request.EventId).Select(static reward => reward.Id)
                    .Where(static id => Counts.Get(CountKind.ReceivedStarReward, id) != 0)],
                ChallengeClearedStageIds =
                    [.. stages.Select(static stage => stage.QuestStageId.Id).Where(static id => Counts.Get(CountKind.Challenge, id) != 0)],
            };
        }
    }
}

namespace Api.Event.QuestStarReward.Receipt
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var grant = new Grant();
            foreach (var reward in request.RewardIds.Select(static id => EventQuestStarRewardMaster.Get(id)))
                if (Counts.Get(CountKind.ReceivedStarReward, reward.Id) == 0 && EventStages.GetArray(reward.EventId)
                    .Sum(static stage => stage.ClearStars.Count(static star => star)) >= reward.NeedStarNum)
                {
                    Counts.Set(CountKind.ReceivedStarReward, reward.Id, 1);
                    grant.Add(reward.ToRewardData());
                }
            return new() { ReceivedRewards = grant.ToGroup() };
        }
    }
}
