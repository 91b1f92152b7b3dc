using System.Security.Cryptography;
using Kelm.Network;

namespace Bench;

/// <summary>Encrypting and signing what a call sends, beside the bare ciphers. A thousand calls of the size of a saved party.</summary>
sealed class SendMessage : IBenchRow
{
    public string Name => "encrypt and sign 1,000 calls";

    public Figure Measure()
    {
        var message = RandomNumberGenerator.GetBytes(2_000);
        var key = RandomNumberGenerator.GetBytes(32);
        var crypto = new NetworkCrypto(Convert.ToBase64String(key));
        var core = Request.Core;

        using var aes = new AesGcm(key, 16);
        var (nonce, ciphertext, tag, hash) = (new byte[12], new byte[message.Length], new byte[16], new byte[32]);
        return Figure.Times(
            () => Thousand(() =>
            {
                crypto.Encrypt(message);
                core.GetHash(message);
            }),
            () => Thousand(() =>
            {
                RandomNumberGenerator.Fill(nonce);
                aes.Encrypt(nonce, message, ciphertext, tag);
                HMACSHA256.HashData(key, message, hash);
            }), goal: 1.2);
    }

    static void Thousand(Action call)
    {
        for (var i = 0; i < 1_000; i++) call();
    }
}
