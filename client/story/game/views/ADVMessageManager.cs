/*
 * Shows one page of text at a time and waits until it is turned. ShowMessageAsync raises
 * _isRunning, lets StartAsync begin the typing in the window, and waits until a tap, auto mode or
 * skip mode clears the flag. Cancelling _currentMessageCts only completes the typing; _autoModeCts
 * holds the waits of auto mode and is renewed for each page. InitializeAsync must come first,
 * since it supplies provider and status. A voice is set through SetVoicePlayer anew for its page,
 * for it is dropped when the page ends.
 */
using Kelm.Core.Sound;
using Vintrel.ADV;
using Vintrel.Extensions;

namespace Kelm.ADV;

/// <summary>The message windows, each also the name under which it is known to scripts.</summary>
public enum WindowType
{
    DefaultWindow = 0,
    LargeWindow = 1,
    /// <summary>
    /// Has no template of its own: the factory answers with the default window, which is then
    /// registered under this name.
    /// </summary>
    Unknown = 2,
}

/// <summary>
/// Lets the player read page by page. A tap completes the page that is being typed, the next one turns it; in auto mode it
/// turns by itself after text and voice, in skip mode at once.
/// </summary>
public sealed class ADVMessageManager : Component, IADVMessageManager, IADVObjectInitializer
{
    readonly ReactiveValue<SpeakerInfo?> _lastSpeaker = new();
    readonly ClickButton _screenButton = null!;
    readonly Subject<string> _onStartMessage = new(), _onSkipMessage = new(), _onNextCommand = new();
    ADVProvider _provider = null!;
    ADVPlayingStatus _status = null!;
    ADVMessageWindowView? _messageWindow;
    Func<AudioPlayback>? _voicePlayFunc;
    AudioPlayback _voicePlayback;
    CancellationTokenSource _autoModeCts = new(), _currentMessageCts = new();
    Task _currentMessageTask = Task.CompletedTask;
    bool _isRunning;

    /// <summary>Who speaks, as the window shows him.</summary>
    public sealed class SpeakerInfo
    {
        public string? SpeakerName { get; set; }
        public string? DisplayName { get; set; }
        public bool HideIcon { get; set; }
    }

    public bool IsSkipMessage { get; set; }
    public ReadOnlyReactiveValue<SpeakerInfo?> LastSpeaker => _lastSpeaker;

    /// <summary>Says the voice of this page again.</summary>
    public Action? LastVoiceAction { get; set; }
    public bool HasMessageWindow => _messageWindow;
    public Observable<string> OnStartMessage => _onStartMessage;
    public Observable<string> OnSkipMessage => _onSkipMessage;
    public Observable<string> OnNextCommand => _onNextCommand;

    public Task InitializeAsync(ADVProvider provider)
    {
        (_provider, _status) = (provider, provider.Status);
        _status.AutoMode.Subscribe(OnChangeAutoState).RegisterTo(DestroyToken);
        _status.SkipMode.Subscribe(OnChangeSkipMode).RegisterTo(DestroyToken);
        UpdateSpeaker("", "", false);
        return Task.CompletedTask;
    }

    public async Task ShowMessageAsync(string message, CancellationToken token)
    {
        if (_isRunning) ADVDebugLog.LogError("ShowMessageAsyncが実行中です。");
        _isRunning = true;
        try
        {
            await StartAsync(message, token);
            await Wait.While(() => _isRunning, token);
        }
        finally
        {
            // Reached after cancellation too, so listeners of OnNextCommand hear of that end as
            // well; the voice is dropped last, and they can still find LastVoiceAction.
            _isRunning = false;
            _screenButton.RemoveListeners(); // or a tap would turn the next page before it is seen
            _onNextCommand.OnNext(message);
            SetVoicePlayer(null);
        }
    }

    public async Task CreateWindowAsync(WindowType windowType, CancellationToken token)
    {
        var name = windowType.ToString();
        _messageWindow = (ADVMessageWindowView)(await _provider.Get<ADVMessageWindowFactory>()!.CreateAsync(name))!;
        var objects = _provider.Get<ADVViewObjectManager>()!;
        objects.Add(name, _messageWindow);
        await objects.ShowAsync(name, null, _status.IsSkipMode ? 0 : 0.5f, token);
    }

    /// <summary>Another speaker begins on an empty page.</summary>
    public void UpdateSpeaker(string? speakerName, string? displayName, bool isHideIcon)
    {
        // Compares SpeakerName, not DisplayName: a speaker whose shown name changes keeps his
        // text. The page is emptied before the new name arrives.
        if (speakerName != _lastSpeaker.Value?.SpeakerName) _messageWindow.OrNull()?.HideMessage();
        _lastSpeaker.Set(new() { SpeakerName = speakerName, DisplayName = displayName, HideIcon = isHideIcon });
    }

    public void SetVoicePlayer(Func<AudioPlayback>? playFunc)
    {
        _voicePlayFunc = playFunc;
        LastVoiceAction = playFunc == null ? null : () => playFunc();
    }

    public void PlayVoice()
    {
        // The last voice stops first, so that it does not run into the new one; without a function
        // only the stopping remains.
        _voicePlayback.Stop();
        _voicePlayback = _voicePlayFunc?.Invoke() ?? default;
    }

    /// <summary>Tells writers of pages that are too long.</summary>
    public void WarningChecker(string str, ADVDebugLog.LogType logType)
    {
        if (_messageWindow.OrNull() is not { } window)
        {
            ADVDebugLog.Log("メッセージウィンドウが設定されていません", logType);
            return;
        }
        // Tags take no room, so only the letters left are measured, line by line; a page over the
        // limit is logged and shown all the same.
        var lines = str.RemoveRichTextTag().Split('\n');
        if (lines.Length > window.MaxTextRow) ADVDebugLog.Log($"想定行数より多いセリフです 想定行数 {window.MaxTextRow} : 対象行数 {lines.Length}：内容 {str}", logType);
        foreach (var line in lines)
            if (line.Length > window.MaxTextLength) ADVDebugLog.Log($"想定文字数より多いです 想定文字数 {window.MaxTextLength} : 対象文字数 {line.Length}：内容 {str}", logType);
    }

    protected override void OnDestroyed()
    {
        _autoModeCts.Cancel();
        _currentMessageCts.Cancel();
    }

    async Task StartAsync(string message, CancellationToken token)
    {
        if (!HasMessageWindow) await CreateWindowAsync(WindowType.DefaultWindow, token);
        WarningChecker(message, ADVDebugLog.LogType.Warning);
        _provider.Get<ADVButtonManager>()!.Object.IsOn = true;
        // Linked, so the script's token ends the typing as well, while a tap cancels this page
        // alone.
        _currentMessageCts = CancellationTokenSource.CreateLinkedTokenSource(token);
        _currentMessageTask = _messageWindow!.ShowMessageAsync(message, _status.TextSpeed, _currentMessageCts.Token);
        // Listeners come before auto mode: a voice started here through PlayVoice is then the one
        // AutoTurnPageAsync waits for.
        _onStartMessage.OnNext(message);
        OnChangeAutoState(_status.AutoMode.Value);
        // Must follow the window's ShowMessageAsync, so that the typing it completes is this
        // page's; the flag is down before ShowMessageAsync begins to wait, and that wait ends at
        // once.
        if (_status.IsSkipMode) Turn();
        // With two handlers one tap would complete the page and turn it too.
        _screenButton.RemoveListeners();
        _screenButton.Clicked.Subscribe(_ => OnTap(message));
    }

    void OnTap(string message)
    {
        if (!_currentMessageTask.IsCompleted)
        {
            _currentMessageCts.Cancel();
            _onSkipMessage.OnNext(message);
            return;
        }
        _voicePlayback.Stop();
        _isRunning = false;
    }

    void Turn()
    {
        // Completes and turns in one step; unlike OnTap it neither raises OnSkipMessage nor stops
        // the voice.
        _currentMessageCts.Cancel();
        _isRunning = false;
    }

    void OnChangeSkipMode(bool isOn)
    {
        if (isOn) Turn();
    }

    void OnChangeAutoState(bool isOn)
    {
        // Also called for each page: the old waits must go, or those of a page already turned by a
        // tap would turn the next.
        _autoModeCts.Cancel();
        _autoModeCts = new();
        if (isOn) AutoTurnPageAsync(_autoModeCts.Token).Forget();
    }

    async Task AutoTurnPageAsync(CancellationToken token)
    {
        var config = _provider.Config;
        var length = _messageWindow.OrNull()?.MessageLength ?? 0;
        // All three must be over: with a base of 1 s, 0.05 s a letter and 40 letters the least
        // wait is 3 s; a voice of 4 s makes it 4, and AutoInterval comes on top.
        await Wait.All(
            Wait.Until(() => _currentMessageTask.IsCompleted, token),
            _voicePlayback.WaitFinishedAsync(token),
            Wait.Seconds(config.AutoMinWaitBase + config.AutoMinWaitPerChar * length, token));
        await Wait.Seconds(config.AutoInterval, token);
        _isRunning = false;
    }
}
