/*
 * Plays a film file on its own canvas layer and reports a tap beside it through OnBack. Initialize
 * may be called again for another film: it stops the last one and replaces the tap subscription.
 */
using Kelm.Core.AssetLoader;
using Kelm.Presentation;
using Kelm.UIParts.Button;
using Kelm.UseCase.GameOption;

namespace Kelm.Scene.ProductMovie;

/// <summary>A tap on the film pauses it, one beside it leaves.</summary>
public sealed class ProductMovieSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly ButtonView _outSide = null!;
    readonly VideoPlayer _videoPlayer = null!;
    readonly ButtonView _videPlayerButtonView = null!;
    readonly CompositeDisposable _disposable = [];

    public Observable<Unit> OnBack => _outSide.OnClick();

    public void Initialize(LocalFilePath videoFilePath)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.ProductMovie);
        _videoPlayer.Stop();
        // The film follows the music's volume and mute. They are read once, so a later change of
        // the settings doesn't reach a running film.
        var options = GameOptionUseCaseFactory.Create().SoundSettings;
        (_videoPlayer.Source, _videoPlayer.Volume) = (videoFilePath.Path, options.BgmMute.Value ? 0 : options.BgmVolume.Value);
        _videoPlayer.Play();
        // Without this a second Initialize would leave two handlers, and one tap would pause the
        // film and resume it at once.
        _disposable.Clear();
        _videPlayerButtonView.OnClick().Subscribe(_ =>
        {
            if (_videoPlayer.IsPlaying) _videoPlayer.Pause();
            else _videoPlayer.Play();
        }).AddTo(_disposable);
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}
