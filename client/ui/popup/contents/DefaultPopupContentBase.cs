using Kelm.Core.UI.Popup;
using Kelm.UIParts.Popup.LayoutElement;

namespace Kelm.UIParts.Popup;

/// <summary>A content with buttons in the row at the bottom of its frame.</summary>
public abstract class DefaultPopupContentBase<TFrame, TContent, TViewModel, TResult> : PopupContentBase<TFrame, TContent, TViewModel, TResult>
    where TFrame : PopupFrame
    where TContent : PopupContentBase<TFrame, TContent, TViewModel, TResult>
{
    /// <summary>A button with this id leaves the popup open: the content follows its clicks itself.</summary>
    public const int ButtonTaskIdOverride = -2;

    /// <summary>For buttons that only close. A tap beside the popup means the same.</summary>
    public const int ButtonTaskIdDefault = -1;

    /// <summary>Adds a button that closes the popup with this id. The action follows when it has closed because of this button.</summary>
    public async Task<ButtonElementBase> AddButtonAsync(PopupButtonData button, int taskId = ButtonTaskIdDefault, Action? onHideAction = null)
    {
        ButtonElementBase element = button.Type switch
        {
            PopupButtonType.Decision => await PopupFrame.CreateComponentToBottomAreaAsync<ButtonElementDecision>(),
            _ => await PopupFrame.CreateComponentToBottomAreaAsync<ButtonElementNormal>(),
        };
        element.SetText(button.Text);
        if (taskId == ButtonTaskIdDefault && button.Type == PopupButtonType.Normal) element.Object.AddComponent<EscapeButton>();
        if (taskId != ButtonTaskIdOverride) PopupFrame.AddCloseTask(element.ButtonView.OnClickAsync(button.SE), taskId, onHideAction);
        return element;
    }
}

/// <summary>In the usual frame, with an answer of its own.</summary>
public abstract class DefaultPopupContentBase<TContent, TViewModel, TResult> : DefaultPopupContentBase<DefaultPopupFrame, TContent, TViewModel, TResult>
    where TContent : PopupContentBase<DefaultPopupFrame, TContent, TViewModel, TResult>;

/// <summary>In the usual frame; answers the id with which it was closed.</summary>
public abstract class DefaultPopupContentBase<TContent, TViewModel> : DefaultPopupContentBase<TContent, TViewModel, int>
    where TContent : PopupContentBase<DefaultPopupFrame, TContent, TViewModel, int>
{
    public override Task<int> HandleResultAsync(int closeTaskId) => Task.FromResult(closeTaskId);
}

/// <summary>In the usual frame; answers whether it was closed with <see cref="YesTaskId"/>.</summary>
public abstract class YesNoPopupContentBase<TContent, TViewModel> : DefaultPopupContentBase<TContent, TViewModel, bool>
    where TContent : PopupContentBase<DefaultPopupFrame, TContent, TViewModel, bool>
{
    public const int YesTaskId = 1;

    public override Task<bool> HandleResultAsync(int closeTaskId) => Task.FromResult(closeTaskId == YesTaskId);
}
