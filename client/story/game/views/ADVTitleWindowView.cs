/*
 * Shows the title card of a story for as long as its clip runs. A view model picks the three texts
 * from the scenario's master data, the container picks the card by number, and the card's
 * ShowAsync captures a blurred background, fills in the texts, plays the clip and clears up.
 * InitializeAsync switches the cards off beforehand, so that they are seen only during ShowAsync.
 */
using Kelm.Common.Animation;
using Kelm.Extensions;
using Kelm.Presentation;
using PostEffects.Capture;
using Vintrel.ADV;
using Vintrel.Extensions;

namespace Kelm.ADV;

/// <summary>What stands on the card that opens a story.</summary>
public sealed class ADVTitleWindowViewModel(string? header, string? title, string? category)
{
    /// <summary>
    /// The scenario's own category text wins if it is not empty; otherwise the name comes from its
    /// category. A null master gives a null header and title and an empty category.
    /// </summary>
    public ADVTitleWindowViewModel(ScenarioMaster? master)
        : this(master?.TitleHeaderText, master?.ScenarioName, master is { TitleCategoryText: { Length: > 0 } own } ? own : CategoryName(master?.Category)) { }

    public string? Header => header;
    public string? Title => title;
    public string? Category => category;

    static string CategoryName(ScenarioCategory? category) => category switch
    {
        ScenarioCategory.Tutorial or ScenarioCategory.StoryMain => ADVScenarioPlayerStrings.ScenarioCategoryStoryMain,
        ScenarioCategory.StoryCharacter => ADVScenarioPlayerStrings.ScenarioCategoryStoryCharacter,
        ScenarioCategory.Event => ADVScenarioPlayerStrings.ScenarioCategoryEvent,
        _ => "",
    };
}

/// <summary>A title card over a blurred picture of what lies behind it. Its clip brings it, keeps it and takes it away.</summary>
public sealed class ADVTitleWindowView : Component
{
    readonly RawImage _bgImage = null!;
    readonly RichLabel _titleText = null!;
    readonly AnimationClipPlayer _animation = null!;
    readonly RichLabel _headerText = null!;
    readonly RichLabel _categoryText = null!;

    public Task InitializeAsync(ADVProvider provider)
    {
        Object.IsOn = false;
        return Task.CompletedTask;
    }

    public async Task ShowAsync(ADVTitleWindowViewModel viewModel, CancellationToken token)
    {
        // Captured before the card is switched on, so the card is not part of its own background.
        using var capture = PostEffectCapturedBlur.Capture(CanvasSortOrder.ADVUI, out var texture);
        _bgImage.Texture = texture;
        Object.IsOn = true;
        try
        {
            (_headerText.Text, _categoryText.Text, _titleText.Text) = (viewModel.Header ?? "", viewModel.Category ?? "", viewModel.Title ?? "");
            await _animation.PlayAsync(token);
        }
        finally
        {
            // Runs on cancellation too, and before the using releases the capture, so the image
            // does not hold on to a released texture.
            _bgImage.Texture = null;
            Object.IsOn = false;
        }
    }
}

/// <summary>The cards of different design. The nearest one serves for a number that there is not.</summary>
public sealed class ADVTitleWindowViewContainer : Component, IADVObjectInitializer
{
    readonly ADVTitleWindowView[] _views = [];

    public Task InitializeAsync(ADVProvider provider) => Wait.All(_views.Select(view => view.InitializeAsync(provider)).ToArray());

    /// <summary>
    /// With three cards, 5 gives the last one and -1 the first.
    /// </summary>
    public ADVTitleWindowView Get(int index) => _views.ElementAtClamped(index);
}
