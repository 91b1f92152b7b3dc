/*
 * Gives an event a button that opens a popup with its episodes, to be played from there.
 * Initialize builds the episode list from the event's stages and shows the button only when that
 * list is not locked. A click runs ShowAsync, which adds a row for each episode, waits for a
 * choice and plays it. Under a locked row stands the text from TellHowItOpens.
 */
using Kelm.Scene.Album;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Popup.LayoutElement;
using Kelm.UseCase.Quest;

namespace Kelm.Scene.Event.View;

[MasterStringHolder]
public static class EventEpisodesStrings
{
    public static readonly MasterString PopupTitle = "おはなし";
    public static readonly MasterString Episode = "{0}話　{1}";
    public static readonly MasterString OpenedByMission = "任務「{0}」で第{1}話がオープン";
}

/// <summary>For events without a list of their episodes: there too they can be read again.</summary>
public sealed class EventEpisodesButtonView : Component
{
    readonly ButtonView _buttonView = null!;

    public void Initialize(uint eventId)
    {
        var episodes = new AlbumStageListViewModel(EventQuestStageMaster.Table.FindByEventId(eventId).OrderBy(static stage => stage.Id));
        Object.IsOn = !episodes.IsLocked;
        // Each call adds a click handler, so Initialize should run once for a view; after a second
        // call one click would run ShowAsync twice.
        _buttonView.OnClick().Subscribe(_ => ShowAsync(episodes.DataList));
    }

    static async Task ShowAsync(AlbumStageListItemViewModel[] episodes)
    {
        var chosen = await VerticalLayoutPopupContent.ShowAsync(async content =>
        {
            content.PopupFrame.SetTitle(EventEpisodesStrings.PopupTitle);
            foreach (var (i, episode) in episodes.Index())
            {
                var row = await content.AddComponentAsync<ButtonElementWide>();
                row.SetText(EventEpisodesStrings.Episode.Format(episode.StoryNumber, episode.StageName));
                row.ButtonView.Interactable = !episode.IsLocked;
                // A click on the row closes the popup with the episode's index as its result, and
                // that index picks the episode to play below.
                content.PopupFrame.AddCloseTask(row.ButtonView.OnClickAsync(), i);
                if (episode.IsLocked) await content.AddTextAsync<TextElementNormal>(TellHowItOpens(episode));
            }
            await content.AddButtonAsync(PopupButtonData.Close);
        });
        if (chosen >= 0) await episodes[chosen].PlayAsync();
    }

    static string TellHowItOpens(AlbumStageListItemViewModel episode)
    {
        var stage = episode.Master;
        // Goes from the stage to the reward row that opens it, then to the mission that gives this
        // row's group. Without such a reward the id compared with is null, no mission's id equals
        // it, and the stage's own open condition supplies the text.
        var reward = MissionRewardGroupMaster.Table.All.FirstOrDefault(row => row.RewardType == RewardType.EventQuestStageOpen && row.RewardId == stage.Id);
        var mission = MissionMaster.Table.All.FirstOrDefault(mission => mission.MissionRewardGroupId == reward?.MissionRewardGroupId);
        return mission != null
            ? EventEpisodesStrings.OpenedByMission.Format(mission.GetCondition().Description, episode.StoryNumber)
            : QuestStageOpenConditionUseCaseFactory.Create().GetOpenConditionMessage(new() { QuestStageId = stage.ToQuestStageId() });
    }
}
