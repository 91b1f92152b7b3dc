/*
 * Plays the logos in the order of their array, each until it ends or a permitted tap cuts it
 * short. Initialize hides them all beforehand; ShowAsync then shows one at a time, while its tap
 * handler looks at the current logo and sets the flag for which the loop waits.
 */
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.Boot;

/// <summary>Shows the logos one after another. A tap ends one that may be skipped.</summary>
public sealed class BootLogoManager : Component
{
    readonly BootLogoView[] _bootLogos = null!;
    readonly ButtonView _button = null!;
    BootLogoView? _currentLogoView;

    public void Initialize()
    {
        foreach (var logo in _bootLogos) logo.Object.IsOn = false;
    }

    public async Task ShowAsync()
    {
        var isTapped = false;
        _button.OnClick(SE.None).Where(_ => _currentLogoView is { CanSkip: true }).Subscribe(_ => isTapped = true).RegisterTo(DestroyToken);
        foreach (var logo in _bootLogos)
        {
            // A tap that came late in the last logo must not skip this one.
            isTapped = false;
            _currentLogoView = logo;
            logo.Object.IsOn = true;
            using var end = new CancellationTokenSource();
            await Wait.First(logo.ShowAsync(end.Token), Wait.Until(() => isTapped, end.Token));
            // Stops whichever lost the race: the clip after a tap, or the wait for a tap after the
            // clip.
            end.Cancel();
            logo.Object.IsOn = false;
        }
    }
}
