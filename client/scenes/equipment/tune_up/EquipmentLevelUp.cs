/*
 * Supplies the equipment side of the level-up screen on top of shared training base classes. The
 * view model hands its base the polishing items, the level data of the piece and whether its grade
 * is already the highest; the views add the equipment texts and the item list.
 */
using Kelm.UIParts.Campaign;
using Kelm.UIParts.Training;

namespace Kelm.Scene.EquipmentTuneUp;

/// <summary>Which items the player gives to a piece.</summary>
public sealed class EquipmentLevelUpViewModel(EquipmentTuneUpSceneViewModel scene) : LevelUpViewModelBase(
    new(EquipmentLevelUpItemModel.GetItemList()), scene.TargetEquipment.LevelDataModel, scene.TargetEquipment.Grade == scene.TargetEquipment.MaxGrade,
    CampaignCategory.EquipmentMoney, scene.UserStatus)
{
    /// <summary>What the piece can take of the items chosen.</summary>
    public Observable<uint> OnChangeExp => LevelUpItemListViewModel.TotalExp.Select(_ => GetTotalExp());

    /// <summary>
    /// Caps the sum of the chosen items at what the piece can still gain: items worth 500 with room
    /// for 320 give 320.
    /// </summary>
    public uint GetTotalExp() => Math.Min(MaxGetableExp, LevelUpItemListViewModel.TotalExp.Value);
}

/// <summary>What polishes equipment.</summary>
public sealed class EquipmentLevelUpItemModel(UserItem userItem, CampaignModel campaign) : LevelUpItemModel(userItem, campaign)
{
    /// <summary>
    /// The shared GetList finds the items by type, and the lambda only settles which class wraps
    /// them.
    /// </summary>
    public static LevelUpItemModel[] GetItemList() =>
        GetList(ItemType.EquipmentExp, CampaignCategory.EquipmentExp, static (item, campaign) => new EquipmentLevelUpItemModel(item, campaign));
}

public sealed class EquipmentLevelUpView : LevelUpViewBase
{
    readonly EquipmentLevelUpItemListView _itemListView = null!;

    protected override TrainingTexts Texts => EquipmentTuneUpStrings.Texts;

    protected override Task ShowItemsAsync(LevelUpItemModel[] items, bool isShown)
    {
        // Set at each call, so that a list hidden earlier can come back.
        _itemListView.Object.IsOn = isShown;
        return _itemListView.InitializeAsync(items);
    }
}

public sealed class EquipmentLevelUpItemListView : LevelUpItemListView<EquipmentLevelUpItemListItemView>;

public sealed class EquipmentLevelUpItemListItemView : LevelUpItemRowView
{
    protected override TrainingTexts Texts => EquipmentTuneUpStrings.Texts;
}
