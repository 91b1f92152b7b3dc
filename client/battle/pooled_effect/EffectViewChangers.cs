using Kelm.Scene.Battle.Timeline;

namespace Kelm.Scene.Battle.View;

/// <summary>Changes the looks of an effect for each use.</summary>
public abstract class EffectViewChangerBase : Component
{
    /// <param name="parameters">None when no action emits it.</param>
    public abstract void Apply(IEffectViewParameters? parameters);
}

/// <summary>Shows other objects for each kind of ultimate skill.</summary>
public sealed class EffectViewChangerObjectActiveOnTimeline : EffectViewChangerBase
{
    readonly SceneObject[] _velorin = [], _sacred = [], _tyrant = [];
    [Live] SceneObject[]? _targetObjects;

    public override void Apply(IEffectViewParameters? parameters)
    {
        var chosen = BattleTimelineParameter.Current.TimelineType.Choose(_velorin, _sacred, _tyrant);
        _targetObjects ??= [.. _velorin.Concat(_sacred).Concat(_tyrant).Distinct()];
        foreach (var target in _targetObjects)
            if (target) target.IsOn = chosen.Contains(target);
    }
}

public abstract class EffectViewChangerSkeletonSkinBase : EffectViewChangerBase
{
    readonly SkeletonAnimation _skeletonAnimation = null!;

    /// <summary>A skin that the skeleton lacks leaves it as drawn.</summary>
    protected void UpdateSkin(string skinName)
    {
        if (_skeletonAnimation.Data is not { } data) return;
        _skeletonAnimation.Skin = data.FindSkin(skinName) ?? data.FindSkin("default");
        _skeletonAnimation.Advance(0);
    }
}

/// <summary>The skin of the action's attribute.</summary>
public sealed class EffectViewChangerSkeletonSkin : EffectViewChangerSkeletonSkinBase
{
    public override void Apply(IEffectViewParameters? parameters)
    {
        if (parameters != null) UpdateSkin(parameters.Attribute.ToString().ToLowerInvariant());
    }
}

/// <summary>A skin for each kind of ultimate skill.</summary>
public sealed class EffectViewChangerSkeletonSkinTimeline : EffectViewChangerSkeletonSkinBase
{
    readonly string _velorinSkinName = "", _sacredSkinName = "", _tyrantSkinName = "";

    public override void Apply(IEffectViewParameters? parameters) =>
        UpdateSkin(BattleTimelineParameter.Current.TimelineType.Choose(_velorinSkinName, _sacredSkinName, _tyrantSkinName));
}

public sealed class EffectViewChangerSkeletonSkinWithName : EffectViewChangerSkeletonSkinBase
{
    readonly string _skinName = "";

    public override void Apply(IEffectViewParameters? parameters) => UpdateSkin(_skinName);
}

/// <summary>The first change for which the skill has raised its flag.</summary>
public sealed class EffectViewChangerWithViewFlag : EffectViewChangerBase
{
    public struct Setting
    {
        readonly uint _targetFlag;
        readonly EffectViewChangerBase? _changer;

        public readonly bool TryApply(IEffectViewParameters parameters)
        {
            if (parameters.SkillContext?.HasViewFlag(_targetFlag) != true) return false;
            _changer.OrNull()?.Apply(parameters);
            return true;
        }
    }

    readonly Setting[] _settings = [];

    public override void Apply(IEffectViewParameters? parameters)
    {
        if (parameters == null) return;
        foreach (var setting in _settings)
            if (setting.TryApply(parameters)) return;
    }
}
