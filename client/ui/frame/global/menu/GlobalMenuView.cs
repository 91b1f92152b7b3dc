using Kelm.Core.Reboot;
using Kelm.UIParts.Button;

namespace Kelm.Presentation;

/// <summary>The panel that the menu button opens over any screen.</summary>
public sealed class GlobalMenuView : Component
{
    readonly ButtonView _profileButton = null!;
    readonly ButtonView _itemButton = null!;
    readonly ButtonView _albumButton = null!;
    readonly ButtonView _supportButton = null!;
    readonly ButtonView _accountButton = null!;
    readonly ButtonView _helpButton = null!;
    readonly ButtonView _optionButton = null!;
    readonly ButtonView _titleButton = null!;

    public void Initialize()
    {
        Object.IsOn = false;
        foreach (var button in (ButtonView[])[_profileButton, _itemButton, _albumButton, _supportButton, _accountButton, _helpButton, _optionButton])
            button.OnClick().Subscribe(_ => UnfinishedScreen.ShowNoticeAsync());
        _titleButton.OnClick().Subscribe(_ => ReturnToTitleAsync());
    }

    static async Task ReturnToTitleAsync()
    {
        await Task.CompletedTask;
        throw new RebootApplicationException("");
    }
}
