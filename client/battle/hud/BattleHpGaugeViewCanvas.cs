using Kelm.UIParts.Gauge;

namespace Kelm.Scene.Battle.View;

/// <summary>The small gauge above an enemy.</summary>
public sealed class BattleHpGaugeViewCanvas : BattleCharacterViewAttachmentBase
{
    readonly Canvas _canvas = null!;
    readonly CanvasGroup _canvasGroup = null!;
    readonly RectGaugeView _hpGauge = null!;

    public override void OnAttached(BattleCharacterView parent)
    {
        var viewModel = parent.ViewModelBase;
        _hpGauge.Initialize(viewModel.Status.MaxHp);
        _hpGauge.SetImmediateValue(viewModel.Hp.Value);
        viewModel.Hp.Changes.Subscribe(hp => _hpGauge.Value = hp).RegisterTo(DestroyToken);
    }

    public override void UpdateSortingOrder(int sortingOrder) => _canvas.Order = sortingOrder;
    public override void OnDeadHide() => Object.IsOn = false;
    public void Hide() => _canvasGroup.Alpha = 0;
    public void FadeIn() => _canvasGroup.FadeTo(1, 1);
}
