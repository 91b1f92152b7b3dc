using Kelm.UIParts.Gauge;

namespace Kelm.Scene.Battle.View;

/// <summary>The gauge of the ultimate skills, which all Kings fill together.</summary>
public sealed class BattleUltGaugeView : Component
{
    readonly GaugeViewBase _gaugeView = null!;

    public Task InitializeAsync(BattleSceneViewModel viewModel)
    {
        _gaugeView.Initialize(BattleConstants.MaxUltGauge);
        viewModel.UltGaugeValue.Subscribe(value => _gaugeView.Value = value).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }
}
