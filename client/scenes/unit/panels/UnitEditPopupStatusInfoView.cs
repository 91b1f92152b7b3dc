/*
 * Fills the status block that the card panel and the equipment panel both use, from nothing but
 * the frame that is passed in. It keeps no state, so the panel has to call UpdateView again after
 * a change to the frame.
 */
using Kelm.DataModel.EditUnit;
using Kelm.Parameter.UIParts;
using Kelm.UIParts.Card;

namespace Kelm.Scene.UnitEditPopup.View;

/// <summary>The battle values of a King in the unit, and what the unit's buffs make of them.</summary>
public sealed class UnitEditPopupStatusInfoView : Component
{
    readonly RichLabel _kingNameText = null!;
    readonly CardImageView _sdCharaImage = null!;
    readonly StatusView _statusView = null!;
    readonly StatusResistView _resistStatusView = null!;

    public void UpdateView(EditUnitFrameDataModel dataModel)
    {
        // Without a main card the last King's values stay in place.
        if (dataModel.MainCard is not { } card) return;
        // Both sets are worked out for the same King, without and with buffs, so that the views
        // can hold one against the other.
        var (before, after) = (dataModel.GetTotalBattleParameter(withBuff: false), dataModel.GetTotalBattleParameter(withBuff: true));
        _kingNameText.Text = card.King.CharacterName;
        _statusView.UpdateView(before, after);
        _statusView.UpdateTotalView(dataModel.GetTotalBattleValue());
        _resistStatusView.UpdateView(before, after);
        _sdCharaImage.UpdateView(card.Master!, CardImageMode.Default);
    }
}
