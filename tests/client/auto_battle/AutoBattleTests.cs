/*
 * Exercises the auto battle: which songs a run is given, how one song hands over to the next, what
 * the show sends out in answer to the battle, and when a round counts as the last. Pick writes the
 * player's choice into the shared AutoBattleOptionSaveData, so it has to run before the code that
 * reads the list. Most tests drive AutoBattlePresenterLogic by hand, calling Update themselves,
 * while one opens the auto battle and a battle side by side. xUnit builds a new instance of the
 * class for each case, so each gets its own HomeStage, which Dispose closes.
 */
using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.Presentation;
using Kelm.Scene.AutoBattle;
using Kelm.Scene.AutoBattle.Model;
using Kelm.Scene.AutoBattle.ViewModel;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;

namespace Tests;

public sealed class AutoBattleTests : IDisposable
{
    readonly HomeStage _home = new();

    public void Dispose() => _home.Dispose();

    /// <summary>
    /// Assigns both settings in one tuple: the order of the ids given here is the order that the
    /// Normal type must keep.
    /// </summary>
    static void Pick(MusicPlayerType type, params uint[] songs) =>
        (AutoBattleOptionSaveData.Instance.MusicList, AutoBattleOptionSaveData.Instance.PlayerType) = (songs, type);

    static AutoBattleSettings Settings(uint loops = 3) => new(loops, false, QuestStageType.Main);

    /// <summary>As if the song had run to its end.</summary>
    static void EndSong(AutoBattlePresenterLogic logic)
    {
        logic.ViewModel.CurrentMusic.Value!.Playback.Stop();
        // The wait ends as soon as CurrentMusic holds something other than the song just stopped.
        // Null counts as well, so a run that falls silent would not hang here.
        var before = logic.ViewModel.CurrentMusic.Value;
        HomeStage.Until(() =>
        {
            logic.Update();
            return logic.ViewModel.CurrentMusic.Value != before;
        });
    }

    /// <summary>
    /// Id 77 belongs to no song and drops out of the result. Normal keeps the picked order 5, 3, 8.
    /// Shuffle keeps the same three songs in an order that can't be foretold, and Random ignores
    /// the pick and takes all eight, so both are sorted before they are compared.
    /// </summary>
    [Theory]
    [InlineData(MusicPlayerType.Normal, "5, 3, 8")]
    [InlineData(MusicPlayerType.Shuffle, "3, 5, 8")]
    [InlineData(MusicPlayerType.Random, "1, 2, 3, 4, 5, 6, 7, 8")]
    public void A_run_is_played_to_the_songs_that_the_player_has_picked_or_to_all(MusicPlayerType type, string songs)
    {
        Pick(type, 5, 77, 3, 8);
        var list = AutoBattleSettings.GetMusicList().Select(static song => song.Id);
        Assert.Equal(songs, string.Join(", ", type == MusicPlayerType.Normal ? list : list.Order()));
        // With 77 as the only pick nothing playable remains, and the list falls back to all eight
        // songs, whatever the type.
        Pick(type, 77);
        Assert.Equal(8, AutoBattleSettings.GetMusicList().Length);
    }

    [Fact]
    public void Songs_follow_one_another_and_the_list_begins_anew()
    {
        Pick(MusicPlayerType.Normal, 5, 3);
        var logic = new AutoBattlePresenterLogic(Settings());
        logic.Update(); // nothing plays yet
        logic.ToNextMusicAsync().RunToEnd().Wait();
        var played = new List<uint>();
        // Two songs and three rounds: 5, then 3, then 5 again, which shows that the list wraps
        // round. The pictures are checked before EndSong, while the song is still the current one.
        for (var i = 0; i < 3; i++)
        {
            var music = logic.ViewModel.CurrentMusic.Value!;
            played.Add(music.Master.Id);
            Assert.All([music.BackgroundSprite, music.CircleBackSprite, music.CircleFrontSprite, music.CircleFrontMask], Assert.NotNull);
            EndSong(logic);
        }
        Assert.Equal([5u, 3, 5], played);

        // Once StopUpdate has been called, neither the frames that pass nor a direct Update may
        // mark the stopped song as finished.
        logic.StopUpdate();
        logic.ViewModel.CurrentMusic.Value!.Playback.Stop();
        StartedGame.Run(1);
        logic.Update();
        Assert.False(logic.ViewModel.CurrentMusic.Value.IsFinished);
    }

    [Fact]
    public void Songs_that_cannot_be_played_are_passed_over_and_without_any_the_run_goes_on_in_silence()
    {
        _home.Allow("can't be played");
        _home.Allow("song-");
        Pick(MusicPlayerType.Normal, 5, 3);
        // The wrapper loses just the clips whose names begin with this text, so song 5 fails to
        // load and the logic has to go on to song 3.
        var loader = new LostSongs(SoundManager.Instance!.BGMPlayer.AudioPlayer.Loader, "song-5_Short");
        SoundManager.Instance.BGMPlayer.AudioPlayer.Loader = loader;
        var logic = new AutoBattlePresenterLogic(Settings());
        logic.ToNextMusicAsync().RunToEnd().Wait();
        Assert.Equal(3u, logic.ViewModel.CurrentMusic.Value!.Master.Id);

        // The shorter prefix now covers song 3 too. ToNextMusicAsync must still complete, leaving
        // CurrentMusic null, instead of searching the list for ever.
        loader.Lost = "song-";
        logic = new(Settings());
        logic.ToNextMusicAsync().RunToEnd().Wait();
        Assert.Null(logic.ViewModel.CurrentMusic.Value);
    }

    [Fact]
    public void The_show_answers_to_the_battle_to_the_song_and_to_the_guardians_wounds()
    {
        Pick(MusicPlayerType.Normal, 1);
        var auto = PresenterLoader.GetOrAddModuleAsync<AutoBattlePresenter>(null, module => module.InitializeAsync(Settings())).RunToEnd().Result!;
        var battle = PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(null,
            x => x.InitializeAsync(MainQuestStageMaster.Get(1), true, BattleRunner.CreateStartData(MainQuestStageMaster.Get(1)), true)).RunToEnd().Result!;
        // The show may still be switched off at this point, hence the search through inactive
        // objects too.
        var show = auto.Object.GetComponentBelow<AutoBattleProductionPresenter>(inactiveToo: true)!;
        var events = new List<AutoBattleProductionEvent>();
        show.ViewModel!.OnEvent.Subscribe(events.Add);

        // Enum.GetValues returns the values in numeric order, so the expected list below depends
        // on the numbering of AutoBattleStaticEvent. The value 99 sent afterwards must add no
        // event.
        foreach (var ev in Enum.GetValues<AutoBattleStaticEvent>()) AutoBattleStaticEventSubject.Send(ev);
        AutoBattleStaticEventSubject.Send((AutoBattleStaticEvent)99);
        Assert.Equal(
            [
                AutoBattleProductionEvent.UltSkill, AutoBattleProductionEvent.ActiveSkill, AutoBattleProductionEvent.UnionSkill,
                AutoBattleProductionEvent.TyrantSkill, AutoBattleProductionEvent.DefeatEnemy, AutoBattleProductionEvent.WaveChange,
                AutoBattleProductionEvent.BossAppear, AutoBattleProductionEvent.BattleEnd,
            ],
            events);

        events.Clear();
        var viewModel = battle.GetViewModel();
        auto.OnNextBattle(viewModel);
        Assert.Equal([AutoBattleProductionEvent.CrisisEnd], events);
        var guardian = viewModel.CharacterViewModelManager.Guardian!.Model;
        // A guardian at full health is left with about 29 % of it, for example 290 of 1000.
        // CrisisEnd is already in the list, so the wait is for a second entry.
        BattleCoreDebugHelper.Damage(guardian, (int)(guardian.Status.MaxHp * 0.71f));
        HomeStage.Until(() => events.Count > 1);
        Assert.Equal(AutoBattleProductionEvent.CrisisStart, events[^1]);

        events.Clear();
        var song = show.ViewModel.MusicData.Value!;
        var climax = song.MusicPlayback.LyricsDataArray.First(static line => line.IsClimaxOfSong);
        HomeStage.Until(() =>
        {
            // Jumps ahead to the climax instead of playing up to it. The check on the time keeps
            // the loop from pulling the song back once it has got there.
            if (song.Playback.Time < climax.StartTime) song.MusicPlayback.Playback.AudioSource.Position = climax.StartTime;
            return events.Contains(AutoBattleProductionEvent.ClimaxOfSongStart);
        });
        // Asking twice for the same sample length must give the same object, so that everybody who
        // listens to that length shares one spectrum.
        Assert.Same(show.ViewModel.GetSpectrumViewModel(SampleLength.Sample128), show.ViewModel.GetSpectrumViewModel(SampleLength.Sample128));
        var loudest = 0f;
        using var listening = show.ViewModel.GetSpectrumViewModel(SampleLength.Sample128).OnUpdate
            .Subscribe(values => loudest = MathF.Max(loudest, values.Max()));
        StartedGame.Run(1);
        Assert.InRange(loudest, 0.001f, 1);

        // Set on purpose, so that unloading the auto battle has something to put back. The battle
        // is still open when this is checked, so the reset can't be owed to its own unloading.
        BattleConfig.HideBattleCamera.Set(true);
        PresenterLoader.UnloadModuleSceneAsync(auto).RunToEnd().Wait();
        Assert.False(BattleConfig.HideBattleCamera.Value);
        Assert.Equal(1, SoundManager.Instance!.VoicePlayer.ScriptVolume);
        PresenterLoader.UnloadModuleSceneAsync(battle).RunToEnd().Wait();
    }

    /// <summary>
    /// Out of three rounds, the second becomes the last after one wish, and a second wish takes the
    /// first one back. The third of three is the last without any wish.
    /// </summary>
    [Theory]
    [InlineData(1u, 1, 0, true)]
    [InlineData(3u, 2, 0, false)]
    [InlineData(3u, 2, 1, true)]
    [InlineData(3u, 2, 2, false)]
    [InlineData(3u, 3, 0, true)]
    public void The_last_round_is_the_one_that_was_settled_or_that_the_player_wishes(uint total, int round, int wishes, bool isLast)
    {
        var logic = new AutoBattlePresenterLogic(Settings(total));
        // The logic counts rounds by the calls of OnNextBattle, so two calls put it in round 2.
        // The count needs no battle, which is why null will do.
        for (var i = 0; i < round; i++) logic.OnNextBattle(null!);
        for (var i = 0; i < wishes; i++) logic.ToggleWaitingLoopBreak();
        Assert.Equal(isLast, logic.ViewModel.IsEnding);
    }

    /// <summary>
    /// Returns null for clips whose names begin with Lost and passes other names on. IsExist is
    /// always answered by the inner loader, so a lost song still seems to be there and fails only
    /// when it is loaded.
    /// </summary>
    sealed class LostSongs(IAudioLoader loader, string lost) : IAudioLoader
    {
        public string Lost { get; set; } = lost;

        public Task<AudioClip?> LoadAsync(string audioName) => audioName.StartsWith(Lost, StringComparison.Ordinal)
            ? Task.FromResult<AudioClip?>(null)
            : loader.LoadAsync(audioName);
        public bool IsExist(string audioName) => loader.IsExist(audioName);
    }
}
