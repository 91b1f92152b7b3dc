using Kelm.MockServer;
using Kelm.UseCase.Tutorial;
using MockServer.Local;

namespace Api.Tutorial.Status
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        public override void Complete(Request request, Response response)
        {
            if (request.Progress >= TutorialProgressInteractor.TutorialFinishedProgress) Draws.GiveMissed();
        }
    }
}
