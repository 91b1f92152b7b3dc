/*
 * Shows either the tension icon or the tyrant sign of one character, never both. Initialize
 * subscribes to tension and tyrant mode, and a change of either calls UpdateView, which draws the
 * whole state again from the status. Calling Initialize again moves the view to another character.
 */
using Kelm.UIParts.Icon.TensionIcon;

namespace Kelm.Scene.Battle.View;

/// <summary>How a King feels; in tyrant mode a sign of that instead.</summary>
public sealed class BattleCharacterTensionView : Component
{
    const float HoldDuration = 1, FadeDuration = 0.5f;

    readonly TensionIconView _tensionIconView = null!;
    readonly CanvasGroup _tyrantView = null!;
    readonly bool _tyrantFadeOut;
    readonly CompositeDisposable _disposable = [];
    [Live] Tween? _tween;

    /// <summary>Of one character, in place of the one before.</summary>
    public void Initialize(IBattleCharacterViewModel viewModel)
    {
        // Drops the subscriptions to the character before, which would otherwise go on changing
        // this view.
        _disposable.Clear();
        var status = viewModel.Model.Status;
        status.Tension.Value.Subscribe(_ => UpdateView(status)).AddTo(_disposable);
        status.TyrantMode.Subscribe(_ => UpdateView(status)).AddTo(_disposable);
    }

    public void UpdateView(BattleCharacterStatusModel status)
    {
        // A fade still running would go on lowering the alpha that is set below.
        _tween?.Kill();
        var isTyrant = status.TyrantMode.Value;
        _tensionIconView.Object.IsOn = !isTyrant;
        _tyrantView.Object.IsOn = isTyrant;
        if (!isTyrant) _tensionIconView.UpdateView((uint)status.Tension.Value.Value, withAnimation: true, isInit: false);
        else
        {
            // An earlier fade may have left the sign invisible.
            _tyrantView.Alpha = 1;
            // The sign stands for 1 second and fades in 0.5, so it is gone after 1.5.
            if (_tyrantFadeOut) _tween = _tyrantView.FadeTo(0, FadeDuration).After(HoldDuration);
        }
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        _tween?.Kill();
    }
}
