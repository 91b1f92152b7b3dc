namespace Kelm.ADV;

public sealed class ADVOverlaySkipView : Component
{
    public Observable<Unit> OnClickScreen => throw new NotImplementedException();
    public Observable<Unit> OnClickSkip => throw new NotImplementedException();
    public bool SkipButtonActive { get; set; }

    public static Task<ADVOverlaySkipView> CreateAsync(Transform parent) => throw new NotImplementedException();
}
