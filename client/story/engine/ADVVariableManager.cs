/*
 * Keeps a story's variables as texts and works out the formulas that read and change them. The
 * Parse methods of CondFormula and AssignFormula only cut a formula into its parts and look
 * nothing up. EvaluateAsync then resolves the terms through GetFormulaValueAsync, which gives a
 * literal, reads the dictionary or calls a function, whose arguments take the same path again. A
 * term that cannot be worked out is logged and becomes null, and conditions and assignments treat
 * that null differently. InitializeAsync has to run before formulas with calls can be resolved.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Kelm.Core.Reboot;
using Kelm.Network;

namespace Vintrel.ADV;

/// <summary>
/// What one story remembers while it plays, as texts by name. In formulas a term is digits, a text in double quotes, a call
/// like Random(3), or else the name of a variable.
/// </summary>
public sealed partial class ADVVariableManager : IADVObjectInitializer
{
    /// <summary>
    /// A name with a null value is not the same as a missing name. In a formula only the missing
    /// one is logged, and in a message a null value removes the ［name］ while a missing name leaves
    /// it standing.
    /// </summary>
    readonly Dictionary<string, string?> _variableDictionary = [];
    IADVFunctionResolver? _functionResolver;

    /// <summary>None means that it could not be worked out.</summary>
    public delegate Task<string?> Function(string[] args);

    public enum CondOperatorType { Equal, NotEqual, Large, Small, LargeOrEqual, SmallOrEqual }
    public enum AssignOperatorType { Assign, Add, Sub }

    enum FormulaType { Variable, Integer, String, Function }

    public Task InitializeAsync(ADVProvider provider)
    {
        // Until this is set, every function call is logged as unresolved and gives null.
        _functionResolver = provider.Get<IADVFunctionResolver>();
        return Task.CompletedTask;
    }

    /// <summary>
    /// Gives null both for a missing name and for one that holds null, and logs neither.
    /// </summary>
    public string? GetVariableValue(string paramName) => _variableDictionary.GetValueOrDefault(paramName);
    public void SetVariableValue(string paramName, string? value) => _variableDictionary[paramName] = value;

    public async Task EvaluateAsync(AssignFormula formula, CancellationToken ct = default)
    {
        // Worked out before the variable is read, so a change that a called function makes to the
        // variable counts in the sum.
        var value = await GetFormulaValueAsync(formula.Expr, ct);
        if (formula.OperatorType != AssignOperatorType.Assign)
        {
            // Only a plain assignment may create a variable; adding and subtracting need one that
            // exists. With 回数 at "2", 回数+3 stores "5".
            if (!_variableDictionary.TryGetValue(formula.VariableName, out var current))
                throw new KeyNotFoundException($"{formula.VariableName} has no value to reckon with.");
            var (left, right) = (ToInteger(current), ToInteger(value));
            value = (formula.OperatorType == AssignOperatorType.Add ? left + right : left - right).ToString(CultureInfo.InvariantCulture);
        }
        _variableDictionary[formula.VariableName] = value;

        // Null is read as "" and throws a FormatException, so a failed term leaves the variable as
        // it was. The comparison below reads null as 0 instead.
        static int ToInteger(string? text) => int.Parse(text ?? "", NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
    }

    /// <summary>Equal means the same text; larger and smaller are about numbers.</summary>
    public async Task<bool> EvaluateAsync(CondFormula? formula, CancellationToken ct = default)
    {
        if (formula == null) return false;
        // Both sides are worked out, left before right, whatever the operator is.
        var (left, right) = (await GetFormulaValueAsync(formula.Left, ct), await GetFormulaValueAsync(formula.Right, ct));
        // Equality compares texts, so "01" and "1" are not equal although >= and <= both hold for
        // them. Two terms that both came out as null are equal.
        return formula.OperatorType switch
        {
            CondOperatorType.Equal => left == right,
            CondOperatorType.NotEqual => left != right,
            CondOperatorType.Large => ToInteger(left) > ToInteger(right),
            CondOperatorType.Small => ToInteger(left) < ToInteger(right),
            CondOperatorType.LargeOrEqual => ToInteger(left) >= ToInteger(right),
            _ => ToInteger(left) <= ToInteger(right),
        };

        // Null counts as 0, but a text that is no whole number throws.
        static int ToInteger(string? text) => text == null ? 0 : int.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
    }

    /// <summary>Puts in the values of all variables that stand as ［name］. Other names stay as they are.</summary>
    public string ReplaceWithVariableValue(string text)
    {
        // The matches come from the text as it was passed in, so a ［name］ that arrives inside a
        // value is not looked up on its own account. Each replacement covers all places where the
        // same mark stands.
        foreach (Match match in Reference().Matches(text))
            if (_variableDictionary.TryGetValue(match.Groups["val"].Value, out var value)) text = text.Replace(match.Value, value);
        return text;
    }

    /// <summary>
    /// Only bare digits make an integer: -5 is taken for a variable name, and so is an empty text.
    /// The quote pattern needs two characters, so cutting one off each end later cannot fail.
    /// </summary>
    static FormulaType GetFormulaType(string text) =>
        Call().IsMatch(text) ? FormulaType.Function
        : text.Length > 0 && text.All(char.IsAsciiDigit) ? FormulaType.Integer
        : text is ['"', .., '"'] ? FormulaType.String
        : FormulaType.Variable;

    /// <summary>
    /// A call counts as one term, so names among its arguments are not reported: Random(最大) yields
    /// nothing.
    /// </summary>
    static IEnumerable<string> VariablesOf(params string[] terms) => terms.Where(static x => GetFormulaType(x) == FormulaType.Variable);

    async Task<string?> GetFormulaValueAsync(string text, CancellationToken ct)
    {
        switch (GetFormulaType(text))
        {
            case FormulaType.Function: return await CalcFunctionValueAsync(text, ct);
            case FormulaType.Integer: return text;
            case FormulaType.String: return text[1..^1];
        }
        // Null goes back to the caller after the log, so the formula carries on with it.
        if (!_variableDictionary.TryGetValue(text, out var value)) ADVDebugLog.LogError($"パラメーターが見つかりません：{text}");
        return value;
    }

    async Task<string?> CalcFunctionValueAsync(string funcText, CancellationToken ct)
    {
        var call = Call().Match(funcText);
        var name = call.Groups["func"].Value;
        if (_functionResolver?.GetFunction(name) is not { } function)
        {
            ADVDebugLog.LogError($"解決出来ない関数名：{name}");
            return null;
        }
        var args = new List<string>();
        // Empty entries are dropped, so f() passes no arguments. The split knows no quotes and
        // trims nothing: a text argument cannot hold a comma, and a space after a comma becomes
        // part of the next term.
        foreach (var arg in call.Groups["args"].Value.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            // One argument without a value gives up the whole call before the function runs.
            if (await GetFormulaValueAsync(arg, ct) is not { } value)
            {
                ADVDebugLog.LogError($"解決出来ない計算式：{arg}");
                return null;
            }
            args.Add(value);
        }
        string? result = null;
        // Cancelling and rebooting must reach the caller, so they pass the filter below. Any other
        // exception is logged and leaves result null, which is then logged once more with the
        // formula.
        try { await Request.InsistAsync(async () => result = await function([.. args]), ct); }
        catch (Exception e) when (e is not (OperationCanceledException or RebootApplicationException)) { ADVDebugLog.LogError(e); }
        if (result == null) ADVDebugLog.LogError($"計算中にエラーが発生しました：{funcText}");
        return result;
    }

    /// <summary>
    /// Neither the name nor the arguments may contain brackets, so calls cannot be nested.
    /// </summary>
    [GeneratedRegex(@"^(?<func>[^\(\)]+)\((?<args>[^\(\)]*)\)$")] private static partial Regex Call();
    [GeneratedRegex("［(?<val>.+?)］")] private static partial Regex Reference();

    /// <summary>A condition like 約束=1. Equality is a single "=".</summary>
    public sealed record CondFormula(string Left, CondOperatorType OperatorType, string Right)
    {
        public IEnumerable<string> VariableNames => VariablesOf(Left, Right);

        /// <summary>The signs that come first part the two sides. None when it is no condition.</summary>
        public static CondFormula? Parse(string formulaStr)
        {
            const string signs = "!=<>";
            // The search leaves out the first and last character, so both sides hold at least one.
            // Not found is -1, which the +1 turns into 0 and the next line rejects.
            var from = formulaStr.Length < 3 ? -1 : formulaStr.AsSpan(1, formulaStr.Length - 2).IndexOfAny(signs) + 1;
            if (from < 1) return null;
            // Takes the whole run of signs, but never the last character. In 回数>=3, from is 2 and
            // to is 4, which gives 回数, ">=" and 3. A run that is no known operator, such as "==",
            // yields null.
            var to = from + 1;
            while (to < formulaStr.Length - 1 && signs.Contains(formulaStr[to])) to++;
            CondOperatorType? type = formulaStr.AsSpan(from..to) switch
            {
                "=" => CondOperatorType.Equal,
                "!=" => CondOperatorType.NotEqual,
                ">" => CondOperatorType.Large,
                "<" => CondOperatorType.Small,
                ">=" => CondOperatorType.LargeOrEqual,
                "<=" => CondOperatorType.SmallOrEqual,
                _ => null,
            };
            return type is { } known ? new(formulaStr[..from], known, formulaStr[to..]) : null;
        }
    }

    /// <summary>A change like %回数=1 or, to add, %回数+1.</summary>
    public sealed record AssignFormula(string VariableName, AssignOperatorType OperatorType, string Expr)
    {
        /// <summary>
        /// The assigned name comes first, even where a plain assignment does not read it.
        /// </summary>
        public IEnumerable<string> VariableNames => VariablesOf(Expr).Prepend(VariableName);

        /// <summary>The last sign that stands between two texts counts. None when there is none.</summary>
        public static AssignFormula? Parse(string formulaStr)
        {
            // The search runs backwards from the last character but one, so something always
            // follows the sign. In %回数+1 it stops at 3 and gives %回数, Add and 1; the % stays in
            // the name.
            var sign = formulaStr.Length < 3 ? -1 : formulaStr.LastIndexOfAny(['=', '+', '-'], formulaStr.Length - 2);
            if (sign < 1) return null;
            var type = formulaStr[sign] switch { '=' => AssignOperatorType.Assign, '+' => AssignOperatorType.Add, _ => AssignOperatorType.Sub };
            return new(formulaStr[..sign], type, formulaStr[(sign + 1)..]);
        }
    }
}
