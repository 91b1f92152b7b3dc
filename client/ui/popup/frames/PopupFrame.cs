using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Core.UI.Popup;

/// <summary>
/// The window around a popup's content, and the list of ways to close it: the first that is taken ends the popup.
/// </summary>
public abstract class PopupFrame : Component
{
    const int DefaultTaskId = -1;

    readonly UiRect _contentContainer = null!;
    readonly PopupAnimationBase? _popupAnimation;
    readonly ButtonView _outSideButton = null!;
    readonly UiRect _bottomButtonContainer = null!;
    readonly List<(Task<int> Task, Action? OnHide)> _closeTaskList = [];
    readonly TaskCompletionSource _dismissal = new();
    Action? _onHide;

    /// <summary>After the opening motion.</summary>
    public Action OnFinishShow { get; set; } = static () => { };

    /// <summary>Before the closing motion.</summary>
    public Action OnHideStart { get; set; } = static () => { };

    public UiRect ContentContainer => _contentContainer;

    /// <summary>The popup closes with this id when the task ends; the action follows when it has closed because of it.</summary>
    public void AddCloseTask(Task task, int taskId = DefaultTaskId, Action? onHideAction = null)
    {
        AddCloseTask(Answer(), onHideAction);

        async Task<int> Answer()
        {
            await task;
            return taskId;
        }
    }

    /// <summary>The value of the task is the id.</summary>
    public void AddCloseTask(Task<int> task, Action? onHideAction = null) => _closeTaskList.Add((task, onHideAction));

    /// <summary>Whether a tap beside the window closes the popup.</summary>
    public void SetOutSideInteractable(bool interactable) => _outSideButton.Interactable = interactable;

    public async Task ShowAsync()
    {
        if (_popupAnimation != null) await _popupAnimation.PlayPopupMotionAsync(true);
        OnFinishShow();
    }

    /// <summary>The player goes elsewhere: the popup closes as by a tap beside it, whether that is allowed or not.</summary>
    public void Dismiss() => _dismissal.TrySetResult();

    public async Task<int> WaitCloseTaskAsync()
    {
        AddCloseTask(_outSideButton.OnClickAsync(SE.CloseWindow));
        AddCloseTask(_dismissal.Task);
        var (task, onHide) = _closeTaskList[await Wait.First([.. _closeTaskList.Select(static x => x.Task)])];
        _onHide += onHide;
        return await task;
    }

    /// <summary>A hidden popup that closes, since a new day has begun, doesn't come into sight for it.</summary>
    public async Task HideAsync()
    {
        OnHideStart();
        if (_popupAnimation != null && Object.IsOn) await _popupAnimation.PlayPopupMotionAsync(false);
        _onHide?.Invoke();
    }

    /// <summary>A new text, button and so on, as the last one in its parent; without a parent in the frame itself.</summary>
    public async Task<T> CreateComponentAsync<T>(Transform? parent = null) where T : PopupElementBase
    {
        var path = "Popup/Element/" + typeof(T).Name;
        var template = await Resources.LoadAsync<T>(path) ?? throw new InvalidOperationException($"There is no popup element {path}.");
        var element = template.Clone(parent ?? Transform);
        element.OnInstantiate(this);
        return element;
    }

    public Task<T> CreateComponentToBottomAreaAsync<T>() where T : PopupElementBase => CreateComponentAsync<T>(_bottomButtonContainer);
}
