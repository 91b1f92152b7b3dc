/*
 * Opens the King detail screen for debugging, with the view model its base class builds.
 */
using Kelm.Scene.CharaList;

namespace Kelm.Scene.CharaDetail;

public sealed class CharaDetailDebugStarter : CharaChangeablePopupModuleDebugStarterBase
{
    protected override Task LoadAsync(CharaListSceneViewModel viewModel) => CharaDetailPresenter.ShowModuleAsync(viewModel);
}
