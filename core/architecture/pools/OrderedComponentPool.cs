using System.Diagnostics.CodeAnalysis;

namespace Kelm.Core.Utility;

/// <summary>
/// Clones of a template, beside it unless a container is named. They are switched on when handed out and off when taken
/// back, unless the caller does something else then.
/// </summary>
public class OrderedComponentPool<T>(
    T baseObject, Transform? container = null, Action<T>? onInstantiate = null, Action<T>? onGet = null, Action<T>? onReturn = null)
    : OrderedPool<T>(
        () =>
        {
            container = container.OrNull() ?? baseObject.Transform.Parent;
            var clone = baseObject.Clone(container);
            onInstantiate?.Invoke(clone);
            return clone;
        },
        onGet ?? (static x => x.Object.IsOn = true),
        onReturn ?? (static x => x.Object.IsOn = false))
    where T : Component;

public static class OrderedComponentPoolExtensions
{
    /// <summary>Takes back all clones of a template, to hand them out anew. The template itself is not seen. Its pool is made at first use.</summary>
    public static void ReturnClones<T>(this T template, [NotNull] ref OrderedComponentPool<T>? pool, Transform? container = null) where T : Component
    {
        template.Object.IsOn = false;
        pool ??= new(template, container);
        pool.ReturnAll();
    }
}
