using Kelm.UIParts.Gauge;
using Model.Level;
using Vintrel.Helpers;

namespace Kelm.Scene.BattleResult.View;

/// <summary>Experience that counts up. The bar begins anew with each level.</summary>
public abstract class BattleResultGaugeViewBase : Component
{
    /// <summary>Seconds, however much there is to count.</summary>
    const float Duration = 2;

    readonly RichLabel? _expText;
    readonly RectGaugeView _gaugeView = null!;
    LevelDataModel _levelDataModel;

    /// <summary>As it was before the battle.</summary>
    private protected LevelDataModel Before => _levelDataModel;

    /// <summary>The level that is shown now.</summary>
    private protected uint CurrentLevel { get; private set; }

    public void Initialize(LevelDataModel levelDataModel)
    {
        _levelDataModel = levelDataModel;
        CurrentLevel = levelDataModel.Level;
        OnLevelUp();
        UpdateView(0);
    }

    /// <summary>Shows the state before with so much more experience.</summary>
    public void UpdateView(float addExp)
    {
        var gauge = _levelDataModel.GetGaugeDataModel((uint)addExp);
        _gaugeView.Initialize(Math.Max(1, gauge.NextExp));
        _gaugeView.SetImmediateValue(gauge.NextExp == 0 ? 1 : gauge.CurrentExp + addExp % 1);
        if (_expText) _expText.Text = BattleResultStrings.ExpValueAndMax.Format(gauge.CurrentExp, gauge.NextExp);
        if (gauge.Level == CurrentLevel) return;
        CurrentLevel = gauge.Level;
        OnLevelUp();
    }

    /// <summary>Null when there is nothing to count. A cancellation goes straight to the end.</summary>
    public Task? AnimateAsync(uint afterExp, CancellationToken ct)
    {
        var gain = afterExp - _levelDataModel.TotalExp;
        return gain == 0 ? null : TaskHelper.SetIntervalAsync(Duration, share =>
        {
            if (this) UpdateView(gain * share);
        }, ct);
    }

    /// <summary>Another level is shown; also called for the first one.</summary>
    protected abstract void OnLevelUp();
}
