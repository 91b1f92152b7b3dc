namespace Vintrel;

/// <summary>The cipher of everything the game keeps or downloads: AES with a fresh random IV in front of the ciphertext.
/// The length of the key decides between AES-128, AES-192 and AES-256.</summary>
public class CryptoManager(byte[] key, CryptoOption option)
{
    public byte[] Key = key;
    public CryptoOption Option = option;

    readonly Encrypter _encrypter = new(key, option);
    readonly Decrypter _decrypter = new(key, option);

    public CryptoManager(string key) : this(key, CryptoOption.Default) { }
    public CryptoManager(string key, CryptoOption option) : this(Convert.FromBase64String(key), option) { }
    public CryptoManager(byte[] key) : this(key, CryptoOption.Default) { }

    public byte[] Encrypt(byte[] data) => _encrypter.Encrypt(data, EncryptIvOrigin.Begin);

    public byte[] Decrypt(byte[] data) => _decrypter.Decrypt(data, Option.BlockBytes, data[..Option.BlockBytes]);
}
