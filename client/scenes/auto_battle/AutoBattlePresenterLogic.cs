/*
 * Holds the state of an automatic run and publishes it through the view model, which shares the
 * reactive values created here. OnNextBattle advances the round, and Update, called each frame,
 * moves the playback on and asks for the next song when one has finished. ToNextMusicAsync goes
 * round the list until PlayAsync returns a song that really plays, and _isLoading lets only one
 * such search run at a time.
 */
using Kelm.Common.Sound;
using Kelm.Core.Downloader;
using Kelm.Core.Sound;
using Kelm.Scene.AutoBattle.ViewModel;
using Kelm.UseCase.GameOption;

namespace Kelm.Scene.AutoBattle.Model;

/// <summary>Counts the rounds of an automatic run, and plays its songs one after another.</summary>
public sealed class AutoBattlePresenterLogic
{
    /// <summary>
    /// Taken once from the settings, so later edits to the saved list don't touch this run.
    /// </summary>
    readonly MusicMaster[] _musicMasters;
    readonly ReactiveValue<AutoBattleMusicViewModel?> _currentMusic = new();
    readonly ReactiveValue<BattleSceneViewModel?> _currentBattle = new();
    readonly ReactiveValue<int> _loopCount = new();
    readonly ReactiveValue<bool> _isWaitingLoopBreak = new();
    readonly IGameOptionUseCase _optionUseCase = GameOptionUseCaseFactory.Create();
    /// <summary>
    /// Before the first song; the first step makes it 0.
    /// </summary>
    int _currentIndex = -1;
    bool _isStopUpdate, _isLoading;

    public AutoBattlePresenterLogic(AutoBattleSettings settings)
    {
        _musicMasters = settings.MusicMasterList;
        ViewModel = new(settings, _currentMusic, _currentBattle, _loopCount, _isWaitingLoopBreak);
    }

    public AutoBattleViewModel ViewModel { get; }
    public ReactiveBattleSettingsModel BattleSettings => _optionUseCase.BattleSettings;
    public ReactiveSoundSettingsModel SoundSettings => _optionUseCase.SoundSettings;

    public void OnNextBattle(BattleSceneViewModel viewModel)
    {
        // Counted before the battle is published, so whoever reacts to the new battle already
        // reads its number.
        _loopCount.Set(_loopCount.Value + 1);
        _currentBattle.Set(viewModel);
    }

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (_isStopUpdate || _currentMusic.Value is not { } music) return;
        music.MusicPlayback.Update();
        // A finished song stays current while the next one loads, so without the flag each frame
        // would ask again.
        if (music.IsFinished && !_isLoading) ToNextMusicAsync().Forget();
    }

    /// <summary>No song begins any more.</summary>
    public void StopUpdate() => _isStopUpdate = true;

    public void ToggleWaitingLoopBreak() => _isWaitingLoopBreak.Set(!_isWaitingLoopBreak.Value);
    public void ApplyOption() => _optionUseCase.Apply();
    public void RevertOption() => _optionUseCase.Revert();

    /// <summary>Passes over songs that can't be played. When none can, the run goes on without music.</summary>
    public async Task ToNextMusicAsync()
    {
        // A second caller returns at once and does not wait for the search under way.
        if (_isLoading) return;
        _isLoading = true;
        try
        {
            // The loop only limits the tries to one per song; the place comes from _currentIndex.
            // With three songs and index 2 finished, it tries 0, 1 and then 2 again.
            foreach (var _ in _musicMasters)
            {
                _currentIndex = (_currentIndex + 1) % _musicMasters.Length;
                if (await PlayAsync(_musicMasters[_currentIndex]) is not { } music) continue;
                _currentMusic.Set(music);
                await ReleaseOldSongsAsync();
                return;
            }
            // Reached when each song has failed, and also with an empty list. It keeps Update from
            // searching again every frame.
            StopUpdate();
        }
        finally { _isLoading = false; }
    }

    /// <summary>A run can last for hours without another screen, when all packages that nobody uses would be closed.</summary>
    static async Task ReleaseOldSongsAsync()
    {
        if (AssetBundleDownloader.Instance is not { } packages) return;
        await packages.ClearCacheAsync();
        packages.IncGeneration();
    }

    async Task<AutoBattleMusicViewModel?> PlayAsync(MusicMaster song)
    {
        // Without a player each song counts as unplayable, so the run goes on silently.
        if (SoundManager.Instance?.BGMPlayer is not { } player) return null;
        var isOnlySong = _musicMasters.Length == 1;
        // An only song loops in the player itself. With several, a restart is forced, so that the
        // same song twice in a row is heard twice.
        player.PlayWithSettings(song.Resources, new() { IsLoop = isOnlySong, IsForceRestart = !isOnlySong, BGMPriority = BGMPriority.Lock });
        var playback = player.Playback.Value;
        // Only errors that unreadable lyrics can raise turn into a skipped song; others go on to
        // the caller.
        try
        {
            var music = await AutoBattleMusicViewModel.CreateAsync(song, playback);
            // Ends when the song is loaded or when playback has stopped without loading; the next
            // line tells the two apart.
            await Wait.While(() => playback is { IsLoaded: false, IsPlaying: true });
            if (playback.IsLoaded) return music;
            Log.Error($"The song {song.Id} can't be played.");
        }
        catch (Exception e) when (e is FormatException or OverflowException or IndexOutOfRangeException)
        {
            Log.Error($"The lyrics of song {song.Id} can't be read: {e.Message}");
        }
        return null;
    }
}
