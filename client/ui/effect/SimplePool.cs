namespace Kelm.Core.Effect;

public static class SimplePool
{
    /// <summary>Instances come switched off, so that they can be placed before they are seen.</summary>
    public sealed class Pool<T>(T prefab, Transform instanceRoot) : ComponentPool<T>(prefab, instanceRoot) where T : Component
    {
        protected override void OnRent(T instance) => instance.Object.IsOn = false;
    }
}
