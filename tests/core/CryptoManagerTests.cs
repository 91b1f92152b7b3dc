/*
 * Checks the form of the encrypted data, the key lengths and the errors of the cipher. Most tests
 * go through CryptoManager, which puts the IV in front of the data. Where the IV is given or
 * stands at the end, they use Encrypter and Decrypter with the manager's Key and Option.
 */
using System.Security.Cryptography;
using Vintrel;

namespace Tests;

public class CryptoManagerTests
{
    static readonly CryptoManager s_cipher = new("MDEyMzQ1Njc4OWFiY2RlZg==");

    /// <summary>
    /// The IV takes 16 bytes, and padding adds 1 to 16 more: 15 bytes make 16 + 16 = 32, but 16
    /// make 16 + 32 = 48.
    /// </summary>
    [Theory]
    [InlineData(0, 32)]
    [InlineData(15, 32)]
    [InlineData(16, 48)]
    [InlineData(1000, 1024)]
    public void What_is_encrypted_comes_back_and_is_as_long_as_its_padding_says(int length, int encryptedLength)
    {
        var data = RandomNumberGenerator.GetBytes(length);
        var encrypted = s_cipher.Encrypt(data);
        Assert.Equal(encryptedLength, encrypted.Length);
        Assert.Equal(data, s_cipher.Decrypt(encrypted));
        // Each call takes a new IV, so the same data comes out differently, even when it is empty.
        Assert.NotEqual(encrypted, s_cipher.Encrypt(data));
    }

    [Theory] // Known answers: "game" with the IV 00 01 … 0f, one key of each length
    [InlineData("MDEyMzQ1Njc4OWFiY2RlZg==", "EA10807B1FE9B7C333BDB0F6D30ECBE2")]
    [InlineData("MDEyMzQ1Njc4OWFiY2RlZjAxMjM0NTY3", "DFC766226C88FA8118390E3A48FE7FAA")]
    [InlineData("MDEyMzQ1Njc4OWFiY2RlZjAxMjM0NTY3ODlhYmNkZWY=", "93C47A2037D7437F86A7E6783EA01D7B")]
    public void The_length_of_the_key_decides_the_strength(string key, string expected)
    {
        var iv = Enumerable.Range(0, 16).Select(i => (byte)i).ToArray();
        var cipher = new CryptoManager(key);
        var encrypted = new Encrypter(cipher.Key, cipher.Option).Encrypt("game"u8.ToArray(), iv);
        Assert.Equal(expected, Convert.ToHexString(encrypted));
        // Encrypter was given the IV and returned only the one block, so the IV is put in front,
        // where Decrypt looks for it.
        Assert.Equal("game"u8.ToArray(), cipher.Decrypt([.. iv, .. encrypted]));
    }

    [Fact]
    public void The_iv_can_stand_at_the_end()
    {
        var encrypted = new Encrypter(s_cipher.Key, s_cipher.Option).Encrypt([1, 2, 3], EncryptIvOrigin.End);
        Assert.Equal([1, 2, 3], new Decrypter(s_cipher.Key, s_cipher.Option).Decrypt(encrypted[..^16], encrypted[^16..]));
    }

    [Fact]
    public void Damage_a_short_file_and_a_bad_key_are_errors()
    {
        var encrypted = s_cipher.Encrypt(new byte[40]);
        // 40 bytes make 16 + 48 = 64; with one byte less the data is no whole number of blocks.
        Assert.Throws<CryptographicException>(() => s_cipher.Decrypt(encrypted[..^1]));
        Assert.ThrowsAny<ArgumentException>(() => s_cipher.Decrypt(new byte[15]));
        Assert.Throws<FormatException>(() => new CryptoManager("not base64"));
        Assert.Throws<CryptographicException>(() => new CryptoManager(new byte[5]).Encrypt([]));
    }
}
