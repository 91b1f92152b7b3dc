using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>A choice beside which the player's figure makes a face.</summary>
[ADVCommand("@Selection", isOverride: true)]
public sealed class ADVCommandSelectionWithFaceName : ADVCommandSelection
{
    [ADVCommandParam("表情")] public string FaceName = "";
}
