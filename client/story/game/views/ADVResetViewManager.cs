using Vintrel.ADV;

namespace Kelm.ADV;

public sealed class ADVResetViewManager : Component, IADVObject
{
    public Task ViewResetAsync(ADVProvider provider, string? backgroundName, string? backgroundColor, string? effectColor, float duration, CancellationToken token) =>
        throw new NotImplementedException();
}
