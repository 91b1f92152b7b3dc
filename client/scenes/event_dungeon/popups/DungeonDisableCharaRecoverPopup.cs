/*
 * Lets the player pick one offering for a King and returns it, or null if he doesn't confirm.
 * InitializeAsync makes a row for each entry of the recovery table and then adds the buttons. The
 * rows and the Yes button share _selectedItem: a click on a row sets it, and each row and the
 * button adjust themselves to it. The popup itself spends nothing; that is left to whoever
 * receives the answer.
 */
using Kelm.Core.Utility;
using Kelm.Sound;
using Kelm.UIParts.King;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UseCase.Item;

namespace Kelm.Popup.DungeonDisableCharaRecoverPopup;

[MasterStringHolder]
public static class DungeonDisableCharaRecoverPopupStrings
{
    public static readonly MasterString PopupTitle = "確認";
    public static readonly MasterString ConfirmText =
        "選択したアイテムを{0}に献上しますか？\n献上するとテンションが普通に戻り、バトルへ出撃が可能になります。";
}

/// <summary>What a King who refuses gets. Answers the player's choice.</summary>
public sealed class DungeonDisableCharaRecoverPopup : DefaultPopupContentBase<DungeonDisableCharaRecoverPopup, KingMaster, DungeonItemRecoveryMaster?>
{
    public const int YesTaskId = 1;

    /// <summary>
    /// Null until a row is clicked, and not set back to null afterwards.
    /// </summary>
    readonly ReactiveValue<DungeonItemRecoveryMaster?> _selectedItem = new();
    readonly KingImageView _kingIconView = null!;
    readonly RichLabel _confirmText = null!;
    readonly DungeonDisableCharaRecoverItemView _baseView = null!;
    OrderedComponentPool<DungeonDisableCharaRecoverItemView>? _pool;

    public override async Task InitializeAsync(KingMaster king)
    {
        PopupFrame.SetTitle(DungeonDisableCharaRecoverPopupStrings.PopupTitle);
        PopupFrame.SetOutSideInteractable(false);
        _kingIconView.UpdateView(king);
        _confirmText.Text = DungeonDisableCharaRecoverPopupStrings.ConfirmText.Format(king.CharacterName);
        _baseView.ReturnClones(ref _pool);
        var owned = UserItemUseCaseFactory.Create();
        // Goes through the table and not through what the player owns, so an offering he has none
        // of still gets a row, made from a new UserItem that carries only the id.
        foreach (var offering in DungeonItemRecoveryMaster.Table.All)
            Show(offering, owned.GetOrDefault(offering.ItemId) ?? new() { ItemMasterId = offering.ItemId });

        await AddButtonAsync(PopupButtonData.Cancel);
        var yes = await AddButtonAsync(PopupButtonData.Yes, YesTaskId);
        _selectedItem.Subscribe(selected => yes.ButtonView.Interactable = selected != null).RegisterTo(DestroyToken);
    }

    /// <summary>
    /// A pick counts only together with Yes: choosing a row and then cancelling gives null.
    /// </summary>
    public override Task<DungeonItemRecoveryMaster?> HandleResultAsync(int closeTaskId) =>
        Task.FromResult(closeTaskId == YesTaskId ? _selectedItem.Value : null);

    /// <summary>
    /// Needs the pool, so ReturnClones must have run before.
    /// </summary>
    void Show(DungeonItemRecoveryMaster offering, UserItem item)
    {
        var view = _pool!.Get();
        view.Initialize(offering, item);
        view.OnClick.Subscribe(_ => _selectedItem.Set(offering)).RegisterTo(DestroyToken);
        // Every row listens to the same value, so picking one takes the frame off the others. With
        // nothing picked the comparison with null is false, and no frame is shown.
        _selectedItem.Subscribe(selected => view.SetSelected(selected?.Id == offering.Id)).RegisterTo(DestroyToken);
    }
}

/// <summary>An offering: how many the player has, and how many it takes.</summary>
public sealed class DungeonDisableCharaRecoverItemView : Component
{
    readonly RewardIconView _iconView = null!;
    readonly RichLabel _havingNumText = null!, _needNumText = null!, _nameText = null!;
    readonly SceneObject _selectedFrame = null!, _shortage = null!;

    public Observable<Unit> OnClick => _iconView.ButtonView!.OnClick(SE.Select);

    public void Initialize(DungeonItemRecoveryMaster master, UserItem item)
    {
        // Exactly enough will do: with 3 needed, 3 can be picked, while 2 disables the button and
        // shows the shortage mark.
        var isEnough = item.Number >= master.NeedCount;
        _iconView.UpdateView(item.ToRewardData());
        _iconView.ButtonView!.Interactable = isEnough;
        _havingNumText.Text = ItemStrings.Count.Format(item.Number);
        _needNumText.Text = ItemStrings.Count.Format(master.NeedCount);
        _nameText.Text = ItemMaster.Get(item.ItemMasterId).Name;
        _shortage.IsOn = !isEnough;
    }

    public void SetSelected(bool isSelected) => _selectedFrame.IsOn = isSelected;
}
