/*
 * Opens the event scene directly at the info of one stage and taps on to the unit choice before a
 * battle. The saved state is prepared before the presenter loads, and each later step waits for
 * the scene to catch up.
 */
using Kelm.Presentation;
using Kelm.Scene.QuestSelect.View;
using Kelm.Scene.StoryEvent;
using MockServer.Database;
using Vintrel.Input;

namespace Tests;

/// <summary>A festival with the game's own rows.</summary>
public sealed class StoryEventTests : IDisposable
{
    const uint EventId = 1;

    readonly HomeStage _home = new();

    public void Dispose() => _home.Dispose();

    [Fact]
    public void An_event_that_opens_at_a_stage_leads_on_into_its_battle()
    {
        MockDatabaseQuestStage.Instance.Update(new()
        {
            QuestType = QuestStageType.Event, QuestId = EventMaster.Get(EventId).StartEventQuestStageId, IsOpened = true, IsCleared = true,
        });
        // The appeal and the tip are entered as seen before loading, so the scene finds this event
        // already known.
        EventRewardAppealSaveData.Instance.PlayedEventIds.Add(EventId);
        TipsSaveData.Instance.ShowedKeys.Add(EventMaster.Get(EventId).TipsKeyName);
        StoryEventPresenter.LoadAsync(new(EventId, StoryEventPresenterLoadModel.InitialViewType.StageInfo, EventQuestStageMaster.Get(1201))).RunToEnd().Wait();
        // Both conditions count: an active view can still have its input blocked, and the tap
        // needs it free.
        HomeStage.Until(static () => !InputBlockController.IsBlocking && HomeStage.Find<QuestSelectStageInfoView>().Object.IsActive);
        Stage.Tap(HomeStage.Find<QuestSelectStageInfoView>().Object.GetComponentsBelow<ClickButton>().First(static button => button.Object.Name == "Ready"));
        HomeStage.Until(static () => Scenes.Find("UnitEditPopup") != null);
    }
}
