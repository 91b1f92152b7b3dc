/*
 * Sets the shadow's alpha from two factors: the height above the ground, which a sibling component
 * reports, and a scale that Hide and FadeIn move between 0 and 1. Each change of either goes
 * through UpdateView, so a hidden shadow stays hidden while the figure jumps.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>The shadow on the ground. The higher the figure, the fainter it is.</summary>
public sealed class BattleCharacterShadowView : BattleCharacterViewAttachmentBase
{
    const float MaxDistance = 4, FadeTime = 1.5f;

    readonly SkeletonAnimation? _skeletonAnimation;
    float _distance, _alphaScale = 1;

    public override void OnAttached(BattleCharacterView parent)
    {
        if (_skeletonAnimation == null) return;
        GetComponent<BattleCharacterViewAttachmentOnGround>()?.DistanceFromGround.Subscribe(distance =>
        {
            _distance = distance;
            UpdateView();
        }).RegisterTo(DestroyToken);
    }

    public override void OnDeadHide() => Object.IsOn = false;

    public void Hide()
    {
        _alphaScale = 0;
        UpdateView();
    }

    public void FadeIn()
    {
        // The time shrinks with what is left to fade: from 0 it takes 1.5 seconds, from 0.5 only
        // 0.75, and at full scale nothing starts.
        if (_alphaScale < 1) Tween.To(() => _alphaScale, SetAlphaScale, 1, (1 - _alphaScale) * FadeTime).LinkTo(this);
    }

    void SetAlphaScale(float value)
    {
        _alphaScale = value;
        UpdateView();
    }

    void UpdateView()
    {
        // At a distance of 1 the shadow has 1 - 1 / 4 = 0.75 of its scale, and from 4 upward none.
        // The lower bound keeps alpha from going negative beyond that.
        if (_skeletonAnimation) _skeletonAnimation.Color = _skeletonAnimation.Color.WithAlpha(_alphaScale * Math.Max(1 - _distance / MaxDistance, 0));
    }
}
