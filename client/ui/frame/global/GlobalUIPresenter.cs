/*
 * Keeps a list of scopes and shows header and footer by the settings of the last one. Creating or
 * disposing a scope leads through UpdateActiveScope to Apply, which carries the settings over to
 * the views, and then closes the menu. Initialize must run first: it puts the lowest scope in the
 * list and makes the click stream that the scopes filter. The menu part of the class overrides
 * some of the same views while it is open.
 */
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.ExchangeTradeInfo;
using Kelm.UseCase.Tutorial;

namespace Kelm.Presentation;

/// <summary>Header, footer and menu over all screens. They look as the newest scope wants them.</summary>
public sealed partial class GlobalUIPresenter : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly SceneObject _bar = null!;
    readonly BackButtonView _backButton = null!;
    readonly SceneNameView _sceneName = null!;
    readonly TipsButtonView _tipsButton = null!;
    readonly ButtonView _homeButton = null!;
    readonly ButtonView _menuButton = null!;
    readonly GlobalPlayerStatusView _playerStatus = null!;
    readonly GlobalUIBatteryView _battery = null!;
    readonly ExchangeTradeView _exchangeTrade = null!;
    readonly GlobalMenuFooterView _footer = null!;

    /// <summary>
    /// Oldest first. Scopes may leave from the middle; the last one is still the one in force.
    /// </summary>
    readonly List<GlobalUIScope> _scopes = [];
    /// <summary>
    /// One shared subscription to the button serves all scopes, and each filters it for itself.
    /// </summary>
    Observable<Unit> _onClickBackButtonShare = null!;
    /// <summary>
    /// The settings applied last. OpenMenu reads from it whether there is a home button.
    /// </summary>
    GlobalUISettingModel _model = new();

    public IGlobalUIScope CurrentScope => _scopes[^1];

    public void Initialize()
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.GlobalMenu);
        _menu.Initialize();
        _battery.Initialize();
        _playerStatus.Initialize();
        _onClickBackButtonShare = _backButton.OnClick().Share();
        // The lowest scope, with empty settings. It is added directly, so nothing is applied yet,
        // and it gives _scopes[^1] something to find before a screen brings its own.
        _scopes.Add(new(this, _model));
        _footer.Initialize();
        ConnectFooter();
        _menuButton.OnClick(SE.None).Subscribe(_ => ToggleMenuAsync());
        _homeButton.OnClick().Subscribe(_ => GoHomeAsync());
        _menuViewDisposable.RegisterTo(DestroyToken);
    }

    public IGlobalUIScope CreateScope(GlobalUISettingModel setting)
    {
        var scope = new GlobalUIScope(this, setting);
        _scopes.Add(scope);
        UpdateActiveScope();
        return scope;
    }

    /// <summary>Another scope with the settings that are in force. A change of them through either is a change for both.</summary>
    public IGlobalUIScope CloneScope() => CreateScope(_scopes[^1].Setting);

    /// <summary>Takes the back button for one click. Disposing the handle before that gives it back unused.</summary>
    public IDisposable CreateUntilBackButtonClickScope(Action onBack, Action<GlobalUISettingModel>? settingModifier = null)
    {
        var setting = new GlobalUISettingModel();
        setting.EnableBackButton();
        settingModifier?.Invoke(setting);
        var scope = CreateScope(setting);
        // Holds the scope and the subscription to its click, so disposing the handle ends both.
        var handle = new CompositeDisposable(scope);
        // Clicks made while a newer scope covers this one are filtered out and do not use up the
        // single one.
        handle.Add(scope.OnClickBackButton().Take(1).Subscribe(_ =>
        {
            // Runs while the scope is still in the list. A scope that onBack creates lies above it
            // and stays in force when the handle then removes this one.
            onBack();
            handle.Dispose();
        }));
        return handle;
    }

    void UpdateActiveScope()
    {
        if (!this) return;
        Apply(_scopes[^1].Setting);
        CloseMenu();
    }

    /// <summary>For a screen that changes its own header while it is open.</summary>
    public void Apply(GlobalUISettingModel settings)
    {
        if (!this) return;
        _bar.IsOn = settings.HasHeader;
        _backButton.Object.IsOn = settings.HasBackButton;
        _sceneName.Object.IsOn = settings.HasSceneName;
        _sceneName.UpdateView(settings.SceneName);
        _tipsButton.UpdateView(settings.TipsKeyName);
        var isLed = !TutorialProgressUseCaseFactory.Create().IsFinished(); // who leaves now would miss where the tutorial goes on
        _homeButton.Object.IsOn = settings.HasHomeButton && !isLed;
        _menuButton.Object.IsOn = settings.HasGlobalMenuButton && !isLed;
        _playerStatus.UpdateView(settings.PlayerStatusViewSettings);
        ShowFooter(settings.HasFooterMenu);
        _battery.Object.IsOn = settings.HasBatteryView;
        _footer.UpdateSelectedView(settings.SelectedFooterType);
        _exchangeTrade.Object.IsOn = settings.HasExchangeTradeViewModel;
        // Without trades the view was just switched off and keeps its old content unseen.
        if (settings.ExchangeTradeViewModel is { } trades) _exchangeTrade.UpdateView(trades);
        // Settings applied without a scope of their own last until the next change of scopes
        // applies the newest scope's again.
        _model = settings;
    }

    void ShowFooter(bool isShown)
    {
        _footer.Object.IsOn = isShown;
        // A new model reads the balloons afresh each time the footer is shown.
        if (isShown) _footer.UpdateView(new());
    }
}
