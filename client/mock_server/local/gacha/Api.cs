using Kelm.MockServer;
using MockServer.Local;

namespace Api.Gacha.Execute
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        public override void Complete(Request request, Response response) =>
            Missions.Note(
                new(MissionConditionType.GachaCount, (uint)response.GachaResult.RewardResults.Length) { GachaGroupId = GachaMaster.Get(request.GachaId).__GachaGroupId__ });
    }
}
