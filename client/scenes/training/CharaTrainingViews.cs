/*
 * Fits the shared training views to Kings. The level-up and grade-up views pass the items that the
 * base gives them to their own list, and the list classes only name the row type to use. Wherever
 * a view shows text of its own, it takes it from CharaTrainingStrings.Texts.
 */
using Kelm.Scene.CharaTraining.ViewModel;
using Kelm.UIParts.Training;

namespace Kelm.Scene.CharaTraining.View;

public sealed class CharaTrainingLevelUpView : LevelUpViewBase
{
    readonly CharaTrainingCharaLevelUpItemListView _charaLevelUpItemListView = null!;

    protected override TrainingTexts Texts => CharaTrainingStrings.Texts;

    protected override Task ShowItemsAsync(LevelUpItemModel[] items, bool isShown)
    {
        // The list is switched on or off before it is filled, and it is filled even when hidden,
        // so its rows match the items either way.
        _charaLevelUpItemListView.Object.IsOn = isShown;
        return _charaLevelUpItemListView.InitializeAsync(items);
    }
}

public sealed class CharaTrainingCharaLevelUpItemListView : LevelUpItemListView<CharaTrainingCharaLevelUpItemListItemView>;

public sealed class CharaTrainingCharaLevelUpItemListItemView : LevelUpItemRowView
{
    protected override TrainingTexts Texts => CharaTrainingStrings.Texts;
}

public sealed class CharaTrainingGradeUpView : GradeUpViewBase
{
    readonly CharaTrainingCharaGradeUpItemListView _charaGradeUpItemListView = null!;

    protected override TrainingTexts Texts => CharaTrainingStrings.Texts;

    /// <summary>
    /// A null entry is a place for which the grade asks no item; it is passed on so that the others
    /// keep their positions.
    /// </summary>
    protected override Task ShowItemsAsync(GradeUpItemModel?[] items) => _charaGradeUpItemListView.InitializeAsync(items);
}

public sealed class CharaTrainingCharaGradeUpItemListView : GradeUpItemListView<CharaTrainingCharaGradeUpItemListItemView>;

public sealed class CharaTrainingCharaGradeUpItemListItemView : GradeUpItemRowView
{
    protected override TrainingTexts Texts => CharaTrainingStrings.Texts;
}

public sealed class CharaTrainingGradeUpAnimationView : GradeUpAnimationViewBase
{
    protected override TrainingTexts Texts => CharaTrainingStrings.Texts;
}
