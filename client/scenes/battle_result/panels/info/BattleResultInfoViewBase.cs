/*
 * Holds what both main pages share: rewards, the player's status and the two buttons. A derived
 * page calls Initialize, which wires the buttons and puts the filling of the lists into _onShow.
 * ShowAsync runs those actions, fades in and waits for the experience to count up; WaitNextAsync
 * then offers the next button.
 */
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.User;
using Kelm.UseCase.UserData;

namespace Kelm.Scene.BattleResult.View;

/// <summary>The main page: what the battle was, what it has brought, and how the player has grown by it.</summary>
public abstract class BattleResultInfoViewBase : BattleResultPhaseViewBase
{
    readonly UserImageView _userImageView = null!;
    readonly BattleResultUserStatusView _userStatusView = null!;
    readonly BattleResultRewardInfoListView _rewardListView = null!;

    /// <summary>The second one cuts the counting short.</summary>
    readonly ButtonView _nextButtonView = null!, _cancelButtonView = null!;

    /// <summary>What begins when the page is seen.</summary>
    private protected readonly List<Action> _onShow = [];

    public override async Task ShowAsync()
    {
        // Run before the fade, so the page appears filled. AnimateAsync below also needs the view
        // model that one of these actions hands over.
        foreach (var action in _onShow) action();
        await base.ShowAsync();
        _cancelButtonView.Object.IsOn = true;
        await _userStatusView.AnimateAsync();
        _cancelButtonView.Object.IsOn = false;
    }

    public override async Task WaitNextAsync()
    {
        _nextButtonView.Object.IsOn = true;
        await _nextButtonView.OnClickAsync();
        _nextButtonView.Object.IsOn = false;
    }

    /// <summary>
    /// To be called once for a view, since each call adds subscriptions and another action.
    /// </summary>
    protected void Initialize(BattleResultSceneViewModel model)
    {
        _nextButtonView.Object.IsOn = _cancelButtonView.Object.IsOn = false;
        _cancelButtonView.OnClick().Subscribe(_ => _userStatusView.CancelAnimate()).RegisterTo(DestroyToken);
        UserDataUseCaseFactory.Create().Get().UserGender.Subscribe(_userImageView.UpdateView).RegisterTo(DestroyToken);
        _rewardListView.Initialize(default);
        _onShow.Add(() =>
        {
            // The sort is stable, so rewards of equal priority keep the order they came in.
            _rewardListView.SetList([.. model.DropRewardList.OrderByDescending(static reward => reward.Priority)]);
            _userStatusView.UpdateView(new(model.BeforeData, model.AfterData, model.QuirkyMasterList));
        });
    }
}
