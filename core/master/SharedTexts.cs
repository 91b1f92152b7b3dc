using System.Text;
using MessagePack;
using MessagePack.Formatters;

namespace Kelm.Shared.Master;

/// <summary>
/// Reads texts so that equal ones are one object, for the life of the process. Names and paths repeat in thousands of rows, and a
/// known one costs no allocation. Texts are found without a lock; only adding one takes it.
/// </summary>
sealed class SharedTexts : IMessagePackFormatter<string?>
{
    [ThreadStatic] static char[]? t_buffer;

    readonly Lock _adding = new();

    // A hash table that is never more than half full. Its length is a power of two.
    string?[] _texts = new string?[1 << 14];
    int _count;

    public string? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (!reader.TryReadStringSpan(out var bytes))
            return reader.ReadString();

        if (t_buffer is null || t_buffer.Length < bytes.Length)
            t_buffer = new char[Math.Max(1024, bytes.Length)];
        var text = t_buffer.AsSpan(0, Encoding.UTF8.GetChars(bytes, t_buffer));
        var hash = string.GetHashCode(text);
        var texts = _texts;
        return texts[PlaceOf(texts, text, hash)] ?? Add(text, hash);
    }

    public void Serialize(ref MessagePackWriter writer, string? value, MessagePackSerializerOptions options) => writer.Write(value);

    string Add(ReadOnlySpan<char> text, int hash)
    {
        lock (_adding)
        {
            if (_count * 2 >= _texts.Length)
                Grow();
            ref var place = ref _texts[PlaceOf(_texts, text, hash)];
            if (place is null)
            {
                place = new(text);
                _count++;
            }
            return place;
        }
    }

    void Grow()
    {
        var texts = new string?[_texts.Length * 2];
        foreach (var text in _texts)
            if (text is not null)
                texts[PlaceOf(texts, text, text.GetHashCode())] = text;
        _texts = texts;
    }

    /// <summary>Where the text stands, or the free place where it belongs.</summary>
    static int PlaceOf(string?[] texts, ReadOnlySpan<char> text, int hash)
    {
        var place = hash & (texts.Length - 1);
        while (texts[place] is { } other && !text.SequenceEqual(other))
            place = (place + 1) & (texts.Length - 1);
        return place;
    }
}
