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
    protected abstract void ShowItems(LevelUpViewModelBase viewModel, bool isShown);

    protected void Show(LevelUpViewModelBase viewModel)
    {
        _disposable.Clear();
        _levelMaxView.IsOn = viewModel.IsLevelMax;
        _levelMaxText.Text = viewModel.IsGradeMax ? Texts.LevelAndGradeMax : Texts.LevelMax;
        _userMoneyText.Text = Texts.UserMoney.Format(UserStatusStrings.Money.Format(viewModel.UserMoney));
        ShowItems(viewModel, !viewModel.IsLevelMax);
        viewModel.TotalExp.Subscribe(exp =>
        {
            _consumeMoneyText.Text = Texts.GetPrice(viewModel.ConsumeMoney, viewModel.IsEnoughMoney, viewModel.HasCampaign);
            _trainingButton.Interactable = exp > 0 && viewModel.IsEnoughMoney && !viewModel.IsLevelMax;
            _resetButton.Interactable = exp > 0;
        }).AddTo(_disposable);
        _resetButton.OnClick().Subscribe(_ => viewModel.ResetItemListSelectCount()).AddTo(_disposable);
        _autoSelectButton.OnClick().Subscribe(_ => viewModel.SetAutoSelectItem()).AddTo(_disposable);
        _autoSelectButton.Interactable = viewModel.CanAutoSelect && !viewModel.IsLevelMax;
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}
