/*
 * Stores what a player prepares for battle: the unit that won a stage, the equipment of his units
 * and the gambits of his cards. Names, units and rules are checked before their table is written,
 * and a refusal ends the request.
 */
using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Quest.ClearUnit.Save
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // The unit comes from the battle cache, not from the request. Keep returns false when
            // the player has no such unit, as with a lent one.
            if (!Units.Keep(Battles.StageOf(request.LogBattleId), MockBattleCache.UnitId)) throw Refusal.Because("この編成は登録できません");
            return new();
        }
    }
}

namespace Api.Quest.ClearUnit.Load
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// A stage without a kept unit gets an empty answer, not a refusal.
        /// </summary>
        protected override Response Answer(Request request) => KeptUnitTable.Instance.FindByKey(request.QuestStageId) is { } kept
            ? new() { UnitCards = kept.UnitCards, ShieldId = kept.ShieldId, RegisteredAt = kept.RegisteredAt }
            : new();
    }
}

namespace Api.User.Unit.Save
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        public override void Complete(Request request, Response response)
        {
            foreach (var unit in request.SaveUnitList)
            {
                Letters.CheckName(unit.UnitName);
                Units.Check(unit);
                // An empty frame still gets an empty array, because Units.AddEquipment pairs
                // frames and equipment by position.
                UnitEquipmentTable.Instance.Update(
                    new() { UnitId = unit.UnitId, UserEquipmentIds = [.. unit.Characters.Select(static character => character?.UserEquipmentIds ?? [])] });
            }
        }
    }
}

namespace Api.User.Gambit.Save
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            Letters.CheckRules(request.Gambit.GambitJson);
            GambitTable.Instance.Update(new() { CardMasterId = request.Gambit.CardMasterId, GambitJson = request.Gambit.GambitJson });
            return new();
        }
    }
}
