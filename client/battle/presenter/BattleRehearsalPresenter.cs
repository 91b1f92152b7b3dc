using Kelm.Presentation;

namespace Kelm.Scene.Battle;

/// <summary>An empty screen over which a battle is shown alone, for walks and measurements.</summary>
public sealed class BattleRehearsalPresenter : ScenePresenterBase<BattleRehearsalPresenter, BattleRehearsalLoadModel>;

public sealed class BattleRehearsalLoadModel : IPresenterLoadModel;

public sealed class BattleRehearsalDebugStarter : PresenterDebugStarterBase
{
    protected override Task LoadAsync() => BattleRehearsalPresenter.LoadAsync();
}
