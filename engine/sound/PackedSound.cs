using System.Buffers.Binary;
using Concentus;

namespace Engine;

/// <summary>
/// A sound in a twelfth of its size, as the packer writes it: five numbers, then Opus packets of equal size. None of them builds on the others, so
/// that every place is found at once and sounds as if one had listened from the start. Opus knows no 44,100 samples a second; it takes them for
/// 48,000, which nobody hears.
/// </summary>
public sealed class PackedSound
{
    public const int HeaderSize = 20, CountedRate = 48000;

    /// <summary>Samples of each channel in a packet.</summary>
    public const int PacketLength = 960;

    /// <summary>So many packets go before those that are heard: a decoder needs them to get into its stride.</summary>
    public const int Lead = 3;

    readonly byte[] _bytes;
    readonly int _packetSize;

    public PackedSound(byte[] bytes)
    {
        _bytes = bytes;
        if (bytes.Length < HeaderSize) throw new InvalidDataException("This is no packed sound.");
        (Rate, Channels, Count, Overlap, _packetSize) = (Number(0), Number(1), Number(2), Number(3), Number(4));
        if (Channels is not (1 or 2) || Rate <= 0 || Count <= 0 || Overlap < 0 || Overlap > Count || _packetSize <= 0
            || bytes.Length != HeaderSize + (long)PacketsOf(Count + Overlap) * _packetSize)
            throw new InvalidDataException("This is no packed sound.");

        int Number(int place) => BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(place * sizeof(int)));
    }

    public int Rate { get; }
    public int Channels { get; }

    /// <summary>Samples of each channel.</summary>
    public int Count { get; }

    /// <summary>After its end a loop goes on for so many samples, into its start.</summary>
    public int Overlap { get; }

    public static int PacketsOf(int count) => Lead + (count + PacketLength - 1) / PacketLength;

    /// <summary>Unpacks it from one place on. Each player has his own.</summary>
    public sealed class Reader(PackedSound sound)
    {
        const int Kept = 2048; // samples that can be read again: who measures pitches looks back

        readonly IOpusDecoder _decoder = OpusCodecFactory.CreateDecoder(CountedRate, sound.Channels);
        short[] _samples = new short[(Kept + 8 * PacketLength) * sound.Channels];
        int _first = -1, _end = -1; // what lies in them
        int _next;

        static Reader() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

        /// <summary>Good until the next call.</summary>
        public ReadOnlySpan<short> Read(int from, int count)
        {
            if (from == 0 && _next == sound.Count && sound.Overlap > 0) Join();
            else if (from < _first || from > _end) Seek(from);
            while (_end < from + count) Unpack(from);
            _next = from + count;
            return _samples.AsSpan((from - _first) * sound.Channels, count * sound.Channels);
        }

        /// <summary>A loop begins anew. The same music comes out of other packets, a little different: one goes over into the other.</summary>
        void Join()
        {
            var end = Read(sound.Count, sound.Overlap).ToArray();
            Seek(0);
            while (_end < sound.Overlap) Unpack(0);
            for (var i = 0; i < end.Length; i++) _samples[i] = (short)float.Lerp(end[i], _samples[i], (i + 1f) / end.Length);
        }

        void Seek(int place)
        {
            _decoder.ResetState();
            _first = _end = place / PacketLength * PacketLength - Lead * PacketLength;
            for (var i = 0; i < Lead; i++) Unpack(_first);
            _first = _end;
        }

        /// <summary>The next packet. Old samples make room for it.</summary>
        void Unpack(int needed)
        {
            var channels = sound.Channels;
            var used = (_end - _first) * channels;
            if (used + PacketLength * channels > _samples.Length)
            {
                var old = Math.Max(0, needed - Kept - _first) * channels;
                _samples.AsSpan(old, used - old).CopyTo(_samples);
                (_first, used) = (_first + old / channels, used - old);
                if (used + PacketLength * channels > _samples.Length) Array.Resize(ref _samples, _samples.Length * 2);
            }
            var packet = sound._bytes.AsSpan(HeaderSize + (_end / PacketLength + Lead) * sound._packetSize, sound._packetSize);
            _decoder.Decode(packet, _samples.AsSpan(used), PacketLength, decode_fec: false);
            _end += PacketLength;
        }
    }
}
