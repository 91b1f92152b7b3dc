/*
 * Shows the buttons under a battle result and turns the player's choice into the next scene. Both
 * ShowAsync methods start with Open, which shows the row and creates the result that the exit
 * button completes; they then choose the visible buttons and mark one as the way on. A confirmed
 * retry completes the same result, while the next stage is loaded from here without completing it.
 * Clicks on save, report and story are passed on as observables for the owner to answer.
 */
using Kelm.Presentation;
using Kelm.Scene.Battle.Popup;
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.Scene.EventStrongBossResult;
using Kelm.Scene.QuestSelect;
using Kelm.Scene.QuestSelect.Model;
using Kelm.Scene.QuestStarEvent;
using Kelm.Scene.StoryEvent;
using Kelm.UIParts.Button;

namespace Kelm.Scene.BattleResult.View;

/// <summary>The ways out of a result.</summary>
public sealed class BattleResultBottomButtonView : Component
{
    const float FadeDuration = 0.25f;

    readonly CanvasGroup _canvasGroup = null!;
    readonly ButtonView _restartButtonView = null!, _exitButtonView = null!, _nextQuestButtonView = null!;
    readonly ButtonView _saveUnitButtonView = null!, _reportButtonView = null!, _storyButtonView = null!;

    /// <summary>How the thing to do looks, and how all other ways do.</summary>
    readonly Sprite _wayOnSprite = null!, _sideWaySprite = null!;

    /// <summary>The story hasn't been read yet.</summary>
    readonly SceneObject _storyButtonBadge = null!;

    public Observable<Unit> OnSaveUnit => _saveUnitButtonView.OnClick();
    public Observable<Unit> OnReport => _reportButtonView.OnClick();
    public Observable<Unit> OnStory => _storyButtonView.OnClick();

    /// <summary>Ends when the player plays once more or goes; the next stage and the next story replace the whole screen.</summary>
    public Task<NextSceneName> ShowAsync(BattleResultSceneViewModel viewModel)
    {
        // Each call subscribes to the buttons until this component is destroyed, so a second call
        // on the same view would make one click answer twice.
        var result = Open();
        _restartButtonView.Object.IsOn = viewModel.IsEnableRestart();
        _restartButtonView.OnClick().Subscribe(_ => RestartAsync(viewModel, result)).RegisterTo(DestroyToken);
        _nextQuestButtonView.Object.IsOn = viewModel.CanNextQuest;
        // NextQuestStageMaster is needed at the click, not before, and the button is visible just
        // when CanNextQuest holds.
        _nextQuestButtonView.OnClick().Subscribe(_ => GoToStageAsync(viewModel.NextQuestStageMaster!)).RegisterTo(DestroyToken);
        _saveUnitButtonView.Object.IsOn = viewModel.ShowSaveUnitButton;
        _storyButtonView.Object.IsOn = viewModel.CanNextStory;
        _storyButtonBadge.IsOn = !viewModel.IsNextStoryStageClear;
        // The first that applies wins: the next stage, an unread story, a retry unless the chapter
        // is over, the exit. With no next stage and a story already read, an allowed retry is
        // marked; once the chapter is over it is the exit, though the retry button stays visible.
        ShowWayOn(viewModel.CanNextQuest ? _nextQuestButtonView
            : viewModel.CanNextStory && !viewModel.IsNextStoryStageClear ? _storyButtonView
            : viewModel.IsEnableRestart() && !viewModel.IsChapterOver ? _restartButtonView
            : _exitButtonView);
        return result.Task;
    }

    /// <summary>From the strong boss there is only one way out.</summary>
    public Task<NextSceneName> ShowAsync(EventStrongBossResultSceneViewModel viewModel)
    {
        var result = Open();
        // The buttons of an ordinary result are switched off, so the exit is the one button that
        // can complete the task.
        _restartButtonView.Object.IsOn = _nextQuestButtonView.Object.IsOn = _storyButtonView.Object.IsOn = false;
        _reportButtonView.Object.IsOn = viewModel.HasBattleReport;
        _saveUnitButtonView.Object.IsOn = viewModel.ShowSaveUnitButton;
        ShowWayOn(_exitButtonView);
        return result.Task;
    }

    /// <summary>The thing to do is the last one in the row.</summary>
    void ShowWayOn(ButtonView wayOn)
    {
        // Sets all four, so exactly one has the highlighted picture. Save and report aren't ways
        // on and keep their look.
        foreach (var way in new[] { _exitButtonView, _storyButtonView, _restartButtonView, _nextQuestButtonView })
            way.GetComponent<Image>()!.Sprite = way == wayOn ? _wayOnSprite : _sideWaySprite;
        // An index beyond any number of siblings puts the button last without counting them.
        wayOn.Transform.SiblingIndex = int.MaxValue;
    }

    TaskCompletionSource<NextSceneName> Open()
    {
        Object.IsOn = true;
        // Not awaited, so the buttons are set up while the row is still fading in.
        _canvasGroup.FadeTo(1, FadeDuration);
        var result = new TaskCompletionSource<NextSceneName>();
        // TrySetResult lets the first choice stand; a second click, or an exit after a confirmed
        // retry, is ignored instead of throwing.
        _exitButtonView.OnClick().Subscribe(_ => result.TrySetResult(NextSceneName.QuestSelect)).RegisterTo(DestroyToken);
        return result;
    }

    static async Task RestartAsync(BattleResultSceneViewModel viewModel, TaskCompletionSource<NextSceneName> result)
    {
        // If the popup is declined the result stays open, and the player can still choose another
        // way.
        if (await BattleRetryPopup.ShowAsync(new(viewModel.StageMaster, viewModel.RecoveryPopupViewModel))) result.TrySetResult(NextSceneName.Battle);
    }

    /// <summary>
    /// Star and story events go back to their own screens. All other stages, those of other event
    /// types included, go to the quest selection, opened at the stage's information.
    /// </summary>
    static Task GoToStageAsync(IQuestStageMaster stage) => stage switch
    {
        EventQuestStageMaster { EventMaster.EventType: EventType.QuestStarEvent } ofStars => QuestStarEventPresenter.LoadAsync(new(ofStars.EventId, stage)),
        EventQuestStageMaster { EventMaster.EventType: EventType.StoryEvent } ofStory =>
            StoryEventPresenter.LoadAsync(new(ofStory.EventId, StoryEventPresenterLoadModel.InitialViewType.StageInfo, stage)),
        _ => QuestSelectPresenter.LoadAsync(new(stage, QuestSelectFirstViewType.StageInfo)),
    };
}
