using Vintrel.ADV;

namespace Kelm.ADV;

public sealed class ADVMovieView : Component, IADVObject
{
    public Task PlayAsync(string path, float volume, Vector2? rectSize, CancellationToken token) => throw new NotImplementedException();
}
