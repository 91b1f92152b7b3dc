/*
 * Answers the requests of events: story and star stages, the strong boss with its score and
 * ranking, and the trade shop. The Top requests first open the next stages and then read the
 * lists. What gives something out checks the claim, notes it as used and then grants it, so that
 * it can't be had twice. A fight with the boss ends in Result, which turns the running challenge
 * into a score, clears it and pays the score out as an event resource.
 */
using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Event.Top.Story
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Comes before the list is read, so that stages opened by it are already in this
            // answer.
            EventStages.OpenNext(request.EventId);
            return new() { StageList = EventStages.GetArray(request.EventId), UserEventResources = EventResources.Of(request.EventId) };
        }
    }
}

namespace Api.Event.Top.QuestStar
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            EventStages.OpenNext(request.EventId);
            var stages = EventStages.GetArray(request.EventId);
            // Both id lists come from Counts, where anything but 0 means received or cleared. Only
            // the rewards of this event and the stages just read are looked up.
            return new()
            {
                StageList = stages,
                ReceivedQuestStarRewardIds = [.. EventQuestStarRewardMaster.Table.FindByEventId(request.EventId).Select(static reward => reward.Id).Where(static id => Counts.Get(CountKind.ReceivedStarReward, id) != 0)],
                ChallengeClearedStageIds = [.. stages.Select(static stage => stage.QuestStageId.Id).Where(static id => Counts.Get(CountKind.Challenge, id) != 0)],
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
            // Gathers all accepted rewards for one answer. Stars are summed over all stages of the
            // reward's event, so 3 on one stage and 2 on another are enough for a need of 5 but
            // not of 6. They aren't spent: the same 5 count for each reward.
            var grant = new Grant();
            // An id that was received before or lacks stars is passed over, and the others still
            // count. One sent twice is granted once, because the second pass sees what the first
            // has set.
            foreach (var reward in request.RewardIds.Select(static id => EventQuestStarRewardMaster.Get(id)))
                if (Counts.Get(CountKind.ReceivedStarReward, reward.Id) == 0 && EventStages.GetArray(reward.EventId).Sum(static stage => stage.ClearStars.Count(static star => star)) >= reward.NeedStarNum)
                {
                    Counts.Set(CountKind.ReceivedStarReward, reward.Id, 1);
                    grant.Add(reward.ToRewardData());
                }
            return new() { ReceivedRewards = grant.ToGroup() };
        }
    }
}

namespace Api.Event.Top.StrongBoss
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            EventStages.OpenNext(request.EventId);
            // Read once, so that challenge, ranking and scores below come from the same row.
            // BossInfo is null while no challenge is running.
            var boss = StrongBosses.Get(request.EventId);
            return new()
            {
                StageList = EventStages.GetArray(request.EventId),
                BossInfo = boss.Challenge,
                RankingInfo = StrongBosses.RankingOf(boss),
                CumulativeScore = StrongBosses.ScoreOf(boss).CumulativeNumber,
                HighScore = boss.HighScore,
                RemainBossChallengeCount = StrongBosses.RemainOf(boss),
            };
        }
    }
}

namespace Api.Event.StrongBoss.Result
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var boss = StrongBosses.Get(request.EventId);
            // Also stops a second Result for the same fight, since the first one has cleared the
            // challenge.
            if (boss.Challenge is not { } challenge) throw Refusal.Because("挑戦中のボスがいません");
            // Gets the whole boss, so it has to be called while the challenge is still in it.
            var (clear, time, hp) = StrongBosses.Score(boss);
            // Kept for the answer, as the next line may replace it: after 900 a fight worth 500 +
            // 200 + 100 leaves 900, and one worth 1000 raises it.
            var before = boss.HighScore;
            boss.HighScore = Math.Max(before, clear + time + hp);
            // The local variable still holds the challenge, from which the answer takes the play
            // time and the boss info.
            boss.Challenge = null;
            StrongBossTable.Instance.Update(boss);
            // Initializers run in the order they are written: the score is granted in RewardResult
            // before CumulativePoint and the ranking are read. Keep it ahead of them.
            return new()
            {
                ClearScore = clear,
                TimeScore = time,
                HpScore = hp,
                RewardResult = Grant.Of([new() { RewardType = RewardType.EventResource, RewardId = boss.Master.ScoreEventResourceId, RewardNum = clear + time + hp }]),
                CumulativePoint = (uint)StrongBosses.ScoreOf(boss).CumulativeNumber,
                PlayTimeSeconds = challenge.PlayTimeSeconds,
                PreHighScore = before,
                UserEventInfo = new() { EventId = boss.EventId, RankingInfo = StrongBosses.RankingOf(boss), StrongBossInfo = challenge },
            };
        }
    }
}

namespace Api.Event.Boss.GiveUp
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>No boss has appeared in a story here yet.</summary>
        protected override Response Answer(Request request) => new();
    }
}

namespace Api.Event.Ranking.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>The player is the only one, in every list.</summary>
        protected override Response Answer(Request request)
        {
            // Rank 0 means that the player has no place in the ranking, which gives an empty list
            // and not a refusal.
            if (StrongBosses.RankingOf(StrongBosses.Get(request.EventId)) is not { Rank: > 0 } ranking) return new() { RankingUsers = [] };
            var data = Player.Complete(MockLogicUserData.Get());
            // The one entry carries the flags of three tabs, so that it turns up in each of them.
            return new()
            {
                RankingUsers =
                [
                    new()
                    {
                        Score = ranking.Score,
                        Rank = ranking.Rank,
                        RankingTabFlags = RankingTabFlags.Mine | RankingTabFlags.Top20 | RankingTabFlags.Border,
                        UserLevel = MockLogicUserStatus.Row.Level,
                        UserName = data.UserName,
                        OpenUserId = data.OpenUserId,
                        OpenMessage = data.OpenMessage,
                        ProfileCardId = data.ProfileCardId,
                        ProfileCardImageMode = data.ProfileCardImageMode,
                    },
                ],
            };
        }
    }
}

namespace Api.Event.Ranking.Reward.Receive
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var boss = StrongBosses.Get(request.EventId);
            var rank = StrongBosses.RankingOf(boss).Rank;
            // Refuses a second claim as well as one without a place in the ranking, before
            // anything is changed.
            if (boss.IsRankingRewardReceived || rank == 0) throw Refusal.Because("受け取れるランキング報酬がありません");
            boss.IsRankingRewardReceived = true;
            StrongBossTable.Instance.Update(boss);
            // Both ends belong to a reward's range: one from 1 to 10 takes in rank 1 and rank 10.
            // If several ranges hold the rank, all are given; if none does, the answer is empty,
            // and the claim is used up all the same.
            RewardData[] rewards = [.. EventRankingRewardMaster.Table.FindByEventId(request.EventId).Where(reward => reward.TopRank <= rank && rank <= reward.BottomRank).Select(static reward => reward.ToRewardData())];
            // Goes to the presents and not straight to the player's items; the answer only shows
            // what was put there.
            foreach (var reward in rewards) Presents.Put(reward, "イベントのランキング報酬です");
            return new() { Rank = rank, RankingRewards = rewards };
        }
    }
}

namespace Api.Event.TradeShop.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new() { Items = EventTrades.GetArray(request.EventId) };
    }
}

namespace Api.Event.TradeShop.Trade
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var trade = EventTradeMaster.Get(request.TradeId);
            // A TimesLimit of 0 means no limit. Otherwise the whole number must fit: with 2 trades
            // left a request for 3 is refused, not cut down to 2.
            if (!EventTrades.IsOpen(trade) || (trade.TimesLimit != 0 && EventTrades.RemainOf(trade) < request.TradeCount)) throw Refusal.Because(Refusal.SoldOut);
            // Widened before multiplying, because 70000 times 70000 is 4900000000 and would not
            // fit into 32 bits. It comes before counting and granting, so if Take throws, neither
            // has happened.
            var resource = EventResources.Take(trade.EventResourceId, (ulong)trade.NeedResourceNum * request.TradeCount);
            Counts.Add(CountKind.EventTrade, trade.TradeId, request.TradeCount);
            var reward = trade.ToRewardData();
            // The master row names the reward of a single trade: 5 pieces traded 3 times make 15.
            reward.RewardNum *= request.TradeCount;
            return new() { TradeResult = Grant.Of([reward]), UserEventResource = resource };
        }
    }
}
