/*
 * Plays a pooled particle effect at each new touch while switched on. OnCreated builds the pool,
 * On watches for a finger going down, and TapEffectAsync rents an effect, waits until it has died
 * down and gives it back. Off stops the watching and cancels those waits.
 */
using Kelm.Core.CrashReport;
using Vintrel.Extensions;

namespace Kelm.Core.Effect;

/// <summary>Bits of paper fly off wherever a finger touches the screen.</summary>
public sealed class ScreenTapEffect : Component
{
    const float KeptShare = 0.2f;

    readonly Transform _instanceRoot = null!;
    readonly ParticleSystem _tapEffectPrefab = null!;

    /// <summary>Seconds.</summary>
    readonly float _shrinkIntervalTime = 30;

    SimplePool.Pool<ParticleSystem>? _tapEffectPool;
    CompositeDisposable? _disposable;
    CancellationTokenSource? _cts;

    public static bool IsTouchDown() => Touches.Count > 0;

    /// <summary>The first finger's, or else the mouse's, in pixels of the screen.</summary>
    public static Vector3 GetTouchPosition() => new(IsTouchDown() ? Touches.Get(0).Position : Touches.MousePosition, 0);

    /// <summary>Puts an object of a canvas under the finger.</summary>
    public static void FixTransform(Transform t)
    {
        // Setting the screen position may also move the object in depth, so the local z is put
        // back to 0 last.
        t.Position = GetTouchPosition();
        t.LocalScale = Vector3.One;
        t.SetLocalPositionZ(0);
    }

    public void On()
    {
        // Ends an earlier watch, so that calling On twice doesn't play two effects for one tap.
        Off();
        _disposable = [];
        _disposable.RegisterTo(DestroyToken);
        _cts = new();
        // Kept apart from _cts, which Off sets to null, so that effects started by this watch keep
        // its token.
        var token = _cts.Token;
        // A finger that is down already was seen before.
        Observable.EveryUpdate().Select(static _ => IsTouchDown()).Prepend(IsTouchDown()).DistinctUntilChanged().Skip(1)
            .Where(static isDown => isDown).Subscribe(_ =>
        {
            TapEffectAsync(token).Forget();
            CrashReportMetaDataSetter.SetTapPosition(GetTouchPosition());
        }).AddTo(_disposable);
    }

    public void Off()
    {
        _cts?.Cancel();
        _cts = null;
        _disposable?.Dispose();
        _disposable = null;
    }

    protected override void OnCreated()
    {
        _tapEffectPrefab.Object.IsOn = false;
        _tapEffectPool = new(_tapEffectPrefab, _instanceRoot);
        _tapEffectPool.StartShrinkTimer(TimeSpan.FromSeconds(_shrinkIntervalTime), KeptShare, keptAtLeast: 1);
    }

    protected override void OnDestroyed()
    {
        // Cancels the waiting effects before their pool is disposed of.
        Off();
        _tapEffectPool?.Dispose();
        _tapEffectPool = null;
    }

    /// <summary>
    /// Runs up to the wait at once, so the effect is placed where the finger is as the tap is
    /// noticed. Without a pool nothing is played.
    /// </summary>
    async Task TapEffectAsync(CancellationToken token)
    {
        if (_tapEffectPool == null) return;
        var effect = _tapEffectPool.Rent();
        try
        {
            FixTransform(effect.Transform);
            effect.Object.IsOn = true;
            // Ends too if the effect is destroyed meanwhile.
            await Wait.While(() => effect && effect.IsAlive, token);
        }
        finally { _tapEffectPool?.Return(effect); }
    }
}
