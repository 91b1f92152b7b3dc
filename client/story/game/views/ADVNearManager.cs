using Vintrel.ADV;

namespace Kelm.ADV;

public sealed class ADVNearManager : Component, IADVObject
{
    public string GetAtlasSuffix(string? nearName) => throw new NotImplementedException();
    public Task NearAsync(ADVCharacterViewBase targetObj, string? nearName, float duration, CancellationToken cancellationToken) => throw new NotImplementedException();
}
