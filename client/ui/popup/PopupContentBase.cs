namespace Kelm.Core.UI.Popup;

/// <summary>What stands in a popup, whatever it takes and answers.</summary>
public abstract class PopupContentBase : Component;

/// <summary>
/// A popup of its own: <see cref="ShowAsync"/> opens it and answers what the player chose. Its class name finds its template.
/// </summary>
public abstract class PopupContentBase<TFrame, TContent, TViewModel, TResult> : PopupContentBase
    where TFrame : PopupFrame
    where TContent : PopupContentBase<TFrame, TContent, TViewModel, TResult>
{
    public TFrame PopupFrame { get; private set; } = null!;

    public static Task<TResult> ShowAsync(TViewModel viewModel) => PopupCreator.ShowPopupAsync<TFrame, TContent, TViewModel, TResult>(viewModel);

    public void SetPopupFrame(TFrame popupFrame) => PopupFrame = popupFrame;

    /// <summary>Fills the popup and says how it can be closed. It opens when this has ended.</summary>
    public abstract Task InitializeAsync(TViewModel viewModel);

    /// <summary>Turns the way it was closed into the answer. The popup is still seen.</summary>
    public abstract Task<TResult> HandleResultAsync(int closeTaskId);
}
