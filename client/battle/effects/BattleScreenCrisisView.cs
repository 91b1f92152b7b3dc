namespace Kelm.Scene.Battle.View;

/// <summary>Warns from the edge of the screen while the guardian is badly hurt.</summary>
public sealed class BattleScreenCrisisView : Component
{
    const float Share = 0.3f;

    public Task InitializeAsync(BattleSceneViewModel viewModel)
    {
        Object.IsOn = false;
        if (viewModel.CharacterViewModelManager.Guardian is not { } guardian) return Task.CompletedTask;
        var threshold = guardian.Status.MaxHp * Share;
        guardian.Hp.Subscribe(hp => Object.IsOn = threshold > hp).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }
}
