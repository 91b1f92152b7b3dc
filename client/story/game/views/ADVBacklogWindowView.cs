using Vintrel.ADV;

namespace Kelm.ADV;

public sealed class ADVBacklogWindowView : Component, IADVObjectInitializer
{
    public Task InitializeAsync(ADVProvider provider) => throw new NotImplementedException();
    public Task WaitForClose(CancellationToken token) => throw new NotImplementedException();
}
