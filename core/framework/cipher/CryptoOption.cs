using System.Security.Cryptography;

namespace Vintrel;

/// <summary>Three names for AES: stored settings may hold any of them, and one implementation serves them all.</summary>
public enum CryptoAlgorithm
{
    Rijndael = 0,
    AesManaged = 1,
    AesNative = 2,
}

/// <summary>How a <see cref="CryptoManager"/> encrypts. Sizes are in bits.</summary>
public class CryptoOption
{
    public static readonly CryptoOption Default = new();

    public CryptoAlgorithm Algorithm;
    public int KeySize = 128;
    public int BlockSize = 128;
    public PaddingMode Padding = PaddingMode.PKCS7;
    public CipherMode Mode = CipherMode.CBC;

    public int KeyBytes => KeySize / 8;
    public int BlockBytes => BlockSize / 8;
    public bool IsAES => BlockSize == 128 && KeySize is 128 or 192 or 256;
}

public static class CryptoOptionExtension
{
    public static SymmetricAlgorithm CreateAlgorithmInstance(this CryptoOption option)
    {
        var aes = Aes.Create();
        aes.KeySize = option.KeySize;
        aes.BlockSize = option.BlockSize;
        aes.Padding = option.Padding;
        aes.Mode = option.Mode;
        return aes;
    }
}
