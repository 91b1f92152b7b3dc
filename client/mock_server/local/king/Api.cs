/*
 * Raises a king's level, grade or closeness in exchange for items, and hands out the rewards for
 * closeness. The three that raise him take the payment first and change the king afterwards, so a
 * payment that throws leaves him as he was. They then convert the changed king and the items for
 * the answer. The rewards are paid for by nothing but the closeness level reached, and the
 * player's row remembers which were received.
 */
using Kelm.MockServer;
using MockServer.Converter;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;

namespace Api.User.King.LevelUp
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var king = MockLogicUserKing.Get(request.KingMasterId);
            var exp = ExpItems.GetExp(request.ConsumeItemList, ItemType.KingExp, CampaignCategory.TrainingExp);
            // The price depends on the level before the exp is added, so it is reckoned ahead of
            // AddExp. The king is converted again for the answer, because his level may have
            // changed by then.
            var price = GrowthPrice.OfExp(UserKingConverter.Convert(king).LevelDataModel, exp, CampaignCategory.TrainingMoney);
            var items = Payment.Take(request.ConsumeItemList, price);
            Kings.AddExp(king, exp);
            return new() { UserKing = UserKingConverter.Convert(king), UserItemList = [.. items.Select(UserItemConverter.Convert)] };
        }
    }
}

namespace Api.User.King.GradeUp
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var king = MockLogicUserKing.Get(request.KingMasterId);
            // At the last grade there is no row for the next one: next is null, and OfGrade gets
            // null items and 0 money.
            var next = KingGradeMaster.GetOrDefault((king.KingMasterId, king.Grade + 1));
            var level = UserKingConverter.Convert(king).LevelDataModel;
            var price = GrowthPrice.OfGrade(level, next?.GetNeedItems(), next?.NeedMoney ?? 0, CampaignCategory.TrainingMoney);
            // Check gets the Number of the last price entry, so the price must not be empty. What
            // is taken afterwards is the price worked out here, not the list in the request.
            Payment.Check(request.ConsumeItemList, price[^1].Number);
            var items = Payment.Take(price);
            king.Grade++;
            MockDatabaseUserKing.Instance.Update(king);
            Missions.Note(new(MissionConditionType.KingGradeUp) { KingId = king.KingMasterId });
            return new() { UserKing = UserKingConverter.Convert(king), UserItemList = [.. items.Select(UserItemConverter.Convert)] };
        }
    }
}

namespace Api.User.King.ClosenessLevelUp
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var king = MockLogicUserKing.Get(request.KingMasterId);
            // This comes before the payment, since the sum below reads the values of each item as
            // those of a gift.
            Payment.CheckKind(request.ConsumeItemList, ItemType.Gift);
            var items = Payment.Take(request.ConsumeItemList);
            // Three gifts worth 50 each add 150. The number is widened to ulong before it is
            // multiplied, so that a large product doesn't wrap around.
            Kings.AddCloseness(king, request.ConsumeItemList.Total(static gift =>
                (ulong)gift.Number * ItemMaster.Get(gift.ItemMasterId).GetValues<GiftItemValues>().GiftValue));
            return new() { UserKing = UserKingConverter.Convert(king), UserItemList = [.. items.Select(UserItemConverter.Convert)] };
        }
    }
}

namespace Api.User.King.ClosenessLevelReward.Receive
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Except drops the ids already received and also repeated ones: 1, 1, 2 with 2
            // received leaves 1. Rewards above the king's closeness level are passed over without
            // a refusal.
            var rewards = request.Ids.Except(Player.Row.ReceivedClosenessRewardIds).Select(static id => KingClosenessLevelRewardMaster.Get(id))
                .Where(static reward => reward.ClosenessLevel <= MockLogicUserKing.Get(reward.KingId).ClosenessLevel).ToArray();
            // Marked before they are granted, so that asking again for the same ids yields
            // nothing.
            Player.Change(row => row.ReceivedClosenessRewardIds = [.. row.ReceivedClosenessRewardIds, .. rewards.Select(static reward => reward.Id)]);
            return new() { ReceivedRewards = Grant.Of(rewards.Select(static reward => reward.ToRewardData())) };
        }
    }
}
