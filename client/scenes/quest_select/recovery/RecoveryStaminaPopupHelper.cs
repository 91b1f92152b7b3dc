/*
 * Shows a notice without waiting for it, whichever value the flag has.
 */
using Kelm.Presentation;

namespace Kelm.Popup.RecoveryStamina;

/// <summary>Will sell stamina.</summary>
public static class RecoveryStaminaPopupHelper
{
    public static void ShowRecoveryStaminaPopup(bool isShowGlobalMenu) => UnfinishedScreen.ShowNoticeAsync().Forget();
}
