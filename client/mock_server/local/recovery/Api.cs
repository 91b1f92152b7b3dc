/*
 * Sells recovery for stamina and for further plays of a quest stage. Both handlers look the offer
 * up by id and category, let Recoveries.Buy check the limit and take the payment, and only then
 * hand out what was bought, so a refusal from either step comes before anything is given.
 */
using Kelm.MockServer;
using MockServer.Converter;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;

namespace Api.User.Recovery.Stamina
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var recovery = Recoveries.Get(request.RecoveryMasterId, RecoveryCategory.Stamina);
            var count = Recoveries.Buy(recovery, request.RecoveryCount);
            // Times stops at uint.MaxValue instead of wrapping, so a huge count can't turn into a
            // small amount.
            Player.AddStamina(recovery.RecoveryAmount.Times(request.RecoveryCount));
            Missions.Note(new(MissionConditionType.APrecoverCount, request.RecoveryCount));
            return new() { UserStatus = MockLogicUserStatus.Get(), UserCurrency = MockLogicUserStatus.GetUserCurrency(), RecoveryCount = count };
        }
    }
}

namespace Api.User.Recovery.Quest.TimesRemain
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var recovery = Recoveries.Get(request.RecoveryMasterId, Plays.RecoveryOf(request.QuestStageId));
            // Has to stand before Buy, so that a refusal here comes before the payment.
            Stages.CheckOpen(request.QuestStageId.GetMaster());
            var count = Recoveries.Buy(recovery, request.RecoveryCount);
            Plays.Buy(request.QuestStageId, recovery.RecoveryAmount.Times(request.RecoveryCount));
            // TimesRemain is read after Plays.Buy and so includes the new plays.
            return new()
            {
                RecoveryCount = count,
                TimesRemain = Plays.RemainOf(request.QuestStageId),
                UserCurrency = MockLogicUserStatus.GetUserCurrency(),
                UserItem = recovery.CostType == CostType.Item
                    ? UserItemConverter.Convert(MockDatabaseUserItem.Instance.FindByKey(recovery.ConsumeItemId)!)
                    : null,
            };
        }
    }
}
