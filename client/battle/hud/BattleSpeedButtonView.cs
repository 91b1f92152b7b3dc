/*
 * Ties a toggle button to the battle speed in both directions, with index 0 for speed 1.
 * Initialize follows the model's speed and the button's index, and allows presses only while the
 * battle is running. A tutorial follows nothing and gets the locked button of SetFixedSpeed.
 */
using Kelm.UIParts.Button;

namespace Kelm.Scene.Battle.View;

/// <summary>Steps through the speeds of the battle. The first picture is speed 1.</summary>
public sealed class BattleSpeedButtonView : Component
{
    readonly ToggleButtonView _buttonView = null!;
    readonly CompositeDisposable _disposable = [];

    /// <summary>Once for each battle.</summary>
    public void Initialize(BattleSceneViewModel viewModel)
    {
        if (viewModel.IsTutorial)
        {
            SetFixedSpeed();
            return;
        }
        _disposable.Clear();
        // Followed before the index, so that a speed already set reaches the button before the
        // button's old index can overwrite it. Speed 3 gives index 2, which hands 3 back.
        viewModel.BattleSpeed.Subscribe(speed => _buttonView.Index.Set(speed - 1)).AddTo(_disposable);
        _buttonView.Index.Subscribe(index =>
        {
            viewModel.SetBattleSpeed(index + 1);
            _buttonView.ButtonView.SetSelected(index > 0);
        }).AddTo(_disposable);
        viewModel.BattleResult.Subscribe(result => _buttonView.ButtonView.Interactable = result == BattleResultType.Running).AddTo(_disposable);
    }

    /// <summary>Speed 1 until the next battle.</summary>
    public void SetFixedSpeed()
    {
        // Once Initialize has followed the index, this change also reaches the model as speed 1.
        _buttonView.Index.Set(0);
        _buttonView.ButtonView.Interactable = false;
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}
