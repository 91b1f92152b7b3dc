using System.Reflection;
using Kelm.Core.Utils;
using Vintrel.Extensions;

namespace Kelm.Presentation;

/// <summary>Opens any screen or module by the name of its scene, with whatever it can be opened with by default.</summary>
[InnerLinkController]
public static class InnerLinkDefinesToSceneFallback
{
    static readonly Dictionary<string, Func<Task<bool>>> s_openers = [];

    /// <summary>Links to the same name share what the screen is opened with.</summary>
    [RequestMapping("/MoveTo/{sceneName}", priority: -99)]
    public static Task<bool> ExecuteAsync([PathVariable] string sceneName)
    {
        if (!s_openers.TryGetValue(sceneName, out var open)) s_openers[sceneName] = open = CreateOpener(sceneName);
        return open();
    }

    /// <summary>For the buttons of header, footer and menu.</summary>
    public static Task<bool> OpenAsync(string sceneName) => CreateOpener(sceneName)();

    static Func<Task<bool>> CreateOpener(string sceneName)
    {
        for (var type = FindPresenter(sceneName); type != null; type = type.BaseType)
        {
            if (!type.IsGenericType) continue;
            var kind = type.GetGenericTypeDefinition();
            if (kind == typeof(ScenePresenterBase<,>))
                return Opener(type.GetMethod(nameof(ScenePresenterBase<,>.LoadAsync))!, CreateInstance(type.GenericTypeArguments[1]));
            if (kind == typeof(PopupModulePresenterBase<,,>))
                return Opener(type.GetMethod(nameof(PopupModulePresenterBase<,,>.ShowModuleAsync))!,
                    CreateInstance(type.GenericTypeArguments[1]), default(PopupModuleOptions));
        }
        Debug.LogError($"There is no screen named {sceneName}.");
        return static () => Task.FromResult(false);
    }

    static Func<Task<bool>> Opener(MethodInfo open, params object?[] arguments) => async () =>
    {
        await (Task)open.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null)!;
        return true;
    };

    static Type? FindPresenter(string sceneName) => typeof(InnerLinkDefinesToSceneFallback).Assembly.WithDependents()
        .SelectMany(static x => x.GetTypes())
        .FirstOrDefault(x => x.Name == $"{sceneName}Presenter" && !x.IsAbstract && x.IsAssignableTo(typeof(IPresenter)));

    /// <summary>Without a plain constructor the shortest one is taken, with defaults for what it wants.</summary>
    static object? CreateInstance(Type type, params IReadOnlyList<Type> within)
    {
        if (within.Contains(type)) return null; // made from another one of its kind
        if (type.IsValueType || type.GetConstructor(Type.EmptyTypes) != null) return Activator.CreateInstance(type);
        var constructor = type.GetConstructors().MinBy(static x => x.GetParameters().Length)
            ?? throw new MissingMethodException($"{type.Name} has no constructor.");
        return constructor.Invoke(
            Array.ConvertAll(constructor.GetParameters(), x => x.HasDefaultValue ? x.DefaultValue : CreateInstance(x.ParameterType, [type, .. within])));
    }
}
