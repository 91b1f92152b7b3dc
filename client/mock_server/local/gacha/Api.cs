/*
 * Lists the open gachas with their gauges and carries out a draw. Execute checks the term and the
 * limit, takes the cost, counts the draw, and only then draws and grants the cards. Draws keeps
 * the counts and chooses the odds; the gauge moves while cards are drawn, so the reply reads it
 * last.
 */
using Kelm.Core;
using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Converter;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Gacha.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new()
        {
            GachaTopList = [.. Draws.Open.Select(static gacha => new GachaTopInformation { GachaId = gacha.GachaId, TimesLimitRest = Draws.RemainOf(gacha) })],
            GachaGroupList = [.. GachaGroupMaster.Table.All.Select(static group => new GachaGroupInformation
            {
                GachaGroupId = group.GachaGroupId, CurrentGaugeCount = Draws.GaugeOf(group), MaxGaugeCount = group.GaugeCount,
            })],
        };
    }
}

namespace Api.Gacha.Execute
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Searching only Draws.Open refuses an unknown id and one whose hours have run out
            // alike.
            var gacha = Draws.Open.FirstOrDefault(gacha => gacha.GachaId == request.GachaId) ?? throw Refusal.Because("このガチャの期間は終了しました");
            if (gacha.TimesLimit != 0 && Draws.RemainOf(gacha) == 0) throw Refusal.Because("このガチャを引ける回数の上限に達しています");
            // Only one of these two lines pays: tickets may be of several kinds, while other costs
            // are a single amount.
            var tickets = gacha.CostType == CostType.Item ? Payment.Take(Tickets(gacha)) : [];
            if (gacha.CostType != CostType.Item) Payment.Take(gacha.CostType, gacha.Cost);
            Draws.Count(gacha);

            var grant = new Grant();
            // Draw is a lazy iterator that moves the gauge as it goes. ToArray finishes all the
            // draws before the first card is granted.
            foreach (var card in Draws.Draw(gacha).ToArray()) grant.Add(new RewardData { RewardType = RewardType.Card, RewardId = card.Id, RewardNum = 1 });
            // One crown for each card drawn, so a draw of ten brings ten.
            if (gacha.IsCrownGet) grant.Add(new RewardData { RewardType = RewardType.Item, RewardId = (uint)ItemId.Crown, RewardNum = gacha.LotteryCount });
            var result = grant.ToGroup();
            // UserItem below has room for the first kind of ticket only, so the other kinds join
            // the items of the result.
            result.UserItems = [.. result.UserItems, .. tickets.Skip(1).Select(UserItemConverter.Convert)];
            // The notice of it would come before the cards, and say that something had failed. The present box tells of the crowns itself.
            result.IsExistsPresentAdd = false;
            return new()
            {
                GachaResult = result,
                UserCurrency = MockLogicUserStatus.GetUserCurrency(),
                UserItem = tickets.Select(UserItemConverter.Convert).FirstOrDefault(),
                CurrentGaugeCount = Draws.GaugeOf(gacha.Group),
            };
        }

        /// <summary>Several kinds of ticket can open one door: the first that it names go first.</summary>
        static ConsumeItem[] Tickets(GachaMaster gacha)
        {
            var left = gacha.Cost;
            var tickets = new List<ConsumeItem>();
            foreach (var id in gacha.GachaCostItemIds)
            {
                // Takes what is held, up to what is still owed; a missing row counts as 0. With a
                // cost of 10, 4 of the first kind and 20 of the second, it takes 4 and 6. As
                // number never exceeds left, the subtraction can't wrap.
                var number = Math.Min(left, MockServer.Database.MockDatabaseUserItem.Instance.FindByKey(id)?.Number ?? 0);
                if (number != 0) tickets.Add(new() { ItemMasterId = id, Number = number });
                left -= number;
            }
            // Runs before Payment.Take, so too few tickets in total means that none are spent.
            return left == 0 ? [.. tickets] : throw Refusal.Because(Refusal.NotEnoughItems);
        }
    }
}
