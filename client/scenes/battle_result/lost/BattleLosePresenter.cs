using Kelm.Presentation;
using Kelm.Scene.BattleLose.Model;
using Kelm.Scene.BattleResult;

namespace Kelm.Scene.BattleLose;

/// <summary>A lost battle: a piece of advice, and where to go from here.</summary>
public abstract class BattleLosePresenter : PopupModulePresenterBase<BattleLosePresenter, BattleLoseSceneLoadModel, NextSceneName>;
