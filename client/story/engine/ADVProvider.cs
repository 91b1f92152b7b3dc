namespace Vintrel.ADV;

/// <summary>All that belongs to one running story.</summary>
public sealed class ADVProvider
{
    readonly Dictionary<Type, IADVObject> _objects = [];

    public ADVScenePlayer Player { get; } = new();
    public ADVConfig Config { get; } = new();

    /// <summary>Takes the place of another of the same class.</summary>
    public void Set(IADVObject obj) => _objects[obj.GetType()] = obj;

    public T? Get<T>() where T : class => _objects.Values.OfType<T>().SingleOrDefault();
}
