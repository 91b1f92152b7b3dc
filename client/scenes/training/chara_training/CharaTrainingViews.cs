/*
 * Fits the shared training views to Kings through typed Initialize methods. Each passes its view
 * model to the base's Show, and for level-ups the items reach the list through ShowItems. Texts
 * come from CharaTrainingStrings.
 */
using Kelm.Scene.CharaTraining.ViewModel;
using Kelm.UIParts.Training;

namespace Kelm.Scene.CharaTraining.View;

public sealed class CharaTrainingLevelUpView : LevelUpViewBase
{
    readonly CharaTrainingCharaLevelUpItemListView _charaLevelUpItemListView = null!;

    protected override TrainingTexts Texts => CharaTrainingStrings.Texts;

    /// <summary>
    /// Accepts only the King's own view model, though the base works with the general type.
    /// </summary>
    public void Initialize(CharaTrainingLevelUpViewModel viewModel) => Show(viewModel);

    protected override void ShowItems(LevelUpViewModelBase viewModel, bool isShown)
    {
        // Set on both paths, so a list hidden earlier comes back when isShown is true.
        _charaLevelUpItemListView.Object.IsOn = isShown;
        _charaLevelUpItemListView.Show(viewModel.ItemList);
    }
}

public sealed class CharaTrainingCharaLevelUpItemListView : LevelUpItemListView<CharaTrainingCharaLevelUpItemListItemView>;

public sealed class CharaTrainingCharaLevelUpItemListItemView : LevelUpItemRowView
{
    protected override TrainingTexts Texts => CharaTrainingStrings.Texts;
}

public sealed class CharaTrainingGradeUpView : GradeUpViewBase
{
    protected override TrainingTexts Texts => CharaTrainingStrings.Texts;

    public void Initialize(CharaTrainingGradeUpViewModel viewModel) => Show(viewModel);
}

public sealed class CharaTrainingGradeUpAnimationView : GradeUpAnimationViewBase
{
    protected override TrainingTexts Texts => CharaTrainingStrings.Texts;

    /// <summary>
    /// Nothing released gives an empty message; a count of 2 puts 2 into the notice about sub
    /// cards.
    /// </summary>
    protected override string GetMessage(uint releaseCount) => releaseCount == 0 ? "" : CharaTrainingStrings.NoticeUnlockSubCard.Format(releaseCount);
}
