namespace Engine;

/// <summary>The scenes that are loaded, in the order in which their loads began.</summary>
public static class Scenes
{
    static readonly List<GameScene> s_all = [];
    static GameScene? s_active;

    /// <summary>Gives the top objects of a scene, not yet in any scene; fails when there is no such scene.</summary>
    internal static Func<string, IReadOnlyList<SceneObject>> Source { get; set; } = SceneFiles.Scene;

    /// <summary>Holds the objects that stay over all loads.</summary>
    internal static GameScene Persistent { get; private set; } = new("Persistent") { IsLoaded = true };

    public static IReadOnlyList<GameScene> All => s_all;

    /// <summary>Where new top objects go.</summary>
    public static GameScene Active
    {
        get => s_active is { IsValid: true } ? s_active : s_active = s_all.FirstOrDefault() ?? Create("Empty");
        set => s_active = value;
    }

    public static GameScene? Find(string name) => s_all.FindLast(s => s.Name == name);

    /// <summary>The active object of this name or path, the newest scene first. A path may leave out levels.</summary>
    public static SceneObject? FindObject(string path) => s_all.AsEnumerable().Reverse().Append(Persistent).SelectMany(static s => s.Roots)
        .Select(root => ObjectPath.FindBelow(root, path, static o => o.IsActive, withTop: true).FirstOrDefault()).FirstOrDefault(static found => found != null);

    /// <summary>Every component of a class, base class or interface on active objects of all scenes.</summary>
    public static IEnumerable<T> GetComponents<T>() where T : class =>
        s_all.Append(Persistent).SelectMany(static s => s.Roots).ToArray().SelectMany(static r => r.GetComponentsBelow<T>());

    /// <summary>An empty scene.</summary>
    public static GameScene Create(string name)
    {
        var scene = new GameScene(name) { IsLoaded = true };
        s_all.Add(scene);
        return scene;
    }

    /// <summary>
    /// Loads a scene beside the others, or alone. The scene stands in the list at once; its objects are there after the
    /// wait, when "created" and "enabled" have run and "start" has not.
    /// </summary>
    public static async Task<GameScene> LoadAsync(string name, bool alone = false)
    {
        var scene = new GameScene(name);
        s_all.Add(scene);
        var parts = SceneFiles.LoadPartsAsync(name);
        await Wait.NextFrame();
        await parts;
        if (!scene.IsValid) throw new OperationCanceledException($"The load of \"{name}\" was overtaken by another scene.");
        try
        {
            var roots = Source(name);
            if (alone) RemoveAllBut(scene);
            if (alone || s_active is not { IsValid: true }) s_active = scene;
            foreach (var root in roots) scene.Add(root);
            scene.IsLoaded = true;
            return scene;
        }
        catch
        {
            Remove(scene);
            throw;
        }
    }

    /// <summary>Destroys the scene a frame later.</summary>
    public static async Task UnloadAsync(GameScene scene)
    {
        await Wait.NextFrame();
        if (scene.IsValid) Remove(scene);
    }

    static void RemoveAllBut(GameScene kept)
    {
        foreach (var other in s_all.ToArray())
            if (other != kept) Remove(other);
    }

    static void Remove(GameScene scene)
    {
        s_all.Remove(scene);
        scene.Clear();
    }

    internal static void Reset()
    {
        foreach (var scene in s_all.ToArray()) Remove(scene);
        Persistent.Clear();
        Persistent = new("Persistent") { IsLoaded = true };
        s_active = null;
        Source = SceneFiles.Scene;
    }
}
