/*
 * Shows which bottles a trade has brought. The view model compares the counts taken before the
 * trade with those the player has now, so it must be made when the trade is done and the old
 * counts are still at hand. The popup then draws one entry for each bottle that rose.
 */
using Kelm.Core.UI.Popup;
using Kelm.Core.Utility;
using Kelm.Scene.TradePiece;
using Kelm.Sound;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Item;

namespace Kelm.Popup.TradePieceResult;

[MasterStringHolder]
public static class TradePieceResultPopupStrings
{
    public static readonly MasterString PopupTitle = "交換結果";
}

/// <param name="beforeViewModels">The bottles as they were before the trade.</param>
public sealed class TradePieceResultPopupViewModel(ExchangeTradePieceItemViewModel[] beforeViewModels)
{
    /// <summary>The bottles that have risen.</summary>
    public ExchangeTradePieceItemViewModel[] PieceItemViewModels { get; } = FindRisen(beforeViewModels);

    /// <summary>
    /// A bottle that is missing from the old list counts as 0. With 3 before and 5 now it is
    /// listed, and its Count is the total of 5, not the gain of 2; with 3 and 3 it is left out.
    /// </summary>
    static ExchangeTradePieceItemViewModel[] FindRisen(ExchangeTradePieceItemViewModel[] before)
    {
        var items = UserItemUseCaseFactory.Create();
        return
        [
            .. ItemMaster.Table.FindByItemType(ItemType.Bottle, withEnded: false).OrderBy(static item => item.Id)
                .Where(item => items.GetNumber(item) > (Array.Find(before, bottle => bottle.TargetItemMasterId == item.Id)?.Count ?? 0))
                .Select(item => new ExchangeTradePieceItemViewModel(items.GetOrDefault(item.Id)!, item, forceAddView: true)),
        ];
    }
}

/// <summary>What the pieces have become.</summary>
public sealed class TradePieceResultPopup : DefaultPopupContentBase<TradePieceResultPopup, TradePieceResultPopupViewModel>
{
    readonly ExchangeTradePieceItemView _pieceItemView = null!;
    readonly Transform _pieceItemViewContent = null!;

    public override async Task InitializeAsync(TradePieceResultPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(TradePieceResultPopupStrings.PopupTitle);
        await AddButtonAsync(PopupButtonData.Close);
        // This one is only the template for the pool; the clones are what is seen.
        _pieceItemView.Object.IsOn = false;
        var bottles = new OrderedComponentPool<ExchangeTradePieceItemView>(_pieceItemView, _pieceItemViewContent);
        foreach (var bottle in viewModel.PieceItemViewModels) await bottles.Get().InitializeAsync(bottle);
        SE.RewardReceive.Play();
    }
}
