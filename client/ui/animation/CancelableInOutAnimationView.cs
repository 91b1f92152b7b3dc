using Kelm.Common.Animation;
using Kelm.UIParts.Button;

namespace Kelm.UIParts.Animation;

/// <summary>Appears, waits for a tap and goes; both motions can be skipped. Its clips: in, idle (which may be missing) and out.</summary>
public class CancelableInOutAnimationView : Component
{
    AnimationClipsPlayer _animationPlayer = null!;
    ButtonView _tapButton = null!;
    ButtonView _cancelButton = null!;
    CompositeDisposable _disposable = new();

    /// <summary>Ends as cancelled when the view is destroyed before the tap.</summary>
    public async Task PlayAsync()
    {
        _disposable.Dispose();
        _disposable = new();
        _disposable.RegisterTo(DestroyToken);
        var isTapped = false;
        var skip = new CancellationTokenSource();
        _tapButton.OnClick().Subscribe(_ => isTapped = true).AddTo(_disposable);
        _cancelButton.OnClick().Subscribe(_ => skip.Cancel()).AddTo(_disposable);

        Object.IsOn = _cancelButton.Object.IsOn = true;
        await PlayUnlessSkipped(0, skip.Token);
        _cancelButton.Object.IsOn = false;
        var hasIdle = _animationPlayer.ClipCount > 2;
        if (hasIdle) _animationPlayer.Play(1);
        await Wait.Until(() => isTapped, DestroyToken);

        _cancelButton.Object.IsOn = true;
        skip = new();
        await PlayUnlessSkipped(hasIdle ? 2 : 1, skip.Token);
        Object.IsOn = false;
    }

    async Task PlayUnlessSkipped(int clip, CancellationToken skipped)
    {
        try { await _animationPlayer.PlayAsync(clip, skipped); }
        catch (OperationCanceledException) { }
    }
}
