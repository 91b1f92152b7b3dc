/*
 * Shows a line of text for an event, or hides its object if there is no view model. The strong
 * boss event ranking is the one type it draws; another type throws.
 */
using Kelm.UseCase.Event;

namespace Kelm.Presentation.UIParts.Event;

/// <summary>One more line below an event's banner.</summary>
public sealed class EventBannerAdditionalInformationView : Component
{
    readonly SceneObject _defaultFrame = null!;
    readonly RichLabel _messageText = null!;

    public void UpdateView(EventBannerAdditionalInformationViewModel? viewModel)
    {
        Object.IsOn = viewModel != null;
        if (viewModel == null) return;
        // Comes after the null check, so that null hides the line and does not throw.
        if (viewModel.InformationType != EventBannerAdditionalInformationType.StrongBossEventRanking)
            throw new NotImplementedException($"{viewModel.InformationType}");
        _messageText.Text = viewModel.Message;
        _defaultFrame.IsOn = true;
    }
}
