#nullable disable
using Kelm.Core.AssetLoader;

/// <summary>Points or tokens that an event counts.</summary>
[Master]
public sealed partial class EventResourceMaster(uint Id, string Name, ulong MaxNum, string Description, string ResourceName, uint EventId)
{
    public AssetPath<Sprite> SpriteAssetPath => new(ResourceName);
}
