using Vintrel.ADV;

namespace Kelm.ADV;

public sealed class ADVRootView : ADVRootViewBase, IADVObjectInitializer
{
    public Task InitializeAsync(ADVProvider provider) => Task.CompletedTask;
    public Task HideAsync() => throw new NotImplementedException();
    public Task ShowAsync() => throw new NotImplementedException();
    public IDisposable HideWithUsing() => throw new NotImplementedException();
}
