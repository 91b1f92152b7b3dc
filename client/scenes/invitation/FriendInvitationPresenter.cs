/*
 * Runs the screen of one invitation campaign, chosen by its id. ReadyAsync gets the campaign and
 * the server's answer, fills the views and then connects their buttons to the handlers further
 * down; WaitForResult lasts until the back button is pressed. Copying and registering share
 * _serialCodeViewModel, so it must be set before the buttons are connected. ShowNoticePopupAsync
 * is another way in, which asks the player first.
 */
using Kelm.Core.AssetLoader;
using Kelm.Popup.CodeRegistration;
using Kelm.Popup.GroupedDescription;
using Kelm.Presentation;
using Kelm.UIParts.Popup;
using Kelm.UseCase.FriendInvitation;

namespace Kelm.Scene.FriendInvitation;

/// <summary>A campaign in which players invite their friends: the own code, a friend's, and what all this brings.</summary>
public sealed class FriendInvitationPresenter : PopupModulePresenterBase<FriendInvitationPresenter, uint, bool>, IGlobalUIHolder
{
    /// <summary>
    /// Goes to the code popup as the longest text that its field keeps.
    /// </summary>
    const int SerialCodeMaxLength = 12;

    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly FriendInvitationSceneView _sceneView = null!;
    readonly FriendInvitationSerialCodeView _serialCodeView = null!;
    readonly FriendInvitationSNSLinkView _twitterLinkView = null!, _lineLinkView = null!;
    readonly CompositeDisposable _disposables = [];
    [Live] FriendInvitationSerialCodeViewModel _serialCodeViewModel = null!;

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;

    public void SetupGlobalUI(GlobalUISettingModel setting) => setting.EnableBackButton();

    /// <summary>Tells of a campaign, once on each device, and leads to its screen.</summary>
    public static async Task ShowNoticePopupAsync(uint campaignId)
    {
        // The campaign is noted before the popup appears, so a player who declines is not asked
        // again from here.
        if (!NoteAsTold(campaignId)) return;
        var text = FriendInvitationCampaignMaster.Get(campaignId).CampaignNoticeText;
        var decision = PopupButtonData.Decision(FriendInvitationStrings.NoticePopupDecision);
        if (await CommonPopup.ShowConfirmAsync(FriendInvitationStrings.NoticePopupTitle, text, decision)) await ShowModuleAsync(campaignId);
    }

    protected override async Task ReadyAsync(uint campaignId)
    {
        // Removes the button subscriptions of an earlier call, or one tap would run its handler
        // twice. Clear leaves the composite usable, while Dispose would end it.
        _disposables.Clear();
        if (FriendInvitationCampaignMaster.GetOrDefault(campaignId) is not { } campaign)
        {
            await CommonPopup.ShowNoticeAsync(FriendInvitationStrings.CampaignMissing);
            // Nothing below can work without a campaign, so the exception ends the opening once
            // the notice is closed.
            throw new OperationCanceledException($"There is no invitation campaign {campaignId}.");
        }
        var response = await FriendInvitationUseCaseFactory.Create().GetAsync(campaignId);
        NoteAsTold(campaignId); // whoever has found the way here needs no notice
        _serialCodeViewModel = new(campaignId, response);
        // Both links carry the same campaign and code. They differ only in the service, which
        // ShareAsync reads to decide about the hash tags.
        var twitter = new FriendInvitationSNSLinkViewModel(campaign, response.SerialCode, SocialConnector.ServiceType.Twitter);
        var line = new FriendInvitationSNSLinkViewModel(campaign, response.SerialCode, SocialConnector.ServiceType.Line);
        // This waits for the campaign picture, so the buttons answer only after it has been
        // loaded.
        await _sceneView.InitializeAsync(new(campaign, response.MissionList));
        _serialCodeView.Initialize(_serialCodeViewModel);

        _sceneView.OnCautionPopup.Subscribe(_ => ShowCautionPopupAsync(campaign)).AddTo(_disposables);
        _serialCodeView.OnCopySerialCode.Subscribe(_ => CopySerialCodeAsync()).AddTo(_disposables);
        _serialCodeView.OnRegisterSerialCode.Subscribe(_ => RegisterSerialCodeAsync()).AddTo(_disposables);
        _twitterLinkView.OnClickShareButton.Subscribe(_ => ShareAsync(twitter)).AddTo(_disposables);
        _lineLinkView.OnClickShareButton.Subscribe(_ => ShareAsync(line)).AddTo(_disposables);
    }

    protected override async Task<bool> WaitForResult(CancellationToken cancellation)
    {
        await GlobalUI.CurrentScope.OnClickBackButtonAsync(cancellation);
        // The result is true whenever the wait ends with the back button, so it carries no choice
        // of the player.
        return true;
    }

    protected override void OnDestroyed() => _disposables.Dispose();

    /// <summary>False when the player knew of the campaign already.</summary>
    static bool NoteAsTold(uint campaignId)
    {
        // Add tells whether the id is new. The first call with id 7 saves and returns true, and a
        // second one returns false without saving.
        if (!FriendInvitationSaveData.Instance.NoticeShowedCampaignIds.Add(campaignId)) return false;
        FriendInvitationSaveData.Instance.Save();
        return true;
    }

    static Task ShowCautionPopupAsync(FriendInvitationCampaignMaster campaign)
    {
        // Only a null text is replaced; an empty one is shown as it is.
        var text = campaign.CampaignAlertText ?? FriendInvitationStrings.CautionPopupTextMissing;
        return GroupedDescriptionPopup.ShowAsync(new GroupedDescriptionViewModel(FriendInvitationStrings.CautionPopupTitle)
            .AddDescriptionGroup(FriendInvitationStrings.CautionPopupInnerTitle, text));
    }

    Task CopySerialCodeAsync()
    {
        Device.CopyText(_serialCodeViewModel.SerialCode);
        return CommonPopup.ShowNoticeAsync(FriendInvitationStrings.CopySuccess);
    }

    /// <summary>
    /// IsRegister comes from the server's answer in ReadyAsync and is set to true after a
    /// successful registration. A player who is registered gets a notice and no input popup.
    /// </summary>
    Task RegisterSerialCodeAsync() => _serialCodeViewModel.IsRegister
        ? CommonPopup.ShowNoticeAsync(FriendInvitationStrings.CodeRegisterPopupAlreadyRegistered)
        : CodeRegistrationPopup.ShowAsync(
            new(FriendInvitationStrings.CodeRegisterPopupTitle, FriendInvitationStrings.CodeRegisterPopupText, "", SendSerialCodeAsync, SerialCodeMaxLength));

    /// <summary>
    /// Runs as the task of the code popup. The player's own code is turned down before the server
    /// is asked. Both refusals return normally, just as success does, so the code popup closes
    /// after any of the three notices. Only an exception keeps it open.
    /// </summary>
    async Task SendSerialCodeAsync(string code)
    {
        if (code == _serialCodeViewModel.SerialCode)
        {
            await CommonPopup.ShowNoticeAsync(FriendInvitationStrings.CodeRegisterPopupErrorTryRegisterMyCode);
            return;
        }
        if (!await FriendInvitationUseCaseFactory.Create().RegisterSerialCodeAsync(_serialCodeViewModel.CampaignId, code))
        {
            await CommonPopup.ShowNoticeAsync(FriendInvitationStrings.CodeRegisterPopupError);
            return;
        }
        await CommonPopup.ShowNoticeAsync(FriendInvitationStrings.CodeRegisterPopupSuccess);
        // Changes the shared view model in place, so the next press of the register button leads
        // to the notice that a code is already registered.
        _serialCodeViewModel.ForceUpdateStatus(isAbleToRegistration: false, isRegister: true);
        var campaignId = _serialCodeViewModel.CampaignId;
        var response = await FriendInvitationUseCaseFactory.Create().GetAsync(campaignId); // the code counts for the missions
        // Only the scene view is filled again, and from the new answer only the mission list is
        // used. The button subscriptions stay as they are.
        await _sceneView.InitializeAsync(new(FriendInvitationCampaignMaster.Get(campaignId), response.MissionList));
    }

    static async Task ShareAsync(FriendInvitationSNSLinkViewModel link)
    {
        var picture = await CommonAssetLoader.LoadAsync<LocalFilePath>(link.SnsImageLink); // without it the words go alone
        // Twitter gets the text with the hash tags behind it, and LINE gets the text alone.
        var text = link.ServiceType == SocialConnector.ServiceType.Twitter ? link.SnsText + FriendInvitationStrings.TwitterHashTag : link.SnsText;
        // A picture that could not be had becomes an empty path.
        await SocialConnector.PostMessage(link.ServiceType, text, "", picture?.Path ?? "");
    }
}

/// <summary>
/// Opens the invitation screen directly for a check. The home screen is loaded first, then the
/// first campaign in the table is shown without waiting for its end. An empty table, or a first row
/// with the id 0, gives only a log message.
/// </summary>
public sealed class FriendInvitationDebugStarter : PresenterDebugStarterBase
{
    protected override async Task LoadAsync()
    {
        await MyPage.MyPagePresenter.LoadAsync();
        if (FriendInvitationCampaignMaster.Table.All.FirstOrDefault() is { CampaignId: not 0 } campaign)
            FriendInvitationPresenter.ShowModuleAsync(campaign.CampaignId).Forget();
        else Debug.LogError("表示できる画面でありません");
    }
}
