using Kelm.Common.Sound;
using Kelm.Core.AssetLoader;
using Kelm.Core.Downloader;
using Kelm.Core.Sound;
using Kelm.Presentation;

namespace Kelm.Scene.Boot;

/// <summary>Empties the caches when a screen begins to load, and lets go of what nobody uses when it is there.</summary>
public static class MemoryCleanupController
{
    public static void Initialize()
    {
        PresenterLoader.OnLoadStartTasks.Add(static _ => ClearCacheOnLoadStartAsync());
        PresenterLoader.OnLoadEndTasks.Add(static _ => ClearCacheOnLoadEndAsync());
        PresenterLoader.OnUnloadModuleTasks.Add(static _ => Resources.ReleaseUnusedAsync());
    }

    static Task ClearCacheOnLoadStartAsync()
    {
        SoundHelper.ClearAudioClipCache();
        DefaultAssetLoader.Instance?.ClearCache();
        ExtraAssetDownloader.Instance?.ClearCache();
        AssetBundleDownloader.Instance?.IncGeneration();
        return Task.CompletedTask;
    }

    static async Task ClearCacheOnLoadEndAsync()
    {
        // The music plays on: asked for again, its package counts as used.
        if (SoundManager.Instance?.BGMPlayer is { CurrentAudioName: { Length: > 0 } name } player) await player.AudioPlayer.PreloadAsync(name);
        if (AssetBundleDownloader.Instance is { } packages) await packages.ClearCacheAsync();
        await Resources.ReleaseUnusedAsync();
    }
}
