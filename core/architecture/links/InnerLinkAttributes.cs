namespace Kelm.Core.Utils;

/// <summary>Marks a public class whose methods are the ends of inner links.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class InnerLinkControllerAttribute : Attribute;

/// <summary>
/// The path that leads to a public static method, as <c>/MoveTo/Event/{eventId}</c>. Of several that fit, the one with the
/// highest priority is taken.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RequestMappingAttribute(string mapping, int priority = 0) : Attribute
{
    public string Mapping => mapping;
    public int Priority => priority;
}

/// <summary>The argument is a part of the path, by default the one of the same name.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class PathVariableAttribute(string? name = null) : Attribute
{
    public string? Name => name;
}

/// <summary>The argument comes from the query, by default from the value of the same name.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class RequestParamAttribute(string? name = null, bool isRequired = true) : Attribute
{
    public string? Name => name;
    public bool IsRequired => isRequired;
}
