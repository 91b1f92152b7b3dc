/*
 * Shows the unit editor as a scene of its own. SetupGlobalUI chooses the heading, back button,
 * menu and footer around it, and OnLoadAsync loads the popup. It passes null for the stage, so the
 * editor's logic has no StageInfo and asks for the units of QuestType.None.
 */
using Kelm.Presentation;
using Kelm.Scene.UnitEditPopup;

namespace Kelm.Scene.UnitEditTop;

/// <summary>The footer's way to the unit editor: nobody has to fight.</summary>
public sealed class UnitEditTopPresenter : OutGameScenePresenterBase<UnitEditTopPresenter, EmptyPresenterLoadModelStackable>, IGlobalUIHolder
{
    [Module] readonly UnitEditPopupPresenter _unitEditPopupPresenter = null!;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableSceneName(UnitEditTopStrings.SceneName);
        setting.EnableBackButton();
        setting.EnableGlobalMenu(withHome: true);
        setting.EnableSelectedFooterView(SelectedFooterType.Party);
    }

    protected override async Task OnLoadAsync(EmptyPresenterLoadModelStackable model)
    {
        await _unitEditPopupPresenter.LoadByScenePresenterAsync(null);
        GlobalUI.CurrentScope.SetDefaultBackButton().RegisterTo(DestroyToken);
    }
}
