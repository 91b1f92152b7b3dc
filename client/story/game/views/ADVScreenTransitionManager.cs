using Vintrel.ADV;

namespace Kelm.ADV;

public sealed class ADVScreenTransitionManager : Component, IADVObject
{
    public Task<IDisposable> CaptureAsync(CancellationToken ct) => throw new NotImplementedException();
    public Task TransitionAsync(string ruleTextureName, float duration, Ease easeType, CancellationToken ct) => throw new NotImplementedException();
}
