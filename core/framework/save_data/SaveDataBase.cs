using System.Text;

namespace Vintrel.SaveData;

/// <summary>What all save data have in common: the cipher, the form of the bytes and the names of the keys.</summary>
public abstract class SaveDataBase
{
    public static readonly Func<Type, string> DefaultKeyNameConverter =
        static type => Convert.ToBase64String(Encoding.UTF8.GetBytes(type.FullName!));

    static CryptoManager s_cryptoManager = null!;
    static ISaveDataSerializer s_serializer = null!;
    static Func<Type, string> s_keyNameConverter = DefaultKeyNameConverter;

    /// <summary>Forgets everything that is held in memory.</summary>
    private protected static event Action? Discarding;

    public static bool IsInitialized { get; private set; }

    public static void Initialize(CryptoManager cryptoManager, ISaveDataSerializer serializer)
    {
        s_cryptoManager = cryptoManager;
        s_serializer = serializer;
        IsInitialized = true;
    }

    /// <summary>Every record is read from the store again when it is next asked for.</summary>
    public static void DiscardAll()
    {
        Discarding?.Invoke();
        Discarding = null;
    }

    public static void SetKeyNameConverter(Func<Type, string> keyNameConverter)
    {
        s_keyNameConverter = keyNameConverter;
        DiscardAll();
    }

    private protected static string ToKey(Type type) => s_keyNameConverter(type);

    private protected static string Pack<T>(T data, ISaveDataSerializer? serializer) =>
        Convert.ToBase64String(s_cryptoManager.Encrypt((serializer ?? s_serializer).Serialize(data)));

    private protected static T Unpack<T>(string stored, ISaveDataSerializer? serializer) =>
        (serializer ?? s_serializer).Deserialize<T>(s_cryptoManager.Decrypt(Convert.FromBase64String(stored)));
}
