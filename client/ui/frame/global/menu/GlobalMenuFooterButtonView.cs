using Kelm.UIParts.Badge;
using Kelm.UIParts.Button;

namespace Kelm.Presentation;

/// <summary>A way to one of the game's six places, with a mark and a balloon for what is new there.</summary>
public sealed class GlobalMenuFooterButtonView : Component
{
    readonly ButtonView _button = null!;
    readonly BadgeViewBase _badge = null!;
    readonly SceneObject _balloon = null!;
    readonly RichLabel _balloonText = null!;

    public Observable<Unit> OnClick() => _button.OnClick();

    public void SetBadge(bool enable) => _badge.SetBadge(enable ? 1 : 0);

    public void EnableSelectedView(bool enable) => _button.SetSelected(enable);

    public void SetBalloon(FooterBalloonMaster? master)
    {
        _balloon.IsOn = master != null;
        if (master != null) _balloonText.Text = master.BalloonText;
    }
}
