/*
 * Sets the buff that the player holds beside the one that would replace it and lets him decide.
 * The caller hands over both in the logic record, and InitializeAsync shows them and adds the
 * buttons. Nothing is replaced here: the popup only answers, and the exchange is left to whoever
 * opened it.
 */
using Kelm.DataModel.Dungeon;
using Kelm.Scene.DungeonEvent;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.DungeonEventOverrideBuff;

[MasterStringHolder]
public static class DungeonEventOverrideBuffPopupStrings
{
    public static readonly MasterString PopupTitle = "確認";
    public static readonly MasterString ButtonTextChoose = "OK";
}

public sealed record DungeonEventOverrideBuffPopupLogic(DungeonBuffDataModel OldBuff, DungeonBuffDataModel NewBuff);

/// <summary>Asks whether a new buff may take the place of an old one of its kind.</summary>
public sealed class DungeonEventOverrideBuffPopup : YesNoPopupContentBase<DungeonEventOverrideBuffPopup, DungeonEventOverrideBuffPopupLogic>
{
    readonly DungeonEventBuffView _oldBuffView = null!, _newBuffView = null!;

    public override async Task InitializeAsync(DungeonEventOverrideBuffPopupLogic logic)
    {
        PopupFrame.SetTitle(DungeonEventOverrideBuffPopupStrings.PopupTitle);
        _oldBuffView.UpdateView(logic.OldBuff, isActive: false);
        _newBuffView.UpdateView(logic.NewBuff, isActive: false);
        await AddButtonAsync(PopupButtonData.Cancel);
        // Only this button is given YesTaskId, so that the caller can tell consent from a cancel.
        await AddButtonAsync(PopupButtonData.Decision(DungeonEventOverrideBuffPopupStrings.ButtonTextChoose), YesTaskId);
    }
}
