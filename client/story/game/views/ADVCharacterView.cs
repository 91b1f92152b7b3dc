using Vintrel.ADV;

namespace Kelm.ADV;

public abstract class ADVCharacterViewBase : ADVViewObjectBase
{
    public string? CharacterName { get; set; }
    public float ViewSpeed { get; set; }

    public abstract Task InitializeAsync(ADVCharacterParam characterParam);
    public void SetSpeakerBrightness(IReadOnlyCollection<string>? characterNames) => throw new NotImplementedException();
}

public sealed class ADVCharacterView : ADVCharacterViewBase
{
    readonly ADVCharacterViewImage _viewImage = null!;

    public ADVCharacterViewImage ViewImage => _viewImage;

    public override Task InitializeAsync(ADVCharacterParam characterParam) => throw new NotImplementedException();
}
