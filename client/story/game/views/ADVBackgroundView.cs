using Vintrel.ADV;

namespace Kelm.ADV;

public sealed class ADVBackgroundView : ADVViewObjectBase, IADVObjectInitializer
{
    public Task InitializeAsync(ADVProvider provider) => throw new NotImplementedException();
    public Task ShowImageAsync(string backgroundName, float duration, string? transitionType, CancellationToken token) => throw new NotImplementedException();
    public Task ShowColorAsync(string colorText, float duration, CancellationToken token) => throw new NotImplementedException();
}
