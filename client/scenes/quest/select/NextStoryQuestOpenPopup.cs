/*
 * Fills a popup with the kind, number and name of the given story stage and offers a close button;
 * the texts come from the string class below.
 */
using Kelm.Core.UI.Popup;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.NextStoryQuestOpen;

/// <summary>A win has opened a new story.</summary>
public sealed class NextStoryQuestOpenPopup : DefaultPopupContentBase<NextStoryQuestOpenPopup, IQuestStageMaster>
{
    readonly RichLabel _questTypeText = null!, _storyTitleText = null!;

    public override async Task InitializeAsync(IQuestStageMaster stage)
    {
        PopupFrame.SetTitle(NextStoryQuestOpenPopupStrings.PopupTitle);
        _questTypeText.Text = NextStoryQuestOpenPopupStrings.QuestType.Format(stage.ToQuestStageType().ToStringsWithStory());
        _storyTitleText.Text = NextStoryQuestOpenPopupStrings.StoryTitle.Format(stage.GetStoryNumber(), stage.GetStageName());
        await AddButtonAsync(PopupButtonData.Close);
    }
}

[MasterStringHolder]
public static class NextStoryQuestOpenPopupStrings
{
    public static readonly MasterString PopupTitle = "ストーリー開放";
    public static readonly MasterString QuestType = "｜{0}";
    /// <summary>
    /// The number is grouped by thousands and the name follows in brackets: 12 gives "12話「…」".
    /// </summary>
    public static readonly MasterString StoryTitle = "{0:#,##0}話「{1}」";
}
