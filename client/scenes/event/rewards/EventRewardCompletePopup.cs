/*
 * Shows the picture that an event has for the moment when its rewards are all received, with a
 * title and a close button. The view model looks up the picture's path once, when it is built from
 * the event id, and the popup loads the picture before adding the button.
 */
using Kelm.Core.AssetLoader;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.EventRewardAllGetPopup;

[MasterStringHolder]
public static class EventRewardCompletePopupStrings
{
    public static readonly MasterString PopupTitle = "報酬獲得完了";
}

/// <summary>The player has got everything that an event gives.</summary>
public sealed class EventRewardCompletePopup : DefaultPopupContentBase<EventRewardCompletePopup, EventRewardCompletePopupViewModel>
{
    readonly Image _image = null!;

    public override async Task InitializeAsync(EventRewardCompletePopupViewModel viewModel)
    {
        PopupFrame.SetTitle(EventRewardCompletePopupStrings.PopupTitle);
        await _image.AssetLoadAndSetSpriteAsync(viewModel.ImageAssetPath);
        await AddButtonAsync(PopupButtonData.Close);
    }
}

public sealed class EventRewardCompletePopupViewModel(uint eventId)
{
    public AssetPath<Sprite> ImageAssetPath { get; } = EventMaster.Get(eventId).EventRewardCompleteAssetPath;
}
