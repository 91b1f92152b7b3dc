namespace Vintrel.Helpers;

/// <summary>A component that is there whenever it is asked for, on an object of its own that stays over all scenes.</summary>
public abstract class SingletonComponent<T> : Component where T : SingletonComponent<T>, new()
{
    static T? instance;

    public static T Instance
    {
        get
        {
            if (instance) return instance;
            instance = new SceneObject(typeof(T).FullName!).AddComponent<T>();
            instance.Object.KeepForever();
            return instance;
        }
    }
}

/// <summary>Keeps its object over all scenes.</summary>
public sealed class DontDestroySetter : Component
{
    protected override void OnCreated()
    {
        Object.KeepForever();
        Destroy();
    }
}
