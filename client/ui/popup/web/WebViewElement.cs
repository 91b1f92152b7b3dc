using Kelm.Core.UI.Popup;
using Kelm.Core.Utils;
using Kelm.WebView;

namespace Kelm.UIParts.Popup;

/// <summary>A page in a popup. It is loaded when the popup stands still, and seen when it is complete.</summary>
public sealed class WebViewElement : PopupElementBase
{
    const string Scheme = "kelm-client";
    const float TransitionDuration = 0.4f;

    readonly PageView _webview = null!;
    readonly SceneObject _loading = null!;
    readonly TaskCompletionSource _taskSource = new();
    readonly Subject<Unit> _onShowFinished = new();
    readonly Subject<Unit> _onHideFinished = new();
    string _targetUrl = "";
    bool _isActive = true;
    bool _isInitialized;

    /// <summary>Ends when the popup should close: the player went back, or followed a link into the game.</summary>
    public Task CloseTask => _taskSource.Task;

    public Observable<Unit> OnShowFinished => _onShowFinished;
    public Observable<Unit> OnHideFinished => _onHideFinished;

    /// <summary>The popup has appeared, or is back after a link that led nowhere.</summary>
    public void Initialize()
    {
        _isInitialized = _isActive = true;
        Load();
    }

    public void LoadUrl(string url)
    {
        _targetUrl = url;
        _isActive = true;
        Load();
    }

    public void Hide()
    {
        _isActive = false;
        HideAsync().Forget();
    }

    protected override void OnCreated()
    {
        _webview.Scheme = Scheme;
        _webview.Started.Subscribe(_ => _loading.IsOn = true);
        _webview.Finished.Subscribe(_ => ShowAsync());
        _webview.MessageReceived.Subscribe(FollowAsync);
        WebViewManager.Instance.InitializeAsync().Forget();
        Load();
    }

    protected override void OnUpdate()
    {
        if (Keys.WasReleased(Key.Escape)) _taskSource.TrySetResult();
    }

    void Load()
    {
        if (_isInitialized && WebViewManager.Instance.IsInitialized) _webview.Load(WebViewManager.Instance.ReplaceUrl(_targetUrl));
    }

    async Task ShowAsync()
    {
        _loading.IsOn = false;
        if (!_isActive) return;
        await _webview.ShowAsync(TransitionDuration);
        if (_isActive) _onShowFinished.OnNext(Unit.Default);
    }

    async Task HideAsync()
    {
        _webview.Hide();
        await Wait.Seconds(TransitionDuration, DestroyToken);
        _onHideFinished.OnNext(Unit.Default);
    }

    /// <summary>kelm-client://MoveTo/QuestSelect leads to /MoveTo/QuestSelect.</summary>
    async Task FollowAsync(string message)
    {
        if (await InnerLinkManager.Instance.EvalAsync("/" + message[(Scheme.Length + 3)..])) _taskSource.TrySetResult();
    }
}
