namespace Vintrel.ADV;

/// <summary>The view around a whole story. A derived one can do something before and after.</summary>
public abstract class ADVRootViewBase : Component
{
    public virtual Task WrapInitializeAsync(Func<Task> initializeAsync) => initializeAsync();
    public virtual Task WrapDestroyAsync(Func<Task> destroyAsync) => destroyAsync();
}
