/*
 * Checks the view models of the piece trade screen against a small rule set and a logged-in
 * player's stored items. The constructor loads the rules, logs in and writes the stock, and the
 * tests then build a TradePieceSceneViewModel from what is stored. The confirm popup's model reads
 * the choice from that scene model, while the result popup's model gets only the earlier bottle
 * list and compares it with the present stock.
 */
using Kelm.Popup.TradePieceConfirm;
using Kelm.Popup.TradePieceResult;
using Kelm.Repository;
using Kelm.Scene.TradePiece;
using Kelm.UseCase;
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>
/// Of the piece of card 101 (SSR) the player has 20, and its board wants 2; of 102 (R) 10, and its board is complete; of 201 (ASR) 1,
/// and its board wants 2. A piece of SSR gives ten bottles, others one.
/// </summary>
public sealed class PieceTradeTests : IDisposable
{
    const uint Bottle = 900, OtherBottle = 901;

    readonly PlayedDevice _device = new();
    readonly Stored _stored;

    public PieceTradeTests()
    {
        // SSR pays 10 bottles a piece, R and ASR 1, all in Bottle. No trade row here names
        // OtherBottle, so its number moves only through Hold.
        Rules.Load(
        [
            Row<ItemMaster>(new { Id = 102, ItemType = ItemType.Piece }), Row<ItemMaster>(new { Id = 201, ItemType = ItemType.Piece }),
            Row<ItemMaster>(new { Id = Bottle, ItemType = ItemType.Bottle }), Row<ItemMaster>(new { Id = OtherBottle, ItemType = ItemType.Bottle }),
            Row<CommonValueMaster>(new { Id = CommonValueType.TradePieceSortFilterSaveDataVersion, Value = "0" }),
            Row<AbilityBoardCardPanelMaster>(new { CardId = 102, PatternPanelId = 1 }),
            .. Enumerable.Range(1, 3).Select(static panel => Row<AbilityBoardCardPanelMaster>(new { CardId = 201, PatternPanelId = panel })),
            .. new[] { CardRarity.R, CardRarity.ASR, CardRarity.SSR }.Select(static rarity =>
                Row<PieceTradeMaster>(new { CardRarity = rarity, RewardId = Bottle, RewardNum = rarity == CardRarity.SSR ? 10 : 1 })),
        ]);
        PlayedDevice.LogIn();
        _stored = new();
        Hold((101, 20), (102, 10), (201, 1), (Bottle, 120));
    }

    public void Dispose() => _device.Dispose();

    [Fact]
    public void Boards_keep_what_they_need_unless_the_player_says_otherwise()
    {
        var kitchen = new TradePieceSceneViewModel();
        // 101 has 20 and its board wants 2, which leaves 18. 102 may give all 10, as its board is
        // complete. 201 has 1 but wants 2, so nothing is left to trade and it isn't listed.
        Assert.Equal("101×18 102×10", Show(kitchen));
        kitchen.SetRemoveLimitCompleted();
        kitchen.UpdateItemViewModels();
        Assert.Equal("101×20 201×1 102×10", Show(kitchen));
        kitchen.ToggleSortOrder();
        Assert.Equal("102×10 201×1 101×20", Show(kitchen));
        Assert.Equal("102×10 101×18", Show(new())); // the order is kept, the switch isn't
    }

    [Fact]
    public void What_is_chosen_is_numbered_and_fills_its_bottle()
    {
        var kitchen = new TradePieceSceneViewModel();
        kitchen.SetRemoveLimitCompleted();
        kitchen.UpdateItemViewModels();
        var (first, second, third) = (kitchen.DataList.Value[0], kitchen.DataList.Value[1], kitchen.DataList.Value[2]);
        foreach (var piece in new[] { third, first, second }) kitchen.UpdateSelectedViewModel(piece);
        // The numbers follow the order of choice: 102 came first, then 101, then 201. The bottles
        // are 10×1 + 20×10 + 1×1 = 211.
        Assert.Equal("2 3 1 +211", Show());
        // Choosing a chosen piece again drops it and closes the gap: 201 moves from 3 to 2, and
        // 200 bottles leave the sum.
        kitchen.UpdateSelectedViewModel(first);
        Assert.Equal("0 2 1 +11", Show());

        var question = new TradePieceConfirmPopupViewModel(kitchen);
        Assert.Equal([second, third], question.ItemViewModels); // as they lie there, not as they were chosen
        Assert.Equal([Bottle], question.PieceItemViewModels.Select(static bottle => bottle.TargetItemMasterId));
        // ASR counts as high: 201 (ASR) and 102 (R) are still chosen here, and once 201 is dropped
        // the answer turns false.
        Assert.True(question.ContainsHighRarity);
        kitchen.UpdateSelectedViewModel(second);
        Assert.False(new TradePieceConfirmPopupViewModel(kitchen).ContainsHighRarity);
        kitchen.ResetSelectedViewModels();
        Assert.Equal("0 0 0 +0", Show());
        Assert.False(kitchen.HasSelected.Value);

        string Show() => $"{first.SelectedNumber} {second.SelectedNumber} {third.SelectedNumber} +{kitchen.PieceItemViewModels[0].AddCount}";
    }

    [Fact]
    public void Only_bottles_that_have_risen_are_told_of()
    {
        var before = new TradePieceSceneViewModel().PieceItemViewModels;
        Assert.Empty(new TradePieceResultPopupViewModel(before).PieceItemViewModels);
        // Bottle falls from 120 to 100 and must stay out of the result, while OtherBottle, of
        // which the constructor stored none, rises to 27.
        Hold((OtherBottle, 27), (Bottle, 100));
        var risen = Assert.Single(new TradePieceResultPopupViewModel(before).PieceItemViewModels);
        Assert.Equal((OtherBottle, 27u), (risen.TargetItemMasterId, risen.Count));
    }

    static string Show(TradePieceSceneViewModel kitchen) =>
        string.Join(' ', kitchen.DataList.Value.Select(static piece => $"{piece.ItemMasterId}×{piece.Count}"));

    /// <summary>
    /// Number replaces the stored amount and isn't added to it; otherwise Bottle would stand at 220
    /// in the last test and count as risen.
    /// </summary>
    void Hold(params (uint Id, uint Number)[] items) =>
        _stored.Items.UpdateRange([.. items.Select(static item => new UserItem { ItemMasterId = item.Id, Number = item.Number })]);

    sealed class Stored : UseCaseBase
    {
        /// <summary>
        /// Nothing here assigns it: UseCaseBase fills the field marked as a repository when a
        /// Stored is built, which is why null! will do.
        /// </summary>
        [Repository] public readonly IUserItemRepository Items = null!;
    }
}
