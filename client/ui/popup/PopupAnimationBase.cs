namespace Kelm.Core.UI.Popup;

/// <summary>How a popup comes and goes.</summary>
public abstract class PopupAnimationBase : Component
{
    public bool IsPlaying { get; protected set; }

    /// <summary>From the start of the opening to the end of the closing.</summary>
    public new bool IsActive { get; protected set; }

    public async Task PlayPopupMotionAsync(bool isOpen)
    {
        IsPlaying = IsActive = true;
        for (Transform? place = Transform; place != null; place = place.Parent) place.Object.IsOn = true; // it may have been hidden
        await PlayMotionAsync(isOpen);
        IsPlaying = false;
        IsActive = isOpen;
    }

    protected abstract Task PlayMotionAsync(bool isOpen);
}
