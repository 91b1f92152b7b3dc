/*
 * Encrypts byte arrays with a cipher built from the options anew for each call. One overload makes
 * a random IV and can join it to the ciphertext; the other uses the caller's IV and returns the
 * ciphertext alone.
 */
namespace Vintrel;

/// <summary>Where the IV stands in encrypted data.</summary>
public enum EncryptIvOrigin
{
    /// <summary>
    /// CryptoManager.Decrypt relies on this layout, as it takes the IV from the first block.
    /// </summary>
    Begin = 0,
    End = 1,
}

public class Encrypter(byte[] key, CryptoOption option)
{
    readonly byte[] _key = key;
    readonly CryptoOption _option = option;

    public byte[] Encrypt(byte[] data, EncryptIvOrigin origin)
    {
        using var cipher = _option.CreateAlgorithmInstance();
        // Assigning the key also sets the key size from its length, whatever KeySize in the
        // options says.
        cipher.Key = _key;
        cipher.GenerateIV();
        using var encryptor = cipher.CreateEncryptor();
        var encrypted = encryptor.TransformFinalBlock(data, 0, data.Length);
        // With the default options 5 bytes of data give 16 of IV and 16 of padded ciphertext, 32
        // in all.
        return origin switch
        {
            EncryptIvOrigin.Begin => [.. cipher.IV, .. encrypted],
            EncryptIvOrigin.End => [.. encrypted, .. cipher.IV],
            _ => encrypted,
        };
    }

    public byte[] Encrypt(byte[] data, byte[] iv)
    {
        using var cipher = _option.CreateAlgorithmInstance();
        using var encryptor = cipher.CreateEncryptor(_key, iv);
        return encryptor.TransformFinalBlock(data, 0, data.Length);
    }
}
