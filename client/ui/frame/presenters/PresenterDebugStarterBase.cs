using Kelm.Core.Reboot;
using Kelm.UIParts.Popup;
using Kelm.UseCase.ApiConnection.MyPage;
using Kelm.UseCase.Boot;
using Kelm.UseCase.Login;
using Kelm.UseCase.Tutorial;

namespace Kelm.Presentation;

/// <summary>
/// Stands in the scene of a screen and opens it when it is started alone: with an account that is logged in and past the
/// tutorial. In the game it does nothing.
/// </summary>
public abstract class PresenterDebugStarterBase : PresenterLoader.PresenterDebugStarterBase
{
    protected override async Task PreLoadAsync()
    {
        await PresenterLoader.GetOrAddModuleAsync<GlobalModulesPresenter>();
        await ApplicationBootUseCaseFactory.Create().BootAsync();
        var account = UserAccountUseCaseFactory.Create();
        if (string.IsNullOrEmpty(account.GetOpenUserId())) await account.CreateAsync();
        try { await UserLoginUseCaseFactory.Create().LoginAsync(); }
        catch (Exception e)
        {
            Debug.LogError(e);
            await FixUserDataAsync();
        }
        var tutorial = TutorialProgressUseCaseFactory.Create();
        if (!tutorial.IsFinished())
        {
            await tutorial.UpdateProgressAsync(TutorialProgressInteractor.TutorialFinishedProgress);
            await UserLoginUseCaseFactory.Create().LoginAsync();
        }
        await MyPageUseCaseFactory.Create().ConnectAsync();
    }

    static async Task FixUserDataAsync()
    {
        await CommonPopup.ShowErrorAsync("ログイン処理に失敗しました。\nこの画面から時間を変更して再起動するか、\nセーブデータを削除することで改善する可能性があります。");
        if (await CommonPopup.ShowConfirmAsync("セーブデータを削除しますか?")) UserAccountSaveData.Delete();
        throw RebootApplicationHandler.Reboot();
    }
}
