/*
 * Lets the player choose one gift for the whole unit and shows the tension each King would begin
 * with. SelectedItem is the state that all views share: a tap on a gift changes it, and the frames
 * of the gifts and the icons of the Kings redraw themselves from it. InitializeAsync clones one
 * view for each King and each gift from two templates and then destroys the templates, so it can
 * run only once for each popup.
 */
using Kelm.DataModel.EditUnit;
using Kelm.Sound;
using Kelm.UIParts.Icon.TensionIcon;
using Kelm.UIParts.King;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UseCase.Item;

namespace Kelm.Popup.UnitEditTensionUpItemSelectPopup;

[MasterStringHolder]
public static class UnitEditTensionUpItemSelectPopupStrings
{
    public static readonly MasterString PopupTitle = "王室献上品選択";
}

public sealed class UnitEditTensionUpItemSelectPopupViewModel
{
    /// <param name="selectedItem">None has been chosen yet.</param>
    public UnitEditTensionUpItemSelectPopupViewModel(EditUnitDataModel dataModel, ItemMaster? selectedItem, EventType eventType)
    {
        (EditUnitDataModel, SelectedItem, EventType) = (dataModel, new(selectedItem), eventType);
        // A frame without a King gives null, which OfType drops. The array can thus be shorter
        // than the frame list, and it is empty for an empty unit.
        KingMasters = [.. dataModel.FrameList.Select(static frame => frame.King?.KingMaster).OfType<KingMaster>()];
        var owned = UserItemUseCaseFactory.Create();
        // The master table leads, not the player's items. With three gifts in the table and a
        // record for only one, there are still three entries; the other two are new records that
        // carry just the id.
        Items = [.. ItemMaster.Table.FindByItemType(ItemType.TensionUp)
            .Select(item => owned.GetOrDefault(item.Id) ?? new() { ItemMasterId = item.Id })];
    }

    public EditUnitDataModel EditUnitDataModel { get; }

    /// <summary>What the unit gets; null is nothing.</summary>
    public ReactiveValue<ItemMaster?> SelectedItem { get; }
    public KingMaster[] KingMasters { get; }

    /// <summary>All gifts of this kind, also those that the player has none of.</summary>
    public UserItem[] Items { get; }
    /// <summary>
    /// Only decides which of the two notices is shown.
    /// </summary>
    public EventType EventType { get; }

    /// <summary>How a King will begin the battle.</summary>
    public uint GetTension(KingMaster king) => (uint)EditUnitDataModel.GetInitTension(king)
        + (SelectedItem.Value?.GetValues<TensionUpItemValues>().TensionUpValue ?? 0);
}

/// <summary>One gift for all Kings of the unit. Each shows how it would lift him.</summary>
public sealed class UnitEditTensionUpItemSelectPopup : YesNoPopupContentBase<UnitEditTensionUpItemSelectPopup, UnitEditTensionUpItemSelectPopupViewModel>
{
    readonly UnitEditTensionUpItemSelectCharacterView _characterViewBase = null!;
    readonly SceneObject _noCharacterObject = null!;
    readonly UnitEditTensionUpItemSelectItemView _itemViewBase = null!;
    readonly SceneObject _defaultNotice = null!, _mockBattleNotice = null!;

    public override async Task InitializeAsync(UnitEditTensionUpItemSelectPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(UnitEditTensionUpItemSelectPopupStrings.PopupTitle);
        foreach (var king in viewModel.KingMasters) AddKing(king, viewModel);
        // Only after the loop, because each AddKing copies this view. The template shows no King
        // itself and would otherwise stay as a blank one.
        _characterViewBase.Object.Destroy();
        _noCharacterObject.IsOn = viewModel.KingMasters.Length == 0;
        foreach (var item in viewModel.Items) AddItem(item, viewModel.SelectedItem);
        _itemViewBase.Object.Destroy();
        _mockBattleNotice.IsOn = viewModel.EventType == EventType.StrongBoss;
        // Reads back the switch set just above, so the order matters. Exactly one notice is on:
        // StrongBoss has its own, and any other event type gets the default.
        _defaultNotice.IsOn = !_mockBattleNotice.IsOn;
        await AddButtonAsync(PopupButtonData.Cancel);
        // Taps have already changed SelectedItem, and neither button sets it back here. Whether
        // the player agreed is told by the popup's answer, not by that value.
        await AddButtonAsync(PopupButtonData.Yes, YesTaskId);
    }

    void AddKing(KingMaster king, UnitEditTensionUpItemSelectPopupViewModel viewModel)
    {
        var view = _characterViewBase.Clone(_characterViewBase.Transform.Parent);
        view.UpdateImage(king);
        // Runs again at each change of the pick. A King with an initial tension of 30 shows 50
        // while a gift of 20 is chosen, and 30 again when the choice is taken back.
        viewModel.SelectedItem.Subscribe(_ => view.UpdateTension(viewModel.GetTension(king))).RegisterTo(DestroyToken);
    }

    void AddItem(UserItem item, ReactiveValue<ItemMaster?> selected)
    {
        var view = _itemViewBase.Clone(_itemViewBase.Transform.Parent);
        view.Initialize(item);
        // A tap on the chosen gift takes it back, and a tap on another replaces it. With gift 5
        // chosen, tapping 5 gives null and tapping 6 gives 6.
        view.OnClick.Subscribe(_ => selected.Set(IsSelected() ? null : ItemMaster.Get(item.ItemMasterId))).RegisterTo(DestroyToken);
        // Each gift listens to the shared pick, so the former one loses its frame without the new
        // one knowing of it.
        selected.Subscribe(_ => view.SetSelected(IsSelected())).RegisterTo(DestroyToken);

        // Compares ids, not objects. With nothing chosen the left side is null, which equals no
        // id, so no gift is framed.
        bool IsSelected() => selected.Value?.Id == item.ItemMasterId;
    }
}

public sealed class UnitEditTensionUpItemSelectCharacterView : Component
{
    readonly KingImageView _kingImageView = null!;
    readonly TensionIconView _tensionIconView = null!;

    public void UpdateImage(KingMaster king) => _kingImageView.UpdateView(king);
    public void UpdateTension(uint value) => _tensionIconView.UpdateView(value, withAnimation: true, isInit: false);
}

public sealed class UnitEditTensionUpItemSelectItemView : Component
{
    readonly RewardIconView _iconView = null!;
    readonly RichLabel _numText = null!, _nameText = null!;
    readonly SceneObject _selectedFrame = null!, _none = null!;

    public Observable<Unit> OnClick => _iconView.ButtonView!.OnClick(SE.Select);

    public void Initialize(UserItem item)
    {
        _iconView.UpdateView(item.ToRewardData());
        _numText.Text = ItemStrings.Count.Format(item.Number);
        _nameText.Text = ItemMaster.Get(item.ItemMasterId).Name;
        // A gift that the player has none of stays in the list but can't be tapped: a count of 0
        // disables the button and shows _none.
        _iconView.ButtonView!.Interactable = item.Number > 0;
        _none.IsOn = item.Number == 0;
    }

    public void SetSelected(bool isSelected) => _selectedFrame.IsOn = isSelected;
}
