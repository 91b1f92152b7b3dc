using System.Security.Cryptography;
using Vintrel;

namespace Bench;

/// <summary>Decrypting a song beside the bare cipher: every first use of a package waits for it.</summary>
sealed class OpenPackage : IBenchRow
{
    public string Name => "decrypt 12 MB";

    public Figure Measure()
    {
        var key = RandomNumberGenerator.GetBytes(24);
        var cipher = new CryptoManager(key);
        var song = cipher.Encrypt(new byte[12_000_000]);
        using var aes = Aes.Create();
        aes.Key = key;
        return Figure.Times(() => cipher.Decrypt(song), () => aes.DecryptCbc(song.AsSpan(16), song.AsSpan(0, 16)), goal: 1.5);
    }
}
