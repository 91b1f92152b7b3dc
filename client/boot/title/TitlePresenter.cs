/*
 * Runs the title scene from its music and picture to the login. OnLoadAsync builds the logic and
 * the view and listens for the tap; OpenAsync needs that logic for the greeting, so loading must
 * come first. A tap passes through TryStartAsync, which turns failures into a popup, to
 * TapStartAsync, which makes an account if there is none, logs in and leaves for the tutorial or
 * my page.
 */
using Kelm.Common.Sound;
using Kelm.Core.Reboot;
using Kelm.Core.Sound;
using Kelm.Core.Utility;
using Kelm.Popup.Terms;
using Kelm.Presentation;
using Kelm.Scene.Boot;
using Kelm.Scene.MyPage;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Login;
using Kelm.UseCase.Tutorial;
using Vintrel.Input;

namespace Kelm.Scene.Title;

/// <summary>The title. A tap leads into the game; who has no account yet agrees to the terms first.</summary>
public sealed class TitlePresenter : ScenePresenterBase<TitlePresenter, EmptyPresenterLoadModel>
{
    readonly TitleSceneView _view = null!;
    readonly IUserAccountUseCase _accountUseCase = UserAccountUseCaseFactory.Create();
    /// <summary>
    /// Null until OnLoadAsync has run.
    /// </summary>
    TitlePresenterLogic _logic = null!;

    public override Task OpenAsync(bool showAnimation)
    {
        if (_logic.VoiceCard is { } card) SystemVoiceHelper.Play(SystemVoiceTiming.Title, card, default);
        return Task.CompletedTask;
    }

    public override Task CloseAsync(bool showAnimation)
    {
        _view.Object.IsOn = false;
        return Task.CompletedTask;
    }

    protected override async Task OnLoadAsync(EmptyPresenterLoadModel model)
    {
        if (SoundManager.Instance?.BGMPlayer is { } player) SoundHelper.Play(player, BgmNames.Title);
        _logic = new(_accountUseCase.GetOpenUserId());
        await _view.InitializeAsync(_logic.SceneViewModel);
        // Input stays blocked for the whole attempt, so a second tap cannot start another login
        // beside the first.
        _view.OnTapStart.Subscribe(_ => TryStartAsync().WithInputBlock().Forget()).RegisterTo(DestroyToken);
    }

    /// <summary>Whatever goes wrong, the player hears of it. What was cancelled or leads back here has told him already.</summary>
    async Task TryStartAsync()
    {
        try { await TapStartAsync(); }
        catch (Exception e) when (e is not (OperationCanceledException or RebootApplicationException))
        {
            Debug.LogException(e);
            // TextOf gives null when storage was not to blame, and then the general login message
            // is shown.
            await CommonPopup.ShowErrorAsync(StorageErrors.TextOf(e) ?? ProjectInitializerStrings.LoginFailed);
        }
    }

    async Task TapStartAsync()
    {
        // Asked anew at each tap, not remembered from loading: an earlier tap may have created the
        // account and then failed to log in.
        if (string.IsNullOrEmpty(_accountUseCase.GetOpenUserId()))
        {
            if (!await AskForAgreementAsync()) return;
            AttributionEventSenderHolder.SendEvent(AttributionEventType.TermsOfService, "");
            await _accountUseCase.CreateAsync();
        }
        await UserLoginUseCaseFactory.Create().LoginAsync();
        // Start returns true when the tutorial takes over; my page is loaded only otherwise.
        if (!TutorialControlUseCaseFactory.Create().Start()) MyPagePresenter.LoadAsync().Forget();
    }

    async Task<bool> AskForAgreementAsync()
    {
        var isAgreed = false;
        var terms = new TermsPopupLogic { Url = CommonValueType.UrlTermsOfService.GetString("")! };
        terms.OnAgree.Subscribe(_ => isAgreed = true).RegisterTo(DestroyToken);
        await TermsPopup.ShowAsync(terms);
        // Still false unless OnAgree fired before ShowAsync ended.
        return isAgreed;
    }
}
