using Kelm.Presentation;

namespace Kelm.Core.UI.Popup;

public static class PopupUtility
{
    /// <summary>
    /// Hides the popups that are open now, until the handle is disposed. If another screen comes meanwhile, they go with the old one.
    /// </summary>
    public static IDisposable TemporarilyHideAllPopups()
    {
        PopupFrame[] frames = [.. PopupCreator.CreateParent.Object.GetComponentsBelow<PopupFrame>()];
        if (frames.Length == 0) return Disposable.Empty;
        foreach (var frame in frames) frame.Object.IsOn = false;
        return Disposable.Create(() =>
        {
            foreach (var frame in frames)
                if (!frame) continue;
                else if (PresenterLoader.IsLoading.Value) frame.Object.Destroy();
                else frame.Object.IsOn = true;
        });
    }
}
