/*
 * Turns save data into the bytes that SaveDataBase encrypts, and back, with a readable form of the
 * same bytes for debugging.
 */
using System.Text;
using Vintrel.Helpers;

namespace Vintrel.SaveData;

/// <summary>Turns save data into bytes and back.</summary>
public interface ISaveDataSerializer
{
    byte[] Serialize<T>(T data);

    T Deserialize<T>(byte[] bytes);

    /// <summary>Stored bytes as somebody can read them.</summary>
    string ToDebugString(byte[] bytes);
}

public class MessagePackSaveDataSerializer : ISaveDataSerializer
{
    public byte[] Serialize<T>(T data) => MessagePackSerializer.Serialize(data);
    public T Deserialize<T>(byte[] bytes) => CheckedSerializer.Deserialize<T>(bytes);
    public string ToDebugString(byte[] bytes) => MessagePackSerializer.ConvertToJson(bytes);
}

public class JsonUtilitySaveDataSerializer : JsonUtilitySerializer, ISaveDataSerializer
{
    /// <summary>
    /// These bytes are already UTF-8 text, so decoding them is enough; reading and writing come
    /// from the base class.
    /// </summary>
    public string ToDebugString(byte[] bytes) => Encoding.UTF8.GetString(bytes);
}
