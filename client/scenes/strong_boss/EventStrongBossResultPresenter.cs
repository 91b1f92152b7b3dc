using Kelm.Presentation;
using Kelm.Scene.BattleResult;

namespace Kelm.Scene.EventStrongBossResult;

/// <summary>What a challenge of the strong boss has brought.</summary>
public abstract class EventStrongBossResultPresenter
    : PopupModulePresenterBase<EventStrongBossResultPresenter, EventStrongBossResultLoadModel, NextSceneName>;
