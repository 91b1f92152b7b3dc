/*
 * Fills one array with a header of 44 bytes and then the samples, one of each channel in turn. The
 * first channel sets the size, so no other may be longer, and samples must lie within -1 and 1.
 */
using System.Runtime.InteropServices;

namespace Pack.Orchestra;

/// <summary>Sound as a WAV file of 16 bits.</summary>
public static class Wave
{
    public static byte[] Write(float[][] sound)
    {
        int channels = sound.Length, frame = channels * 2, length = sound[0].Length * frame;
        var bytes = new byte[44 + length];
        using var file = new BinaryWriter(new MemoryStream(bytes));
        file.Write("RIFF"u8);
        // The size counts what follows this field, hence 8 bytes less than the whole.
        file.Write(36 + length);
        file.Write("WAVEfmt "u8);
        // Two fields of 16 bits share a number, the earlier one in the low half.
        foreach (var word in new[] { 16, channels << 16 | 1, Synth.Rate, Synth.Rate * frame, 16 << 16 | frame }) // 1 is PCM; 16 bits a sample
            file.Write(word);
        file.Write("data"u8);
        file.Write(length);
        var samples = MemoryMarshal.Cast<byte, short>(bytes.AsSpan(44));
        for (var side = 0; side < channels; side++)
            for (var i = 0; i < sound[side].Length; i++)
                samples[i * channels + side] = (short)MathF.Round(sound[side][i] * 32767);
        return bytes;
    }
}
