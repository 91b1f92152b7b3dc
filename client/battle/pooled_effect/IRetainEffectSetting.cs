namespace Kelm.Scene.Battle.View;

/// <summary>How the effect of a tree plays, when not as its template says.</summary>
public interface IRetainEffectSetting
{
    EffectPlaySetting CreatePlaySetting();
}

public sealed class RetainEffectSettingNoLoop : IRetainEffectSetting
{
    public EffectPlaySetting CreatePlaySetting() => EffectPlaySetting.OneShot;
}

/// <summary>Stretched or shortened to a length.</summary>
public sealed class RetainEffectSettingAnimationTime : IRetainEffectSetting
{
    readonly BattleDuration _duration = new(30);
    readonly bool _loop;

    public EffectPlaySetting CreatePlaySetting() => new() { Loop = _loop, AnimationTime = _duration.Seconds };
}
