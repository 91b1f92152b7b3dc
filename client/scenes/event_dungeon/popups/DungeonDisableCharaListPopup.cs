using Kelm.Core.Utility;
using Kelm.DataModel.Dungeon;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.DungeonDisableCharaListPopup;

[MasterStringHolder]
public static class DungeonDisableCharaListPopupStrings
{
    public static readonly MasterString PopupTitle = "出撃不可キャラクター";
    public static readonly MasterString FloorNone = "-";
    public static readonly MasterString FloorNum = "{0:#,##0}階";
}

/// <summary>The Kings who refuse to fight, and for how long. Answers whom the player wants to bring back.</summary>
public sealed class DungeonDisableCharaListPopup : DefaultPopupContentBase<DungeonDisableCharaListPopup, DungeonDataModel, KingMaster?>
{
    /// <summary>So many pegs are on the wall, whether or not somebody hangs there.</summary>
    public const int MinDisplayNum = 5;

    readonly DungeonDisableCharaListCharaView _baseView = null!;
    readonly SceneObject _scrollView = null!, _emptyView = null!;

    /// <summary>How to bring somebody back, or why nobody can be.</summary>
    readonly SceneObject _offeringNote = null!, _noItemNote = null!;
    OrderedComponentPool<DungeonDisableCharaListCharaView>? _pool;

    public override async Task InitializeAsync(DungeonDataModel dataModel)
    {
        PopupFrame.SetTitle(DungeonDisableCharaListPopupStrings.PopupTitle);
        await AddButtonAsync(PopupButtonData.Close);
        _baseView.ReturnClones(ref _pool);

        var invalid = Array.FindAll(dataModel.PartyState.Value?.KingStateList ?? [], static state => state.IsInvalid);
        var hasItem = UnitEditPopupPresenterLogic.HasTensionUpItem;
        _scrollView.IsOn = invalid.Length > 0;
        _emptyView.IsOn = !_scrollView.IsOn;
        _offeringNote.IsOn = _scrollView.IsOn && hasItem;
        _noItemNote.IsOn = _scrollView.IsOn && !hasItem;
        if (invalid.Length == 0) return;
        foreach (var state in invalid)
        {
            var view = _pool.Get();
            view.UpdateView(state, hasItem);
            PopupFrame.AddCloseTask(view.OnClickAsync(DestroyToken), (int)state.KingId);
        }
        for (var i = invalid.Length; i < MinDisplayNum; i++) _pool.Get().UpdateView(null, hasTensionUpItem: false);
    }

    /// <summary>The id is the King's own.</summary>
    public override Task<KingMaster?> HandleResultAsync(int closeTaskId) => Task.FromResult(closeTaskId < 1 ? null : KingMaster.Get((uint)closeTaskId));
}

/// <summary>A King who refuses, and the floor on which he fights again; without one an empty place.</summary>
public sealed class DungeonDisableCharaListCharaView : Component
{
    /// <summary>His card and the button hang on it.</summary>
    readonly SceneObject _tag = null!;
    readonly CardImageView _cardImageView = null!;
    readonly RichLabel _floorNoText = null!;
    readonly ButtonView _buttonView = null!;

    public Task OnClickAsync(CancellationToken token) => _buttonView.OnClickAsync(ct: token);

    public void UpdateView(DungeonKingState? kingState, bool hasTensionUpItem)
    {
        _tag.IsOn = kingState != null;
        _buttonView.Interactable = kingState != null && hasTensionUpItem;
        _floorNoText.Text = kingState == null
            ? DungeonDisableCharaListPopupStrings.FloorNone
            : DungeonDisableCharaListPopupStrings.FloorNum.Format(kingState.EnableFloorNo);
        if (kingState != null) _cardImageView.UpdateView(KingMaster.Get(kingState.KingId).DefaultCard, CardImageMode.Default);
    }
}
