/*
 * Makes the message windows and draws what is in them: text, end mark, the speaker's name and
 * face. The factory clones one of two templates and ties each window to
 * ADVMessageManager.LastSpeaker until the window is destroyed, so speakers arrive by themselves,
 * whereas the manager calls ShowMessageAsync for each page. UpdateSpeaker passes DisplayName to
 * the name plate and SpeakerName to the face, which follows the figure of that name on the stage.
 * The factory needs InitializeAsync before CreateAsync, as the provider comes from there.
 */
using Kelm.Core.Utils;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Makes message windows out of two templates.</summary>
public sealed class ADVMessageWindowFactory : Component, IADVMessageWindowFactory, IADVObjectInitializer
{
    readonly ADVMessageWindowView _defaultWindowPrefab = null!;
    readonly ADVMessageWindowView _largeWindowPrefab = null!;
    ADVProvider _provider = null!;

    protected override void OnCreated() => _defaultWindowPrefab.Object.IsOn = _largeWindowPrefab.Object.IsOn = false;

    public Task InitializeAsync(ADVProvider provider)
    {
        _provider = provider;
        return Task.CompletedTask;
    }

    /// <summary>Any other name means the default one.</summary>
    public Task<ADVViewObjectBase?> CreateAsync(string windowType)
    {
        // The match is exact: LargeWindow gives the large one, DefaultWindow and Unknown the
        // other.
        var window = (windowType == nameof(WindowType.LargeWindow) ? _largeWindowPrefab : _defaultWindowPrefab).Clone(Transform);
        window.Object.IsOn = true;
        window.Clear();
        _provider.Get<ADVMessageManager>()!.LastSpeaker.Subscribe(speaker => window.UpdateSpeaker(_provider, speaker)).RegisterTo(window.DestroyToken);
        return Task.FromResult<ADVViewObjectBase?>(window);
    }
}

/// <summary>One message window: the text as it is typed, the mark at its end, and who speaks.</summary>
public sealed class ADVMessageWindowView : ADVViewObjectBase
{
    readonly RichLabel _messageText = null!;
    /// <summary>
    /// Mark, name and face are optional; a window without one of them passes over it through
    /// OrNull.
    /// </summary>
    readonly SceneObject? _finishIcon;
    readonly ADVSpeakerNameView? _speakerNameView;
    readonly ADVSpeakerIconView? _speakerIconView;
    readonly int _maxTextRow, _maxTextLength;
    RichTextMessageData _messageData = new("");

    public int MaxTextRow => _maxTextRow;
    public int MaxTextLength => _maxTextLength;

    /// <summary>Letters of the present page.</summary>
    public int MessageLength => _messageData.Length;

    /// <summary>Ends with the typing. Cancelling shows the whole text.</summary>
    public Task ShowMessageAsync(string text, float durationPerChar, CancellationToken token)
    {
        _finishIcon.OrNull()?.IsOn = false;
        // Set before the tween is made, for MessageLength reads it: 40 letters at 0.05 s each take
        // 2 s.
        _messageData = new(text);
        return _messageData.PlayTween(_messageText, MessageLength * durationPerChar).Unscaled().OnComplete(OnComplete).CompleteWithCancel(token);
    }

    public void OnComplete()
    {
        // Sets the whole text once more, so it does not matter how far the typing got.
        _messageText.SetText(_messageData.CharArray);
        _finishIcon.OrNull()?.IsOn = true;
    }

    public void HideMessage()
    {
        // _messageData stays, so MessageLength counts the old page until the next
        // ShowMessageAsync.
        _finishIcon.OrNull()?.IsOn = false;
        Clear();
    }

    public void Clear() => _messageText.Text = "";

    public void UpdateSpeaker(ADVProvider provider, ADVMessageManager.SpeakerInfo? speaker)
    {
        _speakerNameView.OrNull()?.UpdateSpeaker(speaker?.DisplayName);
        _speakerIconView.OrNull()?.UpdateView(provider, speaker?.SpeakerName, speaker?.HideIcon ?? false);
    }
}

/// <summary>The plate with the speaker's name, in his colour if he has one.</summary>
public sealed class ADVSpeakerNameView : Component
{
    readonly RichLabel _nameText = null!;
    readonly Image _plate = null!;
    readonly Sprite _commonPlate = null!;
    readonly Plate[] _plates = [];

    public void UpdateSpeaker(string? displayName)
    {
        _nameText.Text = displayName ?? "";
        Object.IsOn = !string.IsNullOrEmpty(displayName);
        // Looked up by the shown name: a speaker shown as ??? gets the common plate and white
        // letters, unless a plate bears that very name.
        var own = Array.Find(_plates, plate => plate.Name == displayName);
        (_plate.Sprite, _nameText.Color) = (own?.Sprite ?? _commonPlate, own?.TextColor ?? Color.White);
    }

    public sealed class Plate
    {
        public readonly string Name = "";
        public readonly Sprite Sprite = null!;
        public readonly Color TextColor = Color.White;
    }
}

/// <summary>The speaker's face in the window, just as he is seen on the stage.</summary>
public sealed class ADVSpeakerIconView : Component
{
    readonly ADVCharacterViewImage _characterIconView = null!;
    readonly Vector2 _imageOffset;
    ADVCharacterViewImage? _figure;

    public void UpdateView(ADVProvider provider, string? speakerName, bool isHide)
    {
        if (provider.Get<ADVViewObjectManager>() is not { } objects) return;
        // Null when the icon is to be hidden, or when the stage has no character view under that
        // name; the face is then switched off and Copy hands it null sprites.
        _figure = isHide ? null : (objects.Get(speakerName) as ADVCharacterView)?.ViewImage;
        Object.IsOn = _figure?.CurrentSprites != null;
        Copy();
    }

    /// <summary>His face may change while he speaks.</summary>
    protected override void OnUpdate()
    {
        // Compares first, so an unchanged face is not set anew at each update.
        if (_figure && _figure.CurrentSprites is { } sprites && sprites != _characterIconView.CurrentSprites) Copy();
    }

    void Copy()
    {
        _characterIconView.SetSprites(_figure?.CurrentSprites, false);
        if (_figure?.CurrentSprites == null) return;
        _characterIconView.SetGradation(_figure.Gradation);
        _characterIconView.SetCharaOffsetPosition(_imageOffset);
    }
}
