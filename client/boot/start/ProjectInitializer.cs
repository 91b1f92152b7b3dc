/*
 * Sets up what outlives a scene: culture, save data, error handling, downloads, reboot and the
 * hooks of popups and screens. Initialize mostly installs callbacks and returns; they run later,
 * when a request fails, an answer arrives or the game begins anew. Failed requests go through
 * handlers that may ask the player and then name the next action, failed downloads through
 * ConfirmDownloadRetryAsync. Both can end in the same retry question, which s_retryConfirm keeps
 * from being asked twice at once.
 */
using System.Globalization;
using Kelm.Core.Downloader;
using Kelm.Core.Property;
using Kelm.Core.Reboot;
using Kelm.Core.UI;
using Kelm.Core.UI.Popup;
using Kelm.Core.Utils;
using Kelm.Network;
using Kelm.Presentation;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Popup.LayoutElement;
using Kelm.UseCase.Login;
using Kelm.UseCase.PlayGuide;
using Vintrel;
using Vintrel.Network;
using Vintrel.SaveData;

namespace Kelm.Scene.Boot;

/// <summary>Sets up everything that lives as long as the program, before the first scene. Nothing in it waits.</summary>
public static partial class ProjectInitializer
{
    const string SaveDataCryptoKey = BuildSettings.SaveDataKey;
    const int RetryTaskId = 1;
    /// <summary>
    /// From this count on, a lost connection is put to the player instead of being retried
    /// silently.
    /// </summary>
    const int QuietRetries = 10;

    /// <summary>
    /// The question that stands now or was answered last; a completed one is replaced at the next
    /// call.
    /// </summary>
    static Task<bool>? s_retryConfirm;
    static IDisposable? s_errorLog;

    [StartHook]
    public static void Initialize()
    {
        // The default reaches threads that are yet to come, the line below the one that runs now.
        // With both, numbers and dates are parsed and formatted alike whatever the device's
        // language.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        Time.TargetFrameRate = 30;
        ResolverSettingRuntimeInitializer.RegisterResolvers();
        // Has to come before the first use of save data, which follows at once with the error log
        // and the display options.
        InitializeSaveDataSettings();
        // Ends the logging of an earlier run, so that a second Initialize doesn't record each
        // error twice.
        s_errorLog?.Dispose();
        s_errorLog = ErrorLogSaveData.Instance.StartLogging();
        ResolutionSetting.SetResolution(GameOptionSaveData.Instance.Display.ResolutionQuality);
        RevisionManagedDataDownloader.RetryConfirm = ConfirmDownloadRetryAsync;
        // These three show the server's message and then carry out a fixed action. The two
        // handlers after them differ: one leads to the store, the other lets the player choose.
        AddCommonErrorHandler(ErrorCode.RequireReboot, ErrorActionType.Reboot);
        AddCommonErrorHandler(ErrorCode.RequireRetry, ErrorActionType.Retry);
        AddCommonErrorHandler(ErrorCode.Cancel, ErrorActionType.Cancel);
        Request.Core.AddErrorHandler((uint)ErrorCode.RequireAppUpdate, static async _ =>
        {
            await AppUpdatePopup.ShowAsync(true);
            return ErrorActionType.Reboot;
        });
        Request.Core.AddErrorHandler((uint)ErrorCode.UnknownError,
            static async _ => await ShowRetryConfirmAsync() ? ErrorActionType.Retry : ErrorActionType.Reboot);
        // Runs for every answer, before the caller gets it, so newer data are fetched before
        // anyone works with the answer.
        Request.Core.ResponseHandler = HandleResponseAsync;
        AssetPackage.UnloadAll();
        URLSchemeHandler.Initialize();
        RebootApplicationHandler.Initialize(ResetToTitleAsync);
        InnerLinkManager.OnFollow = PopupUtility.MakeWay;
        PopupCreator.OnShowTask = static type => PlayGuideUseCaseFactory.Create().CheckBeginAsync(type.Name); // of the player who is there now
        UserLoginUseCaseSetting.ShowOptionalAppUpdateFunc = static () => AppUpdatePopup.ShowAsync(false);
        PresenterLoader.FailureMessage = ProjectInitializerStrings.ScreenFailed;
        MemoryCleanupController.Initialize();
    }

    /// <summary>
    /// Saves are readable only with the key and the format that wrote them: a change to either puts
    /// existing ones out of reach.
    /// </summary>
    public static void InitializeSaveDataSettings() => SaveDataBase.Initialize(new CryptoManager(SaveDataCryptoKey), new MessagePackSaveDataSerializer());

    /// <summary>"タイトルへ" is false. Whoever asks while the question stands gets the same answer.</summary>
    public static Task<bool> ShowRetryConfirmAsync()
    {
        // Null and a completed task both lead to a new question. If three requests fail together,
        // the first opens the popup and the other two await the same task, so one tap answers all
        // three.
        if (s_retryConfirm is not { IsCompleted: false }) s_retryConfirm = AskAsync();
        return s_retryConfirm;

        static async Task<bool> AskAsync() => await VerticalLayoutPopupContent.ShowAsync(static async content =>
        {
            content.ForceForeground();
            content.PopupFrame.SetTitle(ProjectInitializerStrings.NetworkErrorTitle);
            content.PopupFrame.SetOutSideInteractable(false);
            await content.AddTextAsync<TextElementNormal>(ProjectInitializerStrings.NetworkErrorMsg);
            await content.AddButtonAsync(PopupButtonData.Decision(ProjectInitializerStrings.ButtonTextToTitle));
            // Only this button carries the id that is compared below; any other way out of the
            // popup counts as false.
            await content.AddButtonAsync(PopupButtonData.Decision(ProjectInitializerStrings.ButtonTextRetry), RetryTaskId);
        }) == RetryTaskId;
    }

    /// <summary>Tries again by itself, more and more slowly; only a lost connection is put to the player in the end.</summary>
    internal static async Task<bool> ConfirmDownloadRetryAsync(HttpTransfer request, int count)
    {
        // Both conditions must fail before the player is asked: a failure of another sort is
        // retried without a question however high the count.
        if (count < QuietRetries || request.Failure != HttpFailure.Connection)
        {
            // The wait grows by a tenth of a second with each count and stops growing at 3
            // seconds: count 3 waits 300 ms, count 30 and above 3000 ms.
            await Wait.Delay(Math.Min(count * 100, 3000));
            return true;
        }
        // A file that is merely given up would be asked for again, and the player would never get to the title.
        return await ShowRetryConfirmAsync() ? true : throw RebootApplicationHandler.Reboot();
    }

    /// <summary>
    /// Builds one handler for each code, with its action fixed at registration. The action is
    /// returned after the popup has closed, so a reboot or a retry doesn't begin while the player
    /// is still reading.
    /// </summary>
    static void AddCommonErrorHandler(ErrorCode errorCode, ErrorActionType actionType) => Request.Core.AddErrorHandler((uint)errorCode, async exception =>
    {
        // During a renewal a cancelled request is given up without a popup; the other actions
        // still show theirs.
        if (actionType == ErrorActionType.Cancel && Renewal.IsUnderWay) return actionType;
        await VerticalLayoutPopupContent.ShowAsync(async content =>
        {
            content.ForceForeground();
            content.PopupFrame.SetTitle(ProjectInitializerStrings.RetryPopupTitle);
            content.PopupFrame.SetOutSideInteractable(false);
            // The text comes from the server and may be of any length, hence the scroll area;
            // without a message it stays empty.
            var scroll = await content.AddComponentAsync<ScrollElement>();
            await scroll.AddTextAsync<TextElementNormal>(exception.DisplayMessage ?? "");
            await content.AddButtonAsync(PopupButtonData.Close);
        });
        return actionType;
    });
}

/// <summary>
/// The texts for failed requests, downloads, screens and logins. NetworkErrorMsg also serves the
/// boot scene, as the reason for a reboot when the storage has no text of its own for the failure.
/// </summary>
[MasterStringHolder]
public static class ProjectInitializerStrings
{
    public static readonly MasterString RetryPopupTitle = "確認";
    public static readonly MasterString NetworkErrorTitle = "通信エラー";
    public static readonly MasterString NetworkErrorMsg = "通信中にエラーが発生しました";
    public static readonly MasterString ScreenFailed = "画面を開けませんでした。\nタイトルへ戻ります。";
    public static readonly MasterString LoginFailed = "ゲームを始められませんでした";
    public static readonly MasterString ButtonTextRetry = "リトライ";
    public static readonly MasterString ButtonTextToTitle = "タイトルへ";
}
