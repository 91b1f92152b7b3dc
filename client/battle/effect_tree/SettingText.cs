using System.Globalization;
using System.Reflection;

namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>
/// Lets files write a setting as one text: the end of its class's name, then its fields in their order. "Target Center 0 40 0"
/// is a BattleViewEffectSpawnPointTarget. A text of numbers alone means the usual class of the family.
/// </summary>
static class SettingText
{
    public static T Parse<T>(string text, string usual) where T : class
    {
        var words = new Queue<string>(text.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        var name = words.Count == 0 || IsNumber(words.Peek()) ? usual : words.Dequeue();
        var type = typeof(SettingText).Assembly.GetTypes()
            .Where(t => t.IsClass && t.IsAssignableTo(typeof(T)) && t.GetConstructor([]) != null && t.Name.EndsWith(name, StringComparison.Ordinal)).ToArray()
            is [var one] ? one : throw new FormatException(name);
        var setting = (T)Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            if (words.Count > 0 && Read(field.FieldType, words) is { } value) field.SetValue(setting, value);
        return words.Count == 0 ? setting : throw new FormatException(words.Peek());
    }

    /// <summary>None when the next word belongs to a later field.</summary>
    static object? Read(Type type, Queue<string> words)
    {
        if (type.IsEnum) return Enum.TryParse(type, words.Peek(), out var value) && !IsNumber(words.Peek()) ? Next(words, value) : null;
        if (type == typeof(bool)) return bool.TryParse(words.Peek(), out var flag) ? Next(words, flag) : null;
        if (!IsNumber(words.Peek())) return null;
        if (type == typeof(float)) return Number(words);
        if (type == typeof(BattleDuration)) return new BattleDuration((int)Number(words));
        if (type == typeof(Vector3)) return new Vector3(Number(words), Number(words), Number(words));
        return type == typeof(IBattleViewEffectPositionOffset)
            ? IBattleViewEffectPositionOffset.Parse(FormattableString.Invariant($"{Number(words)} {Number(words)} {Number(words)}"))
            : null;
    }

    static object Next(Queue<string> words, object value)
    {
        words.Dequeue();
        return value;
    }

    static bool IsNumber(string word) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out _);
    static float Number(Queue<string> words) =>
        words.TryDequeue(out var word) ? float.Parse(word, CultureInfo.InvariantCulture) : throw new FormatException("a number is missing");
}
