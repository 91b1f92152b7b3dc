using Kelm.Common.Animation;
using Kelm.Core.Reboot;
using Kelm.Core.Utils;
using Kelm.MockServer;
using Kelm.Network;
using Kelm.Presentation;
using Kelm.Scene.Title;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Boot;
using MockServer.Database;

namespace Kelm.Scene.Boot;

/// <summary>The first scene: logos, while the game connects; then the title appears from below it.</summary>
public sealed class BootSceneRoot : Component
{
    readonly Canvas _canvas = null!;
    readonly CanvasGroup _canvasGroup = null!;
    readonly AnimationClipPlayer _curtain = null!;
    readonly BootLogoManager _bootLogoManager = null!;

    protected override void OnStart()
    {
        _bootLogoManager.Initialize();
        PlayAsync().Forget();
    }

    async Task PlayAsync()
    {
        AnalyticsController.Initialize();
        await PushController.InitializeAsync();
        AttributionController.Initialize();
        PresenterLoader.Initialize();
        using var covered = ManagedCanvasManager.Add(_canvas, CanvasSortOrder.BootScene);
        try
        {
            await PresenterLoader.GetOrAddModuleAsync<GlobalModulesPresenter>();
            await Wait.All(_bootLogoManager.ShowAsync(), ApplicationBootUseCaseFactory.Create().BootAsync());
            while (TimeUtility.IsClockLost) await CommonPopup.ShowErrorAsync(LocalServerStrings.ClockLost); // until the player has set it
            await CheckSavesAsync();
            await CheckAccountAsync();
            Preferences.Approve();
            await TitlePresenter.LoadAsync();
        }
        catch (Exception e) when (e is not RebootApplicationException && this)
        {
            // Nobody else would ever take the logo away.
            if (e is not OperationCanceledException) Debug.LogException(e); // whoever begins anew while the game still begins is no fault
            throw RebootApplicationHandler.Reboot(StorageErrors.TextOf(e) ?? ProjectInitializerStrings.NetworkErrorMsg);
        }
        _curtain.Play();
        await _canvasGroup.FadeTo(0, 0.8f).With(Ease.InCubic);
        if (this) await Scenes.UnloadAsync(Object.Scene!); // the game may have begun anew meanwhile
    }

    /// <summary>Damaged saves are replaced by their last copy. Without one the player begins anew, if he wants to.</summary>
    internal static async Task CheckSavesAsync()
    {
        var file = Preferences.TakeDamage();
        var progress = LocalServer.IsInUse ? MockDatabase.Check() : Damage.None;
        if (progress == Damage.Lost)
        {
            if (!await CommonPopup.ShowConfirmAsync(null, BootStrings.LostProgress, PopupButtonData.Decision(BootStrings.BeginAnew), closeOnTouchOut: false))
                throw RebootApplicationHandler.Reboot();
            MockDatabase.DeleteAll();
        }
        else if (file == Damage.Lost) await CommonPopup.ShowErrorAsync(BootStrings.LostSaves);
        else if (file == Damage.Partial) await CommonPopup.ShowErrorAsync(BootStrings.PartlyLostSaves);
        else if (file == Damage.Restored || progress == Damage.Restored) await CommonPopup.ShowNoticeAsync(BootStrings.RestoredSaves);
    }

    /// <summary>An account that can't be read must not keep the player out, nor vanish without a word.</summary>
    internal static Task CheckAccountAsync() =>
        UserAccountSaveData.SetAsideIfDamaged() ? CommonPopup.ShowErrorAsync(BootStrings.DamagedAccount) : Task.CompletedTask;
}
