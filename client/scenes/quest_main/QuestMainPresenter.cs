using Kelm.Presentation;

namespace Kelm.Scene.QuestMain;

/// <summary>A quest being played, with its stories and battles.</summary>
public abstract class QuestMainPresenter : OutGameScenePresenterBase<QuestMainPresenter, QuestMainSceneLoadModel>;
