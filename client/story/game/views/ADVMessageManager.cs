using Kelm.Core.Sound;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>The message windows, each also the name under which it is known to scripts.</summary>
public enum WindowType
{
    DefaultWindow = 0,
    LargeWindow = 1,
    Unknown = 2,
}

public sealed class ADVMessageManager : Component, IADVMessageManager, IADVObjectInitializer
{
    readonly ReactiveValue<SpeakerInfo?> _lastSpeaker = new();

    /// <summary>Who speaks, as the window shows him.</summary>
    public sealed class SpeakerInfo
    {
        public string? SpeakerName { get; set; }
        public string? DisplayName { get; set; }
        public bool HideIcon { get; set; }
    }

    public bool IsSkipMessage { get; set; }
    public ReadOnlyReactiveValue<SpeakerInfo?> LastSpeaker => _lastSpeaker;
    public Action? LastVoiceAction { get; set; }
    public Observable<string> OnStartMessage => throw new NotImplementedException();
    public Observable<string> OnSkipMessage => throw new NotImplementedException();
    public Observable<string> OnNextCommand => throw new NotImplementedException();

    public Task InitializeAsync(ADVProvider provider) => throw new NotImplementedException();
    public Task ShowMessageAsync(string message, CancellationToken token) => throw new NotImplementedException();
    public Task CreateWindowAsync(WindowType windowType, CancellationToken token) => throw new NotImplementedException();
    public void UpdateSpeaker(string? speakerName, string? displayName, bool isHideIcon) => throw new NotImplementedException();
    public void SetVoicePlayer(Func<AudioPlayback>? playFunc) => throw new NotImplementedException();
    public void PlayVoice() => throw new NotImplementedException();
}
