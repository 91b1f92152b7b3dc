/*
 * Ties the long hold of a button to the window that explains what the button stands for. Each
 * public method picks a window and passes a function to OnLongHold, so the window and its model
 * are made at each hold, not when the button is set up.
 */
using Kelm.Popup;
using Kelm.Scene.CardInfo;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Equipment;

namespace Kelm.Presentation.UIParts.Button;

/// <summary>
/// Whoever holds what a button stands for is told more of it. Ends with the button or when the result is disposed.
/// </summary>
public static class LongHoldInfoSetter
{
    public static IDisposable SetLongHoldCardInfo(ButtonView button, CardViewModel card) =>
        OnLongHold(button, () => CardInfoPresenter.ShowModuleAsync(new([card])));

    public static IDisposable SetLongHoldSkillInfo(ButtonView button, ISkillMaster master, uint level) =>
        OnLongHold(button, () => LongHoldInfoPopup.ShowAsync(new(master, level)));

    public static IDisposable SetLongHoldEquipmentInfo(ButtonView button, EquipmentViewModel equipment) =>
        OnLongHold(button, () => EquipmentLongHoldInfoPopup.ShowAsync(new(equipment)));

    /// <summary>
    /// Cards and equipment go to windows of their own, where showExtraButtonView has no effect; the
    /// other types share the general popup.
    /// </summary>
    public static IDisposable SetLongHoldItemInfo(ButtonView button, RewardData reward, ShowExtraButtonView showExtraButtonView) =>
        OnLongHold(button, () => reward.Type switch
        {
            RewardType.Card => CardInfoPresenter.ShowModuleAsync(new([CardMaster.GetOrDefault(reward.Id)])),
            RewardType.Equipment => EquipmentLongHoldInfoPopup.ShowAsync(new(new EquipmentViewModel(EquipmentMaster.Get(reward.Id)))),
            _ => LongHoldInfoPopup.ShowAsync(new(reward, showExtraButtonView)),
        });

    /// <summary>
    /// A second call on the same button adds to the first and does not replace it, so a reused
    /// button needs its former result disposed.
    /// </summary>
    static IDisposable OnLongHold(ButtonView button, Func<Task> show) =>
        button.OnLongHoldStart.TakeUntil(button.DestroyToken).Subscribe(_ => show());
}
