/*
 * Plays sounds in step with a skeleton's motions. Play gets a motion name and an event name, and
 * every entry that matches both plays all of its timings at this component's transform.
 */
namespace Kelm.Scene.Battle.Animation;

/// <summary>The sounds of a figure's own animations.</summary>
public sealed class BattleSkeletonAnimationSESetting : Component
{
    public sealed class EventSE
    {
        readonly string _skeletonAnimationName = "";

        /// <summary>Empty: when the animation begins.</summary>
        readonly string _skeletonEventName = "";
        readonly EventSETiming[] _settings = [];

        /// <summary>
        /// Both names must match exactly, so an entry for an event does not sound at the start of
        /// the same motion.
        /// </summary>
        internal bool Is(string animation, string eventName) => _skeletonAnimationName == animation && _skeletonEventName == eventName;
        internal EventSETiming[] Settings => _settings;
    }

    public sealed class EventSETiming
    {
        readonly AudioClip? _audioClip;
        readonly BattleSECategory _seCategory = BattleSECategory.Motion;
        readonly BattleDuration _delay;

        internal void Play(Transform parent) => BattleSoundManager.PlaySE(_audioClip, _seCategory, parent, _delay, 1);
    }

    readonly EventSE[] _seEvents = [];

    /// <param name="animation">The one that plays.</param>
    /// <param name="eventName">Its event; empty for its start.</param>
    public void Play(string animation, string eventName)
    {
        // The search does not stop at the first match: two entries with the same names both sound.
        foreach (var se in _seEvents)
            if (se.Is(animation, eventName))
                foreach (var timing in se.Settings) timing.Play(Transform);
    }
}
