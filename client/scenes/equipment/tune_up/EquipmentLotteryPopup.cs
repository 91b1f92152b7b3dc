/*
 * Asks how many times the traits of a piece are to be drawn and works out the price. The item
 * model holds the number of draws, and its view changes it with four buttons; each change runs
 * through SelectCount to the popup, which updates the price, the yes button and the tabs. The tab
 * decides whether a request covers one draw or all of them. The view model reads the money and the
 * campaign and offers the result as ConsumeItems, from which the caller builds its request.
 */
using Kelm.Core;
using Kelm.UIParts.Button;
using Kelm.UIParts.Campaign;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UseCase.Item;
using Kelm.UseCase.UserStatus;

namespace Kelm.Scene.EquipmentTuneUp;

[MasterStringHolder]
public static class EquipmentLotteryPopupStrings
{
    public static readonly MasterString Title = "抽選確認";
    public static readonly MasterString Message = "全ての特性を付け替えます。よろしいですか？";
    public static readonly MasterString UserMoneyText = "/ {0:#,##0}";
    public static readonly MasterString NotEnoughMoney = "<color=#da2963>{0:#,##0}";
    public static readonly MasterString EnoughMoney = "<color=#1b1212>{0:#,##0}";
    public static readonly MasterString EnoughMoneyWithCampaign = "<color=#2fc162>{0:#,##0}";
    public static readonly MasterString ItemNameLabel = "｜{0}";
    public static readonly MasterString SelectCountText = "{0:#,##0}";
    public static readonly MasterString HavingCountText = "{0:#,##0}";
}

/// <summary>How often all traits of a piece are drawn anew, and what that costs. It answers a <see cref="LotteryTaskId"/>.</summary>
public sealed class EquipmentLotteryPopup : DefaultPopupContentBase<EquipmentLotteryPopup, EquipmentLotteryPopupViewModel>
{
    readonly RichLabel _messageText = null!, _userMoneyText = null!, _consumeMoneyText = null!;
    readonly EquipmentLotteryPopupItemView _itemView = null!;

    /// <summary>After each draw the player is asked; or all are drawn at once.</summary>
    readonly TabButtonListView _tabButtonListView = null!;

    public override async Task InitializeAsync(EquipmentLotteryPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(EquipmentLotteryPopupStrings.Title);
        _messageText.Text = EquipmentLotteryPopupStrings.Message;
        _itemView.UpdateData(viewModel.ItemModel);
        _userMoneyText.Text = EquipmentLotteryPopupStrings.UserMoneyText.Format(UserStatusStrings.Money.Format(viewModel.UserMoney));
        // Tab 0 asks after each draw, tab 1 draws all at once.
        _tabButtonListView.TabIndex.Subscribe(viewModel.SetLotteryConfirmPattern).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Cancel, (int)LotteryTaskId.No);
        var ok = await AddButtonAsync(PopupButtonData.Yes, (int)LotteryTaskId.Yes);
        // Subscribed after the yes button exists, since the handler switches it. The price is
        // worked out anew at each change of the count.
        viewModel.ItemModel.SelectCount.Subscribe(count =>
        {
            // The count can't fall below 1 by the buttons, so a player who can't pay even one draw
            // finds the button disabled.
            ok.ButtonView.Interactable = count != 0 && viewModel.IsEnoughMoney;
            var format = !viewModel.IsEnoughMoney ? EquipmentLotteryPopupStrings.NotEnoughMoney
                : viewModel.HasCampaign ? EquipmentLotteryPopupStrings.EnoughMoneyWithCampaign
                : EquipmentLotteryPopupStrings.EnoughMoney;
            _consumeMoneyText.Text = format.Format(viewModel.ConsumeMoney);
            // Drawing all at once makes a difference only from two draws on.
            _tabButtonListView.ToggleEnabled(1, count > 1);
            // Back to the first tab when the second is disabled. Through the subscription above
            // this also sets the view model to single draws.
            if (count <= 1) _tabButtonListView.TabIndex.Set(0);
            _tabButtonListView.UpdateButtonView();
        }).RegisterTo(DestroyToken);
    }
}

public sealed class EquipmentLotteryPopupViewModel
{
    readonly CampaignModel _campaignModel = new(CampaignCategory.EquipmentMoney);
    readonly ReactiveUserStatusModel _userStatus = UserStatusUseCaseFactory.Create().Get();
    /// <summary>
    /// Starts as true to agree with the first tab.
    /// </summary>
    bool _isEveryConfirmLottery = true;

    /// <param name="consumeItem">The lot for one draw.</param>
    public EquipmentLotteryPopupViewModel(ConsumeItem consumeItem)
    {
        // If the player has no entry for the item, a new one with its id stands in, so that icon
        // and name can still be shown.
        var item = UserItemUseCaseFactory.Create().GetOrDefault(consumeItem.ItemMasterId) ?? new() { ItemMasterId = consumeItem.ItemMasterId };
        // A price of 0 would divide by zero, so the money then sets no limit. Otherwise the
        // division rounds down: 2500 at 800 a draw pays for 3.
        ItemModel = new(item, ConsumeMoneyBase == 0 ? uint.MaxValue : UserMoney / ConsumeMoneyBase);
    }

    public EquipmentLotteryPopupItemModel ItemModel { get; }
    /// <summary>
    /// Despite its name, the price of one draw before the campaign's rate is applied.
    /// </summary>
    public uint MoneyPerExp => CommonValueType.EquipmentLotteryCost.GetUInt(0);
    public float DecreaseConsumeMoney => _campaignModel.GetMoneyRate(TrainingTargetType.Lottery);
    public bool HasCampaign => _campaignModel.HasLotteryCampaign;

    /// <summary>For one draw.</summary>
    public uint ConsumeMoneyBase => CampaignModel.Apply(DecreaseConsumeMoney, MoneyPerExp);
    /// <summary>
    /// Three draws at 800 come to 2400.
    /// </summary>
    public uint ConsumeMoney => LotteryCount * ConsumeMoneyBase;
    public uint UserMoney => _userStatus.Money.Value;
    /// <summary>
    /// Money that is just enough counts as enough.
    /// </summary>
    public bool IsEnoughMoney => UserMoney >= ConsumeMoney;
    public uint LotteryCount => ItemModel.SelectCount.Value;

    /// <summary>For the next request: one draw, or all that are left.</summary>
    public ConsumeItem[] ConsumeItems =>
    [
        new() { ItemMasterId = ItemModel.RewardData.RewardId, Number = _isEveryConfirmLottery ? 1 : LotteryCount },
        new() { ItemMasterId = (uint)ItemId.Money, Number = _isEveryConfirmLottery ? ConsumeMoneyBase : ConsumeMoney },
    ];

    /// <summary>
    /// Any index but 0 makes ConsumeItems cover all draws: with 3 draws at 800, 3 items and 2400
    /// instead of 1 and 800.
    /// </summary>
    public void SetLotteryConfirmPattern(int index) => _isEveryConfirmLottery = index == 0;
}

/// <param name="payableCount">How many draws the player's money pays for.</param>
public sealed class EquipmentLotteryPopupItemModel(UserItem item, uint payableCount)
{
    /// <summary>
    /// The scarcer of items and money sets the limit: 7 items and money for 3 draws give 3. It is 0
    /// if either allows none.
    /// </summary>
    readonly uint _maxCount = Math.Min(item.Number, payableCount);

    public RewardData RewardData { get; } = item.ToRewardData();
    public uint ItemNumber => item.Number;
    /// <summary>
    /// Begins at 1 even where the limit is 0, so that the popup can show the price of a draw that
    /// the player can't pay.
    /// </summary>
    public ReactiveValue<uint> SelectCount { get; } = new(1);
    /// <summary>
    /// Not a test for equality, because with a limit of 0 the count of 1 already lies above it.
    /// </summary>
    public bool IsMax => SelectCount.Value >= _maxCount;

    /// <summary>
    /// Doesn't check the limit itself; the item view switches the plus button off once IsMax is
    /// true.
    /// </summary>
    public void AddSelectCount(uint count) => SelectCount.Set(SelectCount.Value + count);
    /// <summary>
    /// The count is unsigned, so a caller must not take off more than there is. The item view sees
    /// to this by switching the minus button off at 1.
    /// </summary>
    public void RemoveSelectCount(uint count) => SelectCount.Set(SelectCount.Value - count);
    public void MinSelectCount() => SelectCount.Set(1);
    /// <summary>
    /// Keeps to the lowest count of 1 when the limit is 0.
    /// </summary>
    public void MaxSelectCount() => SelectCount.Set(Math.Max(_maxCount, 1));
}

/// <summary>The number of draws with its buttons.</summary>
public sealed class EquipmentLotteryPopupItemView : Component
{
    readonly RewardIconView _infoView = null!;
    readonly ButtonView _plusButton = null!, _minusButton = null!, _maxButton = null!, _minButton = null!;
    readonly RichLabel _itemNameText = null!, _selectCountText = null!, _havingCountText = null!;

    public void UpdateData(EquipmentLotteryPopupItemModel data)
    {
        _infoView.UpdateView(data.RewardData);
        _itemNameText.Text = EquipmentLotteryPopupStrings.ItemNameLabel.Format(data.RewardData.GetNameWithoutNum());
        _havingCountText.Text = EquipmentLotteryPopupStrings.HavingCountText.Format(data.ItemNumber);
        // Every button only changes the count, and this one handler brings the text and all four
        // buttons in line with it.
        data.SelectCount.Subscribe(count =>
        {
            _selectCountText.Text = EquipmentLotteryPopupStrings.SelectCountText.Format(count);
            _plusButton.Interactable = _maxButton.Interactable = !data.IsMax;
            _minusButton.Interactable = _minButton.Interactable = count > 1;
        }).RegisterTo(DestroyToken);
        // A long hold repeats the step, so each repeat goes through SelectCount and can switch the
        // button off at the limit.
        _plusButton.OnLongHoldRepeatAndClick.Subscribe(_ => data.AddSelectCount(1)).RegisterTo(DestroyToken);
        _minusButton.OnLongHoldRepeatAndClick.Subscribe(_ => data.RemoveSelectCount(1)).RegisterTo(DestroyToken);
        _minButton.OnClick().Subscribe(_ => data.MinSelectCount()).RegisterTo(DestroyToken);
        _maxButton.OnClick().Subscribe(_ => data.MaxSelectCount()).RegisterTo(DestroyToken);
    }
}
