/*
 * Carries what screens about one King share: the global UI, the arrows to the previous and next
 * King, and the wait for the back button. ReadyAsync runs for each use of the module and renews
 * the subscriptions, so derived classes call it before adding their own to Disposables.
 */
using Kelm.Presentation;
using Kelm.UIParts.Button;

namespace Kelm.Scene.CharaList;

/// <summary>A screen about one King, from which the player pages to the others of his list.</summary>
public abstract class CharaChangeablePopupModulePresenterBase<T> : PopupModulePresenterBase<T, CharaListSceneViewModel, Unit>, IGlobalUIHolder
    where T : CharaChangeablePopupModulePresenterBase<T>
{
    [Module] protected readonly GlobalModulesPresenter GlobalModules = null!;
    readonly ButtonView _prevButton = null!, _nextButton = null!;
    readonly CompositeDisposable _disposables = [];

    public GlobalUIPresenter GlobalUI => GlobalModules.GlobalUI;

    public virtual void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableBackButton();
        setting.EnableGlobalMenu(withHome: true);
        setting.EnableBatteryView();
    }

    protected CharaListSceneViewModel Kings { get; private set; } = null!;

    /// <summary>Ends with the module's next use.</summary>
    protected CompositeDisposable Disposables => _disposables;

    protected override Task ReadyAsync(CharaListSceneViewModel viewModel)
    {
        Kings = viewModel;
        // Clear and not Dispose: the collection must take new subscriptions afterwards, and a
        // disposed one would end them at once.
        _disposables.Clear();
        _prevButton.OnClick().Subscribe(_ => viewModel.SelectPrev()).AddTo(_disposables);
        _nextButton.OnClick().Subscribe(_ => viewModel.SelectNext()).AddTo(_disposables);
        // The arrows are hidden unless there is another King to go to: one King hides them, two
        // show them.
        _prevButton.Object.IsOn = _nextButton.Object.IsOn = viewModel.DataList.Value.Length > 1;
        return Task.CompletedTask;
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        // The screen has no result of its own; it just stays until the player goes back or the
        // token is cancelled.
        await GlobalUI.CurrentScope.OnClickBackButtonAsync(ct);
        return default;
    }

    /// <summary>Cards and links lead to a training with a list of its own.</summary>
    protected override Task OnReturnAsync()
    {
        Kings.UpdateUserKings();
        return Task.CompletedTask;
    }

    protected override void OnDestroyed() => _disposables.Dispose();
}
