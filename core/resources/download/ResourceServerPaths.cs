using Vintrel.AssetManagement;

namespace Kelm.Core.Downloader;

/// <summary>Where things lie on the resource server, below its address. A build reads only the folders of its own version.</summary>
public static class ResourceServerPaths
{
    public const string FileList = "ResourceList.msgpack";
    public const string AssetPackages = AssetBundleAssetLoader.AssetBundlesDirectory + "/";
    public const string PackageList = AssetPackages + AssetBundleAssetLoader.FilesFileName;
    public const string MasterData = "Assets/MasterData/masterdata.msgpack";

    public static string AppVersion { get; } = typeof(ResourceServerPaths).Assembly.GetName().Version!.ToString(3);

    public static string AssetPackageRegion { get; } = $"v{AppVersion}/ab_{Vintrel.Helpers.OperatingSystem.Name}";
    public static string MasterDataRegion { get; } = $"v{AppVersion}/master";
    public static string ExtraAssetRegion { get; } = $"v{AppVersion}/ex";
}
