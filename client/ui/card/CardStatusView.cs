using Kelm.Battle.Parameter;

namespace Kelm.UIParts.Card;

/// <summary>A card's six main values, and its whole strength where there is room.</summary>
public sealed class CardStatusView : Component
{
    readonly RichLabel? _totalPowerText;
    readonly RichLabel _hpText = null!, _atkText = null!, _defText = null!, _mAtkText = null!, _mDefText = null!, _spdText = null!;

    public void UpdateView(BattleParameter parameter, uint total)
    {
        _totalPowerText?.Text = BattleParameterStrings.Status.Format(total);
        _hpText.Text = BattleParameterStrings.Status.Format(parameter.MaxHp);
        _atkText.Text = BattleParameterStrings.Status.Format(parameter.PhysicAttack);
        _defText.Text = BattleParameterStrings.Status.Format(parameter.PhysicDefense);
        _mAtkText.Text = BattleParameterStrings.Status.Format(parameter.MagicAttack);
        _mDefText.Text = BattleParameterStrings.Status.Format(parameter.MagicDefense);
        _spdText.Text = BattleParameterStrings.Status.Format(parameter.Speed);
    }
}
