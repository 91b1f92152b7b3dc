namespace Engine;

/// <summary>Plays a timeline once, in game time. Switching it off stops it before the next statement.</summary>
public sealed class TimelinePlayer : Component, IPosed
{
    readonly Dictionary<TimelineTrack, EngineObject> _bound = [];
    readonly HashSet<TimelineTrack> _muted = [];
    readonly List<TrackPlay> _tracks = [];
    readonly List<(TimelineTrack Track, TimelineMarker Marker)> _markers = [];
    float _shown;
    int _reached;
    bool _begins;

    public Timeline? Timeline { get; set; }

    /// <summary>Plays whenever it becomes active.</summary>
    public bool PlaysByItself { get; set; }

    /// <summary>Objects of the template that tracks work on, by the names of the tracks.</summary>
    public IReadOnlyDictionary<string, SceneObject> Bindings { get; set; } = new Dictionary<string, SceneObject>();

    /// <summary>Seconds. What lies on the way to a later time is not left out.</summary>
    [Live]
    public float Time { get; set; }
    public float Duration => Timeline?.Duration ?? 0;
    public bool IsPlaying { get; private set; }

    /// <summary>Fires at the end of each play, however it came.</summary>
    public event Action<TimelinePlayer>? Stopped;

    /// <summary>The object that a track works on, in place of the template's.</summary>
    public void Bind(TimelineTrack track, EngineObject target) => _bound[track] = target;

    /// <summary>A muted track is left out, from the next play on. Other players of the same file don't notice.</summary>
    public void Mute(TimelineTrack track, bool isMuted)
    {
        if (isMuted) _muted.Add(track);
        else _muted.Remove(track);
    }

    /// <summary>From the start.</summary>
    public void Play()
    {
        Stop();
        (Time, _shown, IsPlaying, _begins, _reached) = (0, 0, true, true, 0);
        foreach (var track in Timeline?.Tracks ?? [])
            if (!_muted.Contains(track))
            {
                _tracks.Add(new(track));
                _markers.AddRange(track.Markers.Select(m => (track, m)));
            }
        var sorted = _markers.OrderBy(static m => m.Marker.Time).ToArray(); // equal ones keep their order
        _markers.Clear();
        _markers.AddRange(sorted);
    }

    public void Stop()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        TrackPlay[] tracks = [.. _tracks];
        _tracks.Clear();
        _markers.Clear();
        foreach (var track in tracks) track.Stop();
        Stopped?.Invoke(this);
    }

    void IPosed.Pose()
    {
        if (!IsPlaying) return;
        var from = Math.Min(Time, _shown);
        _shown = Time = Math.Min(Time + Engine.Time.Delta, Duration);
        for (var i = 0; i < _tracks.Count; i++)
            if (!_tracks[i].OnFrame(this, from, Time, _begins)) return; // it has stopped the play
        _begins = false;
        while (_reached < _markers.Count && _markers[_reached] is var (track, marker) && marker.Time <= Time)
        {
            _reached++;
            marker.OnReached(BoundTo(track));
            if (!IsPlaying) return;
        }
        if (Time >= Duration) Stop();
    }

    protected override void OnEnabled()
    {
        if (PlaysByItself) Play();
    }

    protected override void OnDisabled() => Stop();

    EngineObject? BoundTo(TimelineTrack track) =>
        _bound.TryGetValue(track, out var bound) ? bound.OrNull()
        : Bindings.GetValueOrDefault(track.Name).OrNull() is not { } named ? null
        : track.BoundType == typeof(SceneObject) ? named : named.GetComponent(track.BoundType);

    /// <summary>One play of one track.</summary>
    sealed class TrackPlay
    {
        readonly TimelineTrack _track;
        readonly TimelineMixer? _mixer;
        readonly TimelineBehaviour[] _clips;
        readonly bool[] _isInside;
        readonly (TimelineBehaviour, float)[] _inputs;

        public TrackPlay(TimelineTrack track)
        {
            _track = track;
            _mixer = track.CreateMixer();
            _clips = [.. track.Clips.Select(static c => c.CreateBehaviour())];
            _isInside = new bool[_clips.Length];
            _inputs = new (TimelineBehaviour, float)[_clips.Length];
            foreach (var clip in _clips) clip.OnStarted();
        }

        /// <summary>False when the play is over by it.</summary>
        public bool OnFrame(TimelinePlayer player, float from, float to, bool begins)
        {
            var bound = player.BoundTo(_track);
            for (var i = 0; i < _clips.Length; i++)
            {
                var clip = _track.Clips[i];
                _clips[i].Weight = clip.WeightAt(to);
                _inputs[i] = (_clips[i], _clips[i].Weight);
                // One that begins or ends between two frames still gets its last moment.
                if (to >= clip.Start && (_isInside[i] || from < clip.Start || begins && from == clip.Start))
                {
                    _isInside[i] = true;
                    _clips[i].OnFrame(bound, Math.Min(to - clip.Start, clip.Length), clip.Length);
                    if (player.IsPlaying && to > clip.End) Leave(i);
                }
                if (!player.IsPlaying) return false;
            }
            _mixer?.OnFrame(bound, _inputs);
            return player.IsPlaying;
        }

        public void Stop()
        {
            for (var i = _clips.Length - 1; i >= 0; i--) // what came last goes back first
            {
                if (_isInside[i]) Leave(i);
                Guard(_clips[i].OnStopped);
            }
            if (_mixer != null) Guard(_mixer.OnStopped);
        }

        void Leave(int clip)
        {
            _isInside[clip] = false;
            Guard(_clips[clip].OnExit);
        }

        /// <summary>What one undoes badly must not keep the others from undoing theirs.</summary>
        static void Guard(Action undo)
        {
            try { undo(); }
            catch (Exception e) { Log.Exception(e); }
        }
    }
}
