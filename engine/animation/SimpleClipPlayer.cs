namespace Engine;

/// <summary>Plays clips from a list by itself: the default one at the start, if wanted, or when told to.</summary>
public sealed class SimpleClipPlayer : Component, IPosed
{
    IReadOnlyList<AnimationClip> _clips = [];
    ClipPlayable[]? _states;
    ClipPlayable? _default;

    /// <summary>The first is the default one.</summary>
    public IReadOnlyList<AnimationClip> Clips
    {
        get => _clips;
        set => (_clips, _states, _default) = (value, null, null);
    }

    /// <summary>Plays the default clip whenever the player becomes active.</summary>
    public bool PlaysByItself { get; set; } = true;

    /// <summary>Runs on while game time stands still.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>The play of each clip, with its own time and speed.</summary>
    public IReadOnlyList<ClipPlayable> States => Plays;

    /// <summary>The same, for every frame: walking a list by its interface would leave garbage.</summary>
    ClipPlayable[] Plays => _states ??= [.. _clips.Select(c => new ClipPlayable(c))];

    [Live]
    public ClipPlayable? Default
    {
        get => _default ?? States.FirstOrDefault();
        set => _default = value;
    }

    public bool IsPlaying => States.Any(s => s.IsPlaying);

    public void Play()
    {
        foreach (var state in Plays) state.Pause();
        Default?.Play();
    }

    /// <summary>Stops where it is; the next play begins at the start.</summary>
    public void Stop()
    {
        foreach (var state in Plays) End(state);
    }

    /// <summary>Sets every clip to its start.</summary>
    public void Rewind()
    {
        foreach (var state in Plays) state.Time = 0;
    }

    /// <summary>Shows the default clip's present time at once.</summary>
    public void Evaluate() => Default?.Pose(Object);

    protected override void OnEnabled()
    {
        if (!PlaysByItself) return;
        Play();
        Evaluate(); // what an animation has switched on would else be seen for a frame as it was left
    }

    void IPosed.Pose()
    {
        foreach (var state in Plays)
        {
            if (!state.IsPlaying) continue;
            state.Advance(Object, IsUnscaled ? Time.UnscaledDelta : Time.Delta);
            if (!state.Clip.Loop && (state.Speed >= 0 ? state.Time >= state.Length : state.Time <= 0)) End(state);
        }
    }

    static void End(ClipPlayable state)
    {
        state.Pause();
        state.Time = 0;
    }
}
