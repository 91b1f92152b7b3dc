/*
 * Holds the three tabs for a piece together with its status panel and turns their buttons into
 * streams of wishes. UpdateTargetDataAsync follows one piece; whenever it changes, RenewAsync
 * builds a new view model, hands its parts to the child views and restores the earlier choices.
 * UpdateAsync also links the parts: chosen experience goes to the status preview, and the level
 * reached there goes back to the item list. The After methods play effects and must run once the
 * rebuild is done, since the rebuild stops or resets effects.
 */
using Kelm.DataModel;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UseCase.Equipment;
using Kelm.UseCase.UserStatus;
using Vintrel.Input;

namespace Kelm.Scene.EquipmentTuneUp;

/// <summary>What can be done with a piece. Each has the tab of its number.</summary>
public enum ShowType
{
    /// <summary>
    /// The numbers are cast to and from TabIndex, so they must follow the order of the tabs.
    /// </summary>
    LevelUp = 0,
    GradeUp = 1,
    Lottery = 2,
}

/// <summary>A piece as it is now, and what the player may want of it. Built anew whenever the piece has changed.</summary>
public sealed class EquipmentTuneUpSceneViewModel
{
    public EquipmentTuneUpSceneViewModel(UserEquipmentDataModel targetEquipment)
    {
        (TargetEquipment, IsLocked) = (targetEquipment, targetEquipment.IsLocked);
        // Receives this object half built: TargetEquipment, IsLocked, UserStatus and
        // LotteryViewModel are set by now, but StatusInfoViewModel is still null. The two
        // constructors called here must not read it.
        LevelUpViewModel = new(this);
        GradeUpViewModel = new(this);
        StatusInfoViewModel = new(targetEquipment);
    }

    public UserEquipmentDataModel TargetEquipment { get; }
    public ReactiveUserStatusModel UserStatus { get; } = UserStatusUseCaseFactory.Create().Get();
    public EquipmentTuneUpStatusInfoViewModel StatusInfoViewModel { get; }
    public EquipmentLevelUpViewModel LevelUpViewModel { get; }
    public EquipmentGradeUpViewModel GradeUpViewModel { get; }
    public EquipmentLotteryViewModel LotteryViewModel { get; } = new();
    public bool IsLocked { get; }
}

public sealed class EquipmentTuneUpSceneView : Component
{
    readonly EquipmentTuneUpStatusInfoView _statusInfoView = null!;
    readonly EquipmentLevelUpView _levelUpView = null!;
    readonly EquipmentGradeUpView _gradeUpView = null!;
    readonly EquipmentLotteryView _lotteryView = null!;
    readonly TabButtonListView _tabButtonListView = null!;
    readonly ButtonView _lockButton = null!, _renameButton = null!;
    readonly SceneObject _lockedView = null!, _unlockedView = null!;
    readonly EquipmentGradeUpAnimationView _gradeUpAnimationView = null!;
    readonly Subject<UserEquipmentDataModel> _onLock = new(), _onRename = new();
    /// <summary>
    /// Holds the subscription to the changes of the shown piece; assigning a new one ends the old
    /// one.
    /// </summary>
    readonly SerialDisposable _targetDisposable = new();
    /// <summary>
    /// Holds what belongs to the present view model and is emptied at each rebuild.
    /// </summary>
    readonly CompositeDisposable _disposables = [];
    EquipmentTuneUpSceneViewModel _viewModel = null!;

    /// <summary>
    /// The tuple is built when the button fires, not when someone subscribes, so it holds the piece
    /// and the items of that moment.
    /// </summary>
    public Observable<(UserEquipmentDataModel Target, ConsumeItem[] ConsumeItems)> OnLevelUp =>
        _levelUpView.OnLevelUp.Select(_ => (_viewModel.TargetEquipment, _viewModel.LevelUpViewModel.GetConsumeUserItems()));

    public Observable<(UserEquipmentDataModel Target, ConsumeItem[] ConsumeItems)> OnGradeUp =>
        _gradeUpView.OnGradeUp.Select(_ => (_viewModel.TargetEquipment, _viewModel.GradeUpViewModel.GetConsumeUserItems()));

    /// <summary>
    /// Needs a selected item when it fires, as Value is read without a check. The number 1 is where
    /// the lottery popup starts from.
    /// </summary>
    public Observable<(UserEquipmentDataModel Target, ConsumeItem ConsumeItem)> OnLottery => _lotteryView.OnLottery.Select(_ =>
        (_viewModel.TargetEquipment, new ConsumeItem { ItemMasterId = _viewModel.LotteryViewModel.SelectedItem.Value!.ItemMaster.Id, Number = 1 }));

    public Observable<UserEquipmentDataModel> OnLock => _onLock;
    public Observable<UserEquipmentDataModel> OnRename => _onRename;

    /// <summary>Shows a piece, and follows it until the next one.</summary>
    public Task UpdateTargetDataAsync(ReactiveEquipmentDataModel model)
    {
        // RenewAsync reads the previous view model, so for the first piece no change may arrive
        // before the next line has built one.
        _targetDisposable.Disposable = model.DataModel.Changes.Subscribe(RenewAsync);
        return UpdateWithBlockAsync(model.Current);
    }

    /// <summary>With what the player has for the piece by now.</summary>
    public Task RenewAsync() => RenewAsync(_viewModel.TargetEquipment);

    /// <summary>What is wanted most often comes first, whatever was looked at for the last piece.</summary>
    public void ShowLevels() => _tabButtonListView.TabIndex.Set((int)ShowType.LevelUp);

    public void AfterTraining(bool isLevelUp)
    {
        if (isLevelUp) _statusInfoView.OnPlayLevelUpEffect();
        else _statusInfoView.OnPlayExpUpEffect();
        (isLevelUp ? SE.KingLevelUp : SE.KingExpUp).Play();
    }

    public void AfterGradeUp()
    {
        // Takes the grade view model that is current now. The rebuild calls Initialize on this
        // animation view, so showing the result earlier would lose it.
        _gradeUpAnimationView.ShowGradeUpResultView(_viewModel.GradeUpViewModel);
        ShowLevels();
        SE.GradeUp.Play();
    }

    public void AfterLottery()
    {
        _statusInfoView.OnPlayLotteryEffect();
        SE.KingLevelUp.Play();
    }

    protected override void OnDestroyed()
    {
        _targetDisposable.Dispose();
        _disposables.Dispose();
    }

    /// <summary>A new day and a lock change nothing that would be chosen otherwise.</summary>
    async Task RenewAsync(UserEquipmentDataModel target)
    {
        // Kept because the update replaces _viewModel. The choices are restored only afterwards,
        // when the new models have been given to their views and linked to the preview.
        var before = _viewModel;
        await UpdateWithBlockAsync(target);
        _viewModel.LevelUpViewModel.ChooseAgain(before.LevelUpViewModel);
        _viewModel.LotteryViewModel.ChooseAgain(before.LotteryViewModel);
    }

    async Task UpdateWithBlockAsync(UserEquipmentDataModel target)
    {
        // Input stays blocked until the method ends, also when the update throws.
        using var hold = InputBlockController.BlockWithUsing();
        await UpdateAsync(target);
    }

    /// <summary>Nothing here may really wait: what celebrates a change follows in the same frame.</summary>
    async Task UpdateAsync(UserEquipmentDataModel target)
    {
        // Clear ends the old subscriptions but leaves the container usable; after Dispose,
        // whatever is added would be ended at once. Without this step, one click on the lock would
        // be reported once per rebuild.
        _disposables.Clear();
        _gradeUpAnimationView.Initialize();
        _viewModel = new(target);
        await _statusInfoView.InitializeAsync(_viewModel.StatusInfoViewModel);
        await _levelUpView.InitializeAsync(_viewModel.LevelUpViewModel);
        await _gradeUpView.InitializeAsync(_viewModel.GradeUpViewModel);
        await _lotteryView.InitializeAsync(_viewModel.LotteryViewModel);

        var (status, levelUp) = (_viewModel.StatusInfoViewModel, _viewModel.LevelUpViewModel);
        levelUp.OnChangeExp.Subscribe(status.UpdateDemoExp).AddTo(_disposables);
        // Tells the item list whether the preview has reached the limit: with a maximum of 20, a
        // previewed level of 19 gives false and 20 gives true.
        status.DemoGaugeData.Subscribe(gauge => levelUp.LevelUpItemListViewModel.SetLevelMax(gauge.Level >= target.LevelDataModel.MaxLevel))
            .AddTo(_disposables);
        _tabButtonListView.TabIndex.Changes.Subscribe(ShowTab).AddTo(_disposables);
        // The status view has just been set up with the level layout, so an open grade tab must be
        // applied again by hand.
        if (_tabButtonListView.TabIndex.Value == (int)ShowType.GradeUp) ShowTab((int)ShowType.GradeUp);

        _lockedView.IsOn = _viewModel.IsLocked;
        _unlockedView.IsOn = !_viewModel.IsLocked;
        _lockButton.OnClick().Subscribe(_ => _onLock.OnNext(target)).AddTo(_disposables);
        _renameButton.OnClick().Subscribe(_ => _onRename.OnNext(target)).AddTo(_disposables);
    }

    /// <summary>What was chosen on another tab is given up.</summary>
    void ShowTab(int index)
    {
        var status = _viewModel.StatusInfoViewModel;
        _statusInfoView.ChangeShowType((ShowType)index);
        _viewModel.LevelUpViewModel.LevelUpItemListViewModel.ResetItemListSelectCount();
        // May go one past the last grade, which UpdateDemoGrade caps. It comes after the reset, so
        // that the preview for the new tab is set last.
        if (index == (int)ShowType.GradeUp) status.UpdateDemoGrade(status.Data.Grade + 1);
        else status.UpdateDemoExp(0);
    }
}
