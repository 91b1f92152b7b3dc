/*
 * Runs the quest selection screen and joins its views through one view model.
 * SelectedQuestStageType decides which family is visible, and SelectedStage what happens with a
 * stage: null hides the stage info, a stage with a battle shows it, one without starts its story.
 * Views report a choice by setting these two values, and the subscriptions made in OnLoadAsync
 * react to them. From the stage info the way leads to the unit editor. On closing, the position is
 * written back into the load model.
 */
using Kelm.ADV;
using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.Popup.ExchangeTradeHelp;
using Kelm.Presentation;
using Kelm.Scene.Boot;
using Kelm.Scene.Mission;
using Kelm.Scene.Mission.View;
using Kelm.Scene.QuestMain;
using Kelm.Scene.QuestSelect.Model;
using Kelm.Scene.QuestSelect.View;
using Kelm.Scene.QuestSelect.View.Chara;
using Kelm.Scene.QuestSelect.View.Material;
using Kelm.Scene.QuestSelect.View.Ruins;
using Kelm.Scene.QuestSelect.View.Sub;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Scene.UnitEditPopup;
using Kelm.UIParts.ExchangeTradeInfo;
using Kelm.UseCase.Quest;
using Kelm.UseCase.Scenario;
using Vintrel.Input;

namespace Kelm.Scene.QuestSelect;

/// <summary>The way to every quest: first the family, then the stage, then the unit.</summary>
public sealed class QuestSelectPresenter : OutGameScenePresenterBase<QuestSelectPresenter, QuestSelectSceneLoadModel>, IGlobalUIHolder
{
    readonly QuestSelectTopView _topView = null!;
    readonly QuestSelectMainAndAreaSceneView _mainAndAreaView = null!;
    readonly QuestSelectCharaQuestView _charaQuestView = null!;
    readonly QuestSelectSubQuestView _subQuestView = null!;
    readonly QuestSelectMaterialQuestView _materialQuestView = null!;
    readonly QuestSelectRuinsQuestView _ruinsQuestView = null!;
    readonly View.QuestSelectStageInfoView _stageInfoView = null!;
    readonly QuestSelectFooterView _footerView = null!;
    /// <summary>
    /// Set in OnLoadAsync; nearly all the other methods rely on it.
    /// </summary>
    QuestSelectTopViewModel _viewModel = null!;
    /// <summary>
    /// The very object that opened the screen, kept so that CloseAsync can change where it opens
    /// next time.
    /// </summary>
    QuestSelectSceneLoadModel _loadModel = null!;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableSceneName(QuestSelectStrings.SceneName);
        setting.EnableBackButton();
        setting.EnableGlobalMenu(withHome: true);
        setting.EnablePlayerStatus();
        setting.EnableBatteryView();
        setting.EnableSelectedFooterView(SelectedFooterType.Quest);
        var coins = new ExchangeTradeViewModel(isShowExchange: true, (uint)ItemTradeViewType.Card, ExchangeTradeHelpPopupMode.None, TipsViewSide.Right);
        // Ties the view model to the life of this screen.
        coins.RegisterTo(DestroyToken);
        setting.EnableExchangeTradeInfo(coins);
    }

    /// <summary>The way back leads to what was seen last.</summary>
    public override Task CloseAsync(bool showAnimation)
    {
        // The main story and the hard quests share a view, which knows both stage and list to
        // return to. Material and sub quests return to their list of stages. The others open as a
        // family with its first stage, for id 0 is meant to name none; at the top view FindStage
        // gives null, and SetFirstView turns that into Top.
        var type = _viewModel.SelectedQuestStageType.Value;
        var (stage, view) = type switch
        {
            QuestStageType.Main or QuestStageType.Area => _mainAndAreaView.Seen,
            QuestStageType.Material => (_materialQuestView.SeenStage, QuestSelectFirstViewType.StageList),
            QuestStageType.Sub => (_subQuestView.SeenStage, QuestSelectFirstViewType.StageList),
            _ => (QuestSelectSceneLoadModel.FindStage(type, 0), QuestSelectFirstViewType.Family),
        };
        _loadModel.SetFirstView(stage, view);
        return base.CloseAsync(showAnimation);
    }

    protected override async Task OnLoadAsync(QuestSelectSceneLoadModel model)
    {
        GlobalUI.CurrentScope.OnClickBackButton().Subscribe(_ => OnBackButton()).RegisterTo(DestroyToken);
        // The quest data has to be up to date before the view model is built from it.
        await QuestStageDataUseCaseFactory.Create().UpdateQuestDataRepositoryAsync(isEmptyCheck: true);
        _loadModel = model;
        _viewModel = new(model);
        await _topView.InitializeAsync(_viewModel, model.PlayOpenAnimationQuestStageType);
        await _mainAndAreaView.InitializeAsync(_viewModel.MainAndAreaQuest);
        await _charaQuestView.InitializeAsync(_viewModel.CharaQuest);
        await _subQuestView.InitializeAsync(_viewModel.SubQuest);
        await _materialQuestView.InitializeAsync(_viewModel.MaterialQuest);
        await _ruinsQuestView.InitializeAsync(_viewModel.RuinsQuest);
        await _stageInfoView.InitializeAsync();
        await _footerView.InitializeAsync(_viewModel);

        // The subscriptions come before Focus, since Focus may set SelectedStage and that change
        // has to find its listener.
        SetOnDecideStageSubscribe();
        SetStageInfoButtonViewSubscribe();
        _viewModel.SelectedQuestStageType.Subscribe(_ => UpdateAllView()).RegisterTo(DestroyToken);
        _footerView.OnClickMission.Subscribe(static _ => OpenMissionAsync()).RegisterTo(DestroyToken);
        SetMusicSubscribe();
        _viewModel.SelectedStage.Subscribe(OnChangeSelectingStageAsync).RegisterTo(DestroyToken);
        _mainAndAreaView.OnChangedQuest.Subscribe(_viewModel.SelectedQuestStageType.Set).RegisterTo(DestroyToken);
        Focus();
        // The family to celebrate was already handed to the top view above, so the model can
        // forget it before the animation starts.
        AddOpenFinishedTask(() =>
        {
            model.PlayOpenAnimationQuestStageType = QuestStageType.None;
            return _topView.PlayOpenAnimationAsync();
        });
        // Likewise cleared first, so that coming back with the same model doesn't celebrate the
        // chapter again.
        AddOpenFinishedTask(() =>
        {
            model.PlayClearAnimationChapter = null;
            return _mainAndAreaView.PlayChapterClearAnimationAsync();
        });
    }

    /// <summary>The stages have their plays again.</summary>
    protected override async Task OnNewDayAsync()
    {
        _mainAndAreaView.RefreshStages();
        _viewModel.MaterialQuest.QuestStageData.Resend();
        // Stage info needs fresh data just when a stage with a battle is selected.
        if (_viewModel.SelectedStage.Value is { HasBattle: true } stage) await _stageInfoView.UpdateViewAsync(stage);
    }

    static Task OpenMissionAsync() => MissionPresenter.ShowModuleAsync(new(ShowType.Daily));

    /// <summary>
    /// Whichever view a stage is chosen in, the choice ends up in SelectedStage.
    /// </summary>
    void SetOnDecideStageSubscribe() => Observable
        .Merge(_mainAndAreaView.OnDecideStage, _charaQuestView.OnDecideStage, _subQuestView.OnDecideStage, _materialQuestView.OnDecideStage,
            _ruinsQuestView.OnDecideStage)
        .Subscribe(_viewModel.SelectedStage.Set).RegisterTo(DestroyToken);

    void SetStageInfoButtonViewSubscribe() => _stageInfoView.OnClickReadyButton.Subscribe(_ => ShowUnitEditViewAsync()).RegisterTo(DestroyToken);

    /// <summary>Each country has its music; everywhere else the game's own plays.</summary>
    void SetMusicSubscribe()
    {
        // Music depends on two things, the chapter and the family. A chapter stays selected when
        // another family is opened, so the second source sends null outside the story quests.
        var chapter = _viewModel.MainAndAreaQuest.SelectedChapter;
        // Both sources can fire in one frame, for instance when a family and its chapter are set
        // together. Just the last country of the frame goes through, and the music doesn't switch
        // twice.
        chapter.Select(static selected => selected?.Master.Country)
            .Merge(_viewModel.SelectedQuestStageType.Select(type => type.IsStoryQuest() ? chapter.Value?.Master.Country : null))
            .ThrottleLastFrame(1)
            .Subscribe(static country =>
            {
                // No country, or a country without a name for its music, leads to the default.
                var music = country?.BgmName is { Length: > 0 } own ? own : BgmNames.Default;
                if (SoundManager.Instance?.BGMPlayer is { } player) SoundHelper.Play(player, music);
            }).RegisterTo(DestroyToken);
    }

    void UpdateAllView()
    {
        var type = _viewModel.SelectedQuestStageType.Value;
        _topView.EnableView(type == QuestStageType.None);
        // This view gets the type itself rather than a yes or no, because it serves both Main and
        // Area.
        _mainAndAreaView.EnableView(type);
        _charaQuestView.EnableView(type == QuestStageType.King);
        _subQuestView.EnableView(type == QuestStageType.Sub);
        _materialQuestView.EnableView(type == QuestStageType.Material);
        _ruinsQuestView.EnableView(type == QuestStageType.Ruins);
        _footerView.EnableView(type != QuestStageType.None);
    }

    void Focus()
    {
        // The top view shows no stage, so there is nothing to focus even if one is known.
        if (_viewModel.FocusStage is not { } stage || _viewModel.FirstViewType == QuestSelectFirstViewType.Top) return;
        switch (stage.Master.ToQuestStageType())
        {
            case QuestStageType.Main or QuestStageType.Area: _mainAndAreaView.Focus(stage); break;
            case QuestStageType.Material: _materialQuestView.Focus(stage); break;
            case QuestStageType.King: _charaQuestView.Focus(stage); break;
            case QuestStageType.Ruins: _ruinsQuestView.Focus(stage); break;
            case QuestStageType.Sub: _subQuestView.Focus(stage); break;
        }
        // Setting the stage does the same as a player's choice: the info opens, or the story
        // begins if the stage has no battle.
        if (_viewModel.FirstViewType == QuestSelectFirstViewType.StageInfo) _viewModel.SelectedStage.Set(stage);
    }

    /// <summary>
    /// Goes back one step at a time: from a chapter's stages to no chapter, from there or from the
    /// list of chapters to the top view, and from the top view out of the screen. Families without
    /// chapters reach the top view at once unless a chapter is still selected.
    /// </summary>
    void OnBackButton()
    {
        var story = _viewModel.MainAndAreaQuest;
        if (_viewModel.SelectedQuestStageType.Value == QuestStageType.None) PresenterLoader.LoadBackAsync().Forget();
        else if (story.SelectedChapter.Value == null || story.IsShowChapterList.Value) _viewModel.SelectedQuestStageType.Set(QuestStageType.None);
        else story.SelectedChapter.Set(null);
    }

    /// <summary>
    /// Reacts to any change of SelectedStage, including the null that the back button and
    /// PlayStoryAsync set.
    /// </summary>
    async Task OnChangeSelectingStageAsync(QuestSelectStageListItemViewModel? stage)
    {
        if (stage == null) _stageInfoView.Hide();
        else if (stage.HasBattle) await ShowStageInfoAsync(stage);
        else await PlayStoryAsync(stage);
    }

    async Task ShowStageInfoAsync(QuestSelectStageListItemViewModel stage)
    {
        // While the info is open the back button clears the selection, which hides the info
        // through OnChangeSelectingStageAsync, instead of leaving the family.
        GlobalUI.CreateUntilBackButtonClickScope(() => _viewModel.SelectedStage.Set(null), static setting =>
        {
            setting.EnableSceneName(QuestSelectStrings.SceneName);
            setting.EnablePlayerStatus(); // the stage costs stamina
        }).RegisterTo(DestroyToken);
        // Input stays blocked until the data is in; the info is shown after the block has ended.
        using (InputBlockController.BlockWithUsing()) await _stageInfoView.UpdateViewAsync(stage);
        _stageInfoView.Show();
    }

    /// <summary>A story that doesn't begin can be chosen again.</summary>
    async Task PlayStoryAsync(QuestSelectStageListItemViewModel stage)
    {
        // Stays false if a step below throws or the scenario isn't ready.
        var isReady = false;
        try
        {
            await StorageShortagePopup.ShowAsync(0);
            ADVScenarioPlayer.InitializeLoader();
            isReady = await ScenarioReadyUseCaseFactory.Create().ReadyAsync(stage.Master, isAlbum: false);
        }
        finally { _viewModel.SelectedStage.Set(null); }
        if (isReady) QuestMainPresenter.LoadAsync(new() { QuestStageMaster = stage.Master }).Forget();
    }

    /// <summary>The editor leads into the battle by itself.</summary>
    Task ShowUnitEditViewAsync() => _viewModel.SelectedStage.Value is { } stage
        ? UnitEditPopupPresenter.ShowModuleAsync(
            new(stage.Master, stage.IsEnableAutoBattle, stage.IsClear, strongBossEventInfoModel: null, dungeonDataModel: null))
        : Task.CompletedTask;
}
