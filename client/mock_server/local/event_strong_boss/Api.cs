using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Event.Top.StrongBoss
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            EventStages.OpenNext(request.EventId);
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
            if (boss.Challenge is not { } challenge) throw Refusal.Because("挑戦中のボスがいません");
            var (clear, time, hp) = StrongBosses.Score(boss);
            var before = boss.HighScore;
            boss.HighScore = Math.Max(before, clear + time + hp);
            boss.Challenge = null;
            StrongBossTable.Instance.Update(boss);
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

namespace Api.Event.Ranking.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>The player is the only one, in every list.</summary>
        protected override Response Answer(Request request)
        {
            if (StrongBosses.RankingOf(StrongBosses.Get(request.EventId)) is not { Rank: > 0 } ranking) return new() { RankingUsers = [] };
            var data = Player.Complete(MockLogicUserData.Get());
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
            if (boss.IsRankingRewardReceived || rank == 0) throw Refusal.Because("受け取れるランキング報酬がありません");
            boss.IsRankingRewardReceived = true;
            StrongBossTable.Instance.Update(boss);
            RewardData[] rewards = [.. EventRankingRewardMaster.Table.FindByEventId(request.EventId).Where(reward => reward.TopRank <= rank && rank <= reward.BottomRank).Select(static reward => reward.ToRewardData())];
            foreach (var reward in rewards) Presents.Put(reward, "イベントのランキング報酬です");
            return new() { Rank = rank, RankingRewards = rewards };
        }
    }
}
