/*
 * Gives the bound SkeletonAnimation the skin named by the dominant clip, and its former skin when
 * no clip dominates. The mixer remembers the former skin when it binds, compares names on each
 * frame, and touches the skeleton only when the name changes. Stopping restores the remembered
 * skin.
 */
namespace Kelm.Scene.Battle.Timeline;

/// <summary>Changes the clothes of a figure.</summary>
public sealed class BattleTimelineSkeletonSkinTrack : TimelineTrack
{
    protected override Type BoundType => typeof(SkeletonAnimation);
    protected override TimelineMixer CreateMixer() => new BattleTimelineSkeletonSkinMixer();
}

public sealed class BattleTimelineSkeletonSkinClip : BattleTimelineClip<BattleTimelineSkeletonSkinBehaviour>;

public sealed class BattleTimelineSkeletonSkinBehaviour : BattleTimelineBehaviour
{
    readonly string _skinName = "";

    public string SkinName => _skinName;
}

public sealed class BattleTimelineSkeletonSkinMixer : TimelineMixer
{
    SkeletonAnimation? _trackBinding;
    SkeletonSkin? _defaultSkin;
    string? _currentSkinName;

    protected override void OnFrame(EngineObject? bound, IReadOnlyList<(TimelineBehaviour Clip, float Weight)> inputs)
    {
        if (_trackBinding == null)
        {
            if ((_trackBinding = bound as SkeletonAnimation) == null) return;
            _defaultSkin = _trackBinding.Skin;
            _currentSkinName = _defaultSkin?.Name;
        }
        if (!_trackBinding) return;
        var name = GetCurrentClipSkinName(inputs);
        if (name == _currentSkinName) return;
        // Stored even if the skin is not found. The figure then keeps what it wears, and the
        // search is not repeated until the name changes.
        _currentSkinName = name;
        if (name == _defaultSkin?.Name) _trackBinding.Skin = _defaultSkin;
        else if (name != null && _trackBinding.Data?.FindSkin(name) is { } skin) _trackBinding.Skin = skin;
    }

    protected override void OnStopped()
    {
        if (_trackBinding) _trackBinding.Skin = _defaultSkin;
        _trackBinding = null;
    }

    string? GetCurrentClipSkinName(IReadOnlyList<(TimelineBehaviour Clip, float Weight)> inputs)
    {
        // The first clip at 0.5 or more with a name that is not empty wins, so in an even
        // crossfade the earlier one is worn.
        foreach (var (input, weight) in inputs)
            if (weight >= 0.5f && ((BattleTimelineSkeletonSkinBehaviour)input).SkinName is { Length: > 0 } name) return name;
        return _defaultSkin?.Name;
    }
}
