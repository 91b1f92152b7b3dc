/*
 * Tests the game's sound through the scene that SoundRoot builds: handles of voices, volumes,
 * music fades, effects, listeners and tracks that continue each other. Time moves when a test
 * calls GameLoop.Step, directly or through Run, so fades can be checked at exact moments. Clips
 * come from SoundRoot, and a TaskCompletionSource stands for a clip that is still loading. Each
 * test has its own SoundRoot, which Dispose tears down.
 */
using Kelm.Common.Sound;
using Kelm.Common.Utils;
using Kelm.Core.Sound;
using Kelm.Sound;
using Kelm.Shared.Master;
using Tests.Master;

namespace Tests.Audio;

public sealed class SoundTests : IDisposable
{
    readonly SoundRoot _root = new();

    public void Dispose() => _root.Dispose();

    IAudioPlayer Voices => _root.Manager.VoicePlayer;
    /// <summary>
    /// Read anew at each use, so a test that needs an earlier track must keep its handle before
    /// starting the next one.
    /// </summary>
    AudioPlayback Playing => _root.Music.Playback.Value;

    static void Run(float seconds)
    {
        // Steps are at most a quarter of a second, and the last one is cut to what is left. The
        // bound of 0.001 keeps a rounding remainder from causing an extra step.
        for (var left = seconds; left > 0.001f; left -= 0.25f) GameLoop.Step(Math.Min(0.25f, left));
    }

    [Fact]
    public void A_sound_ends_and_its_source_plays_the_next_one_out_of_reach_of_the_old_handle()
    {
        _root.Clips["short"] = Task.FromResult<AudioClip?>(SoundRoot.Clip(1));
        var first = Voices.Play("short", 1, loop: false, null, startTime: 0.25f);
        Assert.Equal((true, 1, 0.25f), (first.IsLoaded, first.Length, first.Time));
        var ended = first.WaitFinishedAsync();
        // The clip lasts 1 second and began at 0.25, so 0.75 seconds are left and 1.5 go past its
        // end. A natural end makes the wait return true.
        Run(1.5f);
        Assert.True(ended.Result);
        Assert.False(first.IsPlaying);

        var second = Voices.Play("long", 1, loop: false, null, 0);
        Assert.Same(first.AudioSource, second.AudioSource);
        Assert.NotEqual(first, second);
        // The source now belongs to the second sound. Calls through the ended handle must do
        // nothing, and its length reads 0.
        first.Stop();
        first.Volume = 0;
        Assert.Equal((true, 1, 0), (second.IsPlaying, second.Volume, first.Length));
        Assert.NotSame(second.AudioSource, Voices.Play("other", 1, false, null, 0).AudioSource);
    }

    [Fact]
    public void A_sound_can_be_stopped_or_held_before_its_clip_has_come()
    {
        var coming = new TaskCompletionSource<AudioClip?>();
        _root.Clips["coming"] = coming.Task;
        _root.Clips["missing"] = Task.FromResult<AudioClip?>(null);
        // Both sounds wait for the same task, so one SetResult later delivers the clip to the
        // stopped and the held one.
        var (stopped, held) = (Voices.Play("coming", 1, false, null, 0), Voices.Play("coming", 1, false, null, 0));
        var ended = stopped.WaitFinishedAsync();
        Assert.Equal((true, false), (stopped.IsPlaying, stopped.IsLoaded));
        stopped.Stop();
        held.Pause();
        coming.SetResult(SoundRoot.Clip(1));
        Run(2);
        // A wait that ends through Stop gives false, unlike one that reaches the clip's end.
        Assert.False(ended.Result);
        // A held sound still counts as playing although its source is silent. That is why Run(2)
        // does not end it, even with a clip of 1 second.
        Assert.Equal((true, false), (held.IsPlaying, held.AudioSource.IsPlaying));
        held.UnPause();
        Assert.True(held.AudioSource.IsPlaying);
        held.Pause();
        held.Stop();
        Run(0.5f);
        Assert.False(held.IsPlaying);

        Assert.False(Voices.Play("missing", 1, false, null, 0).WaitFinishedAsync().Result);
        Assert.False(Voices.PreloadAsync("missing").Result);
        // An invalid player answers with the default handle instead of starting anything.
        Voices.IsInvalid = true;
        Assert.Equal(default, Voices.Play("any", 1, false, null, 0));
    }

    [Fact]
    public void Volumes_multiply_and_a_song_can_have_a_group_of_its_own()
    {
        var player = (AudioPlayer)_root.Music.AudioPlayer;
        player.UserSettingVolume = 0.5f;
        player.ScriptVolume = 0.02f;
        // 0.5 times 0.02 is 0.01, which already counts as mute. With the script volume at 1 the
        // product is 0.5 and can be heard.
        Assert.True(player.IsMute);
        player.ScriptVolume = 1;
        Assert.False(player.IsMute);
        Assert.Equal("Master/BGM", player.GetDefaultMixerGroup()!.Path);
        Assert.Equal("Master/Song", player.Play("song", 1, false, "Song", 0).AudioSource.Group!.Path);
        // An unknown group name falls back to the default group.
        Assert.Equal("Master/BGM", player.Play("song", 1, false, "nothing", 0).AudioSource.Group!.Path);

        // 0.00001 would be -100 decibels and is raised to the floor of -80, which also stands in
        // for the logarithm of 0.
        Assert.Equal([-80, 0, -80], new[] { 0, 1, 0.00001f }.Select(static x => SoundUtility.ToDecibel(x, -80)));
        Assert.Equal(0.1f, SoundUtility.FromDecibel(-20), 0.0001f);
    }

    [Fact]
    public void A_sound_fades_in_game_time()
    {
        var playback = Voices.Play("long", 0.8f, false, null, 0);
        var stopping = playback.StopAsync(2);
        // A step of no length runs a frame without using up any of the fade's 2 seconds. One
        // second later half of 0.8 is left, as this fade is linear.
        GameLoop.Step(0);
        Run(1);
        Assert.Equal(0.4f, playback.Volume, 0.001f);
        Run(1.25f);
        Assert.Equal((true, false), (stopping.IsCompleted, playback.IsPlaying));
    }

    [Fact]
    public void Music_fades_over_once_the_next_track_has_come()
    {
        var coming = new TaskCompletionSource<AudioClip?>();
        _root.Clips["second"] = coming.Task;
        _root.Music.SetFadeTime(2);
        _root.Music.PlayWithSettings("first", new() { FadeTime = 0, StartTime = 37 });
        var first = Playing;
        _root.Music.PlayWithSettings("second", new() { SyncPlayTime = true });
        var second = Playing;
        Run(3);
        // The old track keeps its full volume while the next one loads, so there is no gap in the
        // music.
        Assert.Equal((1, false), (first.Volume, second.IsLoaded));

        coming.SetResult(SoundRoot.Clip(100));
        GameLoop.Step(0);
        GameLoop.Step(0);
        // The first track began at 37 and ran for 3 seconds. With SyncPlayTime the second starts
        // from where the first stands when the clip arrives, not when it was requested.
        Assert.Equal(40, second.Time, 0.01f);
        Run(1);
        // Halfway through the 2 seconds both volumes are about 0.707. Their squares add up to 1,
        // which keeps the loudness even during the change.
        Assert.Equal((MathF.Sqrt(0.5f), MathF.Sqrt(0.5f)), (first.Volume, second.Volume),
            (a, b) => Math.Abs(a.Item1 - b.Item1) + Math.Abs(a.Item2 - b.Item2) < 0.001f);
        Run(1.5f);
        Assert.Equal((false, 1), (first.IsPlaying, second.Volume));

        _root.Music.ChangePlayTime(500);
        // A place beyond the end is pulled back to 0.01 seconds before the end of the 100 second
        // clip.
        Assert.Equal(99.99f, second.Time, 0.001f);
        _root.Music.Stop();
        Run(2.5f);
        Assert.Equal(("", false), (_root.Music.CurrentAudioName, second.IsPlaying));
    }

    [Fact]
    public void Music_that_is_called_off_as_it_comes_fades_out_from_where_it_stands()
    {
        _root.Music.PlayWithSettings("home", new() { FadeTime = 3 });
        GameLoop.Step(0);
        Run(1);
        var home = Playing;
        // The fade in follows a sine: a third of the way is 30 degrees, and its sine is 0.5.
        Assert.Equal(0.5f, home.Volume, 0.001f);
        _root.Music.PlayWithSettings("title", new() { FadeTime = 2 });
        GameLoop.Step(0);
        GameLoop.Step(0);
        Run(1);
        // The fade out starts from the 0.5 already reached. Halfway it is multiplied by the cosine
        // of 45 degrees, which gives about 0.354 without a jump to full volume.
        Assert.Equal(0.5f * MathF.Sqrt(0.5f), home.Volume, 0.001f);
    }

    [Fact]
    public void Music_makes_room_for_a_voice()
    {
        var spoken = new short[10_000]; // a second, then silence
        for (var i = 0; i < 1000; i++) spoken[i] = (short)(i % 4 < 2 ? 9000 : -9000);
        _root.Clips["line"] = Task.FromResult<AudioClip?>(new(spoken, 1, 1000));
        var music = ((AudioPlayer)_root.Music.AudioPlayer).GetDefaultMixerGroup()!;
        var line = Voices.Play("line", 1, false, null, 0);
        SoundHelper.MakeRoomAsync(line, default).Forget();
        Run(0.5f);
        // While the voice speaks, the music group's Room drops to about 0.63, which is -4
        // decibels.
        Assert.Equal(-4, SoundUtility.ToDecibel(music.Room, -80), 0.1f);
        Run(1.5f);
        // Two seconds in, the line still plays but has been silent for one. Room follows the
        // loudness of the clip, not whether it is playing.
        Assert.Equal((1, true), (music.Room, line.IsPlaying));
    }

    [Fact]
    public void Of_several_requests_at_once_only_the_last_is_heard()
    {
        _root.Music.PlayWithSettings("playing", new());
        var playing = Playing;
        var never = new TaskCompletionSource<AudioClip?>();
        // Both names share one task, so both clips arrive in the same moment and the earlier
        // request must still lose.
        _root.Clips["a"] = _root.Clips["b"] = never.Task;
        _root.Music.PlayWithSettings("a", new() { FadeTime = 2 });
        var a = Playing;
        _root.Music.PlayWithSettings("b", new() { FadeTime = 2 });
        Run(0.25f);
        never.SetResult(SoundRoot.Clip(10));
        Run(2.5f);
        Assert.Equal((false, false, 1), (playing.IsPlaying, a.IsPlaying, Playing.Volume));
    }

    [Fact]
    public void Locked_music_stays_and_the_end_of_a_track_is_told()
    {
        var ends = 0;
        _root.Clips["jingle"] = Task.FromResult<AudioClip?>(SoundRoot.Clip(1));
        _root.Music.PlayWithSettings("jingle", new() { BGMPriority = BGMPriority.Lock, OnComplete = () => ends++ });
        // The lock refuses this request, so the jingle runs to its end and OnComplete is called
        // once.
        _root.Music.PlayWithSettings("other", new());
        Run(1.5f);
        Assert.Equal(("jingle", 1), (_root.Music.CurrentAudioName, ends));
        _root.Music.PlayWithSettings("jingle", new() { BGMPriority = BGMPriority.Lock }); // it was played
        // Nothing new was started, so this is still the handle of the ended jingle.
        Assert.False(Playing.IsPlaying);

        // Resetting lifts the lock, so the next track is accepted. Its Stop is no natural end, and
        // the count stays at 1.
        _root.Manager.ResetPlayerSettings();
        _root.Music.PlayWithSettings("other", new() { OnComplete = () => ends++ });
        _root.Music.Stop();
        Run(0.5f);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void The_same_effect_is_not_played_twice_at_once()
    {
        Assert.True(SE.OK.Play().IsPlaying);
        // Within one frame a repeated effect gives the default handle, while a different effect
        // still plays. After the next step the same effect is accepted again.
        Assert.Equal(default, SE.OK.Play());
        Assert.True(SE.Cancel.Play().IsPlaying);
        GameLoop.Step(1 / 60f);
        Assert.True(SE.OK.Play().IsPlaying);

        var (loop, holders) = (new LoopSEGroup(SE.Title), new List<IDisposable>());
        for (var i = 0; i < 3; i++) holders.Add(loop.Play());
        Assert.Single(_root.Asked, "SE_System/SE_system_0012");
        var source = Assert.Single(_root.Manager.Object.GetComponentsBelow<AudioSource>(), static x => x.Loop);
        holders[0].Dispose();
        // A second Dispose of the same holder must not count. Otherwise these three calls would
        // use up all three holders and stop the loop while one is still in use.
        holders[0].Dispose();
        holders[1].Dispose();
        Assert.True(source.IsPlaying);
        holders[2].Dispose();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Clips_of_system_sounds_stay_in_memory_until_the_next_scene()
    {
        _root.Clips["missing"] = Task.FromResult<AudioClip?>(null);
        var loader = new AudioLoaderForSE(_root);
        _root.Effects.AudioPlayer.Loader = loader;
        // The loader removes the [Cache] mark before asking. Marked a is asked for once, unmarked
        // b twice, and missing twice because an empty result is not kept.
        foreach (var name in (string[])["[Cache]a", "[Cache]a", "b", "b", "[Cache]missing", "[Cache]missing"]) loader.LoadAsync(name);
        SoundHelper.ClearAudioClipCache();
        loader.LoadAsync("[Cache]a");
        Assert.Equal(["a", "b", "b", "missing", "missing", "a"], _root.Asked);

        var own = SoundRoot.Clip(1);
        SoundHelper.PlayAudioClipSE(own, 0.5f);
        SoundHelper.PlayAudioClipSE(own, 0.5f);
        // The second call in the same frame adds no other source for this clip.
        Assert.Single(_root.Manager.Object.GetComponentsBelow<AudioSource>(), x => x.Clip == own);
    }

    [Fact]
    public void The_newest_listener_hears()
    {
        var own = _root.Manager.GetComponent<AudioListener>()!;
        AudioListener a = new SceneObject("a").AddComponent<AudioListener>(), b = new SceneObject("b").AddComponent<AudioListener>();
        var (scopeA, scopeB) = (SoundManager.SetAudioListener(a), SoundManager.SetAudioListener(b));
        Assert.Equal((false, false, b), (own.Enabled, a.Enabled, AudioListener.Current));
        scopeA.Dispose();
        // Ending the older scope changes nothing while the newer one lasts. When that ends too, a
        // is skipped and the scene's own listener returns.
        Assert.Equal(b, AudioListener.Current);
        scopeB.Dispose();
        Assert.Equal(own, AudioListener.Current);

        _root.Manager.Object.Destroy();
        Assert.Null(SoundManager.Instance);
        // Without a manager, setting a listener still returns something that can be disposed.
        SoundManager.SetAudioListener(a).Dispose();
        Assert.Equal(default, SE.OK.Play());
    }

    [Fact]
    public void Tracks_of_one_group_go_on_at_the_same_place()
    {
        // The number is the group. Day and night share 3 and continue at 30, while 0 links
        // nothing, so alone and solo start over.
        MasterRows.Load(new SoundBgmMaster[] { new("alone", 0), new("battle", 4), new("day", 3), new("night", 3), new("solo", 0) });
        Assert.Equal([30, 30, 0, 0, 0],
            [After("day", "night"), After("night", "day"), After("day", "battle"), After("alone", "solo"), After("unknown", "day")]);

        float After(string before, string next)
        {
            // IsForceRestart asks for a start at 30 even for the current track: the third call
            // begins with day, which the second has just left playing.
            _root.Music.PlayWithSettings(before, new() { StartTime = 30, FadeTime = 0, IsForceRestart = true });
            SoundHelper.Play(_root.Music, next, fadeTime: 1);
            return Playing.Time;
        }
    }
}
