/*
 * Gives the automatic run's views its state to follow. AutoBattleViewModel passes on reactive
 * values that its creator owns and changes, and works out from them and the settings whether the
 * present round is the last. AutoBattleMusicViewModel joins a song's playback with the four
 * pictures for its kind of music. Its constructor is private, so a song comes from CreateAsync,
 * which hands it over when playback and pictures have been loaded.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.Sound;
using Kelm.Scene.AutoBattle.Data;
using Kelm.Scene.AutoBattle.Model;
using Kelm.Scene.Battle.Sound;

namespace Kelm.Scene.AutoBattle.ViewModel;

/// <summary>How far an automatic run is.</summary>
public sealed class AutoBattleViewModel(AutoBattleSettings settings, ReadOnlyReactiveValue<AutoBattleMusicViewModel?> currentMusic,
    ReadOnlyReactiveValue<BattleSceneViewModel?> currentBattle, ReadOnlyReactiveValue<int> loopCount, ReadOnlyReactiveValue<bool> isWaitingLoopBreak)
{
    public ReadOnlyReactiveValue<AutoBattleMusicViewModel?> CurrentMusic => currentMusic;
    public ReadOnlyReactiveValue<BattleSceneViewModel?> CurrentBattle => currentBattle;

    /// <summary>The round that is being fought, from 1.</summary>
    public ReadOnlyReactiveValue<int> LoopCount => loopCount;

    /// <summary>The player wants no further round.</summary>
    public ReadOnlyReactiveValue<bool> IsWaitingLoopBreak => isWaitingLoopBreak;

    public uint TotalLoopCount => settings.TotalLoopCount;
    public bool StopWhenEventBossAppear => settings.StopWhenEventBossAppear;
    /// <summary>
    /// Rounds count from 1, so with a total of 3 this turns true when round 3 begins, not when it
    /// ends. Comparing as long keeps a total above int.MaxValue from turning negative.
    /// </summary>
    public bool IsFullCount => LoopCount.Value >= (long)TotalLoopCount;

    /// <summary>This round is the last one.</summary>
    public bool IsEnding => IsWaitingLoopBreak.Value || IsFullCount;
}

/// <summary>A song of the run, and the pictures that its kind of music moves.</summary>
public sealed class AutoBattleMusicViewModel
{
    AutoBattleMusicViewModel(BattleMusicPlaybackModel musicPlayback) => MusicPlayback = musicPlayback;

    public BattleMusicPlaybackModel MusicPlayback { get; }
    public Sprite? BackgroundSprite { get; private set; }
    public Sprite? CircleBackSprite { get; private set; }
    public Sprite? CircleFrontSprite { get; private set; }

    /// <summary>Where the front of the circle is seen.</summary>
    public Sprite? CircleFrontMask { get; private set; }

    public MusicMaster Master => MusicPlayback.Master!;
    public AudioPlayback Playback => MusicPlayback.Playback;
    public bool IsFinished => MusicPlayback.IsFinished;
    public ReadOnlyReactiveValue<LyricsData?> LyricsData => MusicPlayback.LyricsData;

    public static async Task<AutoBattleMusicViewModel> CreateAsync(MusicMaster master, AudioPlayback playback)
    {
        // The loads run one after another, and nobody else sees the object before the last has
        // ended. A picture may still be null, so readers must allow for that.
        var music = new AutoBattleMusicViewModel(await BattleMusicPlaybackModel.CreateAsync(master, isBattle: false, playback));
        music.BackgroundSprite = await LoadAsync("bg");
        music.CircleBackSprite = await LoadAsync("back");
        music.CircleFrontSprite = await LoadAsync("front");
        music.CircleFrontMask = await LoadAsync("front_mask");
        return music;

        // The cast puts the number of the kind into the name, not its word: kind 3 and part "bg"
        // give "visualizar_03_bg". A new kind therefore needs four pictures named this way.
        Task<Sprite?> LoadAsync(string part) => CommonAssetLoader.LoadAsync<Sprite>($"visualizar_{(int)master.ImpressionType:00}_{part}");
    }
}
