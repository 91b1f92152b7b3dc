/*
 * Writes the name of a King's main card on a label when the figure is attached. The label is
 * switched off for any other model and when there is no card.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>Says for which card a stand-in figure fights.</summary>
public sealed class BattleCharacterDummyInfoView : BattleCharacterViewAttachmentBase
{
    readonly RichLabel _cardName = null!;

    public override void OnAttached(BattleCharacterView parent)
    {
        var card = (parent.ViewModel?.Model as BattleKingModel)?.MainCardMaster;
        _cardName.Object.IsOn = card != null;
        if (card != null) _cardName.Text = card.CardAndKingName;
    }
}
