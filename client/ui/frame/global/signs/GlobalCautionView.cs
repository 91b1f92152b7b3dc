namespace Kelm.Presentation;

/// <summary>A short word to the player that goes by itself.</summary>
public sealed class GlobalCautionView : Component
{
    readonly CanvasGroup _canvasGroup = null!;
    readonly RichLabel _cautionText = null!;
    Tween? _sequence;

    public void Initialize()
    {
        _canvasGroup.Alpha = 0;
        Object.IsOn = false;
    }

    public void Show(string text)
    {
        Object.IsOn = true;
        _sequence?.Kill();
        _cautionText.Text = text;
        _canvasGroup.Alpha = 1;
        _sequence = new Sequence().Pause(1).Append(_canvasGroup.FadeTo(0, 1)).Call(() => Object.IsOn = false).LinkTo(this);
    }
}

public static class GlobalUIHelper
{
    /// <summary>Nothing happens while there is nobody to say it.</summary>
    public static void ShowCaution(string text) => GlobalModulesPresenter.Instance?.ShowCaution(text);
}
