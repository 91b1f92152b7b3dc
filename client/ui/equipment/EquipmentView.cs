using Kelm.DataModel;
using Kelm.Parameter.UIParts;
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
public sealed class EquipmentStatusView : StatusTexts;

/// <summary>How much better it makes a King resist each attribute.</summary>
public sealed class EquipmentResistStatusView : ResistStatusTexts;
