/*
 * Answers the growth requests for kings, ability boards and equipment, and notes progress for the
 * missions. The LocalApi classes build the whole response themselves, while the Completion classes
 * are handed a response and only note a mission from it and the request. Where something is paid,
 * the order is the same: fetch the row, take the payment, change the row, then build the response,
 * so that the response shows the state after the change.
 */
using Kelm.Core;
using Kelm.MockServer;
using MockServer.Converter;
using MockServer.Local;
using MockServer.Logic;

namespace Api.User.King.LevelUp
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        /// <summary>
        /// The level comes from the response, not the request, so the response must hold the king's
        /// new state before this runs.
        /// </summary>
        public override void Complete(Request request, Response response) =>
            Missions.Note(new(MissionConditionType.KingLevel, response.UserKing.LevelAndExp.Level) { KingId = request.KingMasterId });
    }
}

namespace Api.User.King.GradeUp
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        public override void Complete(Request request, Response response)
        {
            // Counts only when the king has arrived at the grade asked for: a request for grade 3
            // answered with a king of grade 2 notes nothing.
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
            // Each gift adds its number times its own value: three gifts worth 20 and one worth 50
            // add 110 in a single step.
            Kings.AddCloseness(king, (uint)request.ConsumeItemList.Sum(static gift => gift.Number * ItemMaster.Get(gift.ItemMasterId).GetValues<GiftItemValues>().GiftValue));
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
            // Except drops the ids already received and also repeats within the request: with 1
            // and 2 received, a request for 2, 3, 3 leaves only 3. A reward whose level equals the
            // king's is granted. ToArray fixes the choice, so that the ids recorded and the
            // rewards granted are the same.
            var rewards = request.Ids.Except(Player.Row.ReceivedClosenessRewardIds).Select(static id => KingClosenessLevelRewardMaster.Get(id))
                .Where(static reward => reward.ClosenessLevel <= MockLogicUserKing.Get(reward.KingId).ClosenessLevel).ToArray();
            // Only the rewards that passed the level test are recorded, so one asked for too early
            // can still be received later.
            Player.Change(row => row.ReceivedClosenessRewardIds = [.. row.ReceivedClosenessRewardIds, .. rewards.Select(static reward => reward.Id)]);
            return new() { ReceivedRewards = Grant.Of(rewards.Select(static reward => reward.ToRewardData())) };
        }
    }
}

namespace Api.User.AbilityBoard.Open
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        /// <summary>
        /// Counts the panels of this request, not requests: opening three at once adds 3.
        /// </summary>
        public override void Complete(Request request, Response response) =>
            Missions.Note(new(MissionConditionType.AbilityBoardReinforce, (uint)request.OpenPanelIds.Length) { CardId = request.CardMasterId });
    }
}

namespace Api.User.Equipment.LevelUp
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var piece = Equipments.Get(request.UserEquipmentId);
            var items = Payment.Take(request.ConsumeItemList);
            // Money in the list is the fee and has no experience value, so it is left out: two
            // items of 100 with 500 money give 200.
            Equipments.AddExp(piece, (uint)request.ConsumeItemList.Where(static item => item.ItemMasterId != (uint)ItemId.Money)
                .Sum(static item => item.Number * ItemMaster.Get(item.ItemMasterId).GetValues<ExpItemValues>().AddExp));
            // AddExp has worked out the level again and saved the row, so the level noted here is
            // the new one.
            Missions.Note(new(MissionConditionType.EquipmentLevel, piece.LevelAndExp.Level));
            return new() { UserEquipment = piece, UserItemList = [.. items.Select(UserItemConverter.Convert)] };
        }
    }
}

namespace Api.User.Equipment.GradeUp
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var piece = Equipments.Get(request.UserEquipmentId);
            var items = Payment.Take(request.ConsumeItemList);
            piece.Grade++;
            EquipmentTable.Instance.Update(piece);
            Missions.Note(new(MissionConditionType.EquipmentGradeUp));
            return new() { UserEquipment = piece, UserItemList = [.. items.Select(UserItemConverter.Convert)] };
        }
    }
}

namespace Api.User.Equipment.Option.Lottery
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>Of several draws the last one counts.</summary>
        protected override Response Answer(Request request)
        {
            var piece = Equipments.Get(request.UserEquipmentId);
            var items = Payment.Take(request.ConsumeItems);
            // One draw is enough whatever number was paid for, since an earlier result would be
            // overwritten anyway.
            Equipments.DrawOptions(piece);
            EquipmentTable.Instance.Update(piece);
            // The mission and the response still count every lot paid: five lots with their money
            // make 5 draws.
            var draws = (uint)request.ConsumeItems.Where(static item => item.ItemMasterId != (uint)ItemId.Money).Sum(static item => item.Number);
            Missions.Note(new(MissionConditionType.EquipmentOptionLottery, draws));
            return new() { UserEquipment = piece, UserItems = [.. items.Select(UserItemConverter.Convert)], LotteryCount = draws };
        }
    }
}

namespace Api.User.Equipment.Lock
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // The pieces are fetched one by one while the loop runs. An unknown id makes Get
            // throw, and the pieces before it are by then already changed and saved.
            foreach (var piece in request.UserEquipmentIds.Select(Equipments.Get))
            {
                piece.IsLocked = request.IsLocked;
                EquipmentTable.Instance.Update(piece);
            }
            return new();
        }
    }
}

namespace Api.User.Equipment.Rename
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var piece = Equipments.Get(request.UserEquipmentId);
            piece.EditedName = request.NewName;
            EquipmentTable.Instance.Update(piece);
            return new() { UserEquipment = piece };
        }
    }
}
