using Kelm.Battle.Parameter;
using Kelm.DataModel;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Icon.RarityIcon;

namespace Kelm.UIParts.Equipment;

/// <summary>All that there is to know of a piece of equipment.</summary>
public sealed class EquipmentView : Component
{
    readonly EquipmentIconView _iconView = null!;
    readonly RarityIconView _rarityIconView = null!;
    readonly RichLabel _nameText = null!;
    readonly EquipmentOptionStatusView _optionStatusView = null!;
    readonly EquipmentStatusView _statusView = null!;
    readonly EquipmentResistStatusView _resistStatusView = null!;

    public void UpdateView(UserEquipmentDataModel data) => UpdateView(new EquipmentViewModel(data));

    public void UpdateView(EquipmentViewModel viewModel)
    {
        _rarityIconView.UpdateView(viewModel.Master.Rarity, isOption: false);
        _nameText.Text = viewModel.Data?.DisplayName ?? viewModel.Master.Name;
        _optionStatusView.UpdateView(viewModel.OptionList);
        _statusView.UpdateView(viewModel.Parameter);
        _resistStatusView.UpdateView(viewModel.Parameter);
        if (viewModel.Data != null) _iconView.UpdateView(viewModel.Data);
        else _iconView.UpdateView(viewModel.Master);
    }

    /// <summary>The traits appear. The rarest ones do so in a way of their own if wanted.</summary>
    public void PlayOptionAnimation(bool isRarity) => _optionStatusView.PlayOptionAnimation(isRarity);
}

/// <summary>The six main values that a piece adds.</summary>
public sealed class EquipmentStatusView : Component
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

/// <summary>How much better it makes a King resist each attribute.</summary>
public sealed class EquipmentResistStatusView : Component
{
    /// <summary>In the order of the attributes.</summary>
    readonly AttributeIconView[] _attributeIconViews = null!;
    readonly RichLabel _resistRedText = null!, _resistBlueText = null!, _resistYellowText = null!;
    readonly RichLabel _resistGreenText = null!, _resistWhiteText = null!, _resistBlackText = null!;

    public void UpdateView(IBattleParameter parameter)
    {
        for (var i = 0; i < _attributeIconViews.Length; i++) _attributeIconViews[i].UpdateView((BattleAttribute)(i + 1));
        _resistRedText.Text = BattleParameterStrings.Status.Format(parameter.ResistRed);
        _resistBlueText.Text = BattleParameterStrings.Status.Format(parameter.ResistBlue);
        _resistYellowText.Text = BattleParameterStrings.Status.Format(parameter.ResistYellow);
        _resistGreenText.Text = BattleParameterStrings.Status.Format(parameter.ResistGreen);
        _resistWhiteText.Text = BattleParameterStrings.Status.Format(parameter.ResistWhite);
        _resistBlackText.Text = BattleParameterStrings.Status.Format(parameter.ResistBlack);
    }
}
