namespace Engine;

/// <summary>One play of a motion on a track of a skeleton.</summary>
public sealed class SkeletonEntry
{
    int _lastPass;
    bool _hasBegun;

    internal SkeletonEntry(int track, SkeletonMotion motion, bool loops)
    {
        (Track, Motion) = (track, motion);
        Loops = loops;
    }

    public int Track { get; }
    public SkeletonMotion Motion { get; }

    /// <summary>Begins anew at its end. When this is switched off, the pass under way is the last.</summary>
    public bool Loops
    {
        get => _lastPass == int.MaxValue;
        set => _lastPass = value ? int.MaxValue : PassAt(Time);
    }

    /// <summary>Seconds since it began; they run on over the end.</summary>
    public float Time { get; private set; }

    /// <summary>Seconds until it has been played whole.</summary>
    public float Length => Motion == SkeletonMotion.Empty ? MixTime : Motion.Length;

    public float TimeScale { get; set; } = 1;

    /// <summary>Seconds in which the pose before turns into this one.</summary>
    public float MixTime { get; set; }

    /// <summary>When it follows the entry before: above 0 so many seconds after that one's start, else at the end of its pass.</summary>
    public float Delay { get; set; }

    /// <summary>What is queued behind it.</summary>
    public SkeletonEntry? Next { get; internal set; }

    /// <summary>It has been played whole, if it loops at least once.</summary>
    public bool IsComplete => Time >= Length;

    /// <summary>Its turn in the queue has come. One that is set has begun before the call returns.</summary>
    public event Action<SkeletonEntry>? Started;

    /// <summary>It has been played whole for the first time, and nobody has set another one before.</summary>
    public event Action<SkeletonEntry>? Completed;

    /// <summary>The entry whose pose turns into this one.</summary>
    internal SkeletonEntry? Before { get; set; }
    internal bool IsReplaced { get; set; }

    /// <summary>How far the pose before has turned into this one.</summary>
    internal float Share => Before == null ? 1 : _mixed / MixTime;
    float _mixed;

    /// <summary>Where in the motion it is.</summary>
    internal float MotionTime
    {
        get
        {
            var time = Motion.Return > 0 ? Time : Math.Min(Time, _lastPass * (double)Round + Length);
            return Math.Min(Length, (float)(time - PassAt((float)time) * Round));
        }
    }

    /// <summary>It holds its last pose.</summary>
    internal bool IsStill => Before == null && (TimeScale == 0 || Motion.Return <= 0 && Time >= _lastPass * (double)Round + Length);

    /// <summary>Seconds of its own time until the next entry's turn; not above 0 when it has come.</summary>
    internal float UntilNext => (Next!.Delay > 0 ? Next.Delay : Length + Math.Min(PassAt(Time), _lastPass) * Round) - Time;

    /// <summary>Seconds of a further pass: it begins where the motion returns to.</summary>
    float Round => Length - Math.Max(0, Motion.Return);

    /// <summary>The first pass is 0. The end of a pass still belongs to it.</summary>
    int PassAt(float time) => time <= Length || !(Round > 0) ? 0 : (int)MathF.Ceiling((time - Length) / Round);

    internal void RunStarted() => Started?.Invoke(this);
    internal void RunCompleted() => Completed?.Invoke(this);

    /// <summary>Goes on by seconds of its own time and tells of everything on the way.</summary>
    internal void Advance(float seconds, SkeletonAnimation told)
    {
        var (from, isFirst) = (Time, !_hasBegun);
        Time += seconds;
        _hasBegun = true;
        if (Motion.Events.Length > 0) TellEvents(from, isFirst, told);
        if (Time >= Length && (from < Length || isFirst)) told.Tell(this, null);
    }

    void TellEvents(float from, bool withFrom, SkeletonAnimation told)
    {
        var last = Math.Min(PassAt(Time) + 1, _lastPass);
        for (var pass = PassAt(from); pass <= last; pass++)
            foreach (var (at, name) in Motion.Events)
            {
                if (pass > 0 && at < Length - Round) continue; // a further pass begins behind it
                var moment = at + pass * Round;
                if (moment <= Time && (moment > from || withFrom && moment == from)) told.Tell(this, name);
            }
    }

    /// <summary>The pose before goes on while it fades.</summary>
    internal void Mix(float seconds, SkeletonAnimation told)
    {
        if (Before is not { } before) return;
        if (Math.Min(seconds, MixTime - _mixed) is > 0 and var part)
        {
            before.Advance(part * before.TimeScale, told);
            before.Mix(part, told);
        }
        _mixed += seconds;
        if (_mixed >= MixTime) Before = null;
    }
}
