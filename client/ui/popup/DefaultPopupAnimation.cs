/*
 * Moves a popup's window and background when the base class calls PlayMotionAsync and awaits its
 * end. Opening runs three tweens together and takes 0.1 seconds. Closing takes 0.2, because the
 * background starts to fade only once the window is gone.
 */
using Kelm.Core.UI.Popup;

namespace Kelm.UIParts.Popup;

/// <summary>The window grows out of the haze and shrinks back into it; the background fades. Goes on while the game is paused.</summary>
public sealed class DefaultPopupAnimation : PopupAnimationBase
{
    const float SmallScale = 0.85f;
    const float DimWindowAlpha = 0.4f;
    const float StepDuration = 0.1f;

    readonly UiRect _popupTransform = null!;
    readonly CanvasGroup _popupFrame = null!;
    readonly CanvasGroup _background = null!;

    /// <summary>
    /// Keeps the window unseen until GrowAsync switches it on.
    /// </summary>
    protected override void OnCreated() => _popupFrame.Object.IsOn = false;

    protected override Task PlayMotionAsync(bool isOpen) => isOpen ? GrowAsync() : ShrinkAsync();

    async Task GrowAsync()
    {
        _popupTransform.LocalScale = new(SmallScale, SmallScale, 1);
        _popupFrame.Alpha = DimWindowAlpha;
        _background.Alpha = 0;
        // Comes after the start values, or the window could show at its old scale and alpha.
        _popupFrame.Object.IsOn = true;
        await new Sequence()
            .Join(_background.FadeTo(1, StepDuration))
            .Join(_popupTransform.ScaleTo(Vector3.One, StepDuration))
            .Join(_popupFrame.FadeTo(1, StepDuration))
            .Unscaled();
    }

    async Task ShrinkAsync()
    {
        await new Sequence()
            .Join(_popupTransform.ScaleTo(new(SmallScale), StepDuration))
            .Join(_popupFrame.FadeTo(DimWindowAlpha, StepDuration))
            .Unscaled();
        _popupFrame.Object.IsOn = false;
        await _background.FadeTo(0, StepDuration).Unscaled();
    }
}
