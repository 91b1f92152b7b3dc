/*
 * Starts a scene for debugging with the first event in the master table that has the subclass's
 * EventType; without one, it reports an error and loads the player's own page instead.
 */
using Kelm.Presentation;
using Kelm.Scene.MyPage;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.Event;

/// <summary>Opens the first running event of its kind.</summary>
public abstract class EventDebugStarterBase : PresenterDebugStarterBase
{
    protected abstract EventType EventType { get; }

    /// <summary>
    /// Gets an event that is never null and has the subclass's type.
    /// </summary>
    protected abstract Task LoadAsync(EventMaster eventMaster);

    protected override Task LoadAsync()
    {
        if (EventMaster.Table.All.FirstOrDefault(ofEvent => ofEvent.EventType == EventType) is { } found) return LoadAsync(found);
        CommonPopup.ShowError("開催期間外");
        return MyPagePresenter.LoadAsync();
    }
}
