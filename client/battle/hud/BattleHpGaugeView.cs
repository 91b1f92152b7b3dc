/*
 * Fills a character's gauge and keeps it current until it is destroyed. The first Initialize takes
 * the view model apart and hands plain values to the second, which does not need a view model. The
 * parts other than the HP gauge are optional and are tested before use.
 */
using Kelm.UIParts.Gauge;
using Kelm.UIParts.Icon.AttributeIcon;

namespace Kelm.Scene.Battle.View;

/// <summary>What can be told of an enemy at a glance: HP, attribute, states, and the triggers of a boss.</summary>
public sealed class BattleHpGaugeView : Component
{
    const int MaxBuffIcons = 4;

    readonly RectGaugeView _hpGauge = null!;
    readonly RichLabel? _currentHp, _maxHp;
    readonly AttributeIconView? _attributeIconView;
    readonly BattleBuffIconListView? _buffIconListView;
    readonly BattleTriggerGaugeView? _triggerSkillGauge, _triggerDebuffGauge;

    public void Initialize(IBattleCharacterViewModel viewModel)
    {
        var status = viewModel.Model.Status;
        // The cast demands a view model derived from BattleCharacterViewModelBase; any other
        // throws here.
        Initialize(status.MaxHp, ((BattleCharacterViewModelBase)viewModel).Hp, status.Attribute);
        var enemy = viewModel.Model as BattleEnemyModel;
        _buffIconListView.OrNull()?.Initialize(status, MaxBuffIcons);
        // The trigger gauges get null if the model is not an enemy.
        _triggerSkillGauge.OrNull()?.Initialize(enemy?.TriggerSpecialSkill);
        _triggerDebuffGauge.OrNull()?.Initialize(enemy?.TriggerWeakness);
    }

    public void Initialize(int maxHpValue, Observable<int> hpValue, Observable<BattleAttribute> attribute)
    {
        if (_attributeIconView) attribute.Subscribe(_attributeIconView.UpdateView).RegisterTo(DestroyToken);
        if (_maxHp) _maxHp.Text = Write(maxHpValue);
        if (_currentHp) hpValue.Subscribe(hp => _currentHp.Text = Write(hp)).RegisterTo(DestroyToken);
        // The range is the maximum HP itself, not 1, so 300 HP are passed on as 300.
        _hpGauge.Initialize(maxHpValue);
        _hpGauge.SetImmediateValue(maxHpValue);
        hpValue.Subscribe(hp => _hpGauge.Value = hp).RegisterTo(DestroyToken);

        static string Write(int hp) => string.Format(BattleParameterStrings.Status, hp);
    }
}
