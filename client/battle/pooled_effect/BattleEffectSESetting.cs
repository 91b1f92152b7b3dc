/*
 * Holds the sounds of an effect's start and hands them to the battle sound manager together with
 * the effect's own node. PlayStart plays the stored list, which UpdateData fills from edited data,
 * entry by entry.
 */
namespace Kelm.Scene.Battle.View;

public abstract class BattleEffectSESettingBase : Component
{
    public abstract void PlayStart();
}

/// <summary>The sounds that an effect begins with.</summary>
public sealed class BattleEffectSESetting : BattleEffectSESettingBase
{
    SeSetting?[]? _settings;

    public override void PlayStart()
    {
        // A missing list or an empty slot is silent.
        foreach (var setting in _settings ?? []) setting?.Play(Transform);
    }

    /// <summary>For those who edit effects: true when something was another one before.</summary>
    public bool UpdateData(IReadOnlyList<(AudioClip? Clip, BattleSECategory Category, BattleDuration Delay)> data)
    {
        // A missing array has a null length, which differs from any count, so the first call
        // builds one too.
        if (_settings?.Length != data.Count) _settings = new SeSetting[data.Count];
        var isChanged = false;
        // |= evaluates its right side even when a change has been found; with || the entries after
        // the first change would not be updated.
        for (var i = 0; i < data.Count; i++) isChanged |= (_settings[i] ??= new()).UpdateData(data[i].Clip, data[i].Category, data[i].Delay);
        return isChanged;
    }

    public sealed class SeSetting
    {
        AudioClip? _audioClip;
        BattleSECategory _category;
        BattleDuration _delay;

        public void Play(Transform node) => BattleSoundManager.PlaySE(_audioClip, _category, node, _delay, 1);

        public bool UpdateData(AudioClip? clip, BattleSECategory category, BattleDuration delay)
        {
            if ((_audioClip, _category, _delay) == (clip, category, delay)) return false;
            (_audioClip, _category, _delay) = (clip, category, delay);
            return true;
        }
    }
}
