/*
 * Carries out the pointer part of a step: finds the target, brings it into reach, shows the frame
 * and waits until the target has been used. FocusTargetObject moves the target into the overlay or
 * lifts it where it is, and WaitForUseAsync decides whether a tap anywhere, a toggle or a button
 * ends the wait. Move, Lift and ReplaceByLink leave their way back in _disposeList, which Undo
 * runs when the whole step is over, not when the pointer goes.
 */
using Framework.View.Utility;
using Kelm.Core.Utils;
using Kelm.Presentation;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.GameGuide.Presenter;

/// <summary>How the player gets to use the one thing that the guide points at.</summary>
public sealed partial class GameGuideView
{
    const int MoveIntoOverlay = 1;

    async Task ShowPointerViewAsync(GameGuidePointerData data)
    {
        // Not null here: with enableNotFound false, FindObjectAsync throws once its search has run
        // out.
        var target = (await FindObjectAsync(data.ObjectName!, data.Condition, enableNotFound: false))!;
        FocusTargetObject(target, data.FocusType);
        _pointerView.Show(target, data);
        try { await WaitForUseAsync(target, data); }
        finally { _pointerView.Object.IsOn = false; }
    }

    async Task WaitForUseAsync(SceneObject target, GameGuidePointerData data)
    {
        if (data.RequireButtonClick <= 0)
        {
            await WaitClickCoverButtonAsync();
            return;
        }
        if (FindButton(target, data.ButtonName) is not { } button)
        {
            // Without a button, the changes of a toggle are counted instead. With neither, an
            // error is logged and the guide goes on.
            if (target.GetComponentBelow<Toggle>() is { } toggle) await toggle.Changed.Take(data.RequireButtonClick).WaitAsync(_cancellationToken);
            else Debug.LogError("ボタンが見つかりません：" + data.ObjectName);
            return;
        }
        if (!button.IsInteractable)
        {
            if (data.KeepInteractable)
            {
                await WaitClickCoverButtonAsync();
                return;
            }
            button.IsInteractable = true;
            if (FindView(button) is { } view) view.Interactable = true;
        }
        if (!string.IsNullOrEmpty(data.InnerLink)) button = ReplaceByLink(button, data.InnerLink);
        await Clicks(button, data.RequireButtonClick);
    }

    /// <summary>
    /// A path that leads nowhere throws; one that leads to an object without a ClickButton falls
    /// back to the search below the target.
    /// </summary>
    static ClickButton? FindButton(SceneObject target, string? path) => (string.IsNullOrEmpty(path) ? null
            : (target.Transform.Find(path) ?? throw new ArgumentException($"There is no \"{path}\" below {target}.")).Object.GetComponent<ClickButton>())
        ?? target.GetComponentBelow<ClickButton>();

    static ButtonView? FindView(ClickButton button) => button.GetComponentInParents<ButtonView>() is { } view && view.IsTarget(button) ? view : null;

    /// <summary>What the button itself takes for a click: not the end of a long hold. Also over when the button is gone.</summary>
    Task Clicks(ClickButton button, int count) => (FindView(button)?.OnClick(SE.None) ?? button.Clicked).Take(count).WaitAsync(_cancellationToken);

    /// <summary>A twin without anything that the button does by itself.</summary>
    ClickButton ReplaceByLink(ClickButton button, string link)
    {
        var copy = button.Object.Clone();
        copy.Transform.SiblingIndex = button.Transform.SiblingIndex;
        button.Object.IsOn = false;
        var twin = copy.GetComponent<ClickButton>()!;
        twin.Clicked.AddSE(null).Subscribe(_ =>
        {
            InnerLinkManager.Instance.Eval(link);
            Restore();
        });
        _disposeList.Insert(0, Restore); // before anything that it lies in moves back
        return twin;

        void Restore()
        {
            // Runs after the click and again from Undo; whichever comes second finds the twin gone
            // and does nothing.
            if (!copy) return;
            button.Object.IsOn = true;
            copy.Destroy();
        }
    }

    void FocusTargetObject(SceneObject target, int focusType)
    {
        // The way back from Lift destroys the target's Canvas, so a target that brings its own
        // isn't lifted. It stays as it is, and the guide goes on after the error is logged.
        if (focusType == MoveIntoOverlay) Move(target.Rect);
        else if (target.GetComponent<Canvas>()) Debug.LogError("すでにCanvasが設定されているComponentです", target);
        else Lift(target);
    }

    void Move(UiRect target)
    {
        var parent = target.Parent!;
        // Read before SetParent, since the undo needs the values that the target had under its old
        // parent.
        var (index, position, rotation, scale) = (target.SiblingIndex, target.LocalPosition, target.LocalRotation, target.LocalScale);
        var (size, sizeDelta) = (target.Size, target.SizeDelta);
        // Else whatever lies around it would close the gap.
        var resting = parent.Object.Components.Where(static part => part is LayoutGroup or FitContent && part.Enabled).ToArray();
        // Only parts that were enabled are in the list, so the undo doesn't turn on one that was
        // off before.
        foreach (var part in resting) part.Enabled = false;
        target.SetParent(_tmpObjectParent);
        target.Size = size; // it may have hung on the edges of its parent
        _disposeList.Add(() =>
        {
            if (!parent)
            {
                target.Object.Destroy(); // its screen is gone
                return;
            }
            // The saved values are relative to the old parent, so they are set only once the
            // target is back there.
            target.SetParent(parent, keepWorld: false);
            target.SizeDelta = sizeDelta;
            (target.SiblingIndex, target.LocalPosition, target.LocalRotation, target.LocalScale) = (index, position, rotation, scale);
            foreach (var part in resting) part.Enabled = true;
        });
    }

    void Lift(SceneObject target)
    {
        target.Transform.OverrideSortingOrder(CanvasSortOrder.GameGuideInteractable);
        var blocker = target.AddComponent<ScrollBlocker>();
        _disposeList.Add(() =>
        {
            target.GetComponent<Canvas>()?.Destroy();
            blocker.Destroy();
        });
    }
}
