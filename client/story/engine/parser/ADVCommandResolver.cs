using System.Globalization;
using System.Reflection;

namespace Vintrel.ADV.Parser;

/// <summary>Makes the command that a text like ［移動：カガリ、To：右、時間：0.5］ names. Macros come before commands.</summary>
public static class ADVCommandResolver
{
    public const char CommandParamsSeparator = '、';
    public const char CommandValueSeparator = '：';

    static readonly Lazy<IReadOnlyDictionary<string, Resolver>> _typeResolver = new(FindCommands);
    static IReadOnlyDictionary<string, MacroDelegate>? _macroResolver;

    /// <summary>Gives the script that a macro stands for, from the names and values of the line that calls it.</summary>
    public delegate string MacroDelegate(IReadOnlyList<(string Name, string Value)> pairs);

    /// <summary>All commands by their names.</summary>
    public static IReadOnlyDictionary<string, Resolver> TypeResolver => _typeResolver.Value;

    /// <summary>For all that is read from now on.</summary>
    public static void SetupMacroResolver(IReadOnlyDictionary<string, MacroDelegate> macroResolver) => _macroResolver = macroResolver;

    internal static MacroDelegate? FindMacro(string name) => _macroResolver?.GetValueOrDefault(name);

    /// <summary>Fails, with a message, when the text is no command.</summary>
    public static ADVCommandBase Create(string text, ADVCommandParser parser)
    {
        var command = text.Replace(" ", "").Replace("　", "");
        if (command is not ['［', .. var inside, '］']) throw new FormatException("フォーマットエラー");
        var nameEnd = inside.IndexOf(CommandValueSeparator);
        if (nameEnd < 0) throw new FormatException("コマンド名の後に「：」がありません");
        var name = inside[..nameEnd];
        var pairs = ToNameAndValues(inside);
        if (FindMacro(name) is { } macro) return new ADVCommandMacro(parser, macro(pairs));
        return TypeResolver.TryGetValue(name, out var resolver) ? resolver.CreateInstance(text, pairs) : throw new FormatException($"コマンドが見つかりません：{name}");
    }

    /// <summary>A piece without '：' belongs to the value before it.</summary>
    static List<(string Name, string Value)> ToNameAndValues(string command)
    {
        var pairs = new List<(string Name, string Value)>();
        foreach (var piece in command.Split(CommandParamsSeparator))
            if (piece.Split(CommandValueSeparator, 2) is [var name, var value]) pairs.Add((name, value));
            else if (pairs is [.., var last]) pairs[^1] = last with { Value = last.Value + CommandParamsSeparator + piece };
            else throw new FormatException("コマンド名に「、」があります");
        return pairs;
    }

    static Dictionary<string, Resolver> FindCommands() => (
        from type in typeof(ADVCommandResolver).Assembly.GetTypes()
        where !type.IsAbstract && type.IsDefined(typeof(ADVCommandAttribute))
        select new Resolver(type)).GroupBy(static x => x.CommandName).ToDictionary(static x => x.Key, static x => SelectResolver([.. x]));

    static Resolver SelectResolver(Resolver[] resolvers)
    {
        var overrides = Array.FindAll(resolvers, static x => x.IsOverride);
        if (overrides.Length > 1) throw new InvalidOperationException($"重複するコマンド設定（Override）：{resolvers[0].CommandName}");
        if (resolvers.Length - overrides.Length > 1) throw new InvalidOperationException($"重複するコマンド設定（Default）：{resolvers[0].CommandName}");
        return overrides is [var first] ? first : resolvers[0];
    }

    /// <summary>Makes the commands of one class.</summary>
    public sealed class Resolver
    {
        readonly Dictionary<string, (FieldInfo Field, ADVCommandParamAttribute Param)> _paramFields = [];

        internal Resolver(Type type)
        {
            Type = type;
            var command = type.GetCustomAttribute<ADVCommandAttribute>()!;
            (CommandName, IsOverride) = (command.CommandName, command.IsOverride);
            for (var level = type; level != null; level = level.BaseType)
                foreach (var field in level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    if (field.GetCustomAttribute<ADVCommandParamAttribute>() is { } param) _paramFields[param.Name ?? CommandName] = (field, param);
        }

        public Type Type { get; }
        public string CommandName { get; }
        public bool IsOverride { get; }

        /// <summary>Each parameter by its name; the main value bears that of the command.</summary>
        public IEnumerable<(string Name, Type Type, bool IsRequired)> Parameters => _paramFields.Select(static x => (x.Key, x.Value.Field.FieldType, x.Value.Param.IsRequired));

        internal ADVCommandBase CreateInstance(string command, List<(string Name, string Value)> pairs)
        {
            var instance = (ADVCommandBase)Activator.CreateInstance(Type, nonPublic: true)!;
            foreach (var (name, value) in pairs)
                if (_paramFields.TryGetValue(name, out var param)) param.Field.SetValue(instance, ParseValue(param.Field.FieldType, value));
                else if (name != CommandName) ADVDebugLog.LogError($"「{CommandName}」にて不明なパラメータがあります：{name}：{command}");

            string[] missing = [.. _paramFields.Where(x => x.Value.Param.IsRequired && !pairs.Exists(pair => pair.Name == x.Key && pair.Value.Length > 0)).Select(static x => x.Key)];
            foreach (var key in missing) ADVDebugLog.LogError($"「{CommandName}」にて必須パラメータ「{key}」が存在しません：{command}");
            if (missing.Length > 0) throw new FormatException("必須パラメータ不足");
            instance.Initialize();
            return instance;
        }

        static object ParseValue(Type type, string text)
        {
            var culture = CultureInfo.InvariantCulture;
            const NumberStyles number = NumberStyles.Float | NumberStyles.AllowThousands;
            if (type == typeof(string)) return text;
            if (type == typeof(int)) return int.Parse(text, NumberStyles.AllowLeadingSign, culture);
            if (type == typeof(float)) return float.Parse(text, number, culture);
            if (type == typeof(bool)) return bool.Parse(text);
            if (type != typeof(Vector2)) throw new NotSupportedException($"{type.Name} can be no parameter.");
            return text.Split(CommandValueSeparator) is [var x, var y] && float.TryParse(x, number, culture, out var left) && float.TryParse(y, number, culture, out var right)
                ? new Vector2(left, right) : Vector2.Zero;
        }
    }
}
