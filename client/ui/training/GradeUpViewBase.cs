using Kelm.Popup;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;
using Kelm.UseCase.UserStatus;

namespace Kelm.UIParts.Training;

/// <summary>The sheet that tells what the next grade asks for.</summary>
public abstract class GradeUpViewBase : Component
{
    readonly GradeUpItemSlotView[] _itemViews = [];
    readonly SceneObject _gradeUpView = null!, _gradeMaxView = null!;
    readonly RichLabel _gradeMaxText = null!, _currentGradeText = null!, _nextGradeText = null!, _consumeMoneyText = null!, _userMoneyText = null!;
    readonly RichLabel _conditionText = null!;
    readonly Image _currentGradeImage = null!, _nextGradeImage = null!;
    readonly ButtonView _gradeUpButton = null!;

    /// <summary>The player wants to pay for the grade.</summary>
    public Observable<Unit> OnGradeUp => _gradeUpButton.OnClick(Sound.SE.None);

    protected abstract TrainingTexts Texts { get; }

    protected void Show(GradeUpViewModelBase viewModel)
    {
        for (var i = 0; i < _itemViews.Length; i++) _itemViews[i].UpdateData(viewModel.ItemList, i, Texts);
        _gradeMaxView.IsOn = viewModel.IsGradeMax;
        _gradeUpView.IsOn = !viewModel.IsGradeMax;
        _gradeMaxText.Text = Texts.GradeMax;
        _gradeUpButton.Interactable = viewModel.IsEnableGradeUp;
        _conditionText.Object.IsOn = !viewModel.IsEnoughLevel;
        _currentGradeText.Text = Texts.CurrentGrade.Format(viewModel.CurrentGrade);
        _currentGradeImage.Sprite = viewModel.CurrentGradeSprite;
        _nextGradeText.Text = Texts.NextGrade.Format(viewModel.CurrentGrade + 1);
        _nextGradeImage.Sprite = viewModel.NextGradeSprite;
        _consumeMoneyText.Text = Texts.GetPrice(viewModel.ConsumeMoney, viewModel.IsEnoughMoney, viewModel.HasCampaign);
        _userMoneyText.Text = Texts.UserMoney.Format(UserStatusStrings.Money.Format(viewModel.UserMoney));
    }
}

/// <summary>One item that the grade asks for. Who touches it is told where it can be got.</summary>
public sealed class GradeUpItemSlotView : Component
{
    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _needCountText = null!, _havingCountText = null!;
    readonly ButtonView _button = null!;
    readonly SerialDisposable _disposable = new();

    public void UpdateData(GradeUpItemModel?[] items, int index, TrainingTexts texts)
    {
        _disposable.Disposable = null;
        Object.IsOn = items[index] != null;
        if (items[index] is not { } item) return;
        _rewardIconView.UpdateView(item.NeedItemData);
        _havingCountText.Text = texts.HavingCount.Format(item.HavingItemNum);
        _needCountText.Text = (item.IsEnough ? texts.NeedEnough : texts.NeedLack).Format(item.NeedItemData.RewardNum);
        _disposable.Disposable = _button.OnLongHoldStart.AsUnitObservable().Merge(_button.OnClick())
            .Subscribe(_ => NotEnoughPopup.ShowAsync(new(GetSorted(items, item))).Forget());
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    /// <summary>The item that was held comes first.</summary>
    static IEnumerable<RewardData> GetSorted(GradeUpItemModel?[] items, GradeUpItemModel first) =>
        items.OfType<GradeUpItemModel>().Select(static item => item.NeedItemData).Prepend(first.NeedItemData).DistinctBy(static item => item.RewardId);
}
