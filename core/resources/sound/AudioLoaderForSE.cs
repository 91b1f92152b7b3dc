using Kelm.Core.Sound;

namespace Kelm.Common.Sound;

/// <summary>Keeps sound effects in memory: those whose names ask for it, and clips that somebody brings himself.</summary>
public sealed class AudioLoaderForSE(IAudioLoader loader) : IAudioLoader
{
    const string CachePrefix = "[Cache]";

    readonly Dictionary<string, AudioClip> _audioClips = [];

    public async Task<AudioClip?> LoadAsync(string name)
    {
        if (_audioClips.GetValueOrDefault(name).OrNull() is { } kept) return kept;
        if (!name.StartsWith(CachePrefix, StringComparison.Ordinal)) return await loader.LoadAsync(name);
        var clip = await loader.LoadAsync(name[CachePrefix.Length..]);
        if (clip) _audioClips[name] = clip;
        return clip;
    }

    public bool IsExist(string name) => _audioClips.ContainsKey(name) || loader.IsExist(name);

    /// <summary>The name by which the clip can be played until the next scene loads.</summary>
    public string AddAudioClipAndGetKey(AudioClip clip)
    {
        var key = $"AudioClip/{clip.Name}-{clip.GetHashCode()}";
        _audioClips[key] = clip;
        return key;
    }

    public void ClearAddedAudioClips() => _audioClips.Clear();
}
