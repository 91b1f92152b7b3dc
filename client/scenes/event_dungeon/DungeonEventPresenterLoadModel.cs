using Kelm.Scene.Event;
using Kelm.UIParts.Icon.ExclamationIcon;

namespace Kelm.Scene.DungeonEvent;

/// <param name="overrideExclamationIcon">What has just happened on the player's panel.</param>
/// <param name="questResult">Whose mood the last battle has changed.</param>
public sealed class DungeonEventPresenterLoadModel(uint eventId, ExclamationIconViewModel? overrideExclamationIcon, DungeonQuestResult? questResult)
    : EventPresenterLoadModelBase(eventId)
{
    public DungeonEventPresenterLoadModel() : this(0, null, null) => throw new NotSupportedException("EventPresenterの初期化にはEventIdが必要です");

    public ExclamationIconViewModel? OverrideExclamationIcon => overrideExclamationIcon;
    public DungeonQuestResult? QuestResult => questResult;
}
