/*
 * Runs the screen for a King's trust and its rewards. Each King that SelectedModel sends gets a
 * new view model with the reward ids received so far, and the view is drawn from it. Rewards
 * claimed singly or all together go through OnReceiveRewardAsync, which then sends the same King
 * again. A gift takes a similar way round: the popup returns the King, and the list's view model
 * is updated.
 */
using Kelm.Popup.KingGift;
using Kelm.Popup.UnitInfo;
using Kelm.Presentation;
using Kelm.Scene.CharaList;
using Kelm.Scene.RewardReceived;
using Kelm.UseCase.King;

namespace Kelm.Scene.CharaCloseness;

/// <summary>Tea with a King: how far he trusts the player, and what he gives him for it.</summary>
public sealed class CharaClosenessPresenter : CharaChangeablePopupModulePresenterBase<CharaClosenessPresenter>
{
    readonly CharaClosenessView _view = null!;
    readonly ManagedCanvasHolder _canvasHolder = null!;
    [Live] IKingClosenessUseCase _kingClosenessUseCase = null!;
    CharaClosenessViewModel _charaClosenessViewModel = null!;

    protected override CanvasSortOrder BottomCanvasSortOrder => _canvasHolder.CanvasSortOrder.Value;

    public override void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableSceneName(CharaClosenessStrings.SceneNameCharaCloseness);
        base.SetupGlobalUI(setting);
        _canvasHolder.UpdateOrder(CanvasSortOrder.CharaCloseness);
    }

    protected override async Task ReadyAsync(CharaListSceneViewModel viewModel)
    {
        await base.ReadyAsync(viewModel);
        // Created before the subscription below, whose handler already uses it.
        _kingClosenessUseCase = KingClosenessUseCaseFactory.Create();
        viewModel.SelectedModel.Subscribe(king =>
        {
            if (king == null) return;
            // The received ids are asked for again each time, so a King sent a second time shows
            // rewards claimed in between.
            _charaClosenessViewModel = new(king.UserKingData, _kingClosenessUseCase.GetReceivedRewardIds());
            // One reward travels as an array of one, so both ways of claiming share the same
            // method.
            _charaClosenessViewModel.OnSelect.Subscribe(reward => OnReceiveRewardAsync(viewModel, [reward]));
            _view.UpdateView(_charaClosenessViewModel);
        }).AddTo(Disposables);
        // These button handlers are set up once for the visit and read the view model field at
        // each click, so they act for the King on show.
        _view.OnClickQuirkySkillsButtonView
            .Subscribe(_ => UnitInfoPopup.ShowAsync(new() { QuirkyModel = new([_charaClosenessViewModel.UserKing]) })).AddTo(Disposables);
        _view.OnClickGiftButtonView.Subscribe(_ =>
        {
            var gifts = new KingGiftPopupViewModel(_charaClosenessViewModel.UserKing);
            // The King that the popup gives back on closing goes into the list's view model, not
            // straight into this view.
            gifts.OnClose.Subscribe(viewModel.UpdateUserKing);
            KingGiftPopup.ShowAsync(gifts).Forget();
        }).AddTo(Disposables);
        // Rewards already taken or not yet earned are left out here. If none remain, the method
        // returns without a request.
        _view.OnClickAllReceiveButtonView
            .Subscribe(_ => OnReceiveRewardAsync(viewModel, Array.FindAll(_charaClosenessViewModel.DataList, static reward => reward.IsReceivable)))
            .AddTo(Disposables);
    }

    async Task OnReceiveRewardAsync(CharaListSceneViewModel viewModel, CharaClosenessMissionListItemViewModel[] rewards)
    {
        if (rewards.Length == 0) return;
        var response = await _kingClosenessUseCase.ReceiveRewardAsync(Array.ConvertAll(rewards, static reward => reward.Master.Id));
        RewardReceivedPresenter.ShowModuleAsync(new(response.ReceivedRewards)).Forget();
        // The King himself is the same, so he is sent again by hand. The handler in ReadyAsync
        // then rebuilds the list with the new received ids. The reward screen above isn't waited
        // for, so this happens while it opens.
        viewModel.SelectedModel.Resend(viewModel.SelectedModel.Value);
    }
}

public sealed class CharaClosenessDebugStarter : CharaChangeablePopupModuleDebugStarterBase
{
    protected override Task LoadAsync(CharaListSceneViewModel viewModel) => CharaClosenessPresenter.ShowModuleAsync(viewModel);
}

[MasterStringHolder]
public static class CharaClosenessStrings
{
    public static readonly MasterString SceneNameCharaCloseness = "キャラ信頼度";
    public static readonly MasterString ClosenessLevelText = "信頼度<color=#da2963>{0:#,##0}";
    public static readonly MasterString ClosenessExpMax = "<color=#da2963>MAX/MAX";
    public static readonly MasterString ClosenessExpValue = "{0:#,##0}/{1:#,##0}";
    public static readonly MasterString ClosenessExpPlusValue = "+{0:#,##0}";
    public static readonly MasterString RewardConditionText = "信頼度を {0:#,##0} にする";
}
