/*
 * Adds the card's picture in the form that the panel stands for, and a line of text, to the root
 * dialog whose base class handles cost, tabs and buttons.
 */
using Kelm.UIParts.Card;

namespace Kelm.AbilityBoard;

/// <summary>Before a way on the board is opened.</summary>
public sealed class AbilityBoardRootOpenConfirmView : AbilityBoardRootPaymentView
{
    readonly CardImageView _cardImageView = null!;
    readonly RichLabel _descriptionText = null!;

    protected override void UpdateView(AbilityBoardRootOpenConfirmViewModel viewModel)
    {
        base.UpdateView(viewModel);
        _cardImageView.UpdateCardView(viewModel.CardDataModel.Master!, viewModel.Mode);
        // While the panel is locked neither tab enables the decide button, so the text tells the
        // player what to open first.
        _descriptionText.Text = viewModel.IsLock ? AbilityBoardConfirmStrings.Locked : AbilityBoardConfirmStrings.OpensBranch;
    }
}

[MasterStringHolder]
public static class AbilityBoardConfirmStrings
{
    public static readonly MasterString OpensBranch = "この先のボードを開放します。\nパネルをひらくと、肖像画が強くなります。";
    public static readonly MasterString Locked = "手前のルートを先に開放してください";
    public static readonly MasterString WithArtSupplies = "画材で開放";
    public static readonly MasterString NoArtSupplies = "画材は使えません";
}
