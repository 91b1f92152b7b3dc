using Kelm.UIParts.Gauge;

namespace Kelm.Scene.Battle.View;

/// <summary>The gauge of the ultimate skills, which all Kings fill together. Where nobody has one, a line says so.</summary>
public sealed class BattleUltGaugeView : Component
{
    readonly GaugeViewBase _gaugeView = null!;
    readonly SceneObject _filling = null!, _nobody = null!;

    public Task InitializeAsync(BattleSceneViewModel viewModel)
    {
        _gaugeView.Initialize(BattleConstants.MaxUltGauge);
        viewModel.UltGaugeValue.Subscribe(value => _gaugeView.Value = value).RegisterTo(DestroyToken);
        var kings = viewModel.CharacterViewModelManager.Kings;
        kings.Added.Merge(kings.Removed).Subscribe(_ => Refresh()).RegisterTo(DestroyToken);
        Refresh();
        return Task.CompletedTask;

        void Refresh()
        {
            _filling.IsOn = kings.Any(static king => king.KingModel.EnableUltimateSkills.Length > 0);
            _nobody.IsOn = !_filling.IsOn;
        }
    }
}
