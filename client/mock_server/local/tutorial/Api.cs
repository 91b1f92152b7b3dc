using Kelm.MockServer;
using MockServer.Local;

namespace Api.Tutorial.Status
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        /// <summary>Nobody is led to the first door a second time, even when the story there has failed.</summary>
        public override void Complete(Request request, Response response)
        {
            if (TutorialProgressMaster.Table.All.Any(step => step.NextProgress == request.Progress && step.ReadyAction?.Contains("/Gacha/") == true))
                Draws.GiveMissed();
        }
    }
}
