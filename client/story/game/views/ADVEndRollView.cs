using Vintrel.ADV;

namespace Kelm.ADV;

public sealed class ADVEndRollManager : Component, IADVObject
{
    public Task<ADVEndRollView> CreateAsync(uint endRollId) => throw new NotImplementedException();
    public Task<ADVOverlaySkipView> CreateSkipButtonAsync() => throw new NotImplementedException();
}

public sealed class ADVEndRollView : Component
{
    public Observable<(string Names, float FadeTime)> OnRaisePlayBGM => throw new NotImplementedException();
    public bool IsShowSkipButton => throw new NotImplementedException();
    public Task PlayAsync(TaskCompletionSource? skip) => throw new NotImplementedException();
}
