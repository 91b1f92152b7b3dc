namespace Kelm.Core.Sound;

/// <summary>Whose music is played when several want to.</summary>
public enum BGMPriority
{
    Default,
    /// <summary>Music of lower priority is refused from now on.</summary>
    Lock,
}

public struct BGMPlaySettings
{
    public bool IsLoop;

    /// <summary>Begins anew what is already playing.</summary>
    public bool IsForceRestart;
    public BGMPriority BGMPriority;

    /// <summary>Called when the track has played to its end.</summary>
    public Action? OnComplete;
    public string? AudioMixerGroupName;
    public float StartTime;

    /// <summary>Goes on where the track before was.</summary>
    public bool SyncPlayTime;

    /// <summary>Seconds; without it the player's own.</summary>
    public float? FadeTime;
}

/// <summary>Plays the music, one track at a time.</summary>
public interface IBGMPlayer
{
    IAudioPlayer AudioPlayer { get; }

    /// <summary>What was asked for last; empty after a stop.</summary>
    string? CurrentAudioName { get; }
    ReadOnlyReactiveValue<AudioPlayback> Playback { get; }

    /// <summary>Fades over to another track. The one that plays already goes on; no name means silence.</summary>
    void PlayWithSettings(string? name, BGMPlaySettings settings);
    void Stop();
    void SetFadeTime(float sec);
    void ChangePlayerBGMMode(BGMPriority priority);
    void ResetPlayerBGMMode();

    /// <summary>Winds on, or back.</summary>
    void ChangePlayTime(float time);
}
