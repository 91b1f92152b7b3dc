/*
 * Serves the strong boss event: its top screen, the settling of a challenge, the ranking list and
 * the ranking reward. The handlers get their row from StrongBosses.Get, which may first turn the
 * month or shorten a running challenge. Settling makes a high score of the challenge, the rank
 * follows from that score, and the reward from the rank. Whoever changes the row must pass it to
 * StrongBossTable.Update.
 */
using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Event.Top.StrongBoss
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Comes before GetArray, so that the stage list in this reply shows whatever it
            // changes.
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
            // Score reads boss.Challenge, so it must run before that is cleared below. The local
            // challenge keeps the data for the reply.
            var (clear, time, hp) = StrongBosses.Score(boss);
            var before = boss.HighScore;
            boss.HighScore = Math.Max(before, clear + time + hp);
            // TurnMonth tells from ScoredAt to which month the high score belongs, so the time
            // moves only with a better score. After 5000, a result of 4200 changes neither.
            if (boss.HighScore > before) boss.ScoredAt = TimeUtility.UnixTimeNow;
            boss.Challenge = null;
            StrongBossTable.Instance.Update(boss);
            // Initialisers run in the order written: Grant.Of stands before ScoreOf, which reads
            // the same event resource. Swapped, CumulativePoint could lack the points just won.
            return new()
            {
                ClearScore = clear,
                TimeScore = time,
                HpScore = hp,
                RewardResult = Grant.Of(
                    [new() { RewardType = RewardType.EventResource, RewardId = boss.Master.ScoreEventResourceId, RewardNum = clear + time + hp }]),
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
        /// <summary>The best, those at the borders of the rewards, and those around the player.</summary>
        protected override Response Answer(Request request)
        {
            const int top = 20, beside = 17;
            var ranking = StrongBosses.RankingOf(StrongBosses.Get(request.EventId));
            // An event without a border row gets an empty list, so no rank is flagged as a border.
            uint[] borders = EventRankingBorderMaster.GetOrDefault(request.EventId)?.Ranks ?? [];
            var users = new List<RankingUserInfo>();
            // A ranked player adds one place to the 1500 rivals, making 1501; with rank 0 the
            // player isn't listed.
            for (var rank = 1u; rank <= Rivals.Count + (ranking.Rank != 0 ? 1 : 0); rank++)
            {
                var isMine = rank == ranking.Rank;
                // Flags add up. For a player at rank 30, ranks 13 to 47 are Mine, and 13 to 20 are
                // also Top20. The casts to int matter, because a uint difference would wrap for
                // ranks above the player's.
                var flags = (rank <= top ? RankingTabFlags.Top20 : 0) | (borders.Contains(rank) ? RankingTabFlags.Border : 0)
                    | (ranking.Rank != 0 && Math.Abs((int)rank - (int)ranking.Rank) <= beside ? RankingTabFlags.Mine : 0);
                if (flags == 0) continue;
                // Ranks start at 1 and places at 0, and behind the player the rivals shift by one
                // more. With the player at 30, rank 29 is place 28 and rank 31 is place 29.
                var user = isMine ? Player(ranking.Score) : Rivals.Get((int)rank - (ranking.Rank != 0 && rank > ranking.Rank ? 2 : 1));
                (user.Rank, user.RankingTabFlags) = (rank, flags);
                users.Add(user);
            }
            return new() { RankingUsers = [.. users] };
        }

        static RankingUserInfo Player(uint score)
        {
            var data = MockServer.Local.Player.Complete(MockLogicUserData.Get());
            return new()
            {
                Score = score,
                UserLevel = MockLogicUserStatus.Row.Level,
                UserName = data.UserName,
                OpenUserId = data.OpenUserId,
                OpenMessage = data.OpenMessage,
                ProfileCardId = data.ProfileCardId,
                ProfileCardImageMode = data.ProfileCardImageMode,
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
            Events.CheckReceiveTerm(request.EventId);
            var boss = StrongBosses.Get(request.EventId);
            var ranking = StrongBosses.RankingOf(boss);
            // RankingOf confirms the ranking only when more than a day has passed since PlayEndAt,
            // and never for an event that isn't found.
            if (!ranking.IsRankingConfirmed) throw Refusal.Because("ランキングはまだ集計中です");
            if (ranking.IsRankingRewardReceived || ranking.Rank == 0) throw Refusal.Because("受け取れるランキング報酬がありません");
            boss.IsRankingRewardReceived = true;
            // PayRank puts the rewards in the present box and sets PaidRank on this same row, so
            // the one Update below stores it together with the flag. It returns only what earlier
            // payments for the month haven't covered.
            var rewards = StrongBosses.PayRank(boss.EventId, boss, "イベントのランキング報酬です");
            StrongBossTable.Instance.Update(boss);
            return new() { Rank = ranking.Rank, RankingRewards = rewards };
        }
    }
}
