using Vintrel.Extensions;

namespace Kelm.UIParts.Fukidashi;

/// <summary>A speech bubble that unfolds, stays and folds away.</summary>
public sealed class FukidashiView : Component
{
    readonly UiRect _fukidashiObj = null!;
    readonly RichLabel _serifText = null!;
    Tween? _sequence;

    public new UiRect Rect => _fukidashiObj;

    public void SetSerifText(string serif) => _serifText.Text = serif;
    public void SetEnable(bool isEnable) => _fukidashiObj.Object.IsOn = isEnable;

    /// <summary>All times in seconds. Without a time to show or to hide, the bubble stays.</summary>
    public void OnShowAnimation(float spawnTime, float showTime, float hideTime, Action? cb = null)
    {
        _sequence?.Kill();
        var sequence = new Sequence().Append(HeightTo(1, spawnTime));
        sequence.OnStart(() => SetEnable(true));
        if (showTime != 0 && hideTime != 0)
            sequence.Pause(showTime).Append(HeightTo(0, hideTime)).OnComplete(() =>
            {
                SetEnable(false);
                cb?.Invoke();
            });
        _sequence = sequence;
    }

    protected override void OnCreated() => _fukidashiObj.LocalScale = new(1, 0, 1);

    Tween HeightTo(float height, float seconds) => _fukidashiObj.ScaleTo(_fukidashiObj.LocalScale with { Y = height }, seconds);
}
