namespace Kelm.UseCase;

/// <summary>Marks a field of a use case that is to receive the shared repository of its type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RepositoryAttribute : Attribute;

/// <summary>Says which class stands behind a repository interface.</summary>
public static class RepositoryBinder
{
    static readonly Dictionary<Type, Type> s_typeMap = [];

    public static void Bind<TInterface, TImplement>() where TImplement : class, TInterface
    {
        if (s_typeMap.TryGetValue(typeof(TInterface), out var bound))
            throw new InvalidOperationException(
                $"RepositoryのBindが重複しています。{typeof(TInterface).Name}:{bound.Name}:{typeof(TImplement).Name}");
        s_typeMap.Add(typeof(TInterface), typeof(TImplement));
    }

    /// <summary>Forgets all repositories with what they hold. Use cases made from now on get new, empty ones.</summary>
    public static void Reset() => RepositoryCache.Clear();

    /// <summary>For tests, which bind again and again.</summary>
    internal static void UnbindAll()
    {
        s_typeMap.Clear();
        Reset();
    }

    internal static Type? Find(Type repositoryType) => s_typeMap.GetValueOrDefault(repositoryType);
}
