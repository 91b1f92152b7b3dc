/*
 * Runs the news screen with its banners, its tabbed list of information and the unread counts on
 * the tabs. UpdateView can be called again: it drops the earlier subscriptions and connects the
 * new view model. A change of tab and the choice of an item both lead to Refresh, which fills the
 * list and counts again.
 */
using Framework.View.UIParts.Banner;
using Kelm.Presentation;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UseCase.MenuBanner;
using Vintrel.List;

namespace Kelm.Scene.News;

public sealed class NewsSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly InformationListView _informationListView = null!;
    readonly BannerListView _bannerListView = null!;
    readonly TabButtonListView _tab = null!;
    readonly ButtonView _backButton = null!;
    CompositeDisposable _disposable = [];
    bool _hasLists;

    public Task OnBackAsync(CancellationToken ct) => _backButton.OnClickAsync(SE.Cancel, ct);

    public void UpdateView(InformationViewModel viewModel)
    {
        _disposable.Dispose();
        // A disposed CompositeDisposable disposes at once whatever is added to it, so each call
        // needs a new one.
        _disposable = [];
        _canvasHolder.UpdateOrder(CanvasSortOrder.News);
        if (!_hasLists) _bannerListView.Initialize(Unit.Default);
        if (!_hasLists) _informationListView.Initialize(new());
        _hasLists = true;
        _bannerListView.SetList([.. MenuBannerUseCaseFactory.Create().GetList(BannerPosition.News)]);
        _informationListView.Share(viewModel);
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
        // The tab index is cast to the category, so the tabs must stand in the order of the enum's
        // values.
        _informationListView.SetList(viewModel.GetInformation((InformationCategory)_tab.TabIndex.Value));
        // Each tab counts the items whose key is not in ReadKeys: five items with two read give 3.
        foreach (var category in Enum.GetValues<InformationCategory>())
            _tab.SetBadge((int)category, viewModel.GetInformation(category).Count(static item => !InformationSaveData.Instance.ReadKeys.Contains(item.InformationKey)));
    }
}
