using Kelm.Common.Animation;
using Kelm.Core.Reboot;
using Kelm.Presentation;
using Kelm.Scene.Title;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Boot;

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
            await CheckAccountAsync();
            await TitlePresenter.LoadAsync();
        }
        catch (Exception e) when (e is not RebootApplicationException && this)
        {
            // Nobody else would ever take the logo away.
            Debug.LogException(e);
            throw new RebootApplicationException(ProjectInitializerStrings.NetworkErrorMsg);
        }
        _curtain.Play();
        await _canvasGroup.FadeTo(0, 0.8f).With(Ease.InCubic);
        await Scenes.UnloadAsync(Object.Scene!);
    }

    /// <summary>An account that can't be read must not keep the player out, nor vanish without a word.</summary>
    internal static Task CheckAccountAsync() =>
        UserAccountSaveData.SetAsideIfDamaged() ? CommonPopup.ShowErrorAsync(BootStrings.DamagedAccount) : Task.CompletedTask;
}
