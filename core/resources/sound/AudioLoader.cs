using Kelm.Core.Downloader;
using Kelm.Core.Sound;
using Vintrel.AssetManagement;

namespace Kelm.Common.Sound;

/// <summary>Gives the clips of one kind out of the downloaded packages.</summary>
/// <param name="format">The path of a clip, with {0} for its name.</param>
public sealed class AudioLoader(string format) : IAudioLoader
{
    public static AssetBundleAssetLoader? GetLoader() => AssetBundleDownloader.Instance?.Loader;

    public Task<AudioClip?> LoadAsync(string name) => GetLoader()?.LoadAsync<AudioClip>(PathOf(name)) ?? Task.FromResult<AudioClip?>(null);

    public bool IsExist(string audioName) => GetLoader()?.IsExist(PathOf(audioName)) == true;

    string PathOf(string name) => string.Format(format, name);
}
