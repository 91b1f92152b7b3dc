namespace Engine;

/// <summary>Shows one clip on its object and what lies below.</summary>
public sealed class Animator : Component, IPosed
{
    ClipPlayable? _playable;

    /// <summary>What it shows. Paused or not, the newly connected one is seen from this frame's step for poses on.</summary>
    [Live]
    public ClipPlayable? Playable
    {
        get => _playable;
        set
        {
            _playable = value;
            if (value != null) value.Time = value.Time;
        }
    }

    /// <summary>Runs on while game time stands still.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>Shows the present time at once.</summary>
    public void Evaluate()
    {
        if (_playable is { IsValid: true }) _playable.Pose(Object);
    }

    void IPosed.Pose()
    {
        if (_playable is { IsValid: true }) _playable.Advance(Object, IsUnscaled ? Time.UnscaledDelta : Time.Delta);
    }

    protected override void OnEnabled() => Playable = _playable;
}
