/*
 * Draws the parts of the invitation screen: the campaign, its missions, the player's code and the
 * share buttons. The views copy their data when they are filled and pass clicks on as observables,
 * so the decisions stay with the presenter that subscribes to them. The mission list gets the
 * scene's view model as its context, from which each row reads the campaign's limit.
 */
using Kelm.Core.AssetLoader;
using Kelm.Extensions;
using Kelm.Scene.Mission.View;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.FriendInvitation;

public sealed class FriendInvitationSceneView : Component
{
    readonly RichLabel _titleText = null!, _endTimeText = null!;
    readonly Image _campaignImage = null!;
    readonly FriendInvitationMissionListView _missionListView = null!;
    readonly ButtonView _helpButton = null!;

    public Observable<Unit> OnCautionPopup => _helpButton.OnClick();

    /// <summary>Ends when the picture is there.</summary>
    public Task InitializeAsync(FriendInvitationSceneViewModel viewModel)
    {
        _titleText.Text = viewModel.Master.Title;
        _endTimeText.Text = FriendInvitationStrings.CampaignEndTime.Format(viewModel.Master.EndAt);
        // The context goes in before the rows, because UpdateData reads Context.Master. The
        // presenter runs this again after a code has been registered, so it must bear repeated
        // calls.
        _missionListView.Initialize(viewModel);
        _missionListView.SetList(viewModel.Missions);
        return _campaignImage.AssetLoadAndSetSpriteAsync(new(viewModel.Master.CampaignImageURL));
    }
}

public sealed class FriendInvitationSerialCodeView : Component
{
    readonly RichLabel _codeText = null!;
    readonly ButtonView _copyButton = null!, _registerButton = null!;

    public Observable<Unit> OnCopySerialCode => _copyButton.OnClick();
    public Observable<Unit> OnRegisterSerialCode => _registerButton.OnClick();

    public void Initialize(FriendInvitationSerialCodeViewModel viewModel)
    {
        _codeText.Text = viewModel.SerialCode;
        // Read once here, so a later change of the flag shows only after another Initialize.
        _registerButton.Object.IsOn = viewModel.IsAbleToRegistration;
    }
}

/// <summary>
/// Does not know which service it serves; the presenter joins each instance to its own link.
/// </summary>
public sealed class FriendInvitationSNSLinkView : Component
{
    readonly ButtonView _shareButton = null!;

    public Observable<Unit> OnClickShareButton => _shareButton.OnClick();
}

/// <summary>
/// Needs no code of its own, since the type arguments name the row's view, its data and the shared
/// context.
/// </summary>
public sealed class FriendInvitationMissionListView
    : VerticalGridListManager<FriendInvitationMissionListItemView, FriendInvitationMissionListItemViewModel, FriendInvitationSceneViewModel>;

/// <summary>What invited friends should do, how many have, and what the player gets for it.</summary>
public sealed class FriendInvitationMissionListItemView : ListItemViewAnimation<FriendInvitationMissionListItemViewModel, FriendInvitationSceneViewModel>
{
    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _rewardNumText = null!;
    readonly MissionDataView _missionDataView = null!;
    readonly SceneObject _reward = null!, _completed = null!;

    public override void UpdateData(FriendInvitationMissionListItemViewModel item)
    {
        // Set for both cases, because a row may be filled again with a mission that has no reward.
        _reward.IsOn = item.Reward != null;
        if (item.Reward != null)
        {
            _rewardIconView.UpdateView(item.Reward.Reward);
            // Groups the digits by thousands: 1500 becomes 1,500, and 0 is still written as 0.
            _rewardNumText.Text = $"{item.Reward.RewardNum:#,##0}";
        }
        // With a limit of 5, the mark is off at four friends who have cleared the mission and on
        // at five.
        _completed.IsOn = item.MissionData.ClearUserCount == Context.Master.FriendInvitationMaxCount;
        _missionDataView.UpdateData(item.MissionData, Context.Master.FriendInvitationMaxCount);
    }
}
