namespace Kelm.Core.UI.Popup;

public static class PopupUtility
{
    /// <summary>Hides the popups that are open now, until the handle is disposed.</summary>
    public static IDisposable TemporarilyHideAllPopups()
    {
        PopupFrame[] frames = [.. PopupCreator.CreateParent.Object.GetComponentsBelow<PopupFrame>()];
        if (frames.Length == 0) return Disposable.Empty;
        foreach (var frame in frames) frame.Object.IsOn = false;
        return Disposable.Create(() =>
        {
            foreach (var frame in frames)
                if (frame) frame.Object.IsOn = true;
        });
    }
}
