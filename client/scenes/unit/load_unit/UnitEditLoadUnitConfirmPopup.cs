/*
 * Lets the player compare two total powers and answer with Cancel or Yes. The view model brings
 * both values and the stage information, and InitializeAsync passes them to two views of the same
 * kind, so both are shown against the same stage. It then adds the buttons.
 */
using Kelm.Scene.UnitEditPopup.View;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.UnitEditPopup;

[MasterStringHolder]
public static class UnitEditLoadUnitConfirmPopupStrings
{
    public static readonly MasterString PopupTitle = "確認";
}

public sealed record UnitEditLoadUnitConfirmPopupViewModel(uint BeforeTotalPower, uint AfterTotalPower, UnitEditPopupStageInfoViewModel StageInfo);

/// <summary>Asks once more, with the strength before and after.</summary>
public sealed class UnitEditLoadUnitConfirmPopup : YesNoPopupContentBase<UnitEditLoadUnitConfirmPopup, UnitEditLoadUnitConfirmPopupViewModel>
{
    readonly UnitEditPopupTotalPowerView _beforePowerView = null!, _afterPowerView = null!;

    public override async Task InitializeAsync(UnitEditLoadUnitConfirmPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(UnitEditLoadUnitConfirmPopupStrings.PopupTitle);
        _beforePowerView.UpdateView(viewModel.BeforeTotalPower, viewModel.StageInfo);
        _afterPowerView.UpdateView(viewModel.AfterTotalPower, viewModel.StageInfo);
        // Each button is awaited before the next, which keeps Cancel first. Only Yes is given
        // YesTaskId.
        await AddButtonAsync(PopupButtonData.Cancel);
        await AddButtonAsync(PopupButtonData.Yes, YesTaskId);
    }
}
