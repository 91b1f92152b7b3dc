/*
 * Runs the present box popup with its two lists, waiting presents and received ones, of which one
 * is in view at a time. PresentBoxPopupLogic holds the state: the shown type, the sort order, the
 * filter and the lists as fetched. The popup turns presses into calls to it and then redraws
 * through UpdateListAsync. The type button takes a longer way: it toggles ShowType, and that
 * change calls ChangeListAsync. Fetched lists are kept, so sorting and filtering need no new
 * request until ReceiveAsync drops them.
 */
using Kelm.Popup.SortFilter;
using Kelm.Scene.RewardReceived;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Vintrel.Input;

namespace Kelm.Popup.PresentBox;

[MasterStringHolder]
public static class PresentBoxStrings
{
    public static readonly MasterString ErrorTitle = "受け取り失敗";
    /// <summary>
    /// For the case that nothing at all was received; ErrorMaxItemAny is for when some rewards did
    /// come through.
    /// </summary>
    public static readonly MasterString ErrorMaxItemAll = "アイテムがいっぱいで受け取れませんでした。";
    public static readonly MasterString ErrorMaxItemAny = "一部アイテムが受け取れませんでした。";
    /// <summary>
    /// Reads like ErrorMaxItemAny but has another reason: some presents had expired.
    /// </summary>
    public static readonly MasterString ErrorExpired = "一部アイテムが受け取れませんでした。";
    public static readonly MasterString PopupTitle = "プレゼントボックス";
    public static readonly MasterString ButtonTextReceiveAll = "一括受取";
    /// <summary>
    /// The type button names the list that a press leads to, so this text shows beside the waiting
    /// presents.
    /// </summary>
    public static readonly MasterString TypeButtonTextLog = "受取履歴";
    public static readonly MasterString TypeButtonTextReward = "プレゼントボックス";
    public static readonly MasterString ReceivedTimeText = "{0:yyyy/MM/dd}";
    public static readonly MasterString LimitTimeText = "期限：{0:yyyy/MM/dd}";
    public static readonly MasterString CreateTimeText = "{0:yyyy/MM/dd}";
    public static readonly MasterString ConfirmFilterResetTitle = "フィルタ解除";
    public static readonly MasterString ConfirmFilterResetDescription = "フィルタを解除して\n全てのプレゼントを表示します";
    public static readonly MasterString Empty = "いまは、届いているプレゼントがありません";
    public static readonly MasterString EmptyHistory = "受け取ったプレゼントは、まだありません";
    public static readonly MasterString EmptyFiltered = "条件に合うプレゼントがありません";
}

/// <summary>Whatever was sent to the player waits here until he takes it.</summary>
public sealed class PresentBoxPopup : DefaultPopupContentBase<PresentBoxPopup, Unit>
{
    readonly PresentBoxPopupListView _listView = null!;
    readonly PresentBoxPopupHistoryListView _historyListView = null!;
    readonly ButtonView _typeButton = null!, _filterButton = null!, _filterResetButton = null!, _orderButton = null!;
    readonly RichLabel _typeButtonText = null!, _emptyText = null!, _emptyHistoryText = null!;
    readonly Image _orderImage = null!;
    [Live] PresentBoxPopupLogic _logic = null!;
    [Live] ButtonView _receiveAllButton = null!;

    public override async Task InitializeAsync(Unit _)
    {
        _logic = new();
        PopupFrame.SetTitle(PresentBoxStrings.PopupTitle);
        _listView.Initialize(_logic.ListViewModel);
        _historyListView.Initialize(Unit.Default);
        // Both lists stay off until the first UpdateListAsync has its data and turns one on.
        _listView.Object.IsOn = _historyListView.Object.IsOn = false;
        _typeButton.OnClick(SE.Toggle).Subscribe(_ => _logic.ToggleShowType()).RegisterTo(DestroyToken);
        _logic.ListViewModel.OnSelect.Subscribe(ReceiveAsync).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Close);
        _receiveAllButton = (await AddButtonAsync(PopupButtonData.Decision(PresentBoxStrings.ButtonTextReceiveAll), ButtonTaskIdOverride)).ButtonView;
        _receiveAllButton.OnClick(SE.OK).Subscribe(_ => ReceiveAsync(null)).RegisterTo(DestroyToken);
        _logic.ShowType.Changes.Subscribe(ChangeListAsync).RegisterTo(DestroyToken);
        _logic.SortOrderType.Subscribe(ShowOrder).RegisterTo(DestroyToken);
        _filterButton.OnClick().Subscribe(_ => FilterAsync()).RegisterTo(DestroyToken);
        await UpdateListAsync(ShowType.Top);
        _filterResetButton.OnClick().Subscribe(_ => ResetFilterAsync()).RegisterTo(DestroyToken);
        _orderButton.OnClick(SE.Toggle).Subscribe(_ =>
        {
            _logic.ToggleSortOrder();
            return UpdateListAsync(_logic.ShowType.Value);
        }).RegisterTo(DestroyToken);
    }

    void ShowOrder(Core.SortFilter.SortOrderType order) =>
        _orderImage.Transform.LocalScale = new(order == Core.SortFilter.SortOrderType.Descend ? -1 : 1, 1, 1);

    /// <summary>A history that the server refuses leaves the presents there, and the button asks for it again.</summary>
    async Task ChangeListAsync(ShowType type)
    {
        // ShowType has changed before the list is there. When the history is refused, toggling
        // back raises a second change, which draws the presents again. A failure with Top isn't
        // caught here, so the two can't toggle each other without end.
        try { await UpdateListAsync(type); }
        catch (OperationCanceledException) when (this && type == ShowType.History) { _logic.ToggleShowType(); }
    }

    async Task UpdateListAsync(ShowType type)
    {
        // Blocks input until the method is left, by an exception too.
        using var _ = InputBlockController.BlockWithUsing();
        var isFiltered = !_logic.IsDefaultFilter();
        _emptyText.Text = isFiltered ? PresentBoxStrings.EmptyFiltered : PresentBoxStrings.Empty;
        _emptyHistoryText.Text = isFiltered ? PresentBoxStrings.EmptyFiltered : PresentBoxStrings.EmptyHistory;
        if (type == ShowType.Top)
        {
            var presents = await _logic.GetPresentRewardListAsync();
            // Counts what the filter lets through: if it hides all of 5 presents, the button is
            // off, as ReceiveAsync would find nothing to send.
            _receiveAllButton.Interactable = presents.Length > 0;
            _typeButtonText.Text = PresentBoxStrings.TypeButtonTextLog;
            _listView.SetList(presents);
        }
        else
        {
            var logs = await _logic.GetPresentLogListAsync();
            _receiveAllButton.Interactable = false;
            _typeButtonText.Text = PresentBoxStrings.TypeButtonTextReward;
            _historyListView.SetList(logs);
        }
        // Switched after the request, so a failed one leaves the old list in view.
        _listView.Object.IsOn = type == ShowType.Top;
        _historyListView.Object.IsOn = type == ShowType.History;
        _filterResetButton.Object.IsOn = isFiltered;
        _filterButton.SetSelected(isFiltered);
    }

    async Task ReceiveAsync(PresentReward? present)
    {
        // At most 100 go at once: of 130 shown presents that all fit, 30 are left for another
        // press.
        var rewards = await _logic.ReceiveAsync(present);
        if (rewards.RewardResults is { Length: > 0 }) RewardReceivedPresenter.ShowModuleAsync(new(rewards)).Forget();
        // Both kept lists are out of date now; without this, the next line would show the received
        // presents again.
        _logic.ResetList();
        await UpdateListAsync(ShowType.Top);
    }

    async Task FilterAsync()
    {
        // Null leaves the filter and the list as they are.
        if (await PresentBoxFilterPopup.ShowAsync(Unit.Default) is not { } model) return;
        _logic.UpdateFilter(model);
        await UpdateListAsync(_logic.ShowType.Value);
    }

    async Task ResetFilterAsync()
    {
        if (!await CommonPopup.ShowConfirmAsync(PresentBoxStrings.ConfirmFilterResetTitle, PresentBoxStrings.ConfirmFilterResetDescription)) return;
        // The sort order is part of the filter, so it is set anew as well.
        _logic.ResetFilter();
        await UpdateListAsync(_logic.ShowType.Value);
    }
}
