/*
 * Asks whether a lost battle should be continued for the cost in RecoveryInfo. The popup charges
 * nothing: InitializeAsync compares the cost with what the user owns and gives the yes button a
 * matching result, which HandleResultAsync returns to the caller.
 */
using Kelm.Core.UI.Popup;
using Kelm.UIParts.Currency;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Recovery;
using Kelm.UseCase.UserStatus;

namespace Kelm.Scene.Battle.Popup;

[MasterStringHolder]
public static class BattleContinuePopupStrings
{
    public static readonly MasterString PopupTitle = "撤退確認";
    public static readonly MasterString ConfirmMassage = "クリスタルを{0:#,##0}個消費してコンティニューしますか？";
    public static readonly MasterString SpecifiedCommercialText =
        "対価の支払い時期・方法　：　購入時。所持クリスタルによるお支払い\n　　　　　　　提供時期　：　即時　<color=#da2963>※購入後のキャンセル解除はできません</color>";
}

/// <summary>A lost battle can go on for crystals.</summary>
public sealed class BattleContinuePopup : DefaultPopupContentBase<BattleContinuePopup, BattleContinuePopupViewModel, BattleContinuePopup.ResultType>
{
    readonly RichLabel _confirmText = null!;
    readonly CurrencyConsumeView _currencyView = null!;
    readonly SceneObject _noEnoughView = null!;
    readonly RichLabel _specifiedCommercialText = null!;

    /// <summary>
    /// The values are used as task ids and cast back when the popup closes, so each needs its own
    /// number.
    /// </summary>
    public enum ResultType { Cancel = -1, Continue = 1, OpenShop = 2 }

    public override async Task InitializeAsync(BattleContinuePopupViewModel viewModel)
    {
        var offer = viewModel.RecoveryInfo;
        PopupFrame.SetTitle(BattleContinuePopupStrings.PopupTitle);
        _confirmText.Text = string.Format(BattleContinuePopupStrings.ConfirmMassage, offer.Cost);
        // Comes before the reads of IsEnough below, which depend on the cost and the status passed
        // here.
        _currencyView.UpdateView(viewModel.ReactiveUserStatusModel, offer.CostType, (int)offer.Cost);
        _specifiedCommercialText.Text = BattleContinuePopupStrings.SpecifiedCommercialText;
        _noEnoughView.IsOn = !_currencyView.IsEnough;
        await AddButtonAsync(PopupButtonData.Cancel, (int)ResultType.Cancel);
        // The same button means continuing or going to the shop. Which one is settled when the
        // popup opens, and a later change of the balance doesn't alter it.
        await AddButtonAsync(PopupButtonData.Yes, (int)(_currencyView.IsEnough ? ResultType.Continue : ResultType.OpenShop));
    }

    public override Task<ResultType> HandleResultAsync(int closeTaskId) => Task.FromResult((ResultType)closeTaskId);
}

public sealed class BattleContinuePopupViewModel(RecoveryInfo recoveryInfo)
{
    public RecoveryInfo RecoveryInfo => recoveryInfo;
    public ReactiveUserStatusModel ReactiveUserStatusModel { get; } = UserStatusUseCaseFactory.Create().Get();
}
