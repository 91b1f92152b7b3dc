/*
 * Reads small scores written as text and checks the pieces, the rendered sound and the error
 * messages that come of them. ReadAll puts each test's lines below a fixed heading with one
 * instrument, one piece and one part, and Read insists that exactly one piece results.
 * Mixer.Render then gives one array of samples per side, which the tests measure by length,
 * loudness and zero crossings.
 */
using Pack.Orchestra;

namespace Tests;

public sealed class OrchestraTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("scores").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    List<Piece> ReadAll(string piece)
    {
        var file = Path.Combine(_folder, "a.txt");
        File.WriteAllText(file, "instrument pipe harmonics 1 .4 .4 env .005 0 1 .05\npiece tune\ntempo 60\nstep 1\npart lead pipe\n" + piece);
        return Reader.Read(file);
    }

    Piece Read(string piece) => Assert.Single(ReadAll(piece));

    [Fact]
    public void A_loop_is_as_long_as_its_bars_and_as_loud_as_asked()
    {
        // The a4 is held over two seconds, a rest follows and a5 fills the fourth. A peak of -6 dB
        // is 10^(-6/20), about 0.5.
        var sound = Mixer.Render(Read("peak -6\nchords C\nlead: a4 - . a5"));
        Assert.Equal(4 * Synth.Rate, sound[0].Length);
        Assert.Equal(0.5, sound.Max(side => side.Max(Math.Abs)), 0.02);

        // Counts upward zero crossings, one per wave: 440 Hz over one second and 880 Hz over half
        // a second both give about 440.
        int Crossings(double from, double to) => Enumerable.Range((int)(from * Synth.Rate), (int)((to - from) * Synth.Rate))
            .Count(i => sound[0][i] < 0 && sound[0][i + 1] >= 0);
        Assert.InRange(Crossings(0.5, 1.5), 439, 441);
        Assert.InRange(Crossings(3.2, 3.7), 439, 441);
    }

    [Fact]
    public void The_end_of_a_loop_rings_on_at_its_start() =>
        Assert.InRange(Mixer.Render(Read("chords C\nlead: . . . a4'"))[1].Take(Synth.Rate / 2).Max(), 0.001, 0.5);

    [Fact]
    public void A_loud_note_is_brighter_than_a_soft_one()
    {
        double Brightness(string force)
        {
            var sound = Mixer.Render(Read("once\nlead: " + force + " a4"))[0];
            // Change from sample to sample divided by the sum of amplitudes: a factor on the whole
            // sound cancels out, so loudness alone cannot pass this test.
            return sound.Zip(sound.Skip(1), (a, b) => Math.Abs(b - a)).Sum() / sound.Sum(Math.Abs);
        }
        Assert.True(Brightness("ff") > 1.2 * Brightness("pp"));
    }

    [Fact]
    public void Silence_follows_a_sound_that_is_shorter_than_it_lasts() =>
        Assert.Equal(3 * Synth.Rate, Mixer.Render(Read("once\nlasts 3\nlead: a4"))[0].Length);

    [Theory]
    [InlineData("lead: a4")]
    [InlineData("section A\nlead: a4")]
    public void A_piece_that_begins_as_another_has_a_tempo_and_a_key_of_its_own(string lines)
    {
        var low = ReadAll(lines + "\npiece low = tune\ntempo 30\nup -12")[1];
        // Half the tempo turns the one-second step into two, and a4, pitch 69, goes down twelve
        // semitones to 57.
        Assert.Equal((2, 57), (low.Seconds, low.Notes[0].Pitch));
    }

    [Theory]
    [InlineData("lead: a4 b4 | c5", "bar line after 2 steps")]
    [InlineData("lead: a4 h9", "cannot read 'h9'")]
    [InlineData("speed 9", "unknown word 'speed'")]
    public void A_mistake_is_told_with_file_and_line(string line, string message)
    {
        var error = Assert.Throws<FormatException>(() => Read(line)).Message;
        Assert.StartsWith(Path.Combine(_folder, "a.txt") + ":6: " + line, error);
        // The bar line message goes on after the part compared here, hence the cut.
        Assert.EndsWith(message, error.Split(", a bar")[0]);
    }
}
