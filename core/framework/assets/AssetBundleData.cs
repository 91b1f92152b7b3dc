#nullable disable

namespace Vintrel.AssetManagement;

/// <summary>One package in the list of asset packages.</summary>
[MessagePackObject]
public sealed class AssetBundleData
{
    [Key(0)] public string[] Assets { get; set; }
    /// <summary>The packages that this one needs.</summary>
    [Key(1)] public string[] Dependencies { get; set; }
}
