using Vintrel.ADV;

namespace Kelm.ADV;

public sealed class ADVButtonManager : Component, IADVObjectInitializer
{
    public Task InitializeAsync(ADVProvider provider) => throw new NotImplementedException();
    public void ToggleButtonView(bool isActive) => throw new NotImplementedException();
}
