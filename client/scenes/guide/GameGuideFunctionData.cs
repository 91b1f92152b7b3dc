/*
 * Turns a call written as text in a guide into a real one by reflection. Invoke has GetObject find
 * a component or object on the screen, follows Variables from it to the receiver, and lets
 * FindMethod pick the method by its name and number of arguments. Convert then turns each text
 * into the type of its parameter.
 */
using System.Globalization;
using System.Reflection;

namespace Kelm.GameGuide;

/// <summary>Calls a method of something on the screen. Nobody waits for it.</summary>
public sealed record GameGuideFunctionData
{
    /// <summary>A component, or <see cref="SceneObject"/>.</summary>
    public string? Type { get; init; }
    public string? ObjectName { get; init; }

    /// <summary>The way from there to whose method it is.</summary>
    public List<string> Variables { get; init; } = [];
    public string? Method { get; init; }
    public List<string> Args { get; init; } = [];

    public EngineObject? GetObject()
    {
        var named = string.IsNullOrEmpty(ObjectName) ? null : Scenes.FindObject(ObjectName);
        if (Type == nameof(SceneObject)) return named ?? Scenes.GetComponents<Transform>().FirstOrDefault()?.Object;
        var type = ClassNames.FindComponent(Type!);
        // The named object is searched first; if it is missing or has no such component, the first
        // one of that type in the scenes is taken.
        return named?.GetComponentsBelow<Component>().FirstOrDefault(type.IsInstanceOfType)
            ?? Scenes.GetComponents<Component>().FirstOrDefault(type.IsInstanceOfType);
    }

    public void Invoke()
    {
        if (ReflectionUtility.GetValue(GetObject(), Variables) is not { } receiver || FindMethod(receiver.GetType()) is not { } method) return;
        // FindMethod has matched the counts, so Zip, which stops at the shorter list, drops
        // nothing.
        var args = method.GetParameters().Zip(Args, static (parameter, text) => Convert(text, parameter.ParameterType)).ToArray();
        (method.Invoke(receiver, args) as Task)?.Forget();
    }

    internal MethodInfo? FindMethod(Type receiver) => System.Array.Find(
        receiver.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic),
        method => method.Name == Method && method.GetParameters().Length == Args.Count);

    /// <summary>
    /// A number that can't be read becomes 0, and a type not listed here gives null.
    /// </summary>
    static object? Convert(string text, Type type)
    {
        if (type == typeof(string)) return text;
        if (type == typeof(int)) return int.TryParse(text, out var value) ? value : 0;
        if (type == typeof(uint)) return uint.TryParse(text, out var value) ? value : 0u;
        if (type == typeof(long)) return long.TryParse(text, out var value) ? value : 0L;
        if (type == typeof(ulong)) return ulong.TryParse(text, out var value) ? value : 0UL;
        // The culture is fixed, so "1.5" is one and a half whatever the device's language.
        if (type == typeof(float)) return float.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0f;
        if (type == typeof(double)) return double.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0d;
        return type == typeof(bool) ? text.Equals("true", StringComparison.OrdinalIgnoreCase) : null;
    }
}
