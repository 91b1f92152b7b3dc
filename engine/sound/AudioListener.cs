namespace Engine;

/// <summary>The ears. Without an active one nothing is heard; of several the newest hears.</summary>
public sealed class AudioListener : Component
{
    static readonly List<AudioListener> s_active = [];

    public static AudioListener? Current => s_active.Count > 0 ? s_active[^1] : null;

    protected override void OnEnabled() => s_active.Add(this);
    protected override void OnDisabled() => s_active.Remove(this);
}
