namespace Vintrel.ADV;

/// <summary>How a story is being read.</summary>
public sealed class ADVPlayingStatus(ADVConfig config, IADVUserSettings? userSettings)
{
    const float DefaultViewSpeed = 1;

    readonly float _defaultTextSpeed = config.DefaultTextSpeed;

    public ReactiveValue<bool> SkipMode { get; } = new();
    public ReactiveValue<bool> AutoMode { get; } = new();

    /// <summary>Conditions become choices, for those who try a story out.</summary>
    public ReactiveValue<bool> IsEnableSelectIfCondition { get; } = new();

    /// <summary>Handed to those who replace names by time; 0 unless somebody sets it.</summary>
    public long CurrentTime { get; set; }

    public bool IsSkipMode => SkipMode.Value;

    /// <summary>A factor on all durations: 0 makes everything happen at once.</summary>
    public float ViewSpeed => IsSkipMode ? 0 : DefaultViewSpeed;

    /// <summary>Seconds for each character.</summary>
    public float TextSpeed => IsSkipMode ? 0 : _defaultTextSpeed * (userSettings?.TextSpeed ?? 1);
}
