/*
 * Lists the buffs it is given, one pooled view for each in the order of the array, or shows a note
 * when the array is empty.
 */
using Kelm.Core.Utility;
using Kelm.DataModel.Dungeon;
using Kelm.Scene.DungeonEvent;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.DungeonEventBuffList;

[MasterStringHolder]
public static class DungeonEventBuffListPopupStrings
{
    public static readonly MasterString PopupTitle = "効果発生中のバフ一覧";
}

/// <summary>The prop master's book: what the party has found so far.</summary>
public sealed class DungeonEventBuffListPopup : DefaultPopupContentBase<DungeonEventBuffListPopup, DungeonBuffDataModel[]>
{
    readonly DungeonEventBuffView _buffView = null!;
    readonly SceneObject _empty = null!;
    OrderedComponentPool<DungeonEventBuffView>? _pool;

    public override async Task InitializeAsync(DungeonBuffDataModel[] buffs)
    {
        PopupFrame.SetTitle(DungeonEventBuffListPopupStrings.PopupTitle);
        // Comes first, since it fills _pool and takes back the rows of an earlier call before new
        // ones are drawn.
        _buffView.ReturnClones(ref _pool);
        foreach (var buff in buffs) _pool.Get().UpdateView(buff, isActive: false);
        _empty.IsOn = buffs.Length == 0;
        await AddButtonAsync(PopupButtonData.Close);
    }
}
