using System.Text.Json;

namespace Vintrel.Helpers;

public interface ISerializer
{
    byte[] Serialize<T>(T data);
    T Deserialize<T>(byte[] bytes);
}

/// <summary>JSON of an object's fields.</summary>
public class JsonUtilitySerializer : ISerializer
{
    static readonly JsonSerializerOptions s_options = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    public byte[] Serialize<T>(T data) => JsonSerializer.SerializeToUtf8Bytes(data, s_options);
    public T Deserialize<T>(byte[] bytes) => JsonSerializer.Deserialize<T>(bytes, s_options)!;
}
