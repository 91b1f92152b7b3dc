/*
 * Answers the requests of a dungeon event and returns the parts of the run that the client shows.
 * Steps go through Dungeons.Play, which checks the play term, loads the run, takes the step and
 * stores it; a refusal within the step throws before anything is stored by Play. The top page
 * reads the run with Get instead, and a restart hands it to Begin, which stores it itself.
 */
using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Event.Top.Dungeon
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            EventStages.OpenNext(request.EventId);
            // Get doesn't ask for the play term, so the run can still be seen after play is over;
            // where there is none yet, it begins one.
            var run = Dungeons.Get(request.EventId);
            return new()
            {
                StageList = EventStages.GetArray(request.EventId), UserEventResources = EventResources.Of(request.EventId),
                FloorInfo = run.Floor, PartyState = run.Party, MaxFloorNo = run.MaxFloorNo,
            };
        }
    }
}

namespace Api.Event.Dungeon.NextPanel
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var run = Dungeons.Play(request.EventId, run => Dungeons.Move(run, request.NextPanelId));
            return new() { PartyState = run.Party, UserStatus = MockLogicUserStatus.Get() };
        }
    }
}

namespace Api.Event.Dungeon.NextFloor
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var run = Dungeons.Play(request.EventId, Dungeons.GoDown);
            // Noted after the step, so the number is that of the new floor: going down from 3
            // notes 4. A refused step throws before this.
            Missions.Note(new(MissionConditionType.DungeonFloor, run.Floor.FloorNo) { EventId = request.EventId });
            return new() { FloorInfo = run.Floor, PartyState = run.Party, MaxFloorNo = run.MaxFloorNo };
        }
    }
}

namespace Api.Event.Dungeon.Restart
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var run = Dungeons.Begin(Dungeons.GetToPlay(request.EventId));
            return new() { FloorInfo = run.Floor, PartyState = run.Party };
        }
    }
}

namespace Api.Event.Dungeon.Buff.Choose
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var run = Dungeons.Play(request.EventId, run => Dungeons.Choose(run, request.BuffId));
            return new() { PartyState = run.Party };
        }
    }
}

namespace Api.Event.Dungeon.RecoverHp
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var run = Dungeons.Play(request.EventId, run => Dungeons.RecoverHp(run, request.TensionDownKingIds));
            return new() { PartyState = run.Party };
        }
    }
}

namespace Api.Event.Dungeon.RecoverTension
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            UserItem item = null!;
            // Play runs the step before it returns, so the item is set by the time the response is
            // built.
            var run = Dungeons.Play(request.EventId, run => item = Dungeons.RecoverTension(run, request.KingId, request.ConsumeItem));
            return new() { PartyState = run.Party, UserItem = item };
        }
    }
}
