/*
 * Turns one bracketed text into a command object. Create strips the blanks, splits the text into
 * names and values, and looks for a macro of the first name before it asks the Resolver of a
 * command class. The Resolvers are built by reflection on first use, one for each command name;
 * they fill the marked fields, check the required ones and then call Initialize. Whatever throws
 * on the way is caught by ADVCommandParser, which logs it and, endless macros aside, keeps the
 * piece as story text. Macros must be set up before the scenes that use them are read.
 */
using System.Globalization;
using System.Reflection;

namespace Vintrel.ADV.Parser;

/// <summary>Makes the command that a text like ［移動：カガリ、To：右、時間：0.5］ names. Macros come before commands.</summary>
public static class ADVCommandResolver
{
    public const char CommandParamsSeparator = '、';
    public const char CommandValueSeparator = '：';

    /// <summary>
    /// Scans the assembly once. If that fails, Lazy keeps the exception and throws it again at each
    /// later access.
    /// </summary>
    static readonly Lazy<IReadOnlyDictionary<string, Resolver>> _typeResolver = new(FindCommands);
    static readonly HashSet<string> s_names = [];
    static IReadOnlyDictionary<string, MacroDelegate>? _macroResolver;

    /// <summary>Gives the script that a macro stands for, from the names and values of the line that calls it.</summary>
    public delegate string MacroDelegate(IReadOnlyList<(string Name, string Value)> pairs);

    /// <summary>All commands by their names.</summary>
    public static IReadOnlyDictionary<string, Resolver> TypeResolver => _typeResolver.Value;

    /// <summary>For all that is read from now on.</summary>
    public static void SetupMacroResolver(IReadOnlyDictionary<string, MacroDelegate> macroResolver) => _macroResolver = macroResolver;

    /// <summary>
    /// Null before SetupMacroResolver or for an unknown name; Create then goes on to the commands.
    /// </summary>
    internal static MacroDelegate? FindMacro(string name) => _macroResolver?.GetValueOrDefault(name);

    /// <summary>Fails, with a message, when the text is no command.</summary>
    public static ADVCommandBase Create(string text, ADVCommandParser parser)
    {
        // Blanks vanish from the values too. The untouched text is used further on only for error
        // messages.
        var command = text.Replace(" ", "").Replace("　", "");
        if (command is not ['［', .., '］']) throw new FormatException("フォーマットエラー");
        // Also guarantees ToNameAndValues its first '：', without which its slicing would fail.
        if (!command.Contains(CommandValueSeparator)) throw new FormatException("コマンド名の後に「：」がありません");
        var pairs = ToNameAndValues(command.AsSpan(1..^1));
        var name = pairs[0].Name;
        // The macro gets all pairs, the one with its own name included. Coming first, it hides a
        // command of the same name.
        if (FindMacro(name) is { } macro) return new ADVCommandMacro(parser, macro(pairs));
        return TypeResolver.TryGetValue(name, out var resolver) ? resolver.CreateInstance(text, pairs) : throw new FormatException($"コマンドが見つかりません：{name}");
    }

    /// <summary>A piece without '：' belongs to the value before it.</summary>
    static List<(string Name, string Value)> ToNameAndValues(ReadOnlySpan<char> command)
    {
        var pairs = new List<(string, string)>(2);
        while (true)
        {
            // Never -1: Create has checked the first round, and a later round starts only where a
            // '：' comes before the next '、'. Further '：' stay in the value, as in "1：2" for a
            // Vector2.
            var nameEnd = command.IndexOf(CommandValueSeparator);
            if (command[..nameEnd].Contains(CommandParamsSeparator)) throw new FormatException("コマンド名に「、」があります");
            var end = command.Length;
            // Looks for the '、' that ends the value, which is one followed by a name and '：'. In
            // "消：A、B、フェード：1" the piece behind the first '、' meets another '、' before any '：', so
            // the value goes on; behind the second comes "フェード：". The pairs are (消, "A、B") and
            // (フェード, "1").
            for (var next = nameEnd; command[next..].IndexOf(CommandParamsSeparator) is >= 0 and var step;)
            {
                next += step + 1;
                var piece = command[next..];
                if (piece.IndexOfAny(CommandParamsSeparator, CommandValueSeparator) is not (>= 0 and var stop) || piece[stop] != CommandValueSeparator)
                    continue;
                end = next - 1;
                break;
            }
            pairs.Add((NameOf(command[..nameEnd]), command[(nameEnd + 1)..end].ToString()));
            if (end == command.Length) return pairs;
            command = command[(end + 1)..];
        }
    }

    /// <summary>Stories write the same few names over and over.</summary>
    static string NameOf(ReadOnlySpan<char> name)
    {
        // Looks the span up without making a string of it, so only a name met for the first time
        // costs one.
        var names = s_names.GetAlternateLookup<ReadOnlySpan<char>>();
        if (names.TryGetValue(name, out var known)) return known;
        names.Add(name);
        return name.ToString();
    }

    static Dictionary<string, Resolver> FindCommands() => (
        from type in typeof(ADVCommandResolver).Assembly.GetTypes()
        where !type.IsAbstract && type.IsDefined(typeof(ADVCommandAttribute))
        select new Resolver(type)).GroupBy(static x => x.CommandName).ToDictionary(static x => x.Key, static x => SelectResolver([.. x]));

    /// <summary>
    /// A name may have one default class and one override, and the override wins. Two of the same
    /// kind throw, as neither could be preferred.
    /// </summary>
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
        /// <summary>
        /// Keyed by the name written in the script. A parameter without a name of its own is filed
        /// under the command's name, and so receives the value right behind it.
        /// </summary>
        readonly Dictionary<string, (FieldInfo Field, ADVCommandParamAttribute Param)> _paramFields = [];
        readonly string[] _required;

        internal Resolver(Type type)
        {
            Type = type;
            var command = type.GetCustomAttribute<ADVCommandAttribute>()!;
            (CommandName, IsOverride) = (command.CommandName, command.IsOverride);
            for (var level = type; level != null; level = level.BaseType)
                foreach (var field in level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    if (field.GetCustomAttribute<ADVCommandParamAttribute>() is { } param) _paramFields[param.Name ?? CommandName] = (field, param);
            _required = [.. _paramFields.Where(static x => x.Value.Param.IsRequired).Select(static x => x.Key)];
        }

        public Type Type { get; }
        public string CommandName { get; }
        public bool IsOverride { get; }

        internal ADVCommandBase CreateInstance(string command, List<(string Name, string Value)> pairs)
        {
            // Needs a constructor without parameters, which may be private. Field initialisers
            // have run by now, so a parameter missing from the line keeps its default.
            var instance = (ADVCommandBase)Activator.CreateInstance(Type, nonPublic: true)!;
            foreach (var (name, value) in pairs)
                if (_paramFields.TryGetValue(name, out var param)) param.Field.SetValue(instance, ParseValue(param.Field.FieldType, value));
                else if (name != CommandName) ADVDebugLog.LogError($"「{CommandName}」にて不明なパラメータがあります：{name}：{command}");

            var isMissing = false;
            // Goes through all required names before throwing, so the log lists every missing one
            // at once.
            foreach (var key in _required)
            {
                if (Has(pairs, key)) continue;
                ADVDebugLog.LogError($"「{CommandName}」にて必須パラメータ「{key}」が存在しません：{command}");
                isMissing = true;
            }
            if (isMissing) throw new FormatException("必須パラメータ不足");
            // Only now, since Initialize reads the fields filled above.
            instance.Initialize();
            return instance;
        }

        static bool Has(List<(string Name, string Value)> pairs, string key)
        {
            foreach (var (name, value) in pairs)
                if (name == key && value.Length > 0) return true;
            return false;
        }

        /// <summary>
        /// Numbers are read in the invariant culture, so "0.5" means the same on every machine. An
        /// int takes no decimals: "1.0" throws. A Vector2 is two numbers, "1：2"; any other text
        /// gives Vector2.Zero instead of an exception.
        /// </summary>
        static object ParseValue(Type type, string text)
        {
            var culture = CultureInfo.InvariantCulture;
            const NumberStyles number = NumberStyles.Float | NumberStyles.AllowThousands;
            if (type == typeof(string)) return text;
            if (type == typeof(int)) return int.Parse(text, NumberStyles.AllowLeadingSign, culture);
            if (type == typeof(float)) return float.Parse(text, number, culture);
            if (type == typeof(bool)) return bool.Parse(text);
            if (type != typeof(Vector2)) throw new NotSupportedException($"{type.Name} can be no parameter.");
            return text.Split(CommandValueSeparator) is [var x, var y] && float.TryParse(x, number, culture, out var left)
                && float.TryParse(y, number, culture, out var right)
                ? new Vector2(left, right) : Vector2.Zero;
        }
    }
}
