/*
 * Opens the season pass as a popup module and keeps it open until the back button is pressed. The
 * view does the loading and drawing; the presenter decides when, calling the same InitializeAsync
 * at the start, on return and on a new day. The debug starter reaches the same screen by way of my
 * page.
 */
using Kelm.Presentation;
using Kelm.Scene.MissionPass.View;

namespace Kelm.Scene.MissionPass;

/// <summary>The season pass: its ranks with their rewards, and the missions that lead up.</summary>
public sealed class MissionPassPresenter : PopupModulePresenterBase<MissionPassPresenter, EmptyPresenterLoadModel, Unit>, IGlobalUIHolder
{
    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly MissionPassSceneView _view = null!;

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;
    protected override CanvasSortOrder BottomCanvasSortOrder => _view.SortOrder;

    public void SetupGlobalUI(GlobalUISettingModel setting) => setting.EnableBackButton();

    protected override Task ReadyAsync(EmptyPresenterLoadModel model) => _view.InitializeAsync();

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        // The result carries nothing. What matters is the moment this task ends.
        await GlobalUI.CurrentScope.OnClickBackButtonAsync(ct);
        return Unit.Default;
    }

    protected override Task OnReturnAsync() => _view.InitializeAsync();
    protected override Task OnNewDayAsync() => _view.InitializeAsync();
}

public sealed class MissionPassDebugStarter : PresenterDebugStarterBase
{
    protected override async Task LoadAsync()
    {
        await MyPage.MyPagePresenter.LoadAsync();
        // Not awaited, so LoadAsync ends without waiting for the pass.
        MissionPassPresenter.ShowModuleAsync(new()).Forget();
    }
}
