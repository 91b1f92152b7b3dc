namespace Engine;

/// <summary>Tracks of clips and markers on one clock, as a file like any table. The game brings most kinds of them.</summary>
public sealed class Timeline : DataAsset
{
    public IReadOnlyList<TimelineTrack> Tracks { get; set; } = [];

    /// <summary>Seconds up to the last clip's end or the last marker.</summary>
    public float Duration =>
        Tracks.SelectMany(static t => t.Clips.Select(static c => c.Start + c.Length).Concat(t.Markers.Select(static m => m.Time))).DefaultIfEmpty().Max();

    /// <summary>The first track of this name, or none.</summary>
    public TimelineTrack? Find(string name) => Tracks.FirstOrDefault(t => t.Name == name);
}

/// <summary>Clips and markers for one object, which is bound to the track in the player.</summary>
public abstract class TimelineTrack
{
    public string Name { get; set; } = "";
    public IReadOnlyList<TimelineClip> Clips { get; set; } = [];
    public IReadOnlyList<TimelineMarker> Markers { get; set; } = [];

    /// <summary>What a template's binding looks for on the object that it names: a component's class, or the object itself.</summary>
    protected internal virtual Type BoundType => typeof(SceneObject);

    /// <summary>Where clips of the track blend into each other, the one that weighs them. A fresh one for each play.</summary>
    protected internal virtual TimelineMixer? CreateMixer() => null;
}

/// <summary>What happens between two moments.</summary>
public abstract class TimelineClip
{
    public float Start { get; set; }
    public float Length { get; set; }

    /// <summary>Seconds in which its weight grows from 0. Two clips that blend overlap by as much.</summary>
    public float BlendIn { get; set; }

    /// <summary>Seconds in which its weight sinks to 0.</summary>
    public float BlendOut { get; set; }

    internal float End => Start + Length;

    /// <summary>How much it counts at this time of the timeline.</summary>
    internal float WeightAt(float time)
    {
        if (time < Start || time > End) return 0;
        return MathF.Min(Smooth(time - Start, BlendIn), Smooth(End - time, BlendOut));

        // Of two that blend, the weights make 1 together.
        static float Smooth(float passed, float length)
        {
            var share = passed >= length ? 1 : passed / length;
            return share * share * (3 - 2 * share);
        }
    }

    /// <summary>A fresh one for each play: it may keep what it needs until the play ends.</summary>
    protected internal abstract TimelineBehaviour CreateBehaviour();
}

/// <summary>What a clip does. Where nothing is said, nothing happens.</summary>
public abstract class TimelineBehaviour
{
    /// <summary>How much the clip counts in this frame, from 0 to 1.</summary>
    protected internal float Weight { get; internal set; }

    /// <summary>The play begins.</summary>
    protected internal virtual void OnStarted() { }

    /// <summary>Each frame inside the clip, its end included. A clip that a long frame jumps over has one.</summary>
    /// <param name="bound">The object of the track, if it has one that still exists.</param>
    /// <param name="time">Seconds since the clip's start.</param>
    /// <param name="length">Seconds that the clip lasts.</param>
    protected internal virtual void OnFrame(EngineObject? bound, float time, float length) { }

    /// <summary>Its clip is over, or the play is.</summary>
    protected internal virtual void OnExit() { }

    /// <summary>The play has ended, however it came.</summary>
    protected internal virtual void OnStopped() { }
}

/// <summary>Brings the clips of one track together.</summary>
public abstract class TimelineMixer
{
    /// <summary>Each frame of the play, also when no clip counts.</summary>
    /// <param name="bound">The object of the track, if it has one that still exists.</param>
    /// <param name="inputs">All clips of the track in their order, each with its weight from 0 to 1.</param>
    protected internal abstract void OnFrame(EngineObject? bound, IReadOnlyList<(TimelineBehaviour Clip, float Weight)> inputs);

    /// <summary>The play has ended, however it came: whatever was changed goes back.</summary>
    protected internal virtual void OnStopped() { }
}

/// <summary>A moment of a timeline. Each is told once a play, in order of time, also when a frame jumps over it.</summary>
public abstract class TimelineMarker
{
    public float Time { get; set; }

    protected internal abstract void OnReached(EngineObject? bound);
}
