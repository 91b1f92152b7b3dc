/*
 * Runs a batch download behind a carousel of Kings. ReadyAsync fills the carousel, starts the
 * timer that turns its pages and stores the downloader last; WaitForResult awaits the download
 * through that field and then tells the player that it is complete. Meanwhile OnUpdate copies the
 * progress into the gauge and the label. WaitForResult relies on ReadyAsync having stored the
 * downloader, whereas OnUpdate copes without one.
 */
using Kelm.Core;
using Kelm.Core.Downloader;
using Kelm.Presentation;
using Kelm.UIParts.Gauge;
using Kelm.UIParts.Popup;
using Vintrel.Extensions;
using Vintrel.Input;

namespace Kelm.Scene.BatchDownload;

/// <summary>Introduces the Kings while a large download runs.</summary>
public sealed class BatchDownloadPresenter : PopupModulePresenterBase<BatchDownloadPresenter, BatchDownloader, Unit>
{
    const float MoveInterval = 5;

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly GaugeViewBase _gauge = null!;
    readonly RichLabel _progressText = null!;
    readonly BatchDownloadCarouselView _carousel = null!;
    BatchDownloader? _downloader;

    /// <summary>Turns the page some seconds after it was last turned, by whomever.</summary>
    IDisposable? _disposable;

    protected override CanvasSortOrder BottomCanvasSortOrder => _canvasHolder.CanvasSortOrder.Value;

    protected override async Task ReadyAsync(BatchDownloader model)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.BatchDownload);
        _gauge.Initialize(1);
        var kings = await BatchDownloadCarouselItemViewModel.CreateListAsync();
        _carousel.Initialize();
        _carousel.UpdateData(Shuffle(kings), immediate: false);
        _disposable?.Dispose();
        // Each selection starts a new interval and Switch drops the one before. A page turned by
        // hand at second 4 thus stays until second 9, instead of being turned away at second 5.
        _disposable = _carousel.SelectedData.Select(static _ => Observable.Interval(TimeSpan.FromSeconds(MoveInterval))).Switch()
            .Subscribe(_ => _carousel.SelectNextCell());
        _disposable.RegisterTo(DestroyToken);
        _downloader = model;
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        // These three last for the download alone: they end before the notice is shown, also when
        // the download throws.
        using (ScreenSleepTimeoutController.SetNeverSleepWithUsing())
        using (InputBlockController.TempReleaseWithUsing())
        using (LoadingView.HideWithUsing())
            await _downloader!.DownloadAsync(cancellationToken: ct);
        await CommonPopup.ShowNoticeAsync(BatchDownloadStrings.CompleteText, BatchDownloadStrings.CompleteTitle);
        return Unit.Default;
    }

    protected override void OnUpdate()
    {
        // Stays 0 until ReadyAsync has stored the downloader. The label shows the fraction as a
        // percentage: 0.25 gives 25.
        var progress = _downloader?.GetProgress() ?? 0;
        _gauge.Value = progress;
        _progressText.Text = BatchDownloadStrings.ProgressValue.Format(progress * 100);
    }

    /// <summary>The first King of the table always begins.</summary>
    static BatchDownloadCarouselItemViewModel[] Shuffle(BatchDownloadCarouselItemViewModel[] viewModels)
    {
        // An empty array would make the range below throw, and a single King has nobody to change
        // places with.
        if (viewModels.Length < 2) return viewModels;
        var others = viewModels[1..];
        others.Shuffle();
        return [viewModels[0], .. others];
    }
}
