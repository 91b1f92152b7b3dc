/*
 * Lays two buttons over a parent, one for the screen and one for skipping, and reports their taps.
 * It skips nothing itself: its user listens to both and shows or hides the skip button through
 * SkipButtonActive.
 */
using Kelm.UIParts.Button;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Lies over something that can be skipped: a tap calls the button, the button skips.</summary>
public sealed class ADVOverlaySkipView : Component
{
    const string TemplatePath = "ADV/Prefabs/OverlaySkipView";

    readonly ButtonView _screenButton = null!;
    readonly ButtonView _skipButton = null!;

    /// <summary>
    /// Asks for no sound, while the skip button keeps the default of OnClick.
    /// </summary>
    public Observable<Unit> OnClickScreen => _screenButton.OnClick(Kelm.Sound.SE.None);
    public Observable<Unit> OnClickSkip => _skipButton.OnClick();

    public bool SkipButtonActive
    {
        get => _skipButton.Object.IsOn;
        set => _skipButton.Object.IsOn = value;
    }

    public static async Task<ADVOverlaySkipView> CreateAsync(Transform parent)
    {
        var template = await ADVAssetLoader.LoadAsync<ADVOverlaySkipView>(TemplatePath)
            ?? throw new FileNotFoundException("There is no skip button.", TemplatePath);
        return template.Clone(parent);
    }
}
