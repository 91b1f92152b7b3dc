using System.Runtime.InteropServices;

namespace Pack.Orchestra;

/// <summary>Stereo sound as a WAV file of 16 bits.</summary>
public static class Wave
{
    public static byte[] Write(float[][] sound)
    {
        var length = sound[0].Length * 4;
        var bytes = new byte[44 + length];
        using var file = new BinaryWriter(new MemoryStream(bytes));
        file.Write("RIFF"u8);
        file.Write(36 + length);
        file.Write("WAVEfmt "u8);
        foreach (var word in new[] { 16, 0x00020001, Synth.Rate, Synth.Rate * 4, 0x00100004 }) // PCM, 2 channels, 4 bytes a frame, 16 bits
            file.Write(word);
        file.Write("data"u8);
        file.Write(length);
        var samples = MemoryMarshal.Cast<byte, short>(bytes.AsSpan(44));
        for (var side = 0; side < 2; side++)
            for (var i = 0; i < sound[side].Length; i++)
                samples[i * 2 + side] = (short)MathF.Round(sound[side][i] * 32767);
        return bytes;
    }
}
