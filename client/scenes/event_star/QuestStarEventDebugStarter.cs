/*
 * Opens the star event's screen for the event master it is given, with no stage in focus.
 */
using Kelm.Scene.Event;

namespace Kelm.Scene.QuestStarEvent;

public sealed class QuestStarEventDebugStarter : EventDebugStarterBase
{
    protected override EventType EventType => EventType.QuestStarEvent;

    protected override Task LoadAsync(EventMaster eventMaster) => QuestStarEventPresenter.LoadAsync(new(eventMaster.Id, null));
}
