using Kelm.Presentation;

namespace Kelm.Core.UI.Popup;

public static class PopupUtility
{
    /// <summary>
    /// Hides the popups that are open now, until the handle is disposed. If another screen comes meanwhile, they go with the old one.
    /// </summary>
    public static IDisposable TemporarilyHideAllPopups()
    {
        var frames = FindFrames();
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

    /// <summary>
    /// As soon as something new is on its way, the popups that are open now close. With another screen they are gone; else they are back
    /// when the handle is disposed.
    /// </summary>
    public static IDisposable MakeWay()
    {
        var frames = FindFrames();
        if (frames.Length == 0) return Disposable.Empty;
        var screen = Scenes.Active;
        Task? closing = null;
        var coming = PresenterLoader.IsLoading.Where(static isLoading => isLoading).AsUnitObservable().Merge(OpenScreens.Opening).Take(1)
            .Subscribe(_ => closing = Wait.All(frames.Where(static frame => frame).Select(CloseAsync)));
        return Disposable.Create(() =>
        {
            coming.Dispose();
            if (closing != null) LeaveOrReturnAsync(closing).Forget();
        });

        static async Task CloseAsync(PopupFrame frame)
        {
            await frame.HideAsync();
            if (frame) frame.Object.IsOn = false;
        }

        async Task LeaveOrReturnAsync(Task closed)
        {
            await closed;
            foreach (var frame in frames)
                if (!frame) continue;
                else if (Scenes.Active != screen) frame.Object.Destroy();
                else frame.ShowAsync().Forget();
        }
    }

    /// <summary>A link may open the game: then there are no popups yet.</summary>
    static PopupFrame[] FindFrames() =>
        PopupCreator.CreateParent ? [.. PopupCreator.CreateParent.Object.GetComponentsBelow<PopupFrame>()] : [];
}
