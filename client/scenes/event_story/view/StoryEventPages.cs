/*
 * Fills the event's top page, its stage page and its list of episodes. Each InitializeAsync sets
 * the canvas's sort order and loads the images. The top and stage pages first let their own
 * StoryEventCommonView fill itself from the common view model, and the top page then chooses what
 * to show by the event's term. In the list, each item view redraws itself in UpdateData and sends
 * the chosen item to OnSelect of the shared list view model.
 */
using Kelm.Core.AssetLoader;
using Kelm.Presentation;
using Kelm.Scene.Event.View;
using Kelm.Scene.Event.ViewModel;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Scene.StoryEvent.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Scroll;
using Kelm.UseCase.Quest;
using Vintrel.List;

namespace Kelm.Scene.StoryEvent.View;

/// <summary>Where the event begins: who is there, until when, and the gate to its stages.</summary>
public sealed class StoryEventTopView : StoryEventViewBase
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly StoryEventCommonView _commonView = null!;
    readonly Image _thumbnailImage = null!, _questButtonImage = null!;
    readonly SceneObject _eventEndMark = null!, _duringTime = null!, _outTime = null!, _eventEndQuestButton = null!;
    readonly RichLabel _duringTimeText = null!, _outTimeText = null!, _eventEndText = null!;
    readonly ButtonView _questButton = null!;

    public Observable<Unit> OnShowQuest => _questButton.OnClick();

    public async Task InitializeAsync(StoryEventCommonViewModel viewModel)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.EventTop);
        await _commonView.InitializeAsync(viewModel);
        var eventMaster = viewModel.EventMaster;
        await _thumbnailImage.AssetLoadAndSetSpriteAsync(eventMaster.ThumbnailAssetPath);
        // Read once, so the page keeps the state it had when it was initialized. The two groups of
        // objects below are exact opposites: either the time left and the quest button are seen,
        // or the marks of the ended event.
        var isInEventTerm = eventMaster.IsPlayTerm();
        _eventEndMark.IsOn = _outTime.IsOn = _eventEndQuestButton.IsOn = !isInEventTerm;
        _duringTime.IsOn = _questButton.Object.IsOn = isInEventTerm;
        _duringTimeText.Text = StoryEventStrings.DescribeEnd(eventMaster);
        _outTimeText.Text = StoryEventStrings.RewardReceiveEndTime.Format(eventMaster.ReceiveEndAt);
        // Two stages of ending: after play is over rewards can still be received, and only when
        // that term has finished too does the text say that all has ended.
        _eventEndText.Text = eventMaster.IsFinishedReceiveTerm() ? StoryEventStrings.AllEnded : StoryEventStrings.PlayEnded;
        // Outside the term the quest button is hidden, so its image isn't loaded.
        if (isInEventTerm) await _questButtonImage.AssetLoadAndSetSpriteAsync(eventMaster.QuestButtonAssetPath);
    }
}

public sealed class StoryEventSelectStageView : StoryEventViewBase
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly StoryEventCommonView _commonView = null!;
    readonly EventSelectStageView _stageView = null!;

    public async Task InitializeAsync(EventSelectStageViewModel viewModel, StoryEventCommonViewModel commonViewModel)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.EventSelectStage);
        await _commonView.InitializeAsync(commonViewModel);
        await _stageView.InitializeAsync(viewModel);
    }
}

/// <summary>The event's episodes, to read again too.</summary>
public sealed class StoryEventStoryListView
    : VerticalGridListManager<StoryEventTopStoryListItemView, QuestSelectStageListItemViewModel, StoryEventStoryListViewModel>
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly Image _thumbnailImage = null!;

    public Task InitializeAsync(StoryEventStoryListViewModel context)
    {
        Initialize(context);
        _canvasHolder.UpdateOrder(CanvasSortOrder.EventSelectStory);
        return _thumbnailImage.AssetLoadAndSetSpriteAsync(context.EventMaster.ThumbnailAssetPath);
    }

    /// <summary>
    /// This list doesn't derive from StoryEventViewBase, so it switches its canvas object itself
    /// and no enable hooks run.
    /// </summary>
    public void EnableView(bool enable) => _canvasHolder.Object.IsOn = enable;
}

public sealed class StoryEventTopStoryListItemView : ListItemViewAnimation<QuestSelectStageListItemViewModel, StoryEventStoryListViewModel>
{
    readonly RichLabel _numberText = null!, _titleText = null!, _openConditionText = null!;
    readonly ButtonView _buttonView = null!, _lockButtonView = null!;
    readonly SceneObject _lock = null!, _newMark = null!;
    readonly CompositeDisposable _disposable = [];

    public override void UpdateData(QuestSelectStageListItemViewModel data)
    {
        // UpdateData may run again on the same view with other data. Without clearing, one click
        // would also send the earlier item. Clear leaves the collection usable, which Dispose
        // would not.
        _disposable.Clear();
        _numberText.Text = StoryEventStrings.StageNumber.Format(data.StageNumber);
        _titleText.Text = data.StageName;
        _lock.IsOn = !data.IsOpen;
        // Only a locked stage has a condition to tell, and its StageData must not be null.
        if (!data.IsOpen) _openConditionText.Text = QuestStageOpenConditionUseCaseFactory.Create().GetOpenConditionMessage(data.StageData!);
        _newMark.IsOn = data.IsNew;
        _buttonView.Interactable = data.IsOpen;
        // Both buttons send the same item, so OnSelect also fires for locked stages, and its
        // listener has to look at the item to tell them apart.
        _buttonView.OnClick().Merge(_lockButtonView.OnClick()).Subscribe(_ => Context.OnSelect.OnNext(data)).AddTo(_disposable);
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        base.OnDestroyed();
    }
}
