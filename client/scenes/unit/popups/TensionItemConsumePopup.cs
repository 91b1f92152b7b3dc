/*
 * Asks whether to use up one item and shows its name, its picture and how many the player owns.
 * The popup itself consumes nothing: Yes only closes it with YesTaskId, and the caller has to act
 * on that.
 */
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UseCase.Item;

namespace Kelm.Popup.TensionItemConsume;

[MasterStringHolder]
public static class TensionItemConsumePopupStrings
{
    public static readonly MasterString PopupTitle = "確認";
    public static readonly MasterString DescriptionText = "{0}を1個消費してテンションをあげます";
    /// <summary>
    /// Groups the thousands, so 1234 reads 1,234, and 0 still shows as 0.
    /// </summary>
    public static readonly MasterString OwnNumText = "{0:#,##0}";
}

public sealed class TensionItemConsumePopupViewModel(ItemMaster item)
{
    public string Name => item.Name;
    /// <summary>
    /// Counted once, when the view model is built, so build a new one for each question or the
    /// number may be out of date.
    /// </summary>
    public uint OwnNum { get; } = UserItemUseCaseFactory.Create().GetNumber(item.Id);
    public RewardData Picture { get; } = item.ToRewardData(1);
}

/// <summary>The last question before a battle takes one of the gifts that lift the Kings' tension.</summary>
public sealed class TensionItemConsumePopup : YesNoPopupContentBase<TensionItemConsumePopup, TensionItemConsumePopupViewModel>
{
    readonly RichLabel _confirmText = null!, _ownNumText = null!;
    readonly RewardIconView _rewardIconView = null!;

    public override async Task InitializeAsync(TensionItemConsumePopupViewModel viewModel)
    {
        PopupFrame.SetTitle(TensionItemConsumePopupStrings.PopupTitle);
        _confirmText.Text = TensionItemConsumePopupStrings.DescriptionText.Format(viewModel.Name);
        _ownNumText.Text = TensionItemConsumePopupStrings.OwnNumText.Format(viewModel.OwnNum);
        _rewardIconView.UpdateView(viewModel.Picture);
        await AddButtonAsync(PopupButtonData.Cancel);
        await AddButtonAsync(PopupButtonData.Yes, YesTaskId);
    }
}
