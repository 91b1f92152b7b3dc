using Kelm.Common.Animation;

namespace Kelm.Scene.Battle.View;

/// <summary>The party rejoices, and then the banner comes.</summary>
public sealed class BattleWinAnimationView : Component
{
    /// <summary>From the middle of the Kings to the feet of the whole party.</summary>
    static readonly Vector3 s_feet = new(-70, -100, 0);

    readonly AnimationClipPlayer _animationClipPlayer = null!;

    public Task InitializeAsync()
    {
        Object.IsOn = false;
        return Task.CompletedTask;
    }

    public async Task ShowAsync()
    {
        Object.IsOn = true;
        _animationClipPlayer.NormalizedTime = 0;
        var manager = BattleSceneView.Manager!;
        manager.FieldCamera.FocusTo(manager.Locations.KingTeam.GetCenter() + s_feet, 1.3f, 2);
        foreach (var view in manager.GetKingAndGuardianViewList())
        {
            view.Position.RunToPositionMoveToAsync(DestroyToken).Forget(); // the end may have stopped him on his way
            view.StartAnimation(BattleAnimationType.BattleWin);
        }
        await Wait.Seconds(2, DestroyToken);
        await _animationClipPlayer.PlayAsync(DestroyToken);
    }
}
