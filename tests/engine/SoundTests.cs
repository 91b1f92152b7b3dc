/*
 * Checks sound sources with no device, with SDL's dummy device and with a recording to a file.
 * Source starts the game loop and builds a listener and a silent clip, and the tests then move
 * time on with GameLoop.Step. Sound holds its device or recording in static state, so a test that
 * opens one closes it again before the next can run. Recordings leave a wave file and a text log
 * beside it, from which two of the tests read what was heard.
 */
using SDL;

namespace Tests;

public class SoundTests
{
    static readonly byte[] s_eightBit =
    [
        .. "RIFF"u8, 40, 0, 0, 0, .. "WAVEfmt "u8, 16, 0, 0, 0, 1, 0, 1, 0, 0x40, 0x1F, 0, 0, 0x40, 0x1F, 0, 0, 1, 0, 8, 0,
        .. "data"u8, 4, 0, 0, 0, 128, 255, 0, 128,
    ];

    /// <summary>
    /// The clip is mono at 8000 samples a second, so its length in samples is the seconds times
    /// 8000. Silence will do where only timing counts.
    /// </summary>
    static AudioSource Source(float seconds)
    {
        GameLoop.Start();
        new SceneObject("ears").AddComponent<AudioListener>();
        var source = new SceneObject("source").AddComponent<AudioSource>();
        source.Clip = new(new short[(int)(seconds * 8000)], 1, 8000);
        return source;
    }

    /// <summary>
    /// The limit is what ends the count for a loop, which would otherwise keep this going for good.
    /// </summary>
    static int FramesPlayed(AudioSource source, int atMost)
    {
        var frames = 0;
        for (; frames < atMost && source.IsPlaying; frames++) GameLoop.Step(1 / 60f);
        return frames;
    }

    [Fact]
    public void A_clip_ends_by_itself_without_a_device_and_a_loop_never()
    {
        var source = Source(1);
        source.Position = 0.5f;
        source.Play();
        // Half of the 1 s clip is left, which is 30 frames; one more is allowed for rounding.
        Assert.InRange(FramesPlayed(source, 100), 30, 31);
        Assert.Equal(0, source.Position);

        source.Loop = true;
        source.Play();
        Assert.Equal(100, FramesPlayed(source, 100));
        source.Pause();
        var place = source.Position;
        GameLoop.Step(0.1f);
        source.Play();
        // Read straight after Play with no step between, so the time spent paused must not have
        // moved the position.
        Assert.Equal(place, source.Position);
        source.Object.IsOn = false;
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_clip_that_is_told_to_play_twice_keeps_its_pace()
    {
        var source = Source(1);
        source.Play();
        source.Play();
        // If each call moved the clip on, it would end after about 30 frames instead of 60.
        Assert.InRange(FramesPlayed(source, 100), 60, 61);
    }

    [Fact]
    public void Short_sounds_play_over_the_clip_and_do_not_end_with_it()
    {
        var source = Source(0.5f);
        source.Play();
        source.PlayOneShot(new(new short[8000], 1, 8000));
        source.PlayOneShot(new(new short[800], 1, 8000));
        // Pause holds the clip but not the short sounds. IsPlaying therefore stays true until the
        // longer of them ends, 8000 samples or 60 frames later, and the position is still 0.
        source.Pause();
        Assert.InRange(FramesPlayed(source, 100), 60, 61);
        Assert.Equal(0, source.Position);
    }

    [Theory]
    [InlineData("1", 200, 2000)]
    [InlineData("110", 1000, 6000)] // it takes 23 ms of sound, then nothing for 2.5 s
    public void With_a_device_the_position_is_what_is_heard_unless_it_hangs(string slowness, int least, int most)
    {
        // The hint comes before Sound.Open so that the device is opened with it. It holds for the
        // whole process and is reset in the finally block.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DUMMY_TIMESCALE, slowness);
        Assert.True(Sound.Open("dummy"));
        try
        {
            var source = Source(0.3f);
            source.IsPlaced = true;
            source.Transform.Position = new(-4, 0, 0);
            source.PlayOneShot(source.Clip!);
            source.Play();
            var begin = Environment.TickCount64;
            // Sleep may take longer than asked, so each step is given the real time that went by,
            // keeping the game in line with the device's clock. The 10 s limit ends the loop if
            // the sound never does.
            for (long now = begin, last; source.IsPlaying && now - begin < 10000; GameLoop.Step((now - last) / 1000f))
            {
                Thread.Sleep(10);
                (last, now) = (now, Environment.TickCount64);
            }
            Assert.InRange(Environment.TickCount64 - begin, least, most);
        }
        finally
        {
            Sound.Close();
            SDL3.SDL_ResetHint(SDL3.SDL_HINT_AUDIO_DUMMY_TIMESCALE);
        }
    }

    [Fact]
    public void A_device_that_comes_late_is_heard_from_then_on()
    {
        using var folder = new ContentFolder();
        var file = Path.Combine(Folders.Content, "heard.wav");
        var source = Source(1);
        source.Play();
        GameLoop.Step(0.25f);
        // The clip is already 0.25 s in when the recording begins, and the log must name this
        // place rather than 0.
        Sound.Record(file);
        GameLoop.Step(0.25f);
        Sound.Close();
        Assert.Equal("0.250", File.ReadLines(Path.ChangeExtension(file, ".txt")).Last().Split('\t')[4]); // where in the clip it began
    }

    [Fact]
    public void A_loop_that_is_shorter_than_what_the_device_is_fed_ahead_keeps_its_place()
    {
        Assert.True(Sound.Open("dummy"));
        try
        {
            var source = Source(0.1f);
            source.Loop = true;
            source.Play();
            // Sleeping as long as each step lets the device keep up. The 0.2 s in all go through
            // the clip twice, so a position counted from the device has to be wrapped to stay in
            // range.
            for (var frame = 0; frame < 20; frame++, Thread.Sleep(10))
            {
                GameLoop.Step(0.01f);
                Assert.InRange(source.Position, 0, 0.1f);
            }
        }
        finally { Sound.Close(); }
    }

    [Fact]
    public void Whatever_is_cut_short_goes_on_from_somewhere_or_is_muted_fades_on_its_way_to_the_device()
    {
        const int rate = 44100;
        // The steepest step of one sine wave at the recording's rate, about 0.014. A hard cut at a
        // peak would be a step of 0.5, some 35 times as much.
        const float loudness = 0.5f, usual = loudness * MathF.Tau * 200 / rate; // from one sample to the next
        using var folder = new ContentFolder();
        var file = Path.Combine(Folders.Content, "heard.wav");
        Sound.Record(file);
        try
        {
            var source = Source(1);
            source.Clip = new([.. Enumerable.Range(0, 48000).Select(static i => (short)(MathF.Sin(MathF.Tau * 200 * i / 48000) * loudness * short.MaxValue))],
                1, 48000);
            source.Play();
            // The same wave runs twice in phase, so the sum reaches 1 and its own steps are twice
            // the usual; the limit of three leaves one more for the fades.
            source.PlayOneShot(source.Clip);
            Play(0.1003f);
            source.Pause();
            Play(0.1f);
            source.Play();
            Play(0.1f);
            // 0.5012 s is 100.24 waves into the clip, close to a peak, so starting there without a
            // fade would be heard as a click.
            source.Position = 0.5012f;
            Play(0.1f);
            source.Stop();
            Play(0.1f);
            source.Play();
            Play(0.1f);
            source.Volume = 0;
            Play(0.4f);
        }
        finally { Sound.Close(); }
        // The recording holds two interleaved channels; every second sample gives one of them.
        var heard = AudioClip.ReadWave(File.ReadAllBytes(file)).Samples.Where(static (_, i) => i % 2 == 0)
            .Select(static x => x / (float)short.MaxValue).ToArray();
        Assert.InRange(heard.Max(), 0.9f, 1);
        Assert.InRange(heard.Zip(heard.Skip(1), static (a, b) => Math.Abs(a - b)).Max(), usual, usual * 3);
        Assert.All(heard[^(rate / 20)..], static x => Assert.Equal(0, x));
        // Five sounds began: the clip, the short sound over it, and the clip again after the
        // pause, after the jump and after the stop. Pausing, stopping and muting begin none.
        Assert.Equal(6, File.ReadLines(Path.ChangeExtension(file, ".txt")).Count()); // its first line names the columns

        static void Play(float seconds)
        {
            // Time goes in whole steps of 0.01 s and any rest costs a full one, so 0.1003 makes
            // eleven steps.
            for (; seconds > 0; seconds -= 0.01f) GameLoop.Step(0.01f);
        }
    }

    [Fact]
    public void A_sound_that_was_recorded_several_times_is_never_the_same_twice_in_a_row()
    {
        using var folder = new ContentFolder();
        Directory.CreateDirectory(Path.Combine(folder.Path, "resources"));
        // Numbered names count as further takes of "blow", while "blow-big" stays a sound of its
        // own and must not turn up. The files have to exist before the clip is loaded.
        foreach (var name in (string[])["blow", "blow-2", "blow-3", "blow-big"])
            File.WriteAllBytes(Path.Combine(folder.Path, "resources", name + ".wav"), s_eightBit);
        var blow = Resources.Load<AudioClip>("blow")!;
        var heard = Enumerable.Range(0, 30).Select(_ => blow.NextTake().Name).ToArray();
        Assert.Equal(["blow", "blow-2", "blow-3"], heard.Distinct().Order());
        Assert.DoesNotContain(heard.Zip(heard.Skip(1)), static pair => pair.First == pair.Second);
    }

    [Fact]
    public void A_wave_file_is_read_whatever_its_samples_are()
    {
        var clip = AudioClip.ReadWave(s_eightBit);
        Assert.Equal((1, 8000, 4), (clip.Channels, clip.Rate, clip.Samples.Length));
        // Eight-bit samples are widened to the full range of a short, whose lowest value the third
        // one reaches.
        Assert.True(clip.Samples[1] > 32000 && clip.Samples[2] == short.MinValue);
        Assert.Throws<InvalidDataException>(() => AudioClip.ReadWave([1, 2, 3]));
    }

    /// <summary>
    /// The 64 values share the range up to half the rate, 4000 Hz, at 62.5 Hz each: 1000 / 62.5 =
    /// 16 and 3000 / 62.5 = 48.
    /// </summary>
    [Theory]
    [InlineData(1000, 16, 0.5f)]
    [InlineData(3000, 48, 1)]
    public void The_spectrum_tells_the_tone_that_is_heard_and_allocates_nothing(int tone, int place, float loudness)
    {
        var source = Source(1);
        // The other ear gets a constant full level, which would spoil the low values if it were
        // mixed in.
        source.Clip = new([.. Enumerable.Range(0, 8000).SelectMany(i => // silence at first, then the tone on the left ear
            new[] { i < 4000 ? (short)0 : (short)(MathF.Sin(MathF.Tau * tone * i / 8000) * loudness * short.MaxValue), short.MaxValue })], 2, 8000);
        var values = new float[64];
        source.ReadSpectrum(values);
        source.Play();
        source.ReadSpectrum(values);
        Assert.All(values, static value => Assert.Equal(0, value));
        source.Position = 0.8f;
        // The reads before this one have done any first-time work, so a single call can be held to
        // no allocation.
        Assert.Equal(0, Garbage.Of(() => source.ReadSpectrum(values)));
        Assert.Equal(place, Array.IndexOf(values, values.Max()));
        Assert.InRange(values[place], loudness * 0.98f, loudness * 1.02f);
        Assert.InRange(values[place / 2], 0, 0.01f);
        source.Stop();
        source.ReadSpectrum(values);
        Assert.Equal(0, values[place]);
        // The source plays again first, so that the length is judged on a sound that is being
        // heard.
        Assert.Throws<ArgumentException>(() => { source.Play(); source.ReadSpectrum(new float[100]); });
    }
}
