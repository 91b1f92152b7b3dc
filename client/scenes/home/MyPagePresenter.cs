using Kelm.Presentation;

namespace Kelm.Scene.MyPage;

/// <summary>The home screen: for now its stage, header and footer.</summary>
public sealed class MyPagePresenter : OutGameScenePresenterBase<MyPagePresenter, EmptyPresenterLoadModelStackable>, IGlobalUIHolder
{
    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableGlobalMenu(withHome: false);
        setting.EnablePlayerStatus();
        setting.EnableFooterMenu();
    }
}
