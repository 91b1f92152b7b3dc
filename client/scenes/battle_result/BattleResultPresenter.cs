using Kelm.Presentation;
using Kelm.Scene.BattleResult.Model;

namespace Kelm.Scene.BattleResult;

/// <summary>The curtain call: what a run has brought, and where to go from here.</summary>
public abstract class BattleResultPresenter : PopupModulePresenterBase<BattleResultPresenter, BattleResultSceneLoadModel, NextSceneName>;
