using Vintrel.ADV;

namespace Kelm.ADV;

public sealed class ADVFocusView : ADVViewObjectBase, IADVObjectInitializer
{
    public Task InitializeAsync(ADVProvider provider) => throw new NotImplementedException();
    public Task FocusAsync(ADVViewObjectManager.PositionTarget? position, float scale, float duration, Ease easeType, CancellationToken cancellationToken) => throw new NotImplementedException();
}
