/*
 * Shows the traits of a drawn piece in one of two layouts, chosen by IsConfirm on the view model.
 * Between two draws it asks whether to go on and offers two buttons; after the last draw it only
 * reports the result and offers a close button. InitializeAsync fills the shared parts first and
 * then the texts and buttons of the one layout. The buttons carry LotteryTaskId numbers, which
 * DrawAsync in the presenter compares with the popup's answer.
 */
using Kelm.DataModel;
using Kelm.UIParts.Equipment;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.EquipmentTuneUp;

[MasterStringHolder]
public static class EquipmentLotteryResultPopupStrings
{
    public static readonly MasterString EndLotteryButtonText = "抽選を終了";
    public static readonly MasterString ReLotteryButtonText = "抽選を再開";
    public static readonly MasterString LotteryConfirmTitle = "特性抽選結果";
    public static readonly MasterString LotteryDecideTitle = "特性抽選完了";
    public static readonly MasterString LotteryResultMessage = "下記の特性が付与されました";
    /// <summary>
    /// {0} takes RemainLotteryCount, so the placeholder must stay in the text for the number to
    /// appear.
    /// </summary>
    public static readonly MasterString LotteryConfirmMessage = "続けて抽選を行いますか？（あと{0}回）";
    public static readonly MasterString LotteryDecideMessage = "特性の抽選が完了しました";
}

/// <summary>The traits that were drawn; between two draws also whether to go on. It answers a <see cref="LotteryTaskId"/>.</summary>
public sealed class EquipmentLotteryResultPopup : DefaultPopupContentBase<EquipmentLotteryResultPopup, EquipmentLotteryResultPopupViewModel>
{
    readonly EquipmentOptionStatusView _optionStatusView = null!;
    readonly EquipmentIconView _iconView = null!;
    readonly RichLabel _messageText = null!, _confirmMessage = null!;

    public override async Task InitializeAsync(EquipmentLotteryResultPopupViewModel viewModel)
    {
        _optionStatusView.UpdateView(viewModel.Data.OptionList);
        _iconView.UpdateView(viewModel.Data);
        // Set in both layouts, because the final one gives this label no text and has to hide it.
        _confirmMessage.Object.IsOn = viewModel.IsConfirm;
        if (!viewModel.IsConfirm)
        {
            PopupFrame.SetTitle(EquipmentLotteryResultPopupStrings.LotteryDecideTitle);
            _messageText.Text = EquipmentLotteryResultPopupStrings.LotteryDecideMessage;
            // Closing answers No as well, although the caller that shows the final layout doesn't
            // read the answer.
            await AddButtonAsync(PopupButtonData.Close, (int)LotteryTaskId.No);
            return;
        }
        PopupFrame.SetTitle(EquipmentLotteryResultPopupStrings.LotteryConfirmTitle);
        _messageText.Text = EquipmentLotteryResultPopupStrings.LotteryResultMessage;
        _confirmMessage.Text = EquipmentLotteryResultPopupStrings.LotteryConfirmMessage.Format(viewModel.RemainLotteryCount);
        _optionStatusView.PlayOptionAnimation(isRarity: true);
        // No ends the series in DrawAsync and Yes starts the next draw, so the numbers must stay
        // with their captions.
        await AddButtonAsync(PopupButtonData.Normal(EquipmentLotteryResultPopupStrings.EndLotteryButtonText), (int)LotteryTaskId.No);
        await AddButtonAsync(PopupButtonData.Decision(EquipmentLotteryResultPopupStrings.ReLotteryButtonText), (int)LotteryTaskId.Yes);
    }
}

/// <param name="isConfirm">More can be drawn.</param>
public sealed class EquipmentLotteryResultPopupViewModel(UserEquipmentDataModel data, bool isConfirm, uint remainLotteryCount)
{
    public UserEquipmentDataModel Data => data;
    public bool IsConfirm => isConfirm;
    public uint RemainLotteryCount => remainLotteryCount;
}
