/*
 * Shows remaining and maximum HP as numbers and as a gauge.
 */
using Kelm.UIParts.Gauge;
using Kelm.Extensions;

namespace Kelm.Scene.UnitEditPopup.View;

/// <summary>What a dungeon has left of a party's HP.</summary>
public sealed class UnitEditPopupUnitHpView : Component
{
    readonly RichLabel _restHpText = null!, _maxHpText = null!;
    readonly GaugeViewBase _hpGauge = null!;

    public void UpdateView(uint restHp, uint maxHp)
    {
        _restHpText.SetTextWithComma(restHp);
        _maxHpText.SetTextWithComma(maxHp);
        // The maximum goes in first, as the scale for the value set next.
        _hpGauge.Initialize(maxHp);
        _hpGauge.SetImmediateValue(restHp);
    }
}
