/*
 * Adapts the objects of a timeline to its type by running a list of small settings, each holding
 * one value for each type and picking among them with Choose. BattleTimelineBindings calls Apply
 * after it has bound the tracks, and binds them again if a setting has replaced the player's
 * timeline.
 */
namespace Kelm.Scene.Battle.Timeline;

/// <summary>What differs between the three shows that one timeline serves.</summary>
public sealed class BattleTimelineViewSettings : Component
{
    public interface ITimelineViewSetting
    {
        void Apply(BattleActionTimelineType viewType);
    }

    /// <summary>
    /// Run in this order, and empty slots are passed over. A TimelineTrack setting looks into the
    /// timeline its player has at that moment, so it must stand after a TimelinePlayableAsset for
    /// the same player.
    /// </summary>
    readonly ITimelineViewSetting?[] _settings = [];

    public void Apply(BattleActionTimelineType type)
    {
        foreach (var setting in _settings) setting?.Apply(type);
    }

    static void SetSkin(SkeletonAnimation target, Engine.SkeletonSkin? skin)
    {
        // No skin found or chosen: the figure keeps what it wears.
        if (skin == null) return;
        target.Skin = skin;
        // Comes after the skin is set, and by 0, so that the animation does not move on in time.
        target.Advance(0);
    }

    public sealed class SceneObjectActive : ITimelineViewSetting
    {
        readonly SceneObject? _target;
        readonly bool _velorin, _sacred, _tyrant;

        public void Apply(BattleActionTimelineType viewType)
        {
            if (_target) _target.IsOn = viewType.Choose(_velorin, _sacred, _tyrant);
        }
    }

    public sealed class SkeletonSkin : ITimelineViewSetting
    {
        readonly SkeletonAnimation? _target;
        readonly string _velorin = "", _sacred = "", _tyrant = "";

        public void Apply(BattleActionTimelineType viewType)
        {
            // An empty name leaves the skin alone, as does one the skeleton data does not know.
            if (_target && viewType.Choose(_velorin, _sacred, _tyrant) is { Length: > 0 } name) SetSkin(_target, _target.Data?.FindSkin(name));
        }
    }

    /// <summary>Dressed as the owner of the skill is.</summary>
    public sealed class SkeletonSkinComposite : ITimelineViewSetting
    {
        readonly SkeletonAnimation? _target;
        readonly ISkeletonSkinBuilderSetting? _velorin, _sacred, _tyrant;

        public void Apply(BattleActionTimelineType viewType)
        {
            // Needs the owner's model, so Create must have run before. Under SetDummy there is no
            // such model and nothing changes.
            if (_target is not { Data: { } data } || !_target || BattleTimelineParameter.Current.OwnerModel is not { } owner) return;
            SetSkin(_target, viewType.Choose(_velorin, _sacred, _tyrant)?.GetCurrentSkin(data, owner));
        }
    }

    public sealed class TimelinePlayableAsset : ITimelineViewSetting
    {
        readonly TimelinePlayer? _target;
        readonly Engine.Timeline? _velorin, _sacred, _tyrant;

        public void Apply(BattleActionTimelineType viewType)
        {
            if (_target) _target.Timeline = viewType.Choose(_velorin, _sacred, _tyrant);
        }
    }

    /// <summary>One of three tracks plays. Other players of the same file are not touched.</summary>
    public sealed class TimelineTrack : ITimelineViewSetting
    {
        readonly TimelinePlayer? _target;
        readonly string _velorin = "", _sacred = "", _tyrant = "";

        public void Apply(BattleActionTimelineType viewType)
        {
            if (!_target || _target.Timeline is not { } timeline) return;
            // If no name is chosen or found, this is null and each of the named tracks is muted.
            var chosen = viewType.Choose(_velorin, _sacred, _tyrant) is { Length: > 0 } name ? timeline.Find(name) : null;
            // Compares tracks, not names, so types may share one: with "A", "A" and "B", choosing
            // the first leaves A playing and mutes B. The chosen track is also unmuted here, which
            // undoes an earlier Apply.
            foreach (var other in (string[])[_velorin, _sacred, _tyrant])
                if (other.Length > 0 && timeline.Find(other) is { } track) _target.Mute(track, track != chosen);
        }
    }
}
