namespace Kelm.Framework;

/// <summary>
/// A text of the game: written in the code, replaced by the master data. Declared as a static read-only field of a public class
/// marked with <see cref="MasterStringHolderAttribute"/>; class and field are the names under which the master data knows it.
/// </summary>
public sealed class MasterString
{
    readonly string _defaultValue;
    string? _category;
    string? _varName;
    string? _fixedValue;

    internal MasterString(string defaultValue, bool isFix)
    {
        _defaultValue = defaultValue;
        _fixedValue = isFix ? defaultValue : null;
    }

    public static implicit operator MasterString(string text) => new(text, isFix: false);
    public static implicit operator string(MasterString text) => text.GetValue();
    public override string ToString() => GetValue();

    /// <summary>The text with its placeholders filled.</summary>
    public string Format(params ReadOnlySpan<object?> values) => string.Format(GetValue(), values);

    internal void Initialize(string category, string varName) => (_category, _varName) = (category, varName);
    internal void Reset() => _fixedValue = null;
    internal (string Category, string VarName, string Default) GetInfo() => (_category!, _varName!, _defaultValue);

    string GetValue()
    {
        if (_fixedValue is not null)
            return _fixedValue;

        var texts = MasterStringManager.Instance;
        if (_category is null)
        {
            Log.Error($"[{_defaultValue}]MasterStringが初期化されていません。MasterStringHolderの設定があるクラスに定義されていることを確認してください。");
            return _defaultValue;
        }
        return _fixedValue = texts.GetStringValue(_category, _varName!) ?? _defaultValue;
    }
}

public static class MasterStringHelper
{
    /// <summary>For a text that needs no look-up, where a <see cref="MasterString"/> is asked for.</summary>
    public static MasterString ToMasterString(this string str) => new(str, isFix: true);
}

/// <summary>Marks a class whose master strings the master data may replace.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MasterStringHolderAttribute(string? categoryName = null) : Attribute
{
    public readonly string? CategoryName = categoryName;
}
