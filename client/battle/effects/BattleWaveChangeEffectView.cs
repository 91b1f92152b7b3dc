/*
 * Moves the battle from one wave to the next in two halves that share state. WaveExitAsync sends
 * the party off, draws the streaks over the stage, hides the characters and leaves the streaks
 * running. WaveStartAsync or WaveStartBossAsync then changes the background under that cover,
 * wipes the streaks away and brings the fighters back. In between, the Scope fields hold the
 * hidden UI, the streaks and the second camera, _exitWaitTask holds what the start must still wait
 * for, and OnUpdate drives the streaks by _offsetSpeed. For a battle that opens with its boss,
 * ReadyBattleStartBossAppear sets up this state without an exit.
 */
using Kelm.Scene.Battle.Animation.ActionTree;
using Kelm.Sound;

namespace Kelm.Scene.Battle.View;

/// <summary>Takes the party from one wave to the next: it runs off, streaks cover the change, and it runs in from the other side.</summary>
public sealed class BattleWaveChangeEffectView : Component
{
    // Units of the field a second.
    const float RunSpeedIn = 1200, RunSpeedOut = 600;

    // Seconds.
    const float DurationBlurIn = 0.5f, DurationBlurOut = 0.2f, DurationExitWaitBoss = 1;

    readonly BattleWaveChangeBlurData _blurImage = null!;
    readonly BattleWaveChangeAnimationView _bossAppearAnimationView = null!;
    readonly BattleWaveChangeAnimationView _waveChangeAnimationView = null!;
    readonly BattleFieldBackgroundView _backgroundView = null!;
    readonly Camera _waveChangeCamera = null!;
    readonly Canvas _uiCanvas = null!;
    [Live] readonly Scope _hideUIDisposable = new(), _blurImageDisposable = new(), _cameraDisposable = new();
    /// <summary>
    /// Passes of Offset a second. At 0 OnUpdate leaves the material alone.
    /// </summary>
    float _offsetSpeed;
    [Live] Tween? _speedUpTween, _offsetUpTween;
    /// <summary>
    /// Set by the exit and used up by the start. Null when no exit came before.
    /// </summary>
    [Live] Task? _exitWaitTask;

    static BattleSceneViewManager Manager => BattleSceneView.Manager!;

    public Task InitializeAsync()
    {
        _waveChangeCamera.Object.IsOn = false;
        _bossAppearAnimationView.Initialize();
        _waveChangeAnimationView.Initialize();
        return Task.CompletedTask;
    }

    /// <summary>Draws a frame as at the change of waves, where nobody sees it. The first one would hold up the battle.</summary>
    public void Rehearse()
    {
        // Both scopes must be open while the frame is drawn. They end in reverse order on return,
        // the streaks first.
        using var camera = EnableWaveChangeCamera();
        using var streaks = _blurImage.CreateScope();
        DrawingRehearsal.DrawScreenAside();
    }

    /// <summary>Ends when nothing but streaks is to be seen. They stay until the next wave has begun.</summary>
    public async Task WaveExitAsync(IBattleWaveModel? nextWave, int waveMax)
    {
        KillThemAll();
        Manager.PooledEffect.ForgetTotalDamage();
        _cameraDisposable.Take(EnableWaveChangeCamera());
        foreach (var view in Manager.GetKingAndGuardianViewList())
        {
            // Each runs 600 units to the left within a second. Nobody waits for it, because
            // running in sets a new position anyway.
            view.StartAnimation(BattleAnimationType.Run);
            _ = view.Transform.LocalMoveTo(view.Transform.LocalPosition + new Vector3(-RunSpeedOut, 0, 0), 1).With(Ease.Linear);
        }
        await Wait.Seconds(0.2, DestroyToken);

        _hideUIDisposable.Take(Manager.HideUIWithUsing(BattleUIGroup.Footer));
        _blurImageDisposable.Take(_blurImage.CreateScope());
        (_blurImage.Left, _blurImage.Speed, _blurImage.Right, _blurImage.Offset) = (0, 5, 0, 0);
        var root = Manager.FieldCamera.CameraRoot;
        // The pan takes 0.8 s; the sweep starts 0.3 s later and takes 0.5 s, so both end together.
        // The root stays 5 to the left until a start method places it anew.
        var pan = root.LocalMoveTo(root.LocalPosition + new Vector3(-5, 0, 0), 0.8f).With(Ease.Linear).AsTask(DestroyToken);
        await Wait.Seconds(0.3, DestroyToken);

        // The right edge starts at -0.1, beyond the left edge at 0, so nothing shows until it has
        // crossed over.
        var sweep = Tween.Between(-0.1f, 1, DurationBlurIn, x => _blurImage.Right = x).With(Ease.Linear).AsTask(DestroyToken);
        var isBoss = nextWave is { IsBossBattle: true };
        // The banner of a plain wave starts during the sweep, but only WaveStartAsync waits for
        // it. A boss has his own banner, so a wait of one second is stored further down instead.
        if (!isBoss) _exitWaitTask = _waveChangeAnimationView.PlayStartAsync(nextWave?.WaveNum ?? 0, waveMax);
        await pan;
        await sweep;
        // The streaks reach across the whole width only now; any earlier and the characters would
        // be seen to vanish.
        ToggleCharacters(isActive: false);
        _offsetSpeed = 1;
        _speedUpTween = Tween.To(() => _blurImage.Speed, x => _blurImage.Speed = x, 10, 1).With(Ease.Linear);
        // OnUpdate reads the rising value each frame. This tween is not awaited and may still run
        // when the next wave starts, which is why ResetOffset kills it.
        _offsetUpTween = Tween.To(() => _offsetSpeed, x => _offsetSpeed = x, 4, 1.3f).With(Ease.Linear);
        if (isBoss) _exitWaitTask = Wait.Seconds(DurationExitWaitBoss, DestroyToken);
    }

    public async Task WaveStartAsync(BattleWaveStartData data)
    {
        SE.BattleWaveTransition.Play(1, false, 0.01f);
        AutoBattleStaticEventSubject.Send(AutoBattleStaticEvent.WaveChange);
        await WaitForExitWait();
        await _backgroundView.UpdateViewAsync();
        // Undoes the pan of the exit. It must come before SettleCameraAsync, which takes the
        // present position as the place of rest.
        Manager.FieldCamera.ResetCameraPosition();
        var settled = SettleCameraAsync(1.95f, 1.5f);
        ToggleCharacters(isActive: true);
        RunCharactersToInitPosition(1.5f, RunSpeedIn);
        var banner = _waveChangeAnimationView.WaitFinishedAsync();
        _hideUIDisposable.End();
        await WipeBlurAsync();
        _cameraDisposable.End();
        data.OnEnemyAppearCallback?.Invoke();
        await Wait.Seconds(1.5, DestroyToken);
        await settled;
        await banner;
    }

    /// <summary>
    /// Unlike a plain wave, the boss is shown alone first; the King and the Guardians run in once
    /// the camera turns back to the field.
    /// </summary>
    public async Task WaveStartBossAsync(BattleWaveStartData data)
    {
        HideBossHp();
        SE.BattleBossBattle.Play(1, false, 0.01f);
        AutoBattleStaticEventSubject.Send(AutoBattleStaticEvent.BossAppear);
        await WaitForExitWait();
        await _bossAppearAnimationView.PlayStartAsync(data.WaveModel?.WaveNum ?? 0, data.MaxWaveNum);
        var banner = _bossAppearAnimationView.WaitFinishedAsync();
        // Keeps the last two seconds of the banner for what follows: 3.5 s give a wait of 1.5 s,
        // and 2 s or less give none.
        await Wait.Seconds(Math.Max(0, _bossAppearAnimationView.Duration - 2), DestroyToken);
        await _backgroundView.UpdateViewAsync();
        var (camera, shadow) = (Manager.FieldCamera, FindShadow());
        // The icon stays hidden until this method ends, even if it ends with an exception.
        using var mood = shadow == null ? null : HideAttachment.HideTensionIcon(shadow);
        camera.CameraRoot.Position = shadow != null
            ? camera.CalcFocusPosition(shadow.Position, BattleActionTargetPositionType.Center, 2.15f, new(0, -78, 0)) // between the banner's strips
            : camera.CalcFocusPosition(Manager.Locations.EnemyTeam, BattleActionTargetPositionType.Center, 1.4f, Vector3.Zero);
        // Rests at the focus position set just above, so that has to be assigned first.
        var settled = SettleCameraAsync(2, 2);
        Manager.ToggleCharacterView(BattleCharacterType.Enemy, true);
        _hideUIDisposable.End();
        await WipeBlurAsync();
        await banner;
        await settled;
        _cameraDisposable.End();
        data.OnEnemyAppearCallback?.Invoke();
        await Wait.Seconds(1.5, DestroyToken);
        ShowEnemyShadowAndHp();
        camera.FocusTo(Vector3.Zero, 1, 1);
        Manager.ToggleCharacterView(BattleCharacterType.King, true);
        Manager.ToggleCharacterView(BattleCharacterType.Guardian, true);
        RunCharactersToInitPosition(1, RunSpeedIn);
        await Wait.Seconds(1, DestroyToken);
    }

    /// <summary>As after the exit of a wave, for a battle that begins with its boss.</summary>
    public void ReadyBattleStartBossAppear()
    {
        _cameraDisposable.Take(EnableWaveChangeCamera());
        _hideUIDisposable.Take(Manager.HideUIWithUsing(BattleUIGroup.All));
        _blurImageDisposable.Take(_blurImage.CreateScope());
        (_blurImage.Left, _blurImage.Speed, _blurImage.Right, _blurImage.Offset) = (0, 10, 1, 0);
        // With Speed 10 and Right 1 these are the values that the sweep and the tweens of
        // WaveExitAsync end on, so the boss's start finds the same picture.
        _offsetSpeed = 4;
        ToggleCharacters(isActive: false);
    }

    /// <summary>The display moves before the streaks until the result is disposed.</summary>
    public IDisposable EnableWaveChangeCamera()
    {
        var before = _uiCanvas.Camera;
        _uiCanvas.Camera = _waveChangeCamera;
        _waveChangeCamera.Object.IsOn = true;
        return Disposable.Create(() =>
        {
            // The scope may end only in OnDestroyed, when canvas or camera can be gone already.
            if (_uiCanvas) _uiCanvas.Camera = before;
            if (_waveChangeCamera) _waveChangeCamera.Object.IsOn = false;
        });
    }

    protected override void OnUpdate()
    {
        // Offset runs backwards within 0 to 1. From 0, at speed 4 and a frame of 0.02 s, it
        // becomes 0.92; the added 1 keeps it from going negative for steps up to 1.
        if (_offsetSpeed > 0) _blurImage.Offset = (_blurImage.Offset + 1 - _offsetSpeed * Time.Delta) % 1;
    }

    protected override void OnDestroyed()
    {
        KillThemAll();
        _hideUIDisposable.End();
        // The renderer pass is reached statically, so without this it would keep the material
        // after the view is gone.
        _blurImageDisposable.End();
        _cameraDisposable.End();
    }

    Task WaitForExitWait()
    {
        // Hands the task out once; a second call, or a start without an exit, gets a finished one.
        var task = _exitWaitTask ?? Task.CompletedTask;
        _exitWaitTask = null;
        return task;
    }

    /// <summary>The camera comes to rest where it stands, from this far to the right.</summary>
    Task SettleCameraAsync(float distance, float duration)
    {
        var root = Manager.FieldCamera.CameraRoot;
        // The jump to the right happens at once and the way back is eased, so the caller's
        // position is both target and end.
        var place = root.LocalPosition;
        root.LocalPosition = place + new Vector3(distance, 0, 0);
        return root.LocalMoveTo(place, duration).With(Ease.OutQuad).AsTask(DestroyToken);
    }

    async Task WipeBlurAsync()
    {
        // The left edge runs past the right one, which stands at 1, so no streak is left when the
        // scope ends.
        await Tween.Between(0f, 1.1f, DurationBlurOut, x => _blurImage.Left = x).With(Ease.Linear).AsTask(DestroyToken);
        _blurImageDisposable.End();
        ResetOffset();
    }

    void ResetOffset()
    {
        // A tween still running would lift _offsetSpeed above 0 again, and OnUpdate would go on
        // moving the streaks.
        _offsetUpTween?.Kill();
        _offsetUpTween = null;
        _offsetSpeed = _blurImage.Offset = 0;
    }

    void KillThemAll()
    {
        // Stops the tweens of the streaks only; moves of characters and camera go on.
        _speedUpTween?.Kill();
        _offsetUpTween?.Kill();
        (_speedUpTween, _offsetUpTween) = (null, null);
    }

    static void ToggleCharacters(bool isActive)
    {
        Manager.ToggleCharacterView(BattleCharacterType.Enemy, isActive);
        Manager.ToggleCharacterView(BattleCharacterType.King, isActive);
        Manager.ToggleCharacterView(BattleCharacterType.Guardian, isActive);
    }

    /// <summary>A boss is seen before his gauge.</summary>
    static void HideBossHp()
    {
        // With several enemies, none of them large, no gauge is hidden, since FindShadow wants
        // exactly one enemy.
        foreach (var view in Manager.GetCharacterViewList(BattleTeam.Antagonist))
            if (IsLarge(view) || view == FindShadow()) view.GetAttachment<BattleHpGaugeViewCanvas>()?.Hide();
    }

    /// <summary>A boss who is only as tall as a King. The camera must go nearer for him to fill his entrance as the giants do.</summary>
    static BattleCharacterView? FindShadow() =>
        Manager.GetCharacterViewList(BattleTeam.Antagonist).ToArray() is [var boss] && !IsLarge(boss) ? boss : null;

    /// <summary>
    /// A view model of another type counts as not large.
    /// </summary>
    static bool IsLarge(BattleCharacterView view) => view.ViewModel is BattleEnemyViewModel { EnemySize: BattleEnemySize.Large };

    static void ShowEnemyShadowAndHp()
    {
        foreach (var view in Manager.GetCharacterViewList(BattleTeam.Antagonist))
        {
            view.GetAttachment<BattleCharacterShadowView>()?.FadeIn();
            view.GetAttachment<BattleHpGaugeViewCanvas>()?.FadeIn();
        }
    }

    void RunCharactersToInitPosition(float duration, float speed)
    {
        // The runs are not awaited here; the callers wait at least as long as the run lasts.
        Manager.Locations.KingTeam.ResetPosition();
        foreach (var view in Manager.GetKingAndGuardianViewList()) RunCharactersToInitPositionAsync(view, duration, speed).Forget();
    }

    /// <summary>Somebody runs in from the side to where he stands in battle.</summary>
    public static Task RunCharactersToInitPositionAsync(BattleCharacterView charaView, float duration, float speed)
    {
        charaView.Position.ResetPosition();
        charaView.StartAnimation(BattleAnimationType.Run);
        // 1.5 s at 1200 start him 1800 units to the right. The speed is a mean, as OutSine begins
        // faster and slows down.
        charaView.Transform.LocalPosition = new(duration * speed, 0, 0);
        return charaView.Transform.LocalMoveTo(Vector3.Zero,
            duration).With(Ease.OutSine).OnComplete(() => charaView.StartAnimation(BattleAnimationType.Idle)).AsTask();
    }

    /// <summary>Holds one thing at a time; a new one ends the old one first.</summary>
    sealed class Scope
    {
        IDisposable? _held;

        public void Take(IDisposable? held)
        {
            // The field changes before the old one is disposed, so a Dispose that comes back here
            // can't dispose it twice.
            var old = _held;
            _held = held;
            old?.Dispose();
        }

        public void End() => Take(null);
    }
}
