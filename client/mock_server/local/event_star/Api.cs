/*
 * Answers the top page of a star event and hands out its star rewards. Counts remembers which
 * rewards were received and which challenges were cleared, while the stars are summed anew from
 * the event's stages at each check.
 */
using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Event.Top.QuestStar
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Must come before GetArray, so that stages opened just now are listed as open.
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
        /// <summary>All of them or none: the player is told that he has them all.</summary>
        protected override Response Answer(Request request)
        {
            var grant = new Grant();
            foreach (var reward in request.RewardIds.Select(static id => EventQuestStarRewardMaster.Get(id)))
            {
                Events.CheckReceiveTerm(reward.EventId);
                if (Counts.Get(CountKind.ReceivedStarReward, reward.Id) != 0 || TimeUtility.Now < reward.OpenStartAt
                    || StarsIn(reward.EventId) < reward.NeedStarNum)
                    throw Refusal.Because("まだ受け取れない報酬があります");
                // Set within the loop, so an id that stands twice in one request is refused the
                // second time.
                Counts.Set(CountKind.ReceivedStarReward, reward.Id, 1);
                grant.Add(reward.ToRewardData());
            }
            return new() { ReceivedRewards = grant.ToGroup() };
        }

        /// <summary>
        /// Stars add up over the whole event, and nothing is taken off for rewards received:
        /// NeedStarNum is a threshold and no price.
        /// </summary>
        static int StarsIn(uint eventId) => EventStages.GetArray(eventId).Sum(static stage => stage.ClearStars.Count(static star => star));
    }
}
