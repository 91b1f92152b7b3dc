/*
 * Carries what the event scene needs in order to open: the event's id, the page to start on and,
 * for StageInfo, the stage to focus.
 */
using Kelm.Scene.Event;

namespace Kelm.Scene.StoryEvent;

/// <param name="focusStageMaster">A stage to open at once.</param>
public sealed class StoryEventPresenterLoadModel(
    uint eventId, StoryEventPresenterLoadModel.InitialViewType initialViewType, IQuestStageMaster? focusStageMaster) : EventPresenterLoadModelBase(eventId)
{
    public StoryEventPresenterLoadModel() : this(0, default, null) => throw new NotSupportedException("StoryEventPresenterの初期化にはEventIdが必要です");

    /// <summary>
    /// Values start at 1, so an unset 0 matches no page and the presenter throws on it.
    /// </summary>
    public enum InitialViewType
    {
        Top = 1,
        SelectStage = 2,
        Trade = 3,
        StageInfo = 4,
    }

    public InitialViewType InitialViewTypeValue => initialViewType;
    public IQuestStageMaster? FocusStageMaster => focusStageMaster;
}
