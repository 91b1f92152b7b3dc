using Concentus;
using Concentus.Enums;
using Engine;

namespace Pack.Orchestra;

/// <summary>Sound as the engine unpacks it while it plays.</summary>
public static class Packed
{
    const int PacketSize = 160; // bytes for each channel, 59 kbit a second

    /// <param name="isLoop">After the end it goes on into its start, and before the start the end was heard.</param>
    public static byte[] Write(float[][] sound, bool isLoop)
    {
        int channels = sound.Length, count = sound[0].Length,
            overlap = isLoop ? Math.Min(count, PackedSound.PacketLength / 2) : 0, size = PacketSize * channels;
        OpusCodecFactory.AttemptToUseNativeLibrary = false; // the same on every machine
        var encoder = OpusCodecFactory.CreateEncoder(PackedSound.CountedRate, channels, OpusApplication.OPUS_APPLICATION_AUDIO);
        (encoder.ForceMode, encoder.PredictionDisabled, encoder.UseVBR) = (OpusMode.MODE_CELT_ONLY, true, false);
        encoder.Bitrate = size * 8 * PackedSound.CountedRate / PackedSound.PacketLength;

        var bytes = new byte[PackedSound.HeaderSize + PackedSound.PacketsOf(count + overlap) * size];
        using (var header = new BinaryWriter(new MemoryStream(bytes)))
            foreach (int number in new[] { Synth.Rate, channels, count, overlap, size })
                header.Write(number);
        var part = new float[PackedSound.PacketLength * channels];
        int at = encoder.Lookahead - PackedSound.Lead * PackedSound.PacketLength;
        for (var to = bytes.AsSpan(PackedSound.HeaderSize); to.Length > 0; to = to[size..])
        {
            for (int i = 0; i < part.Length; i += channels, at++)
                for (int side = 0; side < channels; side++)
                    part[i + side] = isLoop ? sound[side][(at % count + count) % count] : at >= 0 && at < count ? sound[side][at] : 0;
            if (encoder.Encode(part, PackedSound.PacketLength, to, size) != size)
                throw new InvalidOperationException("A packet has another size.");
        }
        return bytes;
    }
}
