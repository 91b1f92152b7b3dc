using Kelm.Common.Animation;

namespace Kelm.Scene.Battle.View;

/// <summary>The camera draws back from the beaten party. The time that is up has a banner of its own.</summary>
public sealed class BattleLoseAnimationView : Component
{
    readonly AnimationClipPlayer _animationClipPlayer = null!;

    public Task InitializeAsync()
    {
        Object.IsOn = false;
        return Task.CompletedTask;
    }

    public async Task ShowAsync()
    {
        await Wait.Seconds(0.5, DestroyToken);
        var manager = BattleSceneView.Manager!;
        manager.FieldCamera.FocusTo(Vector3.Zero, 0.82f, 2.5f);
        foreach (var view in manager.GetKingAndGuardianViewList()) view.StartAnimation(BattleAnimationType.BattleLose);
        await Wait.Seconds(2, DestroyToken);
        Object.IsOn = true;
        await _animationClipPlayer.PlayAsync(DestroyToken);
    }
}
