/*
 * Plays one film and returns when it has faded out. PlayAsync loads the file, fades the view in
 * while the player prepares, waits for both, then lets the film run until it stops or the token is
 * cancelled; a missing file is logged and the method returns without showing anything.
 */
using Kelm.Core.AssetLoader;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Plays a film over the story. The player can't skip it.</summary>
public sealed class ADVMovieView : Component, IADVObject
{
    const float FadeDuration = 0.5f;

    readonly VideoPlayer _videoPlayer = null!;
    readonly RawImage _rawImage = null!;
    readonly CanvasGroup _canvasGroup = null!;

    /// <param name="rectSize">Without one it is as large as this view.</param>
    public async Task PlayAsync(string path, float volume, Vector2? rectSize, CancellationToken token)
    {
        if (await CommonAssetLoader.LoadAsync<LocalFilePath>(path) is not { } file)
        {
            ADVDebugLog.LogError($"動画ファイルが見つかりません：{path}");
            return;
        }
        // The picture keeps the exact size, the player gets whole numbers: 1334.5 by 750.2 becomes
        // 1334 by 750.
        var size = rectSize ?? Rect.Size;
        (_videoPlayer.Source, _videoPlayer.Volume) = (file.Path, volume);
        (_rawImage.Rect.Size, _videoPlayer.TargetSize) = (size, new(MathF.Floor(size.X), MathF.Floor(size.Y)));
        try
        {
            _rawImage.Color = Color.Clear;
            _canvasGroup.Alpha = 0;
            Object.IsOn = true;
            _videoPlayer.Prepare();
            await _canvasGroup.FadeTo(1, FadeDuration).AsTask(token);
            await Wait.Until(() => _videoPlayer.IsPrepared, token);
            _rawImage.Color = Color.White;
            _videoPlayer.Play();
            await Wait.While(() => _videoPlayer.IsPlaying, token);
            await _canvasGroup.FadeTo(0, FadeDuration).AsTask(token);
        }
        finally
        {
            // Reached on cancellation too, or the film would play on over the story.
            _videoPlayer.Stop();
            Object.IsOn = false;
        }
    }
}
