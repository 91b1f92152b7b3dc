/*
 * Sets up the speed and auto buttons and then decides whether the header is seen.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>How the battle runs: its speed, and who decides.</summary>
public sealed class BattleHeaderView : Component
{
    readonly BattleSpeedButtonView _speedButtonView = null!;
    readonly BattleAutoButtonView _autoButtonView = null!;

    public Task InitializeAsync(BattleSceneViewModel viewModel)
    {
        _speedButtonView.Initialize(viewModel);
        _autoButtonView.Initialize(viewModel);
        Object.IsOn = false;
        // In auto mode the header stays off for good; otherwise it follows the setting.
        if (!viewModel.IsAutoMode) BattleConfig.HideMenuButtons.Subscribe(isHidden => Object.IsOn = !isHidden).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }
}
