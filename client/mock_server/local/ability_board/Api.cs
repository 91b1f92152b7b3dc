using Kelm.MockServer;
using MockServer.Local;

namespace Api.User.AbilityBoard.Open
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        public override void Complete(Request request, Response response) =>
            Missions.Note(new(MissionConditionType.AbilityBoardReinforce, (uint)request.OpenPanelIds.Length) { CardId = request.CardMasterId });
    }
}
