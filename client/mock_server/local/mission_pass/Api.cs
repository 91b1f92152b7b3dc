/*
 * Answers the requests about the season pass: its list, points from missions, rewards, bought
 * ranks and a bought status. Each call builds a SeasonPass over the master row, while points,
 * status and received marks live in Counts, so a change made by one request is there for the next.
 * Rank is worked out from the points and not stored, so adding points and raising to a rank both
 * end in SeasonPass.SetPoint. Except for the list, a request must name the running pass, or
 * SeasonPass.Get refuses it.
 */
using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.MissionPass.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// Between two seasons the lists are empty arrays, not null, and the numbers stay at their
        /// defaults.
        /// </summary>
        protected override Response Answer(Request request) => SeasonPass.Current is { } pass ? new()
        {
            MissionPassId = pass.Master.MissionPassId,
            CurrentRank = pass.Rank,
            MaxRank = pass.MaxRank,
            CurrentPoint = pass.Point,
            NextRankPoint = pass.NextRankPoint,
            StartAt = Terms.ToUnixTime(pass.Master.StartAt),
            EndAt = Terms.ToUnixTime(pass.Master.EndAt),
            NormalRewards = ToRewards(pass, pass.Normal, CountKind.ReceivedPassNormal),
            PremiumRewards = ToRewards(pass, pass.Premium, CountKind.ReceivedPassPremium),
            Missions = [.. pass.Missions.Select(static mission => mission.Data)],
            IsPremiumPassOpen = pass.IsPremium,
            ThumbnailPath = pass.Master.ThumbnailPath,
        } : new() { NormalRewards = [], PremiumRewards = [], Missions = [] };

        /// <summary>
        /// Tells of every reward it is given, reached or not. The track must belong to the same
        /// rewards, since the received mark is looked up under it.
        /// </summary>
        static RankReward[] ToRewards(SeasonPass pass, IEnumerable<(uint Rank, IRewardMaster Reward)> rewards, CountKind track) =>
        [
            .. rewards.Select(entry => new RankReward
            {
                Rank = entry.Rank, Reward = entry.Reward.ToRewardData(), IsReceived = pass.IsReceived(track, entry.Rank),
            }),
        ];
    }
}

namespace Api.MissionPass.Point.Receipt
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var pass = SeasonPass.Get(request.MissionPassId);
            // Each mission received pays in its points; the cast holds because SeasonPass.Missions
            // builds its missions over that master.
            foreach (var mission in Missions.Receive(pass.Missions, request.ReceiveMissions.Select(static mission => mission.MissionMasterId)))
                pass.AddPoint(((MissionPassMissionMaster)mission.Master).PassPoint);
            return new() { CurrentRank = pass.Rank, CurrentPoint = pass.Point, MaxRank = pass.MaxRank, NextRankPoint = pass.NextRankPoint };
        }
    }
}

namespace Api.MissionPass.Reward.Receipt
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var grant = new Grant();
            Receive(CountKind.ReceivedPassNormal, request.NormalRewardRanks);
            Receive(CountKind.ReceivedPassPremium, request.PremiumRewardRanks);
            return new() { ReceivedRewards = grant.ToGroup() };

            void Receive(CountKind track, uint[]? ranks)
            {
                var pass = SeasonPass.Get(request.MissionPassId);
                // A missing list becomes an empty one, as Receivable takes null to mean every
                // rank. ToArray settles the choice before Receive writes the marks that the choice
                // reads.
                foreach (var (rank, reward) in pass.Receivable(track, ranks ?? []).ToArray())
                {
                    pass.Receive(track, rank);
                    grant.Add(reward.ToRewardData());
                }
            }
        }
    }
}

namespace Api.MissionPass.Rank.Purchase
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        const uint CostOfRank = 100;

        protected override Response Answer(Request request)
        {
            var pass = SeasonPass.Get(request.MissionPassId);
            // The request names the rank to reach, not how many to buy. At rank 8 of 10, a wish
            // for 15 becomes 10 and costs (10 - 8) * 100 = 200; a rank already reached costs
            // nothing.
            var rank = Math.Min(request.PurchaseRank, pass.MaxRank);
            if (rank > pass.Rank)
            {
                Payment.Take(CostType.PaymentDia, (rank - pass.Rank) * CostOfRank);
                pass.RaiseTo(rank);
            }
            return new() { UserCurrency = MockLogicUserStatus.GetUserCurrency(), NormalRewards = [], PremiumRewards = [] };
        }
    }
}

namespace Api.MissionPass.Status.Purchase
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var pass = SeasonPass.Get(request.MissionPassId);
            var offer = MissionPassStatusShopMaster.Table.All.FirstOrDefault(offer => offer.MissionPassShopId == request.MissionPassShopId)
                ?? throw Refusal.Because("この商品の販売期間は終了しました");
            if (pass.Status != offer.RequiredMissionPassStatus || !offer.IsWorthItsPrice(pass.Point)) throw Refusal.Because("この通し券は購入できません");
            Payment.Take(CostType.PaymentDia, offer.NeedCurrency);
            pass.Status = offer.RewardMissionPassStatus;
            // The status is set first because the bonus points are looked up by the new one; a
            // status without a row adds 0.
            pass.AddPoint(MissionPassStatusMaster.GetOrDefault(pass.Status)?.AddMissionPassPoint ?? 0);
            return new()
            {
                UserCurrency = MockLogicUserStatus.GetUserCurrency(),
                MissionPassStatus = pass.Status,
                CurrentRank = pass.Rank,
                MaxRank = pass.MaxRank,
                CurrentPoint = pass.Point,
                NextRankPoint = pass.NextRankPoint,
            };
        }
    }
}
