using Kelm.Presentation;
using Kelm.UIParts.Equipment;

namespace Kelm.Popup;

/// <summary>All that a piece of equipment brings.</summary>
public static class EquipmentLongHoldInfoPopup
{
    public static Task ShowAsync(EquipmentLongHoldInfoViewModel viewModel) => UnfinishedScreen.ShowNoticeAsync();
}

public sealed record EquipmentLongHoldInfoViewModel(EquipmentViewModel Data);
