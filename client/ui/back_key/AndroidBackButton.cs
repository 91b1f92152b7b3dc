/*
 * Checks for Escape on each update and either clicks the last entry of ButtonList or refuses with
 * a toast. Refusal comes when BackKeyBlocker or InputBlockController blocks input, when Disable
 * was called, or when OnTap finds no usable button.
 */
using Kelm.Core.UI;
using Vintrel.Input;

/// <summary>Lets the back key press the button that was registered last.</summary>
public sealed class AndroidBackButton : Component
{
    bool _enabled = true;

    /// <summary>
    /// The component constructed latest becomes Instance.
    /// </summary>
    public AndroidBackButton() => Instance = this;

    public static AndroidBackButton? Instance { get; private set; }

    public List<ClickButton> ButtonList { get; } = [];

    public void Enable() => _enabled = true;
    public void Disable() => _enabled = false;

    public void OnTap()
    {
        ButtonList.RemoveAll(static x => x == null);
        // Only the last entry is tried: if it is greyed, the key is refused and does not fall
        // through to an earlier button.
        if (ButtonList is [.., { IsInteractable: true } last]) last.Click();
        else Refuse();
    }

    /// <summary>Forgets the buttons of screens that are gone.</summary>
    public static void RemoveUnusedButtons() => Instance.OrNull()?.ButtonList.RemoveAll(static x => x == null);

    protected override void OnUpdate()
    {
        if (!Keys.WentDown(Key.Escape)) return;
        if (BackKeyBlocker.IsBlocking() || !_enabled || InputBlockController.IsBlocking) Refuse();
        else OnTap();
    }

    static void Refuse() => AndroidToastText.ShowToast(CommonStrings.AndroidCantUseBackButton, AndroidToastText.Position.Default);
}
