using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>A line that was said, or a choice that was taken.</summary>
public sealed class BacklogData
{
    /// <summary>Empty for a choice.</summary>
    public string SpeakerName { get; set; } = "";
    public string Message { get; set; } = "";

    /// <summary>Says the line again, if it has a voice.</summary>
    public Action? VoiceAction { get; set; }
    public bool IsSelection { get; set; }
}

/// <summary>What was said in a story so far, the oldest first.</summary>
public sealed class ADVBacklogManager : IADVBacklogManager, IADVObjectInitializer
{
    readonly List<BacklogData> _logData = [];
    ADVProvider _provider = null!;

    public Task InitializeAsync(ADVProvider provider)
    {
        _provider = provider;
        return Task.CompletedTask;
    }

    public IReadOnlyList<BacklogData> GetList() => _logData;

    public void RegisterMessage(string message, bool isSelection)
    {
        var record = new BacklogData { Message = message, IsSelection = isSelection };
        if (!isSelection && _provider.Get<ADVMessageManager>() is { } messages)
        {
            record.VoiceAction = messages.LastVoiceAction;
            record.SpeakerName = messages.LastSpeaker.Value?.DisplayName ?? "";
        }
        _logData.Add(record);
    }
}
