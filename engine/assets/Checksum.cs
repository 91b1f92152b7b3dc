/*
 * Computes the CRC-32 of a span with eight tables built once: whole groups of eight bytes go
 * through all of them, the rest through the first alone.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The checksum of zip archives, eight bytes at a time: it runs over every picture that is read.</summary>
static class Checksum
{
    const uint Polynomial = 0xEDB88320;

    static readonly uint[][] s_tables = MakeTables();

    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        var (sum, tables) = (uint.MaxValue, s_tables);
        foreach (var eight in MemoryMarshal.Cast<byte, ulong>(bytes[..(bytes.Length & ~7)]))
        {
            var (low, high) = ((uint)eight ^ sum, (uint)(eight >> 32));
            // The first byte of a group has seven more behind it, so it takes table 7; the last
            // takes table 0.
            sum = tables[7][low & 255] ^ tables[6][low >> 8 & 255] ^ tables[5][low >> 16 & 255] ^ tables[4][low >> 24]
                ^ tables[3][high & 255] ^ tables[2][high >> 8 & 255] ^ tables[1][high >> 16 & 255] ^ tables[0][high >> 24];
        }
        // Of 20 bytes, 16 went above and 4 come here; empty input skips both loops and gives 0.
        foreach (var one in bytes[(bytes.Length & ~7)..]) sum = tables[0][(sum ^ one) & 255] ^ sum >> 8;
        return ~sum;
    }

    static uint[][] MakeTables()
    {
        var tables = Enumerable.Range(0, 8).Select(static _ => new uint[256]).ToArray();
        for (var i = 0u; i < 256; i++)
        {
            var sum = i;
            for (var bit = 0; bit < 8; bit++) sum = (sum & 1) != 0 ? sum >> 1 ^ Polynomial : sum >> 1;
            tables[0][i] = sum;
        }
        // Table t carries a byte past t zero bytes, one step on from table t - 1, so t must rise.
        for (var i = 0; i < 256; i++)
            for (var t = 1; t < 8; t++) tables[t][i] = tables[t - 1][i] >> 8 ^ tables[0][tables[t - 1][i] & 255];
        return tables;
    }
}
