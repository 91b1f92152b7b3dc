using Kelm.Common.Sound;
using Kelm.Core.AssetLoader;
using Kelm.Presentation;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.Scene.ProductMovie;

/// <summary>Plays the film of a card over everything. The music waits until it is over.</summary>
public sealed class ProductMoviePresenter : PopupModulePresenterBase<ProductMoviePresenter, (CardMaster Card, CardImageMode Mode), Unit>
{
    readonly ProductMovieSceneView _view = null!;
    LocalFilePath? _videoFilePath;

    protected override async Task ReadyAsync((CardMaster Card, CardImageMode Mode) input)
    {
        _videoFilePath = await CommonAssetLoader.LoadAsync<LocalFilePath>(AssetPathCard.GetProductMoviePath(input.Card, input.Mode));
        if (_videoFilePath == null) return;
        Object.IsOn = true; // a film plays only where it can be seen
        _view.Initialize(_videoFilePath);
    }

    /// <summary>Without a film the module closes at once.</summary>
    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        if (_videoFilePath == null) return default;
        var player = SoundManager.Instance?.BGMPlayer;
        var (music, time) = (player?.CurrentAudioName, player?.Playback.Value.Time ?? 0);
        player?.Stop();
        await _view.OnBack.FirstAsync(ct);
        player?.PlayWithSettings(music, new() { IsLoop = true, StartTime = time });
        return default;
    }
}
