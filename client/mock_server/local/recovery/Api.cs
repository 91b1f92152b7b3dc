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
            var recovery = RecoveryMaster.Get(request.RecoveryMasterId);
            var count = Recoveries.Buy(recovery, request.RecoveryCount);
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
        /// <summary>Here no stage limits its plays: there are always as many left as were bought.</summary>
        protected override Response Answer(Request request)
        {
            var recovery = RecoveryMaster.Get(request.RecoveryMasterId);
            return new()
            {
                RecoveryCount = Recoveries.Buy(recovery, request.RecoveryCount),
                TimesRemain = recovery.RecoveryAmount.Times(request.RecoveryCount),
                UserCurrency = MockLogicUserStatus.GetUserCurrency(),
                UserItem = recovery.CostType == CostType.Item
                    ? UserItemConverter.Convert(MockDatabaseUserItem.Instance.FindByKey(recovery.ConsumeItemId)!)
                    : null,
            };
        }
    }
}
