/*
 * Checks that packed sound can be read from any place and that a looping song plays on without a
 * click. The first test works on PackedSound and its Reader alone, comparing short reads with one
 * read of the whole. The second runs the engine for a second, records what is heard and looks for
 * jumps between neighbouring samples; it swaps the static Folders.Content and has to put it back.
 */
using Pack.Orchestra;

namespace Tests;

public class PackedSoundTests
{
    const int Tone = 1000;

    /// <summary>As many waves as fit, so that a loop of it has no seam.</summary>
    static float[] Sine(int count) =>
        [.. Enumerable.Range(0, count).Select(i => 0.5f * MathF.Sin(MathF.Tau * MathF.Round((float)Tone * count / Synth.Rate) * i / count))];

    [Fact]
    public void From_any_place_on_a_song_sounds_as_if_one_had_listened_from_its_start()
    {
        var random = new Random(1);
        const int count = 100_003;
        float[] left = [.. Sine(count).Select(x => x + random.NextSingle() * 0.02f)], right = [.. left.Select(static x => -x)];
        var sound = new PackedSound(Packed.Write([left, right], isLoop: false));
        var whole = new PackedSound.Reader(sound).Read(0, count).ToArray();
        var reader = new PackedSound.Reader(sound);
        // One reader serves all the places, forwards and backwards, so anything left over from the
        // last place would show. The last read ends exactly at the end: 99,503 + 500 = 100,003.
        foreach (var place in (int[])[0, 50_000, 49_000, 1, 959, 960, 12_345, 98_000, 500, 99_503])
            Assert.True(reader.Read(place, 500).SequenceEqual(whole.AsSpan(place * 2, 1000)), $"{place}");
        // Samples come interleaved, so i * 2 + 1 is the right side, which is the left one negated;
        // swapped sides would fail here.
        Assert.InRange(Enumerable.Range(0, count).Average(i => Math.Abs(whole[i * 2 + 1] / 32767f - right[i])), 0, 0.02);
    }

    [Fact]
    public void A_song_that_is_unpacked_while_it_plays_has_no_seam_where_it_begins_anew()
    {
        const int count = 12 * Synth.Rate + 777;
        // The steepest step of the sine: amplitude times the angle it advances per sample. A seam
        // would make a larger one.
        const float usual = 0.5f * MathF.Tau * Tone / Synth.Rate; // from one sample to the next
        var before = Folders.Content;
        Folders.Content = Directory.CreateTempSubdirectory("songs").FullName;
        try
        {
            Folders.WriteWhole(Path.Combine(Folders.Content, "resources", "song.sound"), Packed.Write([Sine(count)], isLoop: true));
            GameLoop.Start();
            Sound.Record(Path.Combine(Folders.Content, "heard.wav"));
            new SceneObject("ears").AddComponent<AudioListener>();
            var source = new SceneObject("source").AddComponent<AudioSource>();
            (source.Clip, source.Loop, source.Position) = (Resources.Load<AudioClip>("song"), true, 11.5f);
            source.Play();
            for (var i = 0; i < 100; i++) GameLoop.Step(0.01f);
            // One second from 11.5 leads past the end, so the position must have wrapped by the
            // song's length.
            Assert.Equal(12.5f - count / (float)Synth.Rate, source.Position, 0.02f);
            source.Stop();
            // Closed before the recording is read; the call in the finally block covers a test
            // that fails earlier.
            Sound.Close();

            // Skips the 44 bytes of WAV header; each 8 bytes are two floats, of which ToSingle
            // takes the first, the left side.
            var heard = File.ReadAllBytes(Path.Combine(Folders.Content, "heard.wav"))[44..].Chunk(8)
                .Select(static both => BitConverter.ToSingle(both)).ToArray();
            // Leaves out the first and last twentieth of a second. The song begins anew shortly
            // after the middle, well inside what remains. Silence would fail the lower bound
            // below.
            var steps = heard.Zip(heard.Skip(1), static (a, b) => Math.Abs(a - b)).Skip(Synth.Rate / 20).Take(Synth.Rate * 9 / 10).ToArray();
            Assert.InRange(steps.Max(), usual * 0.95f, usual * 1.15f); // packing makes a wave a little uneven
        }
        finally
        {
            Sound.Close();
            Directory.Delete(Folders.Content, recursive: true);
            Folders.Content = before;
        }
    }
}
