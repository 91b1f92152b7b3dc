using Kelm.Sound;
using Vintrel.Input;

namespace Kelm.Core.UI.Popup;

/// <summary>Opens popups: joins a frame and a content, and waits until one of the ways to close it was taken.</summary>
public static class PopupCreator
{
    /// <summary>Below it stand all popups, each on a canvas of its own. It outlives every screen.</summary>
    public static Transform CreateParent { get; set; } = null!;

    public static IEnumerable<SceneObject> OpenPopups =>
        CreateParent ? CreateParent.Children.Select(static popup => popup.Object).Where(static popup => popup.IsOn) : [];

    /// <summary>Awaited with the class of the content when a popup has opened, before the player may touch it.</summary>
    public static Func<Type, Task>? OnShowTask { private get; set; }

    internal static async Task<TResult> ShowPopupAsync<TFrame, TContent, TViewModel, TResult>(TViewModel viewModel)
        where TFrame : PopupFrame
        where TContent : PopupContentBase<TFrame, TContent, TViewModel, TResult>
    {
        using var block = InputBlockController.BlockWithUsing();
        TFrame? frame = null;
        try
        {
            frame = (await LoadAsync<TFrame>("Popup/Frame/")).Clone(CreateParent);
            var content = (await LoadAsync<TContent>("Popup/Content/")).Clone(frame.ContentContainer);
            content.SetPopupFrame(frame);
            await content.InitializeAsync(viewModel);
            SE.OpenWindow.Play();
            await frame.ShowAsync();
            if (OnShowTask != null) await OnShowTask(typeof(TContent));
            var closeTaskId = await frame.WaitCloseTaskAsync().WithInputBlockRelease();
            var result = await content.HandleResultAsync(closeTaskId);
            await frame.HideAsync();
            frame.Object.Destroy();
            return result;
        }
        catch
        {
            // Or it would lie over the screen for good, with its blur, and take every touch.
            if (frame) frame.Object.IsOn = false;
            throw;
        }
    }

    static async Task<T> LoadAsync<T>(string folder) where T : Component =>
        await Resources.LoadAsync<T>(folder + typeof(T).Name) ?? throw new Exception($"There is no popup template {folder}{typeof(T).Name}.");
}
