using Kelm.MockServer;
using MockServer.Converter;
using MockServer.Local;
using MockServer.Logic;

namespace Api.User.King.LevelUp
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var king = MockLogicUserKing.Get(request.KingMasterId);
            var items = Payment.Take(request.ConsumeItemList);
            MockLogicUserKing.AddExp(king, ExpItems.GetExp(request.ConsumeItemList, CampaignCategory.TrainingExp));
            Missions.Note(new(MissionConditionType.KingLevel, king.Level) { KingId = request.KingMasterId });
            return new() { UserKing = UserKingConverter.Convert(king), UserItemList = [.. items.Select(UserItemConverter.Convert)] };
        }
    }
}

namespace Api.User.King.GradeUp
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        public override void Complete(Request request, Response response)
        {
            if (response.UserKing.Grade == request.Grade) Missions.Note(new(MissionConditionType.KingGradeUp) { KingId = request.KingMasterId });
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
            var items = Payment.Take(request.ConsumeItemList);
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
            var rewards = request.Ids.Except(Player.Row.ReceivedClosenessRewardIds).Select(static id => KingClosenessLevelRewardMaster.Get(id))
                .Where(static reward => reward.ClosenessLevel <= MockLogicUserKing.Get(reward.KingId).ClosenessLevel).ToArray();
            Player.Change(row => row.ReceivedClosenessRewardIds = [.. row.ReceivedClosenessRewardIds, .. rewards.Select(static reward => reward.Id)]);
            return new() { ReceivedRewards = Grant.Of(rewards.Select(static reward => reward.ToRewardData())) };
        }
    }
}
