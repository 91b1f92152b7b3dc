using Kelm.Common.Animation;
using Kelm.Framework;

namespace Kelm.Scene.Battle.View;

[MasterStringHolder]
public static class BattleWaveChangeAnimationViewStrings
{
    public static readonly MasterString WaveNumText = "WAVE {0}/{1}";
}

/// <summary>A banner that can wait in the middle of its clip until the next wave is ready.</summary>
public sealed class BattleWaveChangeAnimationView : Component
{
    readonly AnimationClipPlayer _animationClipPlayer = null!;
    readonly RichLabel _waveNumText = null!;

    /// <summary>Seconds into the clip; 0: it doesn't wait.</summary>
    readonly float _pausePoint;
    bool _isPausing;

    public float Duration => _animationClipPlayer.Length;

    public void Initialize()
    {
        Object.IsOn = false;
        _animationClipPlayer.NormalizedTime = 0;
    }

    /// <summary>Ends where the banner waits.</summary>
    public async Task PlayStartAsync(int waveNum, int maxWaveNum)
    {
        _waveNumText.Text = BattleWaveChangeAnimationViewStrings.WaveNumText.Format(waveNum, maxWaveNum);
        Object.IsOn = true;
        _animationClipPlayer.Play();
        if (_pausePoint <= 0) return;
        await Wait.While(() => _animationClipPlayer.Time < _pausePoint, DestroyToken);
        _animationClipPlayer.Pause();
        _isPausing = true;
    }

    public async Task WaitFinishedAsync()
    {
        if (_isPausing) _animationClipPlayer.Restart();
        _isPausing = false;
        await _animationClipPlayer.WaitForFinish(DestroyToken);
        Object.IsOn = false;
    }
}
