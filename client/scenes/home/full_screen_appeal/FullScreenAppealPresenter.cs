/*
 * Shows a series of pictures over the whole screen and ends when the last one has been tapped
 * away. The presenter sets its canvas order on load, ReadyAsync lets the scene view build one view
 * for each appeal, and WaitForResult shows them in the order of the array. The result is an empty
 * Unit, so a caller learns only that the series is over.
 */
using Api.User.Login;
using Kelm.Core.AssetLoader;
using Kelm.Presentation;
using Kelm.UIParts.Button;
using Kelm.UseCase.Login;

namespace Kelm.Scene.Appeal;

/// <summary>Pictures over the whole screen, each until it is tapped away.</summary>
public sealed class FullScreenAppealPresenter : PopupModulePresenterBase<FullScreenAppealPresenter, FullScreenAppeal[], Unit>
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly FullScreenAppealSceneView _view = null!;

    public override Task OnLoadAsync()
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.LoginBonus);
        return base.OnLoadAsync();
    }

    protected override Task ReadyAsync(FullScreenAppeal[] appeals)
    {
        _view.Initialize(appeals);
        return Task.CompletedTask;
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        await _view.ShowAsync(ct);
        return default;
    }
}

public sealed class FullScreenAppealSceneView : Component
{
    readonly Transform _container = null!;
    readonly FullScreenAppealView _template = null!;
    FullScreenAppealView[] _views = [];

    public void Initialize(FullScreenAppeal[] appeals)
    {
        var useCase = FullScreenAppealUseCaseFactory.Create();
        // The template is off before it is cloned, so the copies start hidden and ShowBannerAsync
        // turns each one on in its turn.
        _template.Object.IsOn = false;
        foreach (var view in _views) view.Object.Destroy();
        _views = Array.ConvertAll(appeals, appeal =>
        {
            // An appeal counts as displayed once its view is built, not when it is tapped away.
            // With three appeals, all three are marked before the first is seen.
            useCase.MarkAsDisplayed(appeal);
            var view = _template.Clone(_container);
            view.Initialize(appeal);
            return view;
        });
    }

    public async Task ShowAsync(CancellationToken ct)
    {
        // The next picture waits until the one before has faded out. An empty array ends at once.
        foreach (var view in _views) await view.ShowBannerAsync(ct);
    }
}

public sealed class FullScreenAppealView : Component
{
    const float FadeSeconds = 0.25f;

    readonly Image _image = null!;
    readonly ButtonView _tapScreenButtonView = null!;
    readonly CanvasGroup _group = null!;

    public void Initialize(FullScreenAppeal appeal) => _image.AssetLoadAndSetSprite(new(appeal.ImagePath));

    public async Task ShowBannerAsync(CancellationToken ct)
    {
        Object.IsOn = true;
        _group.Alpha = 0;
        // Not awaited, so a tap already counts while the picture is still fading in.
        _ = _group.FadeTo(1, FadeSeconds);
        await _tapScreenButtonView.OnClickAsync(ct: ct);
        await _group.FadeTo(0, FadeSeconds);
        Object.IsOn = false;
    }
}
