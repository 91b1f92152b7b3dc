/*
 * Leads the player from the list of chapters to a map with a stage carousel, and reports the stage
 * he decides on. The view model's reactive values drive it: choosing a chapter sets
 * SelectedChapter, which runs ShowChapter, then SetStageCarousel, then DrawStages. Setting
 * SelectedChapter to null leads back to the list through IsShowChapterList. The carousel and the
 * map share _currentList, and scrolling the carousel moves the map through ScrollMap.
 * InitializeAsync has to run before the other methods, since it sets _viewModel and _chapterView.
 */
using Kelm.Presentation;
using Kelm.Scene.QuestSelect.Model;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Icon.CountryIcon;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.QuestSelect.View;

/// <summary>The chapters of the story, and the map of the one that the player has chosen: by day, or by night for the hard stages.</summary>
public sealed class QuestSelectMainAndAreaSceneView : Component
{
    /// <summary>
    /// InitializeAsync casts the tab index plus one to QuestStageType, so the order of the tabs
    /// must follow that enum.
    /// </summary>
    const int MainTab = 0, AreaTab = 1;

    /// <summary>Where on the screen the map brings the chosen stage.</summary>
    const float MapOffsetX = -200;

    readonly ManagedCanvasHolder _canvasHolder = null!;

    /// <summary>The second one leaves room for the tabs of the parts.</summary>
    readonly QuestSelectChapterListView _closePartChapterView = null!, _openPartChapterView = null!;
    readonly ButtonView _changeChapterButtonView = null!;
    readonly TabButtonListView _partTabButtonListView = null!, _tabButtonListView = null!;
    readonly CountryIconView _countryIconView = null!;
    readonly RichLabel _chapterNumberText = null!, _areaOpenConditionText = null!;
    readonly Image _noonMapImage = null!, _nightMapImage = null!;
    readonly QuestSelectStageCarouselView _stageCarouselView = null!;
    readonly QuestSelectStageVignetteIconView _vignetteViewBase = null!;
    readonly QuestSelectRouteView _routeBase = null!;
    /// <summary>
    /// Clones made by DrawStages, kept here so that the next drawing can destroy them.
    /// </summary>
    readonly List<QuestSelectStageVignetteIconView> _vignetteInsList = [];
    readonly List<QuestSelectRouteView> _routes = [];
    readonly Subject<QuestSelectStageListItemViewModel> _onDecideStage = new();
    readonly Subject<QuestStageType> _onChangedQuest = new();
    /// <summary>
    /// One of the two chapter views above, picked once in InitializeAsync; the other stays switched
    /// off.
    /// </summary>
    [Live] QuestSelectChapterListView _chapterView = null!;
    QuestSelectMainAndAreaSceneViewModel _viewModel = null!;
    /// <summary>
    /// The day or night stages now laid out. It is null until a chapter has been chosen, and
    /// ScrollMap does nothing until then.
    /// </summary>
    QuestSelectStageListItemViewModel[]? _currentList;

    /// <summary>The player wants to play this stage.</summary>
    public Observable<QuestSelectStageListItemViewModel> OnDecideStage => _onDecideStage;

    /// <summary>The player has turned from day to night or back.</summary>
    public Observable<QuestStageType> OnChangedQuest => _onChangedQuest;

    /// <summary>The list with this stage's chapter, or the map, which stands before this stage.</summary>
    public (IQuestStageMaster?, QuestSelectFirstViewType) Seen => _viewModel.IsShowChapterList.Value
        ? (_viewModel.ChapterList.ChapterList.SelectMany(static chapter => chapter.MainStages).FirstOrDefault()?.Master, QuestSelectFirstViewType.Family)
        : (_stageCarouselView.SelectedData.Value?.Master, QuestSelectFirstViewType.StageList);

    public Task InitializeAsync(QuestSelectMainAndAreaSceneViewModel viewModel)
    {
        _viewModel = viewModel;
        _canvasHolder.UpdateOrder(CanvasSortOrder.QuestMain);
        // These two serve only as patterns for the clones on the map and are themselves never
        // shown.
        _vignetteViewBase.Object.IsOn = _routeBase.Object.IsOn = false;
        _openPartChapterView.Object.IsOn = viewModel.IsOpenPart;
        _closePartChapterView.Object.IsOn = !viewModel.IsOpenPart;
        _chapterView = viewModel.IsOpenPart ? _openPartChapterView : _closePartChapterView;
        // The chapter view and the carousel are made ready before the subscriptions below, because
        // subscribing to a reactive value can deliver its current value at once, and ShowChapter
        // may then fill the carousel.
        _chapterView.Initialize(viewModel.ChapterList);
        _stageCarouselView.Initialize();
        _stageCarouselView.OnScroll.Subscribe(ScrollMap).RegisterTo(DestroyToken);
        _stageCarouselView.OnSelectedDataClicked.Subscribe(_onDecideStage.OnNext).RegisterTo(DestroyToken);
        viewModel.ChapterList.OnSelect.Subscribe(chapter =>
        {
            // The chapter comes first, so its map is already drawn when the list in front of it
            // starts to fade.
            viewModel.SelectedChapter.Set(chapter);
            viewModel.IsShowChapterList.Set(false);
        }).RegisterTo(DestroyToken);
        viewModel.SelectedChapter.Subscribe(ShowChapter).RegisterTo(DestroyToken);
        // A turn from day to night changes which of the chapter's two lists applies, so the stages
        // are laid out anew. Types outside the story are ignored.
        viewModel.QuestStageTypeProperty.Where(static type => type.IsStoryQuest()).Subscribe(_ => SetStageCarousel(null)).RegisterTo(DestroyToken);
        _tabButtonListView.TabIndex.Subscribe(tab => _onChangedQuest.OnNext((QuestStageType)(tab + 1))).RegisterTo(DestroyToken);
        // Null means no chapter: ShowChapter answers it by setting IsShowChapterList, and that
        // brings the list back.
        _changeChapterButtonView.OnClick().Subscribe(_ => viewModel.SelectedChapter.Set(null)).RegisterTo(DestroyToken);
        viewModel.IsShowChapterList.Subscribe(_chapterView.Show).RegisterTo(DestroyToken);
        ConnectParts();
        return Task.CompletedTask;
    }

    public void EnableView(QuestStageType stageType)
    {
        Object.IsOn = stageType.IsStoryQuest();
        // For other kinds of quest the whole view is off, and the maps and chapters are left as
        // they were.
        if (!Object.IsOn) return;
        _noonMapImage.Object.IsOn = stageType == QuestStageType.Main;
        _nightMapImage.Object.IsOn = stageType == QuestStageType.Area;
        _chapterView.UpdateList();
    }

    public void Focus(QuestSelectStageListItemViewModel stage)
    {
        // The tab comes first because its change goes out through OnChangedQuest, and an answer to
        // that may lay out the stages again. Setting the carousel last keeps the wanted stage
        // selected.
        _tabButtonListView.TabIndex.Set(_viewModel.QuestStageTypeProperty.Value == QuestStageType.Main ? MainTab : AreaTab);
        SetStageCarousel(stage);
    }

    /// <summary>Lays out the chapter's stages. Without a wish the one that was chosen stays so, or it is the last one that is open.</summary>
    public void SetStageCarousel(QuestSelectStageListItemViewModel? selectStage)
    {
        if (_viewModel.SelectedChapter.Value is not { } chapter) return;
        var isNight = _viewModel.QuestStageTypeProperty.Value >= QuestStageType.Area;
        _currentList = isNight ? chapter.AreaStages : chapter.MainStages;
        // A stage from another chapter, or from the other half of the day, isn't in this list and
        // gives -1. Then the last open stage is taken: with the first three of five open, index 2.
        // If none is open, the carousel is handed -1.
        var selected = Array.IndexOf(_currentList, selectStage ?? _stageCarouselView.SelectedData.Value);
        if (selected < 0) selected = Array.FindLastIndex(_currentList, static stage => stage.IsOpen);
        // _currentList is already replaced here, because a scroll of the carousel calls ScrollMap,
        // which reads it.
        _stageCarouselView.UpdateData(_currentList, selected);
        DrawStages((isNight ? _nightMapImage : _noonMapImage).Transform);
    }

    /// <summary>The player's records of the stages have changed.</summary>
    public void RefreshStages() => _stageCarouselView.RefreshView();

    /// <summary>Brings the place between two stages where the carousel is to the same place of the screen, from wherever it comes.</summary>
    public void ScrollMap(float position)
    {
        if (_currentList is not { Length: > 0 }) return;
        // At 2.25 the map lies a quarter of the way from stage 2 to stage 3. If their PositionX
        // are 100 and 300, the places are -300 and -500, and the map goes to -350.
        var stage = (int)MathF.Floor(position);
        // Both maps move together, the hidden one too, so turning from day to night keeps the
        // place.
        _noonMapImage.Rect.AnchoredPosition = _nightMapImage.Rect.AnchoredPosition =
            Vector2.Lerp(PlaceFor(stage), PlaceFor(stage + 1), Math.Clamp(position - stage, 0, 1));

        Vector2 PlaceFor(int index)
        {
            // Before the first stage and past the last, both ends of the Lerp become the same
            // stage, so the map rests there while the carousel overshoots.
            var row = _currentList[Math.Clamp(index, 0, _currentList.Length - 1)];
            // The map moves against the stage's own position: for a stage at (300, 50) it goes to
            // (-500, -50), which brings that stage to MapOffsetX across and 0 up.
            return new(MapOffsetX - row.PositionX, -row.PositionY);
        }
    }

    public Task PlayChapterClearAnimationAsync() =>
        _viewModel.PlayClearAnimationChapter is { } chapter ? _chapterView.PlayClearAnimationAsync(chapter) : Task.CompletedTask;

    void ConnectParts()
    {
        _partTabButtonListView.Object.IsOn = _viewModel.IsOpenPart;
        // Parts count from 1 and tabs from 0, hence the 1 taken off here and added again below.
        _partTabButtonListView.TabIndex.Set((int)_viewModel.SelectedParts.Value - 1);
        _partTabButtonListView.TabIndex.Subscribe(tab =>
        {
            if (_viewModel.HasChapter((uint)tab + 1)) _viewModel.SetSelectedParts((uint)tab + 1);
            else
            {
                CommonPopup.ShowNoticeAsync(QuestSelectStrings.PartComingSoon).Forget();
                // Going back to the first tab runs this handler again, now asking for part 1.
                _partTabButtonListView.TabIndex.Set(0);
            }
        }).RegisterTo(DestroyToken);
        // Skip(1) leaves out the part selected at the start, whose chapters the view was
        // initialized with.
        _viewModel.SelectedParts.Skip(1).Subscribe(_ =>
        {
            // The view model goes first: UpdateList reads ChapterList afresh and would otherwise
            // show the chapters of the part before.
            _viewModel.UpdateStageList();
            _chapterView.UpdateList();
        }).RegisterTo(DestroyToken);
    }

    void ShowChapter(QuestSelectChapterListItemViewModel? chapter)
    {
        // False without a chapter, without hard stages, or while all of those are closed. The
        // night tab is then disabled, the day tab chosen and the opening condition shown.
        var hasNight = chapter?.AreaStages.Any(static stage => stage.IsOpen) == true;
        _tabButtonListView.ToggleEnabled(AreaTab, hasNight);
        if (!hasNight) _tabButtonListView.TabIndex.Set(MainTab);
        // Hard stages that exist but are still closed already give the tab its name; the bar
        // stands only where the chapter has none.
        _tabButtonListView.SetText(AreaTab,
            chapter?.AreaStages.Length > 0 ? QuestSelectStrings.QuestStageTypeNameArea : QuestSelectStrings.QuestStageTabNameBar);
        _areaOpenConditionText.Transform.Parent!.Object.IsOn = !hasNight;
        if (chapter == null)
        {
            // Everything below needs a chapter. The old map stays drawn behind the list until
            // another one is chosen.
            _viewModel.IsShowChapterList.Set(true);
            return;
        }
        _countryIconView.UpdateView(chapter.Master.Country);
        _chapterNumberText.Text = (chapter.Master.ChapterNumber == 0 ? QuestSelectStrings.Prologue : QuestSelectStrings.ChapterNameText)
            .Format(chapter.Master.ChapterNumber, chapter.Master.ChapterName);
        _areaOpenConditionText.Text = chapter.AreaOpenCondition;
        SetStageCarousel(null);
    }

    void DrawStages(Transform map)
    {
        // The objects must be destroyed before the lists are cleared, as these hold the only
        // references kept here. Clones on the other map go as well, so just one map carries stages
        // at a time.
        foreach (var route in _routes) route.Object.Destroy();
        foreach (var vignette in _vignetteInsList) vignette.Object.Destroy();
        _routes.Clear();
        _vignetteInsList.Clear();
        // Pairs each stage with the one after it: three stages give two routes, a single stage or
        // an empty list none.
        foreach (var (from, to) in _currentList!.Zip(_currentList!.Skip(1)))
        {
            _routes.Add(_routeBase.Clone(map));
            _routes[^1].Draw(from, to);
        }
        foreach (var stage in _currentList!)
        {
            _vignetteInsList.Add(_vignetteViewBase.Clone(map));
            _vignetteInsList[^1].Initialize(stage);
            // A tap on the map is handed to the carousel, so both ways of choosing a stage run
            // through it.
            _vignetteInsList[^1].OnClick.Subscribe(_ => _stageCarouselView.Tap(stage));
        }
        foreach (var vignette in _vignetteInsList) vignette.SetOnSelected();
    }
}
