namespace Kelm.Scene.Battle.View;

/// <summary>Plays the particles of an effect.</summary>
public sealed class ParticleSystemEffectPlayer : Component, IEffectPlayer
{
    [Live] ParticleSystem _particleSystem = null!;
    [Live] ParticleSystem[] _children = [];

    /// <summary>None when there are no particles.</summary>
    public static ParticleSystemEffectPlayer? Attach(Component component, bool isRetainEffect)
    {
        if ((component as ParticleSystem ?? component.Object.GetComponentBelow<ParticleSystem>(inactiveToo: true)) is not { } root) return null;
        var player = root.Object.GetOrAddComponent<ParticleSystemEffectPlayer>();
        (player._particleSystem, player._children) = (root, [.. component.GetComponentsBelow<ParticleSystem>()]);
        player.SetLoop(isRetainEffect);
        return player;
    }

    public void Play(EffectPlaySetting setting)
    {
        if (setting.Loop != _particleSystem.Loop) SetLoop(setting.Loop);
        foreach (var system in _children) // another tree may have used it before, at another pace
            system.Pace = setting.AnimationTime > 0 && system.Duration > 0 ? system.Duration / setting.AnimationTime : 1;
        _particleSystem.Play();
    }

    public void Stop() => _particleSystem.Stop();

    /// <summary>Also ends when the particles are destroyed or switched off.</summary>
    public Task WaitFinished() => Wait.While(() => _particleSystem && _particleSystem.IsAlive);

    void SetLoop(bool loop)
    {
        foreach (var system in _children) system.Loop = loop;
    }
}
