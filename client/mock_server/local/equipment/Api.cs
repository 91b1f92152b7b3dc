/*
 * Answers the requests that change a piece of equipment: level, grade, traits, lock and name. The
 * costs are worked out here through Equipments and compared with what the request offers, then
 * paid. The piece is changed in memory and must be saved with EquipmentTable.Update, which only
 * AddExp does by itself.
 */
using Kelm.Core;
using Kelm.MockServer;
using MockServer.Converter;
using MockServer.Local;
using MockServer.Logic;

namespace Api.User.Equipment.LevelUp
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var piece = Equipments.Get(request.UserEquipmentId);
            var exp = ExpItems.GetExp(request.ConsumeItemList, ItemType.EquipmentExp, CampaignCategory.EquipmentExp);
            // The price depends on the experience the piece has now, so it must be worked out
            // before AddExp. Both use the same exp.
            var items = Payment.Take(request.ConsumeItemList, Equipments.GetLevelPrice(piece, exp));
            Equipments.AddExp(piece, exp);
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
            var price = Equipments.GetGradePrice(piece);
            // Relies on the money being the last entry of the price. What is taken afterwards is
            // the computed price, not the request's list.
            Payment.Check(request.ConsumeItemList, price[^1].Number);
            var items = Payment.Take(price);
            piece.Grade++;
            // Must follow the new grade, which decides how many places are open. Traits the piece
            // already has stay.
            Equipments.FillOptions(piece);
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
        /// <summary>Of several draws the last one counts. One of the rarest traits ends them, and what is left is not paid.</summary>
        protected override Response Answer(Request request)
        {
            var piece = Equipments.Get(request.UserEquipmentId);
            if (piece.IsLocked) throw Refusal.Because("ロックされているので、\n特性の付け替えを行えません");
            Payment.CheckKind(request.ConsumeItems, ItemType.EquipmentOptionLottery, costsMoney: true);
            // Single throws unless exactly one entry is something other than money.
            var lot = request.ConsumeItems.Single(static item => item.ItemMasterId != (uint)ItemId.Money);
            var price = Equipments.GetDrawPrice();
            // The money for the full number of draws must be offered, even if fewer are made.
            Payment.Check(request.ConsumeItems, lot.Number * price);
            // The draw happens inside the condition, so the count starts at 1. With five lots and
            // a rare trait on the third draw it goes 1, 2, 3 and stops; without one it ends at 5.
            var draws = 1u;
            while (!Equipments.DrawOptions(piece) && draws < lot.Number) draws++;
            // At a price of 1,000, three draws out of five take three lots and 3,000 money.
            var items = Payment.Take([
                new() { ItemMasterId = lot.ItemMasterId, Number = draws }, new() { ItemMasterId = (uint)ItemId.Money, Number = draws * price },
            ]);
            EquipmentTable.Instance.Update(piece);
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
            foreach (var piece in request.UserEquipmentIds.Select(Equipments.Get))
            {
                // This flag is what makes Option.Lottery refuse the piece.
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
            // Nothing is returned that is used here, so a refusal can only be an exception, and it
            // comes before the name changes.
            Letters.CheckName(request.NewName);
            piece.EditedName = request.NewName;
            EquipmentTable.Instance.Update(piece);
            return new() { UserEquipment = piece };
        }
    }
}
