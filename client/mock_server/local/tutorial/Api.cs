using Kelm.MockServer;
using MockServer.Local;

namespace Api.Tutorial.Status
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        /// <summary>The step that leads to the first door is never played twice, even when its story has failed.</summary>
        public override void Complete(Request request, Response response)
        {
            if (TutorialProgressMaster.Table.All.Any(step => step.NextProgress == request.Progress && step.ReadyAction?.Contains("/Gacha/") == true))
                Draws.GiveMissed();
        }
    }
}
