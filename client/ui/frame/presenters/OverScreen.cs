using Kelm.ADV;
using Kelm.Core.UI.Popup;
using Vintrel.Input;

namespace Kelm.Presentation;

/// <summary>What lies over the present screen and waits for the player: modules, popups and stories.</summary>
public static class OverScreen
{
    static readonly List<Component> s_modules = [];

    /// <summary>What belonged to a game that has gone back to the title is gone with it.</summary>
    static bool IsEmpty => !s_modules.Exists(static module => module) && !PopupCreator.IsAnyOpen && ADVInstanceManager.IsReady;

    /// <summary>Ends when the player has nothing before him but the screen, and it takes his touches.</summary>
    public static Task WaitUntilEmptyAsync(CancellationToken cancellation) =>
        Wait.Until(static () => IsEmpty && !InputBlockController.IsBlocking && !PresenterLoader.IsLoading.Value, cancellation);

    /// <summary>Until the handle is disposed.</summary>
    internal static IDisposable Add(Component module)
    {
        s_modules.Add(module);
        return Disposable.Create(() => s_modules.Remove(module));
    }
}
