namespace Engine;

/// <summary>Plays a timeline once, in game time. Switching it off stops it before the next statement.</summary>
public sealed class TimelinePlayer : Component, IPosed
{
    readonly Dictionary<TimelineTrack, EngineObject> _bound = [];
    readonly Dictionary<TimelineClip, TimelineBehaviour> _behaviours = [];

    public Timeline? Timeline { get; set; }

    [Live]
    public float Time { get; set; }
    public float Duration => Timeline?.Duration ?? 0;
    public bool IsPlaying { get; private set; }

    /// <summary>Fires at the end of each play, however it came.</summary>
    public event Action<TimelinePlayer>? Stopped;

    /// <summary>The object that a track works on.</summary>
    public void Bind(TimelineTrack track, EngineObject target) => _bound[track] = target;

    /// <summary>From the start.</summary>
    public void Play()
    {
        Stop();
        (Time, IsPlaying) = (0, true);
    }

    public void Stop()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        _behaviours.Clear();
        Stopped?.Invoke(this);
    }

    void IPosed.Pose()
    {
        if (!IsPlaying) return;
        var from = Time;
        Time = Math.Min(from + Engine.Time.Delta, Duration);
        foreach (var track in Timeline?.Tracks ?? [])
            foreach (var clip in track.Clips)
            {
                // A clip that ends between two frames still gets its last moment.
                if (Time < clip.Start || from > clip.Start + clip.Length) continue;
                if (!_behaviours.TryGetValue(clip, out var behaviour)) _behaviours[clip] = behaviour = clip.CreateBehaviour();
                behaviour.OnFrame(_bound.GetValueOrDefault(track).OrNull(), Math.Min(Time - clip.Start, clip.Length), clip.Length);
                if (!IsPlaying) return;
            }
        if (Time >= Duration) Stop();
    }

    protected override void OnDisabled() => Stop();
}
