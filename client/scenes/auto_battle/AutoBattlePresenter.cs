using Kelm.Presentation;
using Kelm.Scene.AutoBattle.Model;
using Kelm.Scene.BattleResult.Model;

namespace Kelm.Scene.AutoBattle;

/// <summary>The show over a battle that is fought again and again without the player.</summary>
public abstract class AutoBattlePresenter : Component, IModulePresenter
{
    /// <summary>The player has given up the run.</summary>
    public abstract Observable<Unit> OnRetire { get; }

    public abstract Task InitializeAsync(AutoBattleSettings settings);
    public abstract void OnNextBattle(BattleSceneViewModel viewModel);
    public abstract bool IsEnableNextBattle(BattleResultSceneLoadModel lastResult);
    public abstract void StopUpdate();
    public abstract void BattleEnd();
    public abstract Task OnLoadAsync();
    public abstract Task OnInjectAsync(IScenePresenter? scenePresenter);
    public abstract Task OpenAsync(bool showAnimation);
    public abstract Task CloseAsync(bool showAnimation);
}
