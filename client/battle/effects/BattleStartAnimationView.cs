using Kelm.Common.Animation;
using Kelm.Sound;

namespace Kelm.Scene.Battle.View;

/// <summary>The banner that opens a battle, while the camera stands close to the party.</summary>
public sealed class BattleStartAnimationView : Component
{
    /// <summary>From the middle of the party to its feet, which must not be hidden below the display, and to the side from which it is looked at.</summary>
    static readonly Vector3 s_besideParty = new(-100, -110, 0);

    readonly AnimationClipPlayer _animationClipPlayer = null!;

    public Task InitializeAsync()
    {
        Object.IsOn = true;
        _animationClipPlayer.NormalizedTime = 0;
        return Task.CompletedTask;
    }

    public void Hide() => Object.IsOn = false;

    public async Task ShowAsync(bool withFocus)
    {
        if (BattleProviderFactory.Instance?.Rule.IsSkipBattleStart == true)
        {
            Hide();
            await Wait.Seconds(2);
            return;
        }
        var manager = BattleSceneView.Manager!;
        if (withFocus) manager.FieldCamera.FocusTo(manager.Locations.KingTeam.GetCenter() + s_besideParty, 1.4f, 0);
        await Wait.Seconds(0.5);
        SE.BattleStart.Play(1, false, 0.01f);
        await _animationClipPlayer.PlayAsync(DestroyToken);
        Hide();
        if (withFocus) manager.FieldCamera.FocusTo(Vector3.Zero, 1, 1);
    }
}
