namespace Vintrel;

public class Decrypter(byte[] key, CryptoOption option)
{
    readonly byte[] _key = key;
    readonly CryptoOption _option = option;

    public byte[] Decrypt(byte[] data, byte[] iv) => Decrypt(data, 0, iv);

    /// <summary>Decrypts what begins at a place in the data, without a copy of it: songs are long.</summary>
    internal byte[] Decrypt(byte[] data, int from, byte[] iv)
    {
        using var cipher = _option.CreateAlgorithmInstance();
        using var decryptor = cipher.CreateDecryptor(_key, iv);
        return decryptor.TransformFinalBlock(data, from, data.Length - from);
    }
}
