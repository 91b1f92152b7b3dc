/*
 * Ties the button to the auto mode of the user input: a click only writes the mode, and the
 * subscription to the mode sets the look, so a change made elsewhere shows too.
 */
using Kelm.UIParts.Button;

namespace Kelm.Scene.Battle.View;

/// <summary>Lets the Kings use their skills by themselves.</summary>
public sealed class BattleAutoButtonView : Component
{
    readonly ButtonView _buttonView = null!;

    public void Initialize(BattleSceneViewModel viewModel)
    {
        _buttonView.Interactable = !viewModel.IsTutorial;
        if (viewModel.IsTutorial) return;
        var mode = viewModel.UserInput.AutoMode;
        mode.Subscribe(now => _buttonView.SetSelected(now == BattleAutoModeType.AllAuto)).RegisterTo(DestroyToken);
        // Only None leads to AllAuto; from any other mode a click goes back to None.
        _buttonView.OnClick().Subscribe(_ => mode.Set(mode.Value == BattleAutoModeType.None ? BattleAutoModeType.AllAuto : BattleAutoModeType.None))
            .RegisterTo(DestroyToken);
        viewModel.BattleResult.Subscribe(result => _buttonView.Interactable = result == BattleResultType.Running).RegisterTo(DestroyToken);
    }
}
