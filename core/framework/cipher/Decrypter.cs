namespace Vintrel;

public class Decrypter(byte[] key, CryptoOption option)
{
    readonly byte[] _key = key;
    readonly CryptoOption _option = option;

    public byte[] Decrypt(byte[] data, byte[] iv)
    {
        using var cipher = _option.CreateAlgorithmInstance();
        using var decryptor = cipher.CreateDecryptor(_key, iv);
        return decryptor.TransformFinalBlock(data, 0, data.Length);
    }
}
