namespace Kelm.UseCase;

/// <summary>Holds the one repository of each interface, made when it is first asked for.</summary>
public static class RepositoryCache
{
    static readonly Dictionary<Type, object> s_cache = [];

    internal static object? GetInstance(Type repositoryType)
    {
        if (s_cache.TryGetValue(repositoryType, out var cached)) return cached;
        if (RepositoryBinder.Find(repositoryType) is not { } type)
        {
            Log.Error($"リポジトリがBindされていません：{repositoryType.Name}");
            return null;
        }
        return s_cache[repositoryType] = Activator.CreateInstance(type, nonPublic: true)!;
    }

    public static void Clear() => s_cache.Clear();
}
