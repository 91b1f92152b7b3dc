using Framework.Utility;
using Kelm.Common.Sound;
using Kelm.Core.Sound;

namespace Kelm.Scene.Battle;

/// <summary>Kinds of sounds that are made louder or softer together.</summary>
public enum BattleSECategory
{
    Undefined = 0,
    Effect = 1,
    Motion = 2,
    Damage = 3,
    Index4 = 4,
    Index5 = 5,
    Index6 = 6,
    Index7 = 7,
    Index8 = 8,
    Index9 = 9,
}

/// <summary>Every sound of the field, from where it is made.</summary>
public sealed class BattleSoundManager : Component
{
    /// <summary>Seconds in which the same clip is heard only once: many hits at a time are one blow to the ear.</summary>
    internal const float SameAudioInterval = 0.05f;

    readonly Battle3DSEPlayer _sePlayer = null!;
    readonly AudioListener _audioListener = null!;
    [Live] readonly Dictionary<string, double> _playingAudioDict = [];
    [Live] Battle3DSEPlayerPool _sePlayerPool = null!;
    [Live] BattleSECategoryVolumes? _volumes;
    [Live] IDisposable? _audioListenerDisposable;

    /// <param name="parent">Where it is heard from; none: from nowhere.</param>
    public static void PlaySE(AudioClip? audioClip, BattleSECategory category, Transform? parent, BattleDuration delay, float volume)
    {
        if (audioClip == null || BattleSceneView.Manager?.SoundManager is not { } manager || !manager) return;
        if (SoundManager.Instance?.SEPlayer.AudioPlayer is not { IsMute: false, IsInvalid: false }) return;
        if (delay.FrameCount == 0 && manager.SkipByDuplicate(audioClip.Name)) return;
        manager.PlayOneShotAsync(audioClip, category, parent, delay, volume).Forget();
    }

    public async Task InitializeAsync()
    {
        _sePlayer.Object.IsOn = false;
        _sePlayerPool = new(_sePlayer);
        _volumes = await BattleSECategoryVolumes.LoadAsync();
    }

    internal async Task PlayOneShotAsync(AudioClip audioClip, BattleSECategory category, Transform? parent, BattleDuration delay, float baseVolume)
    {
        var token = DestroyToken;
        if (delay.FrameCount >= 1)
        {
            await Wait.Seconds(delay.Seconds, token);
            if (SkipByDuplicate(audioClip.Name)) return;
        }
        if (_volumes == null) return;
        var volume = baseVolume * _volumes.GetVolume(category);
        if (!parent)
        {
            SoundHelper.PlayAudioClipSE(audioClip, volume);
            return;
        }
        var player = _sePlayerPool.Rent();
        try
        {
            player.Object.Name = audioClip.Name;
            player.Transform.Position = parent.Position;
            player.Play(audioClip, volume);
            await Wait.While(() => player && player.IsPlaying, token);
        }
        finally
        {
            if (player) _sePlayerPool.Return(player);
        }
    }

    internal bool SkipByDuplicate(string name)
    {
        if (_playingAudioDict.TryGetValue(name, out var until) && Time.Now <= until) return true;
        _playingAudioDict[name] = Time.Now + SameAudioInterval;
        return false;
    }

    protected override void OnEnabled()
    {
        _audioListenerDisposable?.Dispose();
        _audioListenerDisposable = SoundManager.SetAudioListener(_audioListener);
    }

    protected override void OnUpdate() => Soften(TimeScaleController.TimeScale);

    protected override void OnDisabled()
    {
        Soften(1);
        _audioListenerDisposable?.Dispose();
        _audioListenerDisposable = null;
    }

    /// <summary>At triple speed three times as much sounds at once. Each sound is softer then, so that the battle is as loud as ever.</summary>
    static void Soften(float speed)
    {
        var room = MathF.Pow(Math.Max(1, speed), -0.4f);
        SoundHelper.EffectGroup?.Room = room;
        SoundHelper.VoiceGroup?.Room = room;
    }
}
