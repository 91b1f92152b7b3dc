using Kelm.Core.UI;
using Vintrel.Input;

/// <summary>
/// On a computer, Escape taps the button that has this, if a finger could reach it just then. Of several the newest on the screen counts.
/// </summary>
public sealed class EscapeButton : Component
{
    static readonly List<EscapeButton> s_all = [];

    /// <summary>Leaves the key to any other that could be tapped.</summary>
    public bool IsLast { get; set; }

    bool CanBeTapped
    {
        get
        {
            if (GetComponent<ClickButton>() is not { IsInteractable: true } button || !Hits.IsInteractable(button)) return false;
            var area = Rect.Area;
            // What closes a window by a tap beside it lies under the window.
            return IsOnTop(area.Center) || IsOnTop(area.Min) || IsOnTop(area.Max) || IsOnTop(new(area.X, area.Max.Y)) || IsOnTop(new(area.Max.X, area.Y));
        }
    }

    protected override void OnEnabled() => s_all.Add(this);

    protected override void OnDisabled() => s_all.Remove(this);

    [StartHook]
    public static void Listen()
    {
        s_all.Clear();
        Observable.EveryUpdate().Where(static _ => Keys.WentDown(Key.Escape)).Subscribe(static _ => Tap());
    }

    static void Tap()
    {
        if (BackKeyBlocker.IsBlocking() || InputBlockController.IsBlocking) return;
        var found = s_all.FindAll(static x => x.CanBeTapped);
        (found.FindLast(static x => !x.IsLast) ?? found.LastOrDefault())?.GetComponent<ClickButton>()!.Click();
    }

    bool IsOnTop(Vector2 place)
    {
        const float border = 2; // pixels; what fills the screen may be larger than it
        var at = Vector2.Clamp(Canvas.LocalToScreen(place, Rect), new(border), Screen.Size - new Vector2(border));
        return Hits.At(at)?.IsInside(Object) == true;
    }
}
