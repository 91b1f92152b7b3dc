/*
 * Answers the top page of a story event, opening the stages that are due before it lists them, and
 * lets the player give up a waiting boss, which StoryBosses looks after.
 */
using Kelm.MockServer;
using MockServer.Local;

namespace Api.Event.Top.Story
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            EventStages.OpenNext(request.EventId);
            return new()
            {
                StageList = EventStages.GetArray(request.EventId),
                UserEventResources = EventResources.Of(request.EventId),
                EventBossQuestStageOpenData = StoryBosses.WaitingIn(request.EventId),
            };
        }
    }
}

namespace Api.Event.Boss.GiveUp
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // The response carries nothing, so the client learns the new state from its next
            // request.
            StoryBosses.LetGo(request.EventId);
            return new();
        }
    }
}
