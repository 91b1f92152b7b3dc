using Kelm.Presentation;
using Kelm.UIParts.Icon.ExclamationIcon;

namespace Kelm.Scene.DungeonEvent;

/// <summary>The floors of a dungeon.</summary>
public abstract class DungeonEventPresenter : OutGameScenePresenterBase<DungeonEventPresenter, DungeonEventPresenterLoadModel>;

/// <param name="overrideExclamationIcon">What has just happened on the player's panel.</param>
/// <param name="questResult">Whose mood the last battle has changed.</param>
public sealed class DungeonEventPresenterLoadModel(uint eventId, ExclamationIconViewModel? overrideExclamationIcon, DungeonQuestResult? questResult)
    : IPresenterLoadModel
{
    public DungeonEventPresenterLoadModel() : this(0, null, null) => throw new NotSupportedException("EventPresenterの初期化にはEventIdが必要です");

    public uint EventId => eventId;
    public ExclamationIconViewModel? OverrideExclamationIcon => overrideExclamationIcon;
    public DungeonQuestResult? QuestResult => questResult;
}
