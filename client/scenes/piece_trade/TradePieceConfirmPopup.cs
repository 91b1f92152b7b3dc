/*
 * Lists the chosen pieces and the bottles they would yield, and asks whether to trade them. The
 * view model copies both selections from the scene when it is made, and the popup builds its rows
 * from those copies. The popup trades nothing: it returns the chosen pieces to its caller, or null
 * when the player cancels.
 */
using Kelm.Core.UI.Popup;
using Kelm.Core.Utility;
using Kelm.Scene.TradePiece;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.TradePieceConfirm;

[MasterStringHolder]
public static class TradePieceConfirmPopupStrings
{
    public static readonly MasterString PopupTitle = "交換確認";
    public static readonly MasterString TradeButton = "交換する";
}

public sealed class TradePieceConfirmPopupViewModel(TradePieceSceneViewModel scene)
{
    /// <summary>
    /// The array is fixed at creation, so what is returned is just what the player saw, even if the
    /// selection in the scene changes later.
    /// </summary>
    public TradePieceListItemViewModel[] ItemViewModels { get; } = [.. scene.DataList.Value.Where(static item => item.IsSelected)];

    /// <summary>The bottles that rise.</summary>
    public ExchangeTradePieceItemViewModel[] PieceItemViewModels { get; } = [.. scene.PieceItemViewModels.Where(static bottle => bottle.AddCount.Value > 0)];
    /// <summary>
    /// A single piece above rarity R is enough to bring up the caution; R itself does not.
    /// </summary>
    public bool ContainsHighRarity => ItemViewModels.Any(static item => item.CardMaster.Rarity > CardRarity.R);
}

/// <summary>Asks before pieces are melted. Answers them, or null.</summary>
public sealed class TradePieceConfirmPopup : DefaultPopupContentBase<TradePieceConfirmPopup, TradePieceConfirmPopupViewModel, TradePieceListItemViewModel[]?>
{
    const int TradeTaskId = 1;

    readonly TradePieceListItemView _listItemView = null!;
    readonly ExchangeTradePieceItemView _pieceItemView = null!;
    readonly Transform _listItemViewContent = null!, _pieceItemViewContent = null!;
    readonly SceneObject _cautionText = null!;
    [Live] TradePieceConfirmPopupViewModel _viewModel = null!;

    public override async Task InitializeAsync(TradePieceConfirmPopupViewModel viewModel)
    {
        _viewModel = viewModel;
        PopupFrame.SetTitle(TradePieceConfirmPopupStrings.PopupTitle);
        await AddButtonAsync(PopupButtonData.Cancel);
        // The explicit id is what sets this button apart from Cancel, which is added without one.
        await AddButtonAsync(PopupButtonData.Decision(TradePieceConfirmPopupStrings.TradeButton), TradeTaskId);

        // These two views are only templates for the pools, so they are hidden before any rows are
        // made from them.
        _pieceItemView.Object.IsOn = _listItemView.Object.IsOn = false;
        var bottles = new OrderedComponentPool<ExchangeTradePieceItemView>(_pieceItemView, _pieceItemViewContent);
        // Rows are initialised one after another, so they keep the order of the scene's lists.
        foreach (var bottle in viewModel.PieceItemViewModels) await bottles.Get().InitializeAsync(bottle);
        var pieces = new OrderedComponentPool<TradePieceListItemView>(_listItemView, _listItemViewContent);
        foreach (var item in viewModel.ItemViewModels) await pieces.Get().InitializeAsync(item);
        _cautionText.IsOn = viewModel.ContainsHighRarity;
    }

    /// <summary>
    /// The default id answers null; the trade button's id answers the pieces copied at the start.
    /// </summary>
    public override Task<TradePieceListItemViewModel[]?> HandleResultAsync(int closeTaskId) =>
        Task.FromResult(closeTaskId == ButtonTaskIdDefault ? null : _viewModel.ItemViewModels);
}
