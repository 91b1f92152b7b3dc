/*
 * Shows one King in training and connects his view models with the level-up, grade-up and info
 * views. InitializeAsync must run for each new scene view model; it drops the last King's
 * subscriptions and builds new ones. From then on chosen experience flows into the preview gauge,
 * from there into the preview level, and on to the gains and the level-max mark. The selected tab
 * decides whether levels or grades are compared.
 */
using Kelm.Extensions;
using Kelm.Presentation;
using Kelm.Scene.CharaTraining.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Fukidashi;
using Kelm.UIParts.King;
using Kelm.UIParts.Training;
using Vintrel.Extensions;

namespace Kelm.Scene.CharaTraining.View;

public sealed class CharaTrainingSceneView : Component
{
    /// <summary>
    /// Width that the name plate gains or loses for each letter.
    /// </summary>
    const float LetterWidth = 30;

    readonly CharaTrainingCharaInfoView _charaInfoView = null!;
    readonly CharaTrainingLevelUpView _levelUpView = null!;
    readonly CharaTrainingGradeUpView _gradeUpView = null!;
    readonly CharaTrainingGradeUpAnimationView _gradeUpAnimationView = null!;
    readonly KingImageView _kingImageView = null!, _kingImageShadow = null!;
    readonly TabButtonListView _tabButtonListView = null!;
    readonly RichLabel _nameText = null!;
    readonly UiRect _nameImageSize = null!;
    readonly FukidashiView _fukidashiView = null!;
    /// <summary>
    /// Holds what belongs to the King on show. It is cleared, not disposed, between Kings, so that
    /// it can be filled again.
    /// </summary>
    readonly CompositeDisposable _disposable = [];
    CharaTrainingSceneViewModel _viewModel = null!;

    /// <summary>What the player wants to pay for.</summary>
    public Observable<LevelUpViewModelBase> OnLevelUp => _levelUpView.OnLevelUp.Select(LevelUpViewModelBase (_) => _viewModel.TrainingViewModel);
    /// <summary>
    /// The view model is looked up at each click, so a subscriber made once gets the King who is
    /// shown at that time.
    /// </summary>
    public Observable<GradeUpViewModelBase> OnGradeUp => _gradeUpView.OnGradeUp.Select(GradeUpViewModelBase (_) => _viewModel.GradeUpViewModel);

    /// <summary>All of it happens at once: what is celebrated afterwards must find the new state.</summary>
    public async Task InitializeAsync(CharaTrainingSceneViewModel viewModel)
    {
        // Without this, the view models of the last King would go on driving the same views.
        _disposable.Clear();
        _viewModel = viewModel;
        _gradeUpAnimationView.Initialize();
        var (choice, info) = (viewModel.TrainingViewModel.LevelUpItemListViewModel, viewModel.CharaInfoViewModel);
        await _levelUpView.InitializeAsync(viewModel.TrainingViewModel);
        await _gradeUpView.InitializeAsync(viewModel.GradeUpViewModel);
        await _charaInfoView.InitializeAsync(info);
        ShowKing(viewModel.Master);

        choice.TotalExp.Subscribe(info.UpdateExp).AddTo(_disposable);
        info.DemoKingLevel.Subscribe(level =>
        {
            // On the grade-up tab Gain holds the comparison of grades, which a change of the
            // preview level must not overwrite.
            if (_tabButtonListView.TabIndex.Value != (int)ShowType.LevelUp) return;
            info.UpdateDiffBattleParameterForLevelUp(level);
            // With a highest level of 40, a preview of 39 gives false and 40 gives true.
            viewModel.IsDemoLevelMax.Set(level >= info.MaxLevel);
        }).AddTo(_disposable);
        viewModel.IsDemoLevelMax.Subscribe(isMax =>
        {
            _charaInfoView.EnableLevelMaxImage(isMax && _tabButtonListView.TabIndex.Value == (int)ShowType.LevelUp);
            choice.SetLevelMax(isMax);
        }).AddTo(_disposable);
        // Comes last because ShowTab resets the item counts and sets IsDemoLevelMax, and the
        // subscriptions above have to be there to react.
        _tabButtonListView.TabIndex.Subscribe(tab => ShowTab((ShowType)tab)).AddTo(_disposable);
    }

    /// <summary>What is wanted most often comes first, whatever was looked at for the last King.</summary>
    public void ShowLevels() => _tabButtonListView.TabIndex.Set((int)ShowType.LevelUp);

    public void AfterTraining(bool isLevelUp)
    {
        if (isLevelUp) _charaInfoView.OnPlayLevelUpEffect();
        else _charaInfoView.OnPlayExpUpEffect();
    }

    public void AfterGradeUp()
    {
        _gradeUpAnimationView.ShowGradeUpResultView(_viewModel.GradeUpViewModel);
        ShowLevels();
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    void ShowTab(ShowType tab)
    {
        var info = _viewModel.CharaInfoViewModel;
        // A choice doesn't survive a change of tab, so the preview below starts from the King's
        // present level.
        _viewModel.TrainingViewModel.LevelUpItemListViewModel.ResetItemListSelectCount();
        // Set by hand because moving to the grade-up tab doesn't change IsDemoLevelMax, and its
        // subscription alone wouldn't hide the mark.
        _charaInfoView.EnableLevelMaxImage(tab == ShowType.LevelUp && _viewModel.IsDemoLevelMax.Value);
        _charaInfoView.ChangeLevelView(tab);
        if (tab == ShowType.GradeUp) info.UpdateDiffBattleParameterForGradeUp();
        else
        {
            info.UpdateDiffBattleParameterForLevelUp(info.KingLevel);
            _viewModel.IsDemoLevelMax.Set(info.KingLevel >= info.MaxLevel);
        }
    }

    void ShowKing(KingMaster king)
    {
        _kingImageView.UpdateView(king);
        _kingImageShadow.UpdateView(king);
        SetKingName(king.CharacterName);
        // Hidden first, so that a King without lines doesn't keep the last King's bubble.
        _fukidashiView.SetEnable(false);
        if (CharaTrainingSerifMaster.Table.All.Where(line => line.KingId == king.Id).Random() is not { } line) return;
        _fukidashiView.SetSerifText(line.Serif);
        const float pause = 0.5f, appearing = 0.3f, staying = 3, leaving = 0.2f;
        // Belongs to the King's subscriptions: if another King is chosen within the half second,
        // the bubble for this one no longer appears.
        Observable.Timer(TimeSpan.FromSeconds(pause)).Subscribe(_ => _fukidashiView.OnShowAnimation(appearing, staying, leaving)).AddTo(_disposable);
        // Mission notices wait for as long as the bubble takes: 0.5 + 0.3 + 3 + 0.2 = 4 seconds.
        GlobalModulesPresenter.Instance?.MissionNotices.HoldBackAsync(pause + appearing + staying + leaving).Forget();
    }

    /// <summary>His plate is as wide as his name.</summary>
    void SetKingName(string newName)
    {
        // Must run before the text is replaced, since it needs the old length. From three letters
        // to five the plate grows by 2 × 30 = 60. Each width builds on the last, so the text and
        // the plate may only be changed together.
        _nameImageSize.SetSizeDeltaX(_nameImageSize.SizeDelta.X + (newName.Length - _nameText.Text.Length) * LetterWidth);
        _nameText.Text = newName;
    }
}
