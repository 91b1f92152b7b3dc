using Kelm.Core.UI.Popup;

namespace Kelm.UIParts.Popup;

/// <summary>On the window of a popup: lets it down on its ropes, where it swings out, and pulls it up again.</summary>
public sealed class RopeMotion : Component
{
    const float DownDuration = 0.32f;
    const float UpDuration = 0.2f;
    const float Way = 520;
    const float Turn = -1.5f;

    Tween? _motion;
    float _lift;

    protected override void OnCreated()
    {
        if (GetComponentInParents<PopupFrame>() is { } frame) frame.OnHideStart += () => Move(1, UpDuration, Ease.InQuad);
    }

    protected override void OnEnabled()
    {
        Lift(1);
        Move(0, DownDuration, Ease.OutBack);
    }

    protected override void OnDisabled()
    {
        _motion?.Kill();
        Lift(0);
    }

    void Move(float lift, float duration, Ease ease)
    {
        _motion?.Kill();
        _motion = Tween.To(() => _lift, Lift, lift, duration).With(ease).Unscaled().LinkTo(this);
    }

    void Lift(float lift)
    {
        Rect.AnchoredPosition += new Vector2(0, (lift - _lift) * Way);
        Rect.LocalAngles = new(0, 0, lift * Turn);
        _lift = lift;
    }
}
