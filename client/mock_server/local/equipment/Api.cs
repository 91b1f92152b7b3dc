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
            var items = Payment.Take(request.ConsumeItemList);
            Equipments.AddExp(piece, ExpItems.GetExp(request.ConsumeItemList, CampaignCategory.EquipmentExp));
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
            Equipments.DrawOptions(piece);
            EquipmentTable.Instance.Update(piece);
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
            Letters.CheckName(request.NewName);
            piece.EditedName = request.NewName;
            EquipmentTable.Instance.Update(piece);
            return new() { UserEquipment = piece };
        }
    }
}
