/*
 * Lists the lottery items that the player holds and lets him choose the one to draw with. The view
 * model reads the items and their numbers once, when it is built, so after a draw a new one is
 * needed, and ChooseAgain carries the former choice over to it. The view makes one row per item; a
 * tap goes to Select, and the change of SelectedItem updates the frames and the draw button.
 */
using Kelm.Core.Utility;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;
using Kelm.UseCase.Item;

namespace Kelm.Scene.EquipmentTuneUp;

/// <summary>The lots that the player holds, and the one with which he draws traits.</summary>
public sealed class EquipmentLotteryViewModel
{
    public EquipmentLotteryViewModel()
    {
        var items = UserItemUseCaseFactory.Create();
        // Leaves out items whose time has ended and those of which the player has none.
        ItemList =
        [
            .. ItemMaster.Table.FindByItemType(ItemType.EquipmentOptionLottery, withEnded: false)
                .Select(item => new EquipmentLotteryItemModel(item, items.GetNumber(item))).Where(static item => item.HavingItemNum > 0),
        ];
        // Starts with the first item, or with null if there are none.
        SelectedItem = new(ItemList.FirstOrDefault());
    }

    public EquipmentLotteryItemModel[] ItemList { get; }
    public ReactiveValue<EquipmentLotteryItemModel?> SelectedItem { get; }

    /// <summary>Those of the same kind, if there are some left.</summary>
    public void ChooseAgain(EquipmentLotteryViewModel before)
    {
        // Compares the master and not the whole record, as the number held has usually changed
        // after a draw. Without a match the first item stays chosen.
        if (Array.Find(ItemList, item => item.ItemMaster == before.SelectedItem.Value?.ItemMaster) is { } same) SelectedItem.Set(same);
    }

    /// <summary>The same item again lets go of it.</summary>
    public void Select(EquipmentLotteryItemModel item) => SelectedItem.Set(SelectedItem.Value == item ? null : item);
}

public sealed record EquipmentLotteryItemModel(ItemMaster ItemMaster, uint HavingItemNum)
{
    /// <summary>For one draw.</summary>
    public uint NeedItemNum => 1;
}

public sealed class EquipmentLotteryView : Component
{
    readonly SceneObject _emptyView = null!;
    readonly EquipmentLotteryItemListItemView _lotteryItemListItemView = null!;
    readonly ButtonView _lotteryButton = null!;
    readonly CompositeDisposable _disposables = [];
    OrderedComponentPool<EquipmentLotteryItemListItemView>? _pool;

    public Observable<Unit> OnLottery => _lotteryButton.OnClick();

    public Task InitializeAsync(EquipmentLotteryViewModel viewModel)
    {
        // Must come before the rows are reused, or old subscriptions would still switch their
        // frames.
        _disposables.Clear();
        _emptyView.IsOn = viewModel.ItemList.Length == 0;
        // Takes back the rows of an earlier call and provides the pool that the loop draws from.
        _lotteryItemListItemView.ReturnClones(ref _pool);
        foreach (var item in viewModel.ItemList)
        {
            var row = _pool.Get();
            row.UpdateData(item);
            row.OnClick.Subscribe(_ => viewModel.Select(item)).AddTo(_disposables);
            // Each row watches the choice for itself, so that the row let go and the row newly
            // chosen both get their frame right.
            viewModel.SelectedItem.Subscribe(selected => row.SetSelected(selected == item)).AddTo(_disposables);
        }
        // With nothing chosen the button is off, so OnLottery is raised by a press only while
        // there is an item to draw with.
        viewModel.SelectedItem.Subscribe(selected => _lotteryButton.Interactable = selected != null).AddTo(_disposables);
        return Task.CompletedTask;
    }

    protected override void OnDestroyed() => _disposables.Dispose();
}

public sealed class EquipmentLotteryItemListItemView : Component
{
    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _havingCountText = null!, _nameText = null!;
    readonly SceneObject _selectedFrame = null!;

    /// <summary>
    /// Needs an icon that has a button; a RewardIconView without one would fail here.
    /// </summary>
    public Observable<Unit> OnClick => _rewardIconView.ButtonView!.OnClick(SE.Select);

    public void UpdateData(EquipmentLotteryItemModel data)
    {
        _rewardIconView.UpdateView(data.ItemMaster.ToRewardData(data.NeedItemNum));
        _nameText.Text = data.ItemMaster.Name;
        _havingCountText.Text = EquipmentTuneUpStrings.HavingCountText.Format(data.HavingItemNum);
    }

    public void SetSelected(bool isSelected) => _selectedFrame.IsOn = isSelected;
}
