using Kelm.Presentation;

namespace Kelm.Scene.News;

public readonly record struct NewsLoadModel;

public readonly record struct NewsResult;

/// <summary>What the game has to tell, over the home screen.</summary>
public sealed class NewsPresenter : PopupModulePresenterBase<NewsPresenter, NewsLoadModel, NewsResult>, IGlobalUIHolder
{
    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly NewsSceneView _view = null!;

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;

    /// <summary>It is opened with other news each time, and seldom.</summary>
    protected override bool WithUnload => true;

    public void SetupGlobalUI(GlobalUISettingModel setting) { }

    protected override async Task ReadyAsync(NewsLoadModel input) => _view.UpdateView(await InformationViewModel.CreateAsync());

    protected override async Task<NewsResult> WaitForResult(CancellationToken ct)
    {
        await _view.OnBackAsync(ct);
        return default;
    }
}
