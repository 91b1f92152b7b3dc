namespace Vintrel;

public class Decrypter(byte[] key, CryptoOption option)
{
    readonly byte[] _key = key;
    readonly CryptoOption _option = option;

    public byte[] Decrypt(byte[] data, byte[] iv) => Decrypt(data, 0, iv);

    /// <summary>
    /// Decrypts what begins at a place in the data, without a copy of it: songs are long. In one piece, a buffer of that size would stay
    /// behind on each thread that has ever done it.
    /// </summary>
    internal byte[] Decrypt(byte[] data, int from, byte[] iv)
    {
        const int piece = 1 << 16;
        using var cipher = _option.CreateAlgorithmInstance();
        using var decryptor = cipher.CreateDecryptor(_key, iv);
        var plain = new byte[data.Length - from];
        var length = 0;
        for (; data.Length - from > piece; from += piece) length += decryptor.TransformBlock(data, from, piece, plain, length);
        var end = decryptor.TransformFinalBlock(data, from, data.Length - from);
        end.CopyTo(plain, length);
        Array.Resize(ref plain, length + end.Length);
        return plain;
    }
}
