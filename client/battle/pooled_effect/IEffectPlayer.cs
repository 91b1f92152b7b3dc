namespace Kelm.Scene.Battle.View;

/// <summary>Plays an effect, whatever it is made of.</summary>
public interface IEffectPlayer
{
    void Play(EffectPlaySetting setting);

    /// <summary>No more of it comes; what is under way ends.</summary>
    void Stop();

    /// <summary>Ends when nothing of it is to be seen any more.</summary>
    Task WaitFinished();
}

public sealed class EffectPlaySetting
{
    public static readonly EffectPlaySetting OneShot = new();
    public static readonly EffectPlaySetting Retain = new() { Loop = true };

    public bool Loop { get; init; }

    /// <summary>Seconds into which the effect is fitted; 0: its own.</summary>
    public float AnimationTime { get; init; }
}

/// <summary>Particles and a skeleton that belong together.</summary>
public sealed class CompositeEffectPlayer : IEffectPlayer
{
    readonly List<IEffectPlayer> _list = [];

    public static CompositeEffectPlayer Create(Component component, bool isRetainEffect)
    {
        var made = new CompositeEffectPlayer();
        if (ParticleSystemEffectPlayer.Attach(component, isRetainEffect) is { } particles) made._list.Add(particles);
        if (SkeletonEffectPlayer.Attach(component) is { } skeleton) made._list.Add(skeleton);
        return made;
    }

    public void Play(EffectPlaySetting setting)
    {
        foreach (var player in _list) player.Play(setting);
    }

    public void Stop()
    {
        foreach (var player in _list) player.Stop();
    }

    public async Task WaitFinished()
    {
        foreach (var player in _list) await player.WaitFinished();
    }
}
