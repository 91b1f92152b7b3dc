/*
 * Fills the grade up sheet from a view model. InitializeAsync shows either the view for the next
 * grade or the one for the highest grade, sets texts, pictures and the button, then leaves the
 * items to the subclass. The sheet keeps no copy of the view model, so a change in it shows only
 * after another call. Paying isn't done here; OnGradeUp only passes the click on.
 */
using Kelm.UIParts.Button;
using Kelm.UseCase.UserStatus;

namespace Kelm.UIParts.Training;

/// <summary>The sheet that tells what the next grade asks for.</summary>
public abstract class GradeUpViewBase : Component
{
    readonly SceneObject _gradeUpView = null!, _gradeMaxView = null!;
    readonly RichLabel _gradeMaxText = null!, _currentGradeText = null!, _nextGradeText = null!, _consumeMoneyText = null!, _userMoneyText = null!;
    readonly RichLabel _conditionText = null!;
    readonly Image _currentGradeImage = null!, _nextGradeImage = null!;
    readonly ButtonView _gradeUpButton = null!;

    /// <summary>The player wants to pay for the grade.</summary>
    public Observable<Unit> OnGradeUp => _gradeUpButton.OnClick(Sound.SE.None);

    protected abstract TrainingTexts Texts { get; }

    protected abstract Task ShowItemsAsync(GradeUpItemModel?[] items);

    public Task InitializeAsync(GradeUpViewModelBase viewModel)
    {
        _gradeMaxView.IsOn = viewModel.IsGradeMax;
        _gradeUpView.IsOn = !viewModel.IsGradeMax;
        _gradeMaxText.Text = Texts.GradeMax;
        _gradeUpButton.Interactable = viewModel.IsEnableGradeUp;
        // Shown only below the highest grade and with too low a level; a lack of money or items
        // doesn't bring it up.
        _conditionText.Object.IsOn = viewModel is { IsGradeMax: false, IsEnoughLevel: false };
        _currentGradeText.Text = Texts.CurrentGrade.Format(viewModel.CurrentGrade);
        _currentGradeImage.Sprite = viewModel.CurrentGradeSprite;
        _nextGradeText.Text = Texts.NextGrade.Format(viewModel.CurrentGrade + 1);
        _nextGradeImage.Sprite = viewModel.NextGradeSprite;
        _consumeMoneyText.Text = Texts.GetPrice(viewModel.ConsumeMoney, viewModel.IsEnoughMoney, viewModel.HasCampaign);
        // The amount is formatted first, then set into the sheet's own text.
        _userMoneyText.Text = Texts.UserMoney.Format(UserStatusStrings.Money.Format(viewModel.UserMoney));
        // The caller's await also covers the items that the subclass shows.
        return ShowItemsAsync(viewModel.GradeUpItemListViewModel.ItemList);
    }
}
