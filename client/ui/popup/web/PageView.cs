using Framework.Utility;

namespace Kelm.WebView;

/// <summary>
/// Shows a page inside the game: a local one as scrolling text, of one in the web the address and a button that opens it in
/// the browser. Each kind of paragraph is cloned from the sample that bears the name of its tag.
/// </summary>
public sealed class PageView : Component
{
    readonly Subject<Unit> _started = new();
    readonly Subject<Unit> _finished = new();
    readonly Subject<string> _messageReceived = new();

    readonly CanvasGroup _group = null!;
    readonly ScrollView _text = null!;
    readonly SceneObject _samples = null!;
    readonly SceneObject _browser = null!;
    readonly RichLabel _address = null!;
    readonly ClickButton _open = null!;
    readonly SceneObject _missing = null!;
    Tween? _appearing;
    string _url = "";

    /// <summary>A link with this scheme is a message to the game.</summary>
    public string Scheme { get; set; } = "";

    public Observable<Unit> Started => _started;
    public Observable<Unit> Finished => _finished;
    public Observable<string> MessageReceived => _messageReceived;

    public void Load(string url) => LoadAsync(url).Forget();

    public Task ShowAsync(float duration)
    {
        _appearing = _group.FadeTo(1, duration).Unscaled();
        return _appearing.AsTask();
    }

    public void Hide()
    {
        _appearing?.Kill();
        _group.Alpha = 0;
    }

    protected override void OnCreated()
    {
        Hide();
        _open.Clicked.Subscribe(_ => Device.Open(_url));
    }

    async Task LoadAsync(string url)
    {
        _url = url;
        _started.OnNext(Unit.Default);
        await Wait.NextFrame(DestroyToken);
        if (_url != url) return; // another page was asked for meanwhile
        var address = Uri.TryCreate(url, UriKind.Absolute, out var known) ? known : null;
        _browser.IsOn = address?.Scheme is "http" or "https";
        _text.Object.IsOn = address?.IsFile == true && Fill(address);
        _missing.IsOn = !_browser.IsOn && !_text.Object.IsOn;
        _address.Text = url;
        _finished.OnNext(Unit.Default);
    }

    bool Fill(Uri address)
    {
        var content = _text.Content!;
        foreach (var child in content.Children.ToArray()) child.Object.Destroy();
        content.AnchoredPosition = Vector2.Zero;
        try
        {
            foreach (var (tag, text) in PageReader.Read(File.ReadAllText(address.LocalPath)))
            {
                if (_samples.Transform.Children.FirstOrDefault(x => x.Object.Name == tag) is not { } sample) continue;
                var label = sample.Object.Clone(content).GetComponentBelow<RichLabel>();
                if (label == null) continue;
                label.Text = label.Text.Replace("{0}", text);
                label.Object.GetOrAddComponent<TextLinkNotifier>().OnClickLink.Subscribe(link => Follow(link.Id));
            }
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or System.Xml.XmlException)
        {
            Debug.LogError($"{address} cannot be shown: {e.Message}");
            return false;
        }
    }

    void Follow(string link)
    {
        if (link.StartsWith(Scheme + "://", StringComparison.Ordinal)) _messageReceived.OnNext(link);
        else if (Uri.TryCreate(new(_url), link, out var address))
            if (address.IsFile) Load(address.AbsoluteUri);
            else Device.Open(address.AbsoluteUri);
    }
}
