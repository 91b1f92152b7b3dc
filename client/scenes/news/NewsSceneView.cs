/*
 * Joins the news list, the banners and the tabs into one screen. UpdateView sets the lists up and
 * subscribes to the tab and to the tapped item; both lead to Refresh, which fills the list and
 * counts the badges. The view model is captured by these subscriptions, so they are dropped
 * whenever a new one arrives.
 */
using Framework.View.UIParts.Banner;
using Kelm.Presentation;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UseCase.MenuBanner;

namespace Kelm.Scene.News;

public sealed class NewsSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly InformationListView _informationListView = null!;
    readonly BannerListView _bannerListView = null!;
    readonly TabButtonListView _tab = null!;
    readonly ButtonView _backButton = null!;
    readonly CompositeDisposable _disposable = [];

    public Task OnBackAsync(CancellationToken ct) => _backButton.OnClickAsync(SE.Cancel, ct);

    public void UpdateView(InformationViewModel viewModel)
    {
        // Clear ends the old subscriptions but leaves the container usable; Dispose, used on
        // destruction, would end each later addition at once.
        _disposable.Clear();
        _canvasHolder.UpdateOrder(CanvasSortOrder.News);
        _bannerListView.Initialize(Unit.Default);
        _bannerListView.SetList([.. MenuBannerUseCaseFactory.Create().GetList(BannerPosition.News)]);
        // The list needs its context before the tab is subscribed to, since a reactive property
        // emits its current value on subscription and so calls Refresh immediately.
        _informationListView.Initialize(viewModel);
        _tab.TabIndex.Subscribe(_ => Refresh(viewModel)).AddTo(_disposable);
        viewModel.OnSelect.Subscribe(item =>
        {
            InformationViewModel.OpenWebView(item);
            Refresh(viewModel);
        }).AddTo(_disposable);
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    void Refresh(InformationViewModel viewModel)
    {
        _informationListView.SetList(viewModel.GetInformation((InformationCategory)_tab.TabIndex.Value));
        // Every tab is counted, not just the open one. Five items with three read give a badge of
        // 2.
        foreach (var category in Enum.GetValues<InformationCategory>())
            _tab.SetBadge((int)category,
                viewModel.GetInformation(category).Count(static item => !InformationSaveData.Instance.ReadKeys.Contains(item.InformationKey)));
    }
}
