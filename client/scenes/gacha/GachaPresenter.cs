using Kelm.Common.Sound;
using Kelm.Core.Reboot;
using Kelm.Core.Sound;
using Kelm.Core.Utility;
using Kelm.Popup.GachaConfirmPopup;
using Kelm.Popup.GachaInfoPopup;
using Kelm.Popup.Review;
using Kelm.Presentation;
using Kelm.Scene.Boot;
using Kelm.Scene.CardInfo;
using Kelm.Scene.Gacha.Model;
using Kelm.Scene.Gacha.View;
using Kelm.Scene.Gacha.ViewModel;
using Kelm.Scene.GachaProduction;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Gacha;
using Kelm.UseCase.Tutorial;

namespace Kelm.Scene.Gacha;

/// <param name="selectedGachaGroupId">The group to begin with; 0 is the first one.</param>
public sealed class GachaLoadModel(uint selectedGachaGroupId) : IPresenterLoadModelStackable
{
    public GachaLoadModel() : this(0) { }

    public uint SelectedGachaGroupId { get; set; } = selectedGachaGroupId;
}

/// <summary>The ticket booth with the doors behind it, where the player draws cards.</summary>
public sealed class GachaPresenter : OutGameScenePresenterBase<GachaPresenter, GachaLoadModel>, IGlobalUIHolder
{
    readonly GachaSceneView _view = null!;
    readonly GachaResultView _resultView = null!;
    readonly GachaCurrencyInfoView _currencyInfoView = null!;

    /// <summary>Keeps header, footer and the notices of missions away as long as a result is on the screen.</summary>
    readonly SerialDisposable _resultDisposable = new();

    GachaPresenterLogic _model = null!;
    GachaDataModel? _lastExecuteGacha;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        if (!TutorialProgressUseCaseFactory.Create().IsFinished()) return; // a new player is led on when he has seen his cards
        setting.EnableBackButton();
        setting.EnableGlobalMenu(withHome: true);
        setting.EnableSelectedFooterView(SelectedFooterType.Gacha);
    }

    protected override async Task OnLoadAsync(GachaLoadModel model)
    {
        _model = await GachaPresenterLogic.CreateAsync(model.SelectedGachaGroupId);
        GlobalUI.CurrentScope.SetDefaultBackButton().RegisterTo(DestroyToken);
        await _resultView.InitializeAsync();
        var scene = _model.GachaSceneViewModel;
        if (scene.GroupList.Value.Length == 0)
        {
            AddOpenFinishedTask(LeaveEmptyBoothAsync);
            return;
        }
        await _view.InitializeAsync(scene);
        var currency = new GachaCurrencyInfoViewModel(_model.UserStatus);
        currency.RegisterTo(DestroyToken);
        scene.Selected.Subscribe(currency.UpdateItemNum).RegisterTo(DestroyToken);
        scene.Selected.Subscribe(group => model.SelectedGachaGroupId = group.GroupId).RegisterTo(DestroyToken); // the way back leads to this door
        await _currencyInfoView.InitializeAsync(currency);
        _currencyInfoView.Object.IsOn = TutorialProgressUseCaseFactory.Create().IsFinished(); // its doors would lead a new player out of the tutorial

        _view.OnSelectGacha.Subscribe(ShowConfirm).RegisterTo(DestroyToken);
        _view.OnStatusInfo.Subscribe(_ => ShowPickUpCardsAsync(scene.Selected.Value)).RegisterTo(DestroyToken);
        _view.OnGachaInfo.Subscribe(_ => GachaInfoPopup.ShowAsync(new(scene.Selected.Value))).RegisterTo(DestroyToken);
        _resultView.OK.Subscribe(_ => HideResultView()).RegisterTo(DestroyToken);
        _resultView.Retry.Subscribe(_ => ShowConfirm(_lastExecuteGacha)).RegisterTo(DestroyToken);
        if (LostDraw.Unseen is { Length: > 0 } unseen) AddOpenFinishedTask(() => ShowUnseenAsync(unseen));
    }

    /// <summary>What is offered depends on what can be paid.</summary>
    protected override Task OnReturnAsync() => _model.ReloadAsync();
    protected override Task OnNewDayAsync() => _model.ReloadAsync();

    protected override void OnDestroyed()
    {
        _resultDisposable.Dispose();
        base.OnDestroyed();
    }

    /// <summary>Free draws need no question.</summary>
    public void ShowConfirm(GachaDataModel? gacha)
    {
        if (gacha != null) ConfirmAndExecuteAsync(gacha).Forget();
    }

    /// <summary>Plays the draw, and has its result ready when that ends.</summary>
    public async Task ShowGachaProductionAsync(GachaProductionViewModel? production, GachaResultViewModel result)
    {
        _resultDisposable.Disposable = new CompositeDisposable(GlobalUI.CreateScope(new()), GlobalModules.MissionNotices.HoldBack());
        SoundManager.Instance?.BGMPlayer?.Stop();
        var isResultReady = false;
        try
        {
            if (production != null) await GachaProductionPresenter.ShowModuleAsync(production, new() { OnStartWaitAsync = ShowResultAsync });
        }
        catch (Exception e) when (e is not (OperationCanceledException or RebootApplicationException))
        {
            Debug.LogException(e, this); // the cards are the player's all the same
        }
        if (!isResultReady) await ShowResultAsync();
        LostDraw.Forget(); // only now: whoever closes the game before sees his cards when he comes back
        if (result.GachaModel is not { } gacha) return;
        await _model.OnGachaResultAsync(gacha);
        if (!gacha.IsTutorialGacha && production?.Results.Any(static card => card.CardMaster.Rarity > CardRarity.SR) == true) ReviewPopup.ShowAsync().Forget();

        Task ShowResultAsync()
        {
            isResultReady = true;
            return _resultView.SetGachaResultAsync(result);
        }
    }

    async Task ConfirmAndExecuteAsync(GachaDataModel gacha)
    {
        if (gacha.Master.CostType == CostType.Free || await GachaConfirmPopup.ShowAsync(new(gacha))) await ExecuteGachaAsync(gacha);
    }

    async Task ExecuteGachaAsync(GachaDataModel gacha)
    {
        await StorageShortagePopup.ShowAsync(0);
        if (!gacha.HasEnoughCost())
        {
            GlobalUIHelper.ShowCaution(GachaStrings.CautionLackCost.Format(gacha.GetCostTypeName()));
            return;
        }
        GachaSceneViewModel.SetAlreadyReadGachaIds(gacha.Master.GachaId);
        if (gacha.IsTutorialGacha) AttributionEventSenderHolder.SendEvent(AttributionEventType.TutorialGachaExecute, "");
        Api.Gacha.Execute.Response response;
        try { response = await GachaUseCaseFactory.Create().ExecuteGachaAsync(gacha.Master); }
        catch (OperationCanceledException)
        {
            HideResultView();
            _model.ReloadAsync().Forget();
            return;
        }
        _lastExecuteGacha = gacha;
        gacha.DecTimesLimitRest();
        gacha.UpdateGaugeCount(response.CurrentGaugeCount);
        var results = response.GachaResult.RewardResults;
        await ShowGachaProductionAsync(MakeProduction(results), new(gacha, results));
    }

    /// <summary>A draw that begins by itself would look like one that is paid. In the tutorial the guide lies over all notices, and nothing is.</summary>
    async Task ShowUnseenAsync(RewardResult[] unseen)
    {
        if (TutorialProgressUseCaseFactory.Create().IsFinished()) await CommonPopup.ShowNoticeAsync(GachaStrings.Unseen);
        await ShowGachaProductionAsync(MakeProduction(unseen), new(null, unseen));
    }

    /// <summary>None when there is nothing to show: what was paid for must reach the player all the same.</summary>
    GachaProductionViewModel? MakeProduction(RewardResult[] results)
    {
        try { return new(results, canSkip: true); }
        catch (Exception e)
        {
            Debug.LogException(e, this);
            return null;
        }
    }

    void HideResultView()
    {
        _resultDisposable.Disposable = null;
        _resultView.Hide();
        if (SoundManager.Instance?.BGMPlayer is { } music) SoundHelper.Play(music, BgmNames.Default);
    }

    static async Task ShowPickUpCardsAsync(GachaGroupViewModel group) =>
        await CardInfoPresenter.ShowModuleAsync(new([.. group.Master.PickUpCards.Select(static pickUp => pickUp.CardMaster)]));

    static async Task LeaveEmptyBoothAsync()
    {
        await CommonPopup.ShowNoticeAsync(GachaStrings.NothingToDraw);
        await MyPage.MyPagePresenter.LoadAsync();
    }
}

public sealed class GachaDebugStarter : PresenterDebugStarterBase
{
    protected override Task LoadAsync() => GachaPresenter.LoadAsync();
}
