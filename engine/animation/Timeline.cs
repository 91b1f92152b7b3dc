namespace Engine;

/// <summary>Tracks of clips on one clock, as a file like any table. The game brings the kinds of tracks and clips.</summary>
public sealed class Timeline : DataAsset
{
    public IReadOnlyList<TimelineTrack> Tracks { get; set; } = [];

    /// <summary>Seconds up to the end of the last clip.</summary>
    public float Duration => Tracks.SelectMany(static t => t.Clips).Select(static c => c.Start + c.Length).DefaultIfEmpty().Max();
}

/// <summary>Clips for one object, which is bound to the track in the player.</summary>
public abstract class TimelineTrack
{
    public string Name { get; set; } = "";
    public IReadOnlyList<TimelineClip> Clips { get; set; } = [];
}

/// <summary>What happens between two moments.</summary>
public abstract class TimelineClip
{
    public float Start { get; set; }
    public float Length { get; set; }

    /// <summary>A fresh one for each play: it may keep what it needs until the play ends.</summary>
    protected internal abstract TimelineBehaviour CreateBehaviour();
}

public abstract class TimelineBehaviour
{
    /// <summary>Each frame inside the clip, its end included.</summary>
    /// <param name="bound">The object of the track, if it has one that still exists.</param>
    /// <param name="time">Seconds since the clip's start.</param>
    /// <param name="length">Seconds that the clip lasts.</param>
    protected internal abstract void OnFrame(EngineObject? bound, float time, float length);
}
