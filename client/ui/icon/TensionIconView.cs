using Vintrel.Extensions;

namespace Kelm.UIParts.Icon.TensionIcon;

/// <summary>A King's mood. A change shows first whether it went up or down.</summary>
public sealed class TensionIconView : Component
{
    const float HoldDuration = 1;
    const float FadeDuration = 0.5f;
    const int None = -1;

    readonly CanvasGroup _canvasGroup = null!;
    readonly Image _iconImage = null!;

    /// <summary>One for each <see cref="Tension"/>; a mood without a picture shows nothing.</summary>
    readonly List<Sprite?> _iconSprites = [];
    readonly Image _changeImage = null!;

    /// <summary>By the size of the step, the largest last.</summary>
    readonly List<Sprite> _upSprites = [], _downSprites = [];
    int _lastTension = None;
    Tween? _tween;

    public void UpdateView(Tension tension, bool withAnimation, bool isInit) => UpdateView((uint)tension, withAnimation, isInit);

    /// <param name="tension">More than the highest counts as that.</param>
    /// <param name="withAnimation">Whether a change is played.</param>
    /// <param name="isInit">Forgets what was shown before.</param>
    public void UpdateView(uint tension, bool withAnimation, bool isInit)
    {
        _tween?.Complete();
        _tween = null;
        var shown = (int)Math.Min(tension, (uint)Tension.PlusPlus);
        var change = isInit || _lastTension == None ? 0 : shown - _lastTension;
        _lastTension = shown;
        _iconImage.Sprite = _iconSprites[shown];
        _changeImage.Sprite = GetChangeSprite(change);

        if (withAnimation && _changeImage.Sprite)
        {
            Object.IsOn = true;
            Show(_iconImage, _changeImage);
            _tween = _iconImage.Sprite
                ? new Sequence().Pause(HoldDuration).Append(_changeImage.FadeTo(0, FadeDuration)).Join(_iconImage.FadeTo(1, FadeDuration))
                : new Sequence().Pause(HoldDuration).Append(_canvasGroup.FadeTo(0, FadeDuration));
        }
        else Show(_changeImage, _iconImage);

        void Show(Image hidden, Image seen)
        {
            hidden.Color = hidden.Color.WithAlpha(0);
            seen.Color = seen.Color.WithAlpha(1);
            _canvasGroup.Alpha = seen.Sprite ? 1 : 0;
        }
    }

    protected override void OnDestroyed() => _tween?.Kill();

    Sprite? GetChangeSprite(int change)
    {
        var sprites = change > 0 ? _upSprites : _downSprites;
        return change == 0 || sprites.Count == 0 ? null : sprites.ElementAtClamped(Math.Abs(change) - 1);
    }
}
