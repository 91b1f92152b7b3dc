using System.Security.Cryptography;

namespace Kelm.Network;

/// <summary>The cipher of everything that travels between client and game server: a fresh nonce, the ciphertext, its tag.</summary>
public sealed class NetworkCrypto(string key)
{
    const int NonceBytes = 12;
    const int TagBytes = 16;

    readonly AesGcm _cipher = new(Convert.FromBase64String(key), TagBytes);

    public byte[] Encrypt(byte[] data)
    {
        var body = new byte[NonceBytes + data.Length + TagBytes];
        var nonce = body.AsSpan(0, NonceBytes);
        RandomNumberGenerator.Fill(nonce);
        _cipher.Encrypt(nonce, data, body.AsSpan(NonceBytes, data.Length), body.AsSpan(NonceBytes + data.Length));
        return body;
    }

    /// <summary>Fails when even one byte is not as it was sent.</summary>
    public byte[] Decrypt(byte[] data)
    {
        if (data.Length < NonceBytes + TagBytes) throw new CryptographicException($"{data.Length} bytes are too few for a message.");
        var plain = new byte[data.Length - NonceBytes - TagBytes];
        _cipher.Decrypt(data.AsSpan(0, NonceBytes), data.AsSpan(NonceBytes, plain.Length), data.AsSpan(^TagBytes..), plain);
        return plain;
    }
}
