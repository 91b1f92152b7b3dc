/*
 * Runs the music show on its own camera, which is on while the battle's camera is hidden.
 * Initialize creates the view model, hands it to the items on the stage, and then subscribes to
 * songs, battles and battle events. From there on, battle events, the guardian's HP and the chorus
 * marks in the lyrics become AutoBattleProductionEvents, sent through the view model to the items.
 * Once a frame OnLateUpdate refreshes the sound spectra and sets the darkness at both ends of a
 * song. Initialize must come before the other public methods, which rely on ViewModel.
 */
using Kelm.Core.UI;
using Kelm.Presentation;
using Kelm.Scene.AutoBattle.ViewModel;

namespace Kelm.Scene.AutoBattle;

/// <summary>What the music show answers to.</summary>
public enum AutoBattleProductionEvent
{
    None = 0,
    /// <summary>
    /// Moments that pass have the numbers 1 to 9 without a gap, since AutoBattleAnimatorController
    /// tests for that range and turns each into a trigger.
    /// </summary>
    ActiveSkill = 1,
    UltSkill = 2,
    UnionSkill = 3,
    TyrantSkill = 4,
    DefeatEnemy = 5,
    BossAppear = 6,
    WaveChange = 7,
    BattleEnd = 8,
    AutoBattleEnd = 9,
    /// <summary>
    /// States that last come in pairs of start and end, outside the range of the moments, and
    /// become flags.
    /// </summary>
    ClimaxOfSongStart = 100,
    ClimaxOfSongEnd = 101,
    CrisisStart = 200,
    CrisisEnd = 201,
}

/// <summary>
/// The music show that can be watched in place of the battle. It turns what happens in the battle and in the song into events, and
/// everything on its stage answers to them. It runs on while game time stands still.
/// </summary>
public sealed class AutoBattleProductionPresenter : Component
{
    const float CrisisShare = 0.3f;

    /// <summary>The stage's own height, and how much of its scenery there is at most; the singers stand this far apart.</summary>
    const float Height = 750, MostHeight = 810, SingersWidth = 1080;

    readonly Camera _baseCamera = null!;
    readonly SpriteRenderer _fader = null!;
    [Live] readonly ReactiveValue<bool> _isClimaxOfSong = new();
    /// <summary>
    /// The subscriptions to the present guardian and the present song. Each is disposed when a new
    /// one takes its place, so an old battle or song can't go on sending.
    /// </summary>
    [Live] IDisposable? _disposableForBattle, _disposableForMusic;

    [Live] public AutoBattleProductionViewModel? ViewModel { get; private set; }

    public void Initialize(AutoBattleViewModel autoBattleViewModel)
    {
        GlobalModulesPresenter.Instance?.CameraManager.AddCamera(_baseCamera).RegisterTo(DestroyToken);
        BattleConfig.HideBattleCamera.Subscribe(isHidden => _baseCamera.Object.IsOn = isHidden).RegisterTo(DestroyToken);
        // Fits the camera now, then at each change of resolution. 1920x1080 gives 1080 * 1080 /
        // 1920 = 607.5, raised to 750; 1400x1000 gives about 771; 1024x768 reaches the limit of
        // 810.
        FitSingers(DeviceResolutionInfo.DeviceResolution);
        DeviceResolutionInfo.OnUpdateDeviceResolution.Subscribe(FitSingers).RegisterTo(DestroyToken);
        // Must exist before the subscriptions below, whose handlers use it without a check.
        ViewModel = new();
        // Items come before songs and battles, so that they are already listening when the first
        // of these is passed on. Inactive ones are included because they may be switched on later.
        foreach (var item in Object.GetComponentsBelow<AutoBattleProductionItemViewBase>(inactiveToo: true)) item.Initialize(ViewModel);
        autoBattleViewModel.CurrentMusic.Subscribe(UpdateMusic).RegisterTo(DestroyToken);
        autoBattleViewModel.CurrentBattle.Subscribe(UpdateBattle).RegisterTo(DestroyToken);
        // Comes after the items, so that objects they have cloned onto the stage are reached too.
        RunUnscaled();
        AutoBattleStaticEventSubject.Observable.Subscribe(OnBattleEvent).RegisterTo(DestroyToken);
        _isClimaxOfSong.Subscribe(isClimax =>
            ViewModel.SendEvent(isClimax ? AutoBattleProductionEvent.ClimaxOfSongStart : AutoBattleProductionEvent.ClimaxOfSongEnd)).RegisterTo(DestroyToken);
    }

    public void OnBattleEvent(AutoBattleStaticEvent ev)
    {
        AutoBattleProductionEvent? answer = ev switch
        {
            AutoBattleStaticEvent.UltSkillCutIn => AutoBattleProductionEvent.UltSkill,
            AutoBattleStaticEvent.ActiveSkillCutIn => AutoBattleProductionEvent.ActiveSkill,
            AutoBattleStaticEvent.UnionSkillCutIn => AutoBattleProductionEvent.UnionSkill,
            AutoBattleStaticEvent.TyrantSkillCutIn => AutoBattleProductionEvent.TyrantSkill,
            AutoBattleStaticEvent.DefeatEnemy => AutoBattleProductionEvent.DefeatEnemy,
            AutoBattleStaticEvent.WaveChange => AutoBattleProductionEvent.WaveChange,
            AutoBattleStaticEvent.BossAppear => AutoBattleProductionEvent.BossAppear,
            AutoBattleStaticEvent.BattleEnd => AutoBattleProductionEvent.BattleEnd,
            _ => null,
        };
        // Battle events without a counterpart end here in silence, so a new one has no effect
        // until it is added to the switch.
        if (answer is { } known) ViewModel!.SendEvent(known);
    }

    /// <summary>A guardian who has lost most of his HP is a crisis.</summary>
    public void UpdateBattle(BattleSceneViewModel? viewModel)
    {
        // Null between battles leaves the last subscription in place; the next battle replaces it.
        if (viewModel == null) return;
        _disposableForBattle?.Dispose();
        if (viewModel.CharacterViewModelManager.Guardian is not { } guardian) return;
        // Worked out once for each battle. With MaxHp 1000 the threshold is about 300: HP 299
        // sends CrisisStart, HP 301 CrisisEnd. An event goes out for every HP value that arrives,
        // not just when the threshold is crossed.
        var threshold = guardian.Model.Status.MaxHp * CrisisShare;
        _disposableForBattle = guardian.Hp.Subscribe(hp =>
            ViewModel!.SendEvent(threshold > hp ? AutoBattleProductionEvent.CrisisStart : AutoBattleProductionEvent.CrisisEnd));
    }

    public void UpdateMusic(AutoBattleMusicViewModel? viewModel)
    {
        // Comes before the null check, so that the items and spectra also learn that there is no
        // song, and the spectra let go of its audio source.
        ViewModel!.UpdateMusic(viewModel);
        if (viewModel == null) return;
        _disposableForMusic?.Dispose();
        // No current line counts as no chorus.
        _disposableForMusic = viewModel.LyricsData.Subscribe(line => _isClimaxOfSong.Set(line?.IsClimaxOfSong == true));
    }

    protected override void OnLateUpdate()
    {
        if (ViewModel == null) return;
        ViewModel.Update();
        // Without a playback the fader keeps its last alpha.
        if (ViewModel.MusicData.Value?.Playback is not { } playback) return;
        // Every song comes out of the dark, and goes there.
        var light = Math.Clamp(MathF.Min(playback.Time, playback.Length - playback.Time), 0, 1);
        // Light is the number of seconds to the nearer end of the song, at most 1. In a song of
        // 180 seconds, 0.25 seconds after the start give alpha 0.75, the middle gives 0, and 179.5
        // gives 0.5.
        _fader.Color = _fader.Color.WithAlpha(1 - light);
    }

    protected override void OnDestroyed()
    {
        // These two change during the presenter's life and aren't registered with DestroyToken, so
        // they are ended here.
        _disposableForBattle?.Dispose();
        _disposableForMusic?.Dispose();
    }

    /// <summary>On a narrow screen the camera steps back.</summary>
    void FitSingers(Resolution resolution) =>
        _baseCamera.FieldHeight = Math.Clamp(SingersWidth * resolution.Height / resolution.Width, Height, MostHeight);

    void RunUnscaled()
    {
        foreach (var particles in Object.GetComponentsBelow<ParticleSystem>(inactiveToo: true)) particles.IsUnscaled = true;
        foreach (var animator in Object.GetComponentsBelow<Animator>(inactiveToo: true)) animator.IsUnscaled = true;
        foreach (var machine in Object.GetComponentsBelow<StateMachine>(inactiveToo: true)) machine.IsUnscaled = true;
        foreach (var figure in Object.GetComponentsBelow<SkeletonAnimation>(inactiveToo: true)) figure.IsUnscaled = true;
        foreach (var player in Object.GetComponentsBelow<SimpleClipPlayer>(inactiveToo: true)) player.IsUnscaled = true;
    }
}
