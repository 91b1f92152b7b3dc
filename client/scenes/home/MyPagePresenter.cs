/*
 * Runs the home screen. OnLoadAsync gets the server's answer through MyPagePresenterLogic, fills
 * the views, badges and buttons from it and queues what is to happen once the screen is open.
 * OnOpenFinishedAsync comes later and lets the King speak; until then _isOpened holds his idle
 * voice back. _loadModel remembers the module that is open, so that a return to this screen can
 * open it again. On a new day the screen is loaded anew.
 */
using Kelm.Popup.PresentBox;
using Kelm.Presentation;
using Kelm.Scene.Appeal;
using Kelm.Scene.CardFocus;
using Kelm.Scene.Event;
using Kelm.Scene.FriendInvitation;
using Kelm.Scene.GachaAppeal;
using Kelm.Scene.ItemShop;
using Kelm.Scene.LoginBonus;
using Kelm.Scene.Mission;
using Kelm.Scene.MissionPass;
using Kelm.Scene.News;
using Kelm.Scene.PanelMission;
using Kelm.Scene.SelectCharacter;
using Kelm.Scene.Shop;
using Kelm.UIParts.Button;
using Kelm.UseCase.UserData;
using Vintrel.Input;

namespace Kelm.Scene.MyPage;

/// <summary>The home screen, where every way through the game begins and ends.</summary>
public sealed class MyPagePresenter : OutGameScenePresenterBase<MyPagePresenter, MyPageSceneLoadModel>, IGlobalUIHolder
{
    readonly MenuBannerCarouselView _bannerView = null!;
    readonly MyPageEventBannerView _eventBannerView = null!;
    readonly GlobalPlayerStatusView _currencyInfoView = null!;
    readonly MyPageBackgroundView _backgroundView = null!;
    readonly MyPageSubMenuButtonView _notificationButtonView = null!;
    readonly MyPageSubMenuButtonView _itemShopButtonView = null!;
    readonly MyPageSubMenuButtonView _shopButtonView = null!;
    readonly MyPageSubMenuButtonView _presentButtonView = null!;
    readonly MyPageSubMenuButtonView _missionButtonView = null!;
    readonly MyPageMissionPassView _missionPassView = null!;
    readonly MyPagePanelMissionView _panelMissionView = null!;
    readonly MyPageFriendInvitationView _friendInvitationView = null!;
    readonly MyPageCardMessageView _cardMessageView = null!;
    readonly ButtonView _fullScreenButtonView = null!;
    readonly ButtonView _changeCardButtonView = null!;
    /// <summary>
    /// Its Enabled state is watched frame by frame: while it is off, the King does not speak up by
    /// himself.
    /// </summary>
    readonly Canvas _myPageCanvas = null!;
    /// <summary>
    /// Set by OnLoadAsync. The badges, the buttons and the queued tasks read it, so none of them
    /// can be set up earlier.
    /// </summary>
    MyPagePresenterLogic _logic = null!;
    MyPageSceneLoadModel _loadModel = null!;
    /// <summary>
    /// Set at the end of OnOpenFinishedAsync. Both the canvas watch and the reload on a new day
    /// wait for it.
    /// </summary>
    bool _isOpened;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableGlobalMenu(withHome: false);
        setting.EnableFooterMenu();
    }

    public override async Task OnOpenFinishedAsync()
    {
        // A cancellation is swallowed only when no load is running. During a load it travels on to
        // the caller, and the greeting below is left out.
        try
        {
            await base.OnOpenFinishedAsync();
            if (this && _logic is { OpenFinishedTaskModel: not null, FriendInvitationBannerViewModel: { } invitation, IsQuietVisit: true })
                await FriendInvitationPresenter.ShowNoticePopupAsync(invitation.CampaignId);
        }
        catch (OperationCanceledException) when (!PresenterLoader.IsLoading.Value) { } // a refused call: the King greets the player all the same
        // The screen can be destroyed during the awaits above. Under a play guide there is no task
        // model, and the King stays silent so as not to interrupt it.
        if (!this || _logic.OpenFinishedTaskModel == null) return;
        _isOpened = true;
        // The canvas watch drops what happens before _isOpened and does not repeat an unchanged
        // state, so the present one must be handed over here.
        _logic.SetEnableHomeMessage(_myPageCanvas.Enabled);
        _cardMessageView.SetSubscribe();
    }

    /// <summary>The new day greets the player as if he came: with its bonus, its banner and its news.</summary>
    protected override Task OnNewDayAsync()
    {
        // Not awaited, because the reload may have to wait for as long as the player stays on
        // another screen.
        ReloadAsync().Forget();
        return Task.CompletedTask;

        async Task ReloadAsync()
        {
            // A visit led by a play guide does not set _isOpened, so the reload then goes on
            // waiting. The token ends the wait when the screen is destroyed.
            await Wait.Until(() => _isOpened, DestroyToken);
            await OpenScreens.WaitUntilOnTopAsync(this, DestroyToken);
            // Must be set before the load: the constructor of the new logic reads it for the
            // greeting and puts it back to Default.
            MyPagePresenterLogic.FirstMessageShowType = HomeMessageShowType.OnLogin;
            await LoadAsync(_loadModel);
        }
    }

    protected override async Task OnLoadAsync(MyPageSceneLoadModel model)
    {
        _loadModel = model;
        PresenterLoader.ClearSceneStackToExceptLast(); // the way back from anywhere ends here
        // The canvas watch, the badges and the logic's idle voice timer share this collection, so
        // they end together with the screen.
        var disposables = new CompositeDisposable();
        disposables.RegisterTo(DestroyToken);
        _logic = await MyPagePresenterLogic.CreateAsync(disposables);
        GlobalUI.InitializeBanner();

        // Before the greeting was heard, nothing may take its place.
        Observable.EveryUpdate().Select(_ => _myPageCanvas.Enabled).DistinctUntilChanged().Where(_ => _isOpened)
            .Subscribe(_logic.SetEnableHomeMessage).AddTo(disposables);
        _bannerView.Initialize(_logic.BannerViewModels);
        _eventBannerView.Initialize(_logic.EventBannerViewModel);
        _currencyInfoView.Initialize();
        // These two load side by side; the banners below follow one after another.
        await Task.WhenAll(_backgroundView.InitializeAsync(), _cardMessageView.InitializeAsync(_logic.CharacterViewModel));
        InitializeBadges(disposables);
        InitializeButtons();
        await _missionPassView.InitializeAsync(_logic.MissionPassViewModel);
        await _panelMissionView.InitializeAsync(_logic.PanelMissionGroupIds);
        await _friendInvitationView.InitializeAsync(_logic.FriendInvitationBannerViewModel);
        // Not awaited, because the task lasts until the player closes the module, and the load
        // would hang on it. If the offer has ended meanwhile, the memory is wiped instead, so that
        // later returns do not try again.
        if (model.CurrentBackableModule is { } module && IsOnOffer(module)) ShowBackableModuleAsync(module).Forget();
        else model.CurrentBackableModule = null;
        await InitializeOpenFinishedTaskAsync();
    }

    void InitializeBadges(CompositeDisposable disposables)
    {
        var badges = _logic.BadgeModel;
        badges.CanReceivePresentCount.Subscribe(_presentButtonView.SetBadge).AddTo(disposables);
        badges.CanReceiveMissionCount.Subscribe(_missionButtonView.SetBadge).AddTo(disposables);
        // The mission pass has one badge for two counts: 2 missions and 1 present show 3. It
        // changes when either of them does.
        badges.CanReceiveMissionPassCount.CombineLatest(badges.CanReceiveMissionPassPresentCount, static (missions, presents) => missions + presents)
            .Subscribe(_missionPassView.SetBadge).AddTo(disposables);
        badges.CanReceivePanelMissionCount.Subscribe(_panelMissionView.SetBadge).AddTo(disposables);
        badges.CanReceiveShopFreeRewardCount.Subscribe(_shopButtonView.SetBadge).AddTo(disposables);
        _logic.InformationBadgeCount.Subscribe(_notificationButtonView.SetBadge).AddTo(disposables);
    }

    void InitializeButtons()
    {
        _notificationButtonView.OnClick().Subscribe(static _ => NewsPresenter.ShowModuleAsync(default));
        _fullScreenButtonView.OnClick().Subscribe(_ => OpenCardFocusAsync());
        _changeCardButtonView.OnClick().Subscribe(_ => ChangeCardAsync());
        _itemShopButtonView.OnClick().Subscribe(_ => OpenItemShopAsync());
        _shopButtonView.OnClick().Subscribe(_ => OpenShopAsync());
        _presentButtonView.OnClick().Subscribe(_ => OpenPresentBoxAsync());
        _missionButtonView.OnClick().Subscribe(_ => ShowBackableModuleAsync(MyPageBackableModule.Mission));
        _missionPassView.OnClick.Subscribe(_ => ShowBackableModuleAsync(MyPageBackableModule.MissionPass));
        _panelMissionView.OnClick.Subscribe(_ => ShowBackableModuleAsync(MyPageBackableModule.PanelMission));
        _friendInvitationView.OnClick.Subscribe(_ => ShowBackableModuleAsync(MyPageBackableModule.FriendInvitationCampaign));
    }

    /// <summary>
    /// A player without cards has no HomeCard, and the button then does nothing.
    /// </summary>
    Task OpenCardFocusAsync() => _logic.HomeCard is { } card ? CardFocusPresenter.ShowModuleAsync(new(card, CardImageMode.Default)) : Task.CompletedTask;

    /// <summary>Another King greets the player from now on, or each time whoever likes to.</summary>
    async Task ChangeCardAsync()
    {
        // Null means that nothing was chosen: the saved card and the greeting stay as they are.
        if (await SelectCharacterPresenter.ShowModuleAsync(new(SetType.Home, _logic.SavedMyPageCard)) is not { } chosen) return;
        await UserDataUpdateUseCaseFactory.Create().UpdateMyPageCardAsync(chosen.MasterId);
        // GetHomeCard reads the saved card from the user data, so it has to come after the update.
        // If none is found there, it picks one of the player's cards at random.
        _logic.HomeCard = _logic.GetHomeCard();
        _logic.CharacterViewModel.UpdateHomeCard(_logic.HomeCard, HomeMessageShowType.Default);
    }

    static Task OpenItemShopAsync() => ItemShopPresenter.ShowModuleAsync(new(ItemTradeViewType.Crown));

    static Task OpenShopAsync() => ShopPresenter.ShowModuleAsync(new(true, ShopCategoryType.Crystal));

    static Task OpenPresentBoxAsync() => PresentBoxPopup.ShowAsync(Unit.Default);

    static Task OpenMissionAsync() => MissionPresenter.ShowModuleAsync(new(Mission.View.ShowType.Daily));

    static Task OpenMissionPassAsync() => MissionPassPresenter.ShowModuleAsync(new());

    /// <summary>Whoever has received everything needs no banner any more.</summary>
    async Task OpenPanelMissionAsync()
    {
        // The first group is also the one whose picture the banner shows. An empty list does not
        // get here: the banner is off then, and IsOnOffer stops the reopening.
        if (await PanelMissionPresenter.ShowModuleAsync(_logic.PanelMissionGroupIds[0])) _panelMissionView.Object.IsOn = false;
    }

    /// <summary>
    /// The view model is there whenever this is reached: without it the banner is off, and
    /// IsOnOffer refuses to reopen the module.
    /// </summary>
    Task OpenFriendInvitationAsync() => FriendInvitationPresenter.ShowModuleAsync(_logic.FriendInvitationBannerViewModel!.CampaignId);

    /// <summary>A campaign can end while the player is elsewhere.</summary>
    bool IsOnOffer(MyPageBackableModule module) => module switch
    {
        MyPageBackableModule.PanelMission => _logic.PanelMissionGroupIds.Length > 0,
        MyPageBackableModule.FriendInvitationCampaign => _logic.FriendInvitationBannerViewModel != null,
        _ => true,
    };

    /// <summary>While it is open the model remembers it, so that the way back from a place it leads to opens it again.</summary>
    async Task ShowBackableModuleAsync(MyPageBackableModule module)
    {
        // Set before the module opens, since the player may leave for another place from inside
        // it.
        _loadModel.CurrentBackableModule = module;
        // The last arm serves FriendInvitationCampaign. A new enum value needs its own arm here,
        // and one in IsOnOffer if its offer can end.
        await (module switch
        {
            MyPageBackableModule.Mission => OpenMissionAsync(),
            MyPageBackableModule.MissionPass => OpenMissionPassAsync(),
            MyPageBackableModule.PanelMission => OpenPanelMissionAsync(),
            _ => OpenFriendInvitationAsync(),
        });
        // The player has closed the module himself, so the next return opens nothing.
        _loadModel.CurrentBackableModule = null;
    }

    /// <summary>What happens once the screen is open, in this order. New cards wait for a visit at which nothing else does.</summary>
    async Task InitializeOpenFinishedTaskAsync()
    {
        // A play guide leads the player: nothing is queued for this visit.
        if (_logic.OpenFinishedTaskModel == null) return;
        if (_logic.OpenFinishedTaskModel.LoginBonusList is { Length: > 0 } bonuses) await AddLoginBonusTaskAsync(bonuses);
        var (pictures, newCards) = (_logic.OpenFinishedTaskModel.FullScreenAppealList, _logic.OpenFinishedTaskModel.AppealProductionList);
        if (pictures.Length > 0) AddOpenFinishedTask(() => FullScreenAppealPresenter.ShowModuleAsync(pictures));
        // IsFreeVisit counts the bonus, the pictures, the news and stories forced on this screen.
        // One picture is enough to put the new cards off; pending purchases and ranking rewards
        // are not counted.
        if (newCards.Length > 0 && _logic.IsFreeVisit) AddOpenFinishedTask(() => GachaAppealPresenter.ShowListAsync(newCards));
        AddShowInformationTask();
        AddOpenFinishedTask(SendPendingPurchasesAsync);
        if (_logic.EventInfo is { } info)
            AddOpenFinishedTask(() => EventRankingRewardHelper.ShowEventRankingRewardsResultAsync(info.EventId, info.RankingInfo));
    }

    /// <summary>When it comes first, it is loaded with the screen, so that nothing of this is seen before it.</summary>
    async Task AddLoginBonusTaskAsync(Model.LoginBonus.LoginBonus[] bonuses)
    {
        // With another task queued ahead, loading waits for its turn; module is then still null
        // and is loaded inside the task.
        var module = HasOpenFinishedTask ? null : await LoginBonusPresenter.LoadModuleAsync(bonuses);
        AddOpenFinishedTask(async () =>
        {
            module ??= await LoginBonusPresenter.LoadModuleAsync(bonuses);
            // Nothing could be loaded, so there is nothing to play, close or unload.
            if (module == null) return;
            await module.PlayAsync();
            await module.CloseAsync(showAnimation: true);
            await PresenterLoader.UnloadModuleSceneAsync(module);
        });
    }

    void AddShowInformationTask()
    {
        // The logic has already saved this news as shown, so the same news does not open by itself
        // at the next visit.
        if (_logic.IsShowInformation) AddOpenFinishedTask(static () => NewsPresenter.ShowModuleAsync(default));
    }

    static async Task SendPendingPurchasesAsync()
    {
        // Input stays blocked across the await and is released on leaving, after an exception too.
        using var _ = InputBlockController.BlockWithUsing();
        await ShopHelper.Instance.SendPendingAsync();
    }
}
