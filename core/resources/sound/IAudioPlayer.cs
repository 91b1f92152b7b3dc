namespace Kelm.Core.Sound;

/// <summary>Plays all sounds of one kind: music, effects or voices. Two volumes multiply: the player's own and that of the scene.</summary>
public interface IAudioPlayer
{
    /// <summary>Whether the volumes leave nothing to be heard.</summary>
    bool IsMute { get; }
    float ScriptVolume { get; set; }
    float UserSettingVolume { get; set; }

    /// <summary>While set, nothing is played.</summary>
    bool IsInvalid { get; set; }

    /// <summary>The sound counts as playing at once, also while its clip still loads.</summary>
    AudioPlayback Play(string name, float volume, bool loop, string? groupName, float startTime);

    /// <summary>Whether there is such a clip.</summary>
    Task<bool> PreloadAsync(string name);
    void StopLastPlayback(float duration);
    IAudioLoader Loader { get; set; }
}

/// <summary>Where the clips come from.</summary>
public interface IAudioLoader
{
    /// <summary>None when there is no such clip.</summary>
    Task<AudioClip?> LoadAsync(string audioName);
    bool IsExist(string audioName);
}
