/*
 * Writes a character's main values and resistances into labels, with no comparison, colour or
 * arrow. Both classes take the whole parameter object and format the numbers with
 * BattleParameterStrings.Status, so a change to that string reaches all twelve labels. They share
 * no state, and each can be updated alone.
 */
using Kelm.Battle.Parameter;
using Kelm.UIParts.Icon.AttributeIcon;

namespace Kelm.Parameter.UIParts;

/// <summary>The six main values, in plain texts.</summary>
public abstract class StatusTexts : Component
{
    readonly RichLabel _hpText = null!, _atkText = null!, _defText = null!, _mAtkText = null!, _mDefText = null!, _spdText = null!;

    public void UpdateView(IBattleParameter parameter)
    {
        _hpText.Text = BattleParameterStrings.Status.Format(parameter.MaxHp);
        _atkText.Text = BattleParameterStrings.Status.Format(parameter.PhysicAttack);
        _defText.Text = BattleParameterStrings.Status.Format(parameter.PhysicDefense);
        _mAtkText.Text = BattleParameterStrings.Status.Format(parameter.MagicAttack);
        _mDefText.Text = BattleParameterStrings.Status.Format(parameter.MagicDefense);
        _spdText.Text = BattleParameterStrings.Status.Format(parameter.Speed);
    }
}

/// <summary>The resistance against each attribute, in plain texts.</summary>
public abstract class ResistStatusTexts : Component
{
    /// <summary>From Red to Black.</summary>
    readonly AttributeIconView[] _attributeIconViews = null!;
    readonly RichLabel _resistRedText = null!, _resistBlueText = null!, _resistYellowText = null!;
    readonly RichLabel _resistGreenText = null!, _resistWhiteText = null!, _resistBlackText = null!;

    public void UpdateView(IBattleParameter parameter)
    {
        // The icon's place in the array picks its attribute: place 0 shows Red and place 2 shows
        // Red + 2. So the array has to follow the numeric order of BattleAttribute, and its length
        // sets how many icons are updated.
        for (var i = 0; i < _attributeIconViews.Length; i++) _attributeIconViews[i].UpdateView(BattleAttribute.Red + i);
        // The labels are bound by name, so the order of the icon array doesn't affect them.
        _resistRedText.Text = BattleParameterStrings.Status.Format(parameter.ResistRed);
        _resistBlueText.Text = BattleParameterStrings.Status.Format(parameter.ResistBlue);
        _resistYellowText.Text = BattleParameterStrings.Status.Format(parameter.ResistYellow);
        _resistGreenText.Text = BattleParameterStrings.Status.Format(parameter.ResistGreen);
        _resistWhiteText.Text = BattleParameterStrings.Status.Format(parameter.ResistWhite);
        _resistBlackText.Text = BattleParameterStrings.Status.Format(parameter.ResistBlack);
    }
}
