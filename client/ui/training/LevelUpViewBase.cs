/*
 * Joins one view model to the sheet's texts and buttons. InitializeAsync must be called for each
 * new view model: the player's money, the level state and the automatic button are read once
 * there, while the price and the training and reset buttons follow the number of chosen items.
 * Paying is left to whoever listens to OnLevelUp.
 */
using Kelm.UIParts.Button;
using Kelm.UseCase.UserStatus;

namespace Kelm.UIParts.Training;

/// <summary>The sheet on which the player chooses what he gives for a level.</summary>
public abstract class LevelUpViewBase : Component
{
    readonly SceneObject _levelMaxView = null!;
    readonly RichLabel _levelMaxText = null!, _consumeMoneyText = null!, _userMoneyText = null!;
    readonly ButtonView _trainingButton = null!, _autoSelectButton = null!, _resetButton = null!;
    readonly CompositeDisposable _disposable = [];

    /// <summary>The player wants to pay for his choice.</summary>
    public Observable<Unit> OnLevelUp => _trainingButton.OnClick(Sound.SE.None);

    protected abstract TrainingTexts Texts { get; }

    /// <summary>None is shown at the highest level.</summary>
    protected abstract Task ShowItemsAsync(LevelUpItemModel[] items, bool isShown);

    public Task InitializeAsync(LevelUpViewModelBase viewModel)
    {
        // Without this the buttons would still act on the former view model as well as on the new
        // one.
        _disposable.Clear();
        EnableLevelMaxView(viewModel.IsLevelMax, viewModel.IsGradeMax);
        _userMoneyText.Text = Texts.UserMoney.Format(UserStatusStrings.Money.Format(viewModel.UserMoney));
        var items = viewModel.LevelUpItemListViewModel;
        // The price is computed from the total experience, which the list sets before this count,
        // so it is up to date here.
        items.TotalSelectCount.Subscribe(count =>
        {
            _consumeMoneyText.Text = Texts.GetPrice(viewModel.ConsumeMoney, viewModel.IsEnoughMoney, viewModel.HasCampaign);
            _trainingButton.Interactable = count > 0 && viewModel.IsEnoughMoney && !viewModel.IsLevelMax;
            _resetButton.Interactable = count > 0;
        }).AddTo(_disposable);
        _resetButton.OnClick().Subscribe(_ => items.ResetItemListSelectCount()).AddTo(_disposable);
        _autoSelectButton.OnClick().Subscribe(_ => viewModel.SetAutoSelectItem()).AddTo(_disposable);
        // Not part of the subscription, since it depends on what the player owns and can pay, not
        // on what he has chosen.
        _autoSelectButton.Interactable = viewModel.CanAutoSelect && !viewModel.IsLevelMax;
        return ShowItemsAsync(items.ItemList, !viewModel.IsLevelMax);
    }

    void EnableLevelMaxView(bool isLevelMax, bool isGradeMax)
    {
        _levelMaxView.IsOn = isLevelMax;
        _levelMaxText.Text = isGradeMax ? Texts.LevelAndGradeMax : Texts.LevelMax;
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}
