using Kelm.Presentation;
using Kelm.Scene.BattleResult;

namespace Kelm.Scene.QuestMain;

/// <summary>A quest being played, with its stories and battles.</summary>
public abstract class QuestMainPresenter : OutGameScenePresenterBase<QuestMainPresenter, QuestMainSceneLoadModel>;

public sealed class QuestMainSceneLoadModel : IPresenterLoadModel
{
    public IQuestStageMaster? QuestStageMaster { get; init; }

    /// <summary>Turns where the result screen leads into where the player really goes; "None" is nowhere.</summary>
    public Func<NextSceneName, NextSceneName>? NextSceneWrapper { get; init; }
}
