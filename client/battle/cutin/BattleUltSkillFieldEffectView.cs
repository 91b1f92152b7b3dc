/*
 * Watches the sacred field of each King, and of each enemy with a ghost King's card, and on its
 * start changes overlay and music. PlayStart records the card and the kind of ultimate, remembers
 * the battle's music and starts the song. OnUpdate shows the overlay once battle time moves and
 * calls RevertBgm when the song has stopped. Overlay and song end separately: the first with the
 * field, the second with its playback. Outside auto battle a panel also names the music.
 */
using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.Scene.Battle.Sound;

namespace Kelm.Scene.Battle.View;

/// <summary>
/// What an ultimate skill leaves on the field for a while: an overlay of its kind, and the King's song in place of the battle's
/// music, which afterwards goes on where it stopped.
/// </summary>
public sealed class BattleUltSkillFieldEffectView : Component
{
    /// <summary>Played for every ultimate, unless it is 0.</summary>
    public static uint OverrideBgmId { get; set; }

    readonly SceneObject _effectView = null!, _velorinView = null!, _sacredView = null!, _tyrantView = null!;
    readonly BattleMusicInfoView _musicInfoView = null!;
    /// <summary>
    /// One subscription for each character, keyed by BattleCharaId.
    /// </summary>
    [Live] readonly Dictionary<int, IDisposable> _disposables = [];
    [Live] ReadOnlyReactiveValue<float> _battleTime = null!;
    [Live] BattleUserInputStateModel _userInput = null!;
    [Live] CardMaster? _currentKingCard;
    /// <summary>
    /// Not null while a song stands in for the battle's music; RevertBgm sets it back to null.
    /// </summary>
    [Live] string? _lastBgmName;
    float _lastBgmTime, _effectStartTime;
    /// <summary>
    /// The playback of the latest song, compared later to tell whether that song is still the
    /// current one.
    /// </summary>
    [Live] AudioPlayback _audioPlayback;
    BattleActionType _actionType;
    bool _isAutoMode, _isPlayingUltSkill;

    public Task InitializeAsync(BattleSceneViewModel viewModel)
    {
        (_isAutoMode, _battleTime, _userInput) = (viewModel.IsAutoMode, viewModel.BattleTime, viewModel.UserInput);
        _effectView.IsOn = false;

        var characters = viewModel.CharacterViewModelManager;
        foreach (var king in characters.Kings) AddModel(king);
        // Those already present were added by the loop; this covers Kings who join later.
        characters.Kings.Added.Subscribe(AddModel).RegisterTo(DestroyToken);
        characters.Kings.Removed.Subscribe(RemoveModel).RegisterTo(DestroyToken);
        foreach (var enemy in characters.Enemies) AddModel(enemy);
        characters.Enemies.Added.Subscribe(AddModel).RegisterTo(DestroyToken);
        characters.Enemies.Removed.Subscribe(RemoveModel).RegisterTo(DestroyToken);
        if (_isAutoMode) return Task.CompletedTask;

        // The panel stays for as long as an auto mode is chosen or a song's information is up, so
        // switching auto mode off during a song doesn't hide it.
        _userInput.AutoMode.Changes.Subscribe(mode => _musicInfoView.Active(mode != BattleAutoModeType.None || _isPlayingUltSkill)).RegisterTo(DestroyToken);
        // The event is static and outlives this view, so the subscription has to end with the
        // DestroyToken.
        BattleKingModel.OnUltSkillEnd.Subscribe(_ =>
        {
            _musicInfoView.Active(_userInput.AutoMode.Value != BattleAutoModeType.None);
            _isPlayingUltSkill = false;
        }).RegisterTo(DestroyToken);
        viewModel.WaveViewModel.CurrentWave.Where(static wave => wave is { IsBossBattle: true }).Subscribe(_ =>
        {
            _musicInfoView.ForceCanvasFadeOut();
            _isPlayingUltSkill = false;
        }).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    public void AddModel(BattleKingViewModel king) => AddModel(king.Model, king.MainCard);

    /// <summary>Only the shadow of a King has songs.</summary>
    public void AddModel(BattleEnemyViewModel enemy)
    {
        if (enemy.EnemyMaster.GhostKingCardMaster is { } card) AddModel(enemy.Model, card);
    }

    public void AddModel(IBattleCharacterModel model, CardMaster card)
    {
        // Adding the same character twice would otherwise leave two subscriptions, and each start
        // would play the song twice.
        RemoveModel(model);
        _disposables[model.BattleCharaId] = model.Status.SacredField.OnToggleCount.Subscribe(toggle =>
        {
            if (toggle.IsOn) PlayStart(card, ((BattleCharacterModelBase)model).LastActionType);
            else if (toggle.Count < 1 && _currentKingCard == card)
            {
                _currentKingCard = null;
                _effectView.IsOn = false;
            }
        });
    }

    public void RemoveModel(BattleCharacterViewModelBase viewModel) => RemoveModel(viewModel.Model);

    public void RemoveModel(IBattleCharacterModel model)
    {
        if (_disposables.Remove(model.BattleCharaId, out var subscription)) subscription.Dispose();
    }

    public void ActiveMusicInfo(bool active) => _musicInfoView.Active(active);

    protected override void OnUpdate()
    {
        if (!string.IsNullOrEmpty(_lastBgmName) && !_audioPlayback.IsPlaying) RevertBgm();
        // Battle time that still equals the start means the battle hasn't gone on yet, so the
        // overlay waits. Once it is on, this returns early and the kind isn't set again.
        if (_currentKingCard == null || _effectView.IsOn || MathF.Abs(_battleTime.Value - _effectStartTime) < 1e-4f) return;
        _effectView.IsOn = true;
        _velorinView.IsOn = _actionType == BattleActionType.UltimateVelorin;
        _sacredView.IsOn = _actionType == BattleActionType.UltimateSacred;
        _tyrantView.IsOn = _actionType == BattleActionType.UltimateTyrant;
    }

    protected override void OnDestroyed()
    {
        foreach (var subscription in _disposables.Values) subscription.Dispose();
        _disposables.Clear();
    }

    void PlayStart(CardMaster card, BattleActionType actionType)
    {
        (_currentKingCard, _actionType, _effectStartTime) = (card, actionType, _battleTime.Value);
        // Switched off even if an earlier overlay is showing, so that OnUpdate passes its check
        // again and picks the new kind.
        _effectView.IsOn = false;
        if (SoundManager.Instance?.BGMPlayer is not { } player) return;
        if (GetMusicMaster(card, actionType) is not { } music || !player.AudioPlayer.Loader.IsExist(music.GetBattleBgmName()))
            return; // the battle's music goes on
        // Kept from the first song on. If the battle's music stopped at 42 seconds and a second
        // ultimate interrupts the first, name and 42 remain, instead of the first song being taken
        // for the battle's music.
        if (_lastBgmName == null) (_lastBgmName, _lastBgmTime) = (player.CurrentAudioName, player.Playback.Value.Time);
        player.PlayWithSettings(music.GetBattleBgmName(), new() { IsForceRestart = true, AudioMixerGroupName = "VocalBGM", FadeTime = 0 });
        _audioPlayback = player.Playback.Value;
        if (!_isAutoMode) ShowMusicInfoAsync(music, _audioPlayback).Forget();
    }

    async Task ShowMusicInfoAsync(MusicMaster music, AudioPlayback playback)
    {
        var model = await BattleMusicPlaybackModel.CreateAsync(music, isBattle: true, playback);
        // Another song may have started while the model was being created; its own call shows the
        // right information.
        if (this == null || playback != _audioPlayback) return;
        _musicInfoView.Play(model);
        _isPlayingUltSkill = true;
    }

    /// <summary>Unless somebody else's music has begun meanwhile.</summary>
    void RevertBgm()
    {
        // A different playback means other music has taken over. It is left running, and the
        // remembered name is dropped all the same.
        if (SoundManager.Instance?.BGMPlayer is { } player && player.Playback.Value == _audioPlayback)
            player.PlayWithSettings(_lastBgmName, new() { IsLoop = true, StartTime = _lastBgmTime });
        _lastBgmName = null;
    }

    static MusicMaster? GetMusicMaster(CardMaster card, BattleActionType actionType) =>
        OverrideBgmId != 0 ? MusicMaster.GetOrDefault(OverrideBgmId) : card.GetMusicMaster(actionType switch
        {
            BattleActionType.UltimateSacred => CardImageMode.Sacred,
            BattleActionType.UltimateTyrant => CardImageMode.Tyrant,
            _ => CardImageMode.Default,
        });
}
