using Kelm.Rule.AssetPathDefines;
using Kelm.UIParts.Reward;

namespace Kelm.Scene.TradePiece;

/// <summary>The pieces of one card, as many as can go. They go all together.</summary>
public sealed class TradePieceListItemViewModel
{
    readonly ReactiveValue<uint> _selectedNumber = new();

    public TradePieceListItemViewModel(UserItem pieces)
    {
        ItemMasterId = pieces.ItemMasterId;
        RewardData = pieces.ToRewardData();
        InfoViewModel = new(RewardData, forceShowOnlyNum: true);
        CardMaster = CardMaster.Get(ItemMasterId); // a piece bears the id of its card
        PieceTradeMaster = PieceTradeMaster.Get(CardMaster.Rarity);
    }

    public uint ItemMasterId { get; }
    public RewardData RewardData { get; }
    public RewardInfoViewModel InfoViewModel { get; }
    public CardMaster CardMaster { get; }
    public PieceTradeMaster PieceTradeMaster { get; }

    /// <summary>Its place among what was chosen, from 1; 0 when it isn't.</summary>
    public ReadOnlyReactiveValue<uint> SelectedNumber => _selectedNumber;
    public uint Count => InfoViewModel.RewardNum;
    public bool IsSelected => _selectedNumber.Value != 0;

    public void SetSelectedNumber(uint value) => _selectedNumber.Set(value);
}

/// <summary>One kind of bottle: how many the player had when the list was made, and what would be added.</summary>
/// <param name="forceAddView">Shows the number like one that rises.</param>
public sealed class ExchangeTradePieceItemViewModel(UserItem userItem, ItemMaster master, bool forceAddView = false)
{
    readonly ReactiveValue<int> _addCount = new();

    public uint Count => userItem.Number;
    public ItemMaster Master => master;
    public uint TargetItemMasterId => master.Id;
    public string IconPath => master.ResourceName;
    public string IconAssetPath => AssetPathReward.GetIconPath(master);
    public bool ForceAddView => forceAddView;
    public ReadOnlyReactiveValue<int> AddCount => _addCount;

    public void UpdateAddCount(int value) => _addCount.Set(_addCount.Value + value);
    public void ResetAddCount() => _addCount.Set(0);
}
