/*
 * Shows one piece of equipment in full, in a popup whose one added button closes it. The popup
 * hands the wrapped EquipmentViewModel to an EquipmentView.
 */
using Kelm.UIParts.Equipment;
using Kelm.UIParts.Popup;

namespace Kelm.Popup;

[MasterStringHolder]
public static class EquipmentLongHoldInfoPopupStrings
{
    public static readonly MasterString PopupTitle = "アーティファクト情報";
}

/// <summary>All that a piece of equipment brings.</summary>
public sealed class EquipmentLongHoldInfoPopup : DefaultPopupContentBase<EquipmentLongHoldInfoPopup, EquipmentLongHoldInfoViewModel>
{
    readonly EquipmentView _view = null!;

    /// <summary>Says that the values are those of the grown piece.</summary>
    readonly RichLabel _maxParameterText = null!;

    public override async Task InitializeAsync(EquipmentLongHoldInfoViewModel viewModel)
    {
        PopupFrame.SetTitle(EquipmentLongHoldInfoPopupStrings.PopupTitle);
        _view.UpdateView(viewModel.Data);
        // IsDemo is true for a model built from a master, whose values come from GetMaxParameter.
        // For the player's own piece the note goes off.
        _maxParameterText.Object.IsOn = viewModel.Data.IsDemo;
        await AddButtonAsync(PopupButtonData.Close);
    }
}

public sealed record EquipmentLongHoldInfoViewModel(EquipmentViewModel Data);
