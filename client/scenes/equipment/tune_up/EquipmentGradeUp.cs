/*
 * Supplies the equipment side of the grade-up screen, whose common work lies in shared training
 * base classes. The view model reads the cost of the next grade from the master table and gives it
 * to its base; the views add only the equipment texts and the item list.
 */
using Kelm.DataModel;
using Kelm.UIParts.Training;

namespace Kelm.Scene.EquipmentTuneUp;

/// <summary>What a piece's next grade costs.</summary>
public sealed class EquipmentGradeUpViewModel : GradeUpViewModelBase
{
    readonly EquipmentRarity _rarity;

    /// <summary>
    /// Looks up the row of the grade to be reached, so a piece at grade 2 reads the row for 3. The
    /// private constructor takes the result, which spares a lookup for each argument.
    /// </summary>
    public EquipmentGradeUpViewModel(EquipmentTuneUpSceneViewModel scene)
        : this(scene, scene.TargetEquipment, GetRow(scene.TargetEquipment.Rarity, scene.TargetEquipment.Grade + 1)) { }

    /// <summary>
    /// Without a row for the next grade all four items are null and the price is 0.
    /// </summary>
    EquipmentGradeUpViewModel(EquipmentTuneUpSceneViewModel scene, UserEquipmentDataModel equipment, EquipmentGradeMaster? next) : base(
        new(CreateItemModel(next?.Item1, next?.NeedCount1), CreateItemModel(next?.Item2, next?.NeedCount2),
            CreateItemModel(next?.Item3, next?.NeedCount3), CreateItemModel(next?.Item4, next?.NeedCount4)),
        next?.NeedMoney ?? 0, equipment.Grade, equipment.MaxGrade, equipment.LevelDataModel.IsLevelMax, CampaignCategory.EquipmentMoney, scene.UserStatus) =>
        _rarity = equipment.Rarity;

    /// <summary>A place without an item stays empty.</summary>
    public static EquipmentGradeUpItemModel? CreateItemModel(ItemMaster? item, uint? needCount) => item == null ? null : new(item, needCount ?? 0);

    /// <summary>
    /// Counts as 1 if the table has no row for this rarity and grade.
    /// </summary>
    protected override uint GetPlaces(uint grade) => GetRow(_rarity, grade)?.OptionLotteryNum ?? 1;

    /// <summary>
    /// Gives null for a missing row, so each caller brings its own fallback.
    /// </summary>
    static EquipmentGradeMaster? GetRow(EquipmentRarity rarity, uint grade) => EquipmentGradeMaster.GetOrDefault(rarity, grade);
}

public sealed class EquipmentGradeUpItemModel(ItemMaster item, uint needCount) : GradeUpItemModel(item, needCount);

public sealed class EquipmentGradeUpView : GradeUpViewBase
{
    readonly EquipmentGradeUpItemListView _itemListView = null!;

    protected override TrainingTexts Texts => EquipmentTuneUpStrings.Texts;

    protected override Task ShowItemsAsync(GradeUpItemModel?[] items) => _itemListView.InitializeAsync(items);
}

public sealed class EquipmentGradeUpItemListView : GradeUpItemListView<EquipmentGradeUpItemListItemView>;

public sealed class EquipmentGradeUpItemListItemView : GradeUpItemRowView
{
    protected override TrainingTexts Texts => EquipmentTuneUpStrings.Texts;
}

public sealed class EquipmentGradeUpAnimationView : GradeUpAnimationViewBase
{
    protected override TrainingTexts Texts => EquipmentTuneUpStrings.Texts;
}
