/*
 * Ties one mapping to one method and calls it with arguments taken from a link. The constructor
 * turns the mapping into a pattern, IsMatch tests the path without the query, and RunAsync binds
 * each parameter from path or query before the call. RunAsync doesn't check the match itself, so
 * it is meant for links that IsMatch has accepted.
 */
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Framework.Utility;

namespace Kelm.Core.Utils;

/// <summary>One way that inner links can go.</summary>
sealed partial class InnerLinkResolver
{
    readonly Regex _matchPattern;
    readonly MethodInfo _methodInfo;

    public InnerLinkResolver(MethodInfo method, RequestMappingAttribute mapping)
    {
        // So /MoveTo/Event/{eventId} takes /MoveTo/Event/12 and gives eventId the value 12, but
        // fits neither an empty part nor a further slash. The rest of the mapping goes into the
        // pattern unescaped.
        _matchPattern = new($"^{Variable().Replace(mapping.Mapping, "(?<$1>[^/]+)")}$", RegexOptions.CultureInvariant);
        _methodInfo = method;
        Priority = mapping.Priority;
    }

    public int Priority { get; }

    public bool IsMatch(string link) => _matchPattern.IsMatch(link.Split('?', 2)[0]);

    /// <summary>False when the method says that it could not follow the link.</summary>
    public async Task<bool> RunAsync(string link)
    {
        var (path, query) = WebUtility.ParseQueryString(link);
        var variables = _matchPattern.Match(path).Groups;
        var arguments = Array.ConvertAll(_methodInfo.GetParameters(), x => Bind(x, variables, query));
        // Without this flag reflection would wrap the method's exceptions, and InnerLinkManager
        // could no longer tell a refused screen or a cancellation by its type.
        var result = _methodInfo.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        // Tested before the plain Task, since a Task<bool> is one too and its verdict would be
        // lost.
        if (result is Task<bool> verdict) return await verdict;
        if (result is Task task) await task;
        return true;
    }

    static object? Bind(ParameterInfo parameter, GroupCollection variables, Dictionary<string, string>? query)
    {
        if (parameter.ParameterType.IsAssignableTo(typeof(IEnumerable<KeyValuePair<string, string>>))) return query;
        string? text = null;
        if (parameter.GetCustomAttribute<PathVariableAttribute>() is { } variable) text = variables[variable.Name ?? parameter.Name!].Value;
        else if (parameter.GetCustomAttribute<RequestParamAttribute>() is { } wanted
            && query?.TryGetValue(wanted.Name ?? parameter.Name!, out text) != true && wanted.IsRequired)
            throw new ArgumentException($"InnerLinkResolver:Required parameter [{parameter.Name}] is not found.");
        // An optional value that is missing arrives here as null and becomes 0, false or an empty
        // string; the parameter's own default value isn't used.
        return Convert(text, parameter.ParameterType);
    }

    static object Convert(string? text, Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.String => text ?? "",
        TypeCode.Boolean => string.Equals(text, "true", StringComparison.OrdinalIgnoreCase),
        TypeCode.Int32 => int.Parse(text ?? "0", CultureInfo.InvariantCulture),
        TypeCode.Int64 => long.Parse(text ?? "0", CultureInfo.InvariantCulture),
        TypeCode.UInt32 => uint.Parse(text ?? "0", CultureInfo.InvariantCulture),
        TypeCode.UInt64 => ulong.Parse(text ?? "0", CultureInfo.InvariantCulture),
        _ => throw new NotSupportedException($"InnerLinkResolver:{type.Name} is not supported."),
    };

    [GeneratedRegex("{([^/]+)}")]
    private static partial Regex Variable();
}
