/*
 * Shows a popup saying that an episode can now be read: the caller passes its number and name in
 * the view model, and InitializeAsync puts them into the text and adds a Close button.
 */
using Kelm.UIParts.Popup;

namespace Kelm.Popup.EventStoryOpenPopup;

[MasterStringHolder]
public static class EventStoryOpenPopupStrings
{
    public static readonly MasterString PopupTitle = "ストーリー開放";
    /// <summary>
    /// A number of 3 and the name 祭 give 3話「祭」.
    /// </summary>
    public static readonly MasterString Description = "{0}話「{1}」";
}

/// <summary>An episode of an event can be read from now on.</summary>
public sealed class EventStoryOpenPopup : DefaultPopupContentBase<EventStoryOpenPopup, EventStoryOpenPopupViewModel>
{
    readonly RichLabel _description = null!;

    public override async Task InitializeAsync(EventStoryOpenPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(EventStoryOpenPopupStrings.PopupTitle);
        _description.Text = EventStoryOpenPopupStrings.Description.Format(viewModel.StageNum, viewModel.StageName);
        await AddButtonAsync(PopupButtonData.Close);
    }
}

public sealed record EventStoryOpenPopupViewModel(string StageNum, string StageName);
