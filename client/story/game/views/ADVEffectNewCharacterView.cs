namespace Kelm.ADV;

public sealed class ADVEffectNewCharacterView : Component
{
    public Task InitializeAsync(string charaName, CancellationToken cancellationToken) => throw new NotImplementedException();
}
