using Kelm.Presentation;

namespace Kelm.Scene.CharaList;

/// <summary>For screens about one King.</summary>
public abstract class CharaChangeablePopupModuleDebugStarterBase : PresenterDebugStarterBase
{
    readonly uint _kingId = 1;

    protected sealed override Task LoadAsync()
    {
        LoadAsync(new(KingMaster.GetOrDefault(_kingId))).Forget(); // it ends when the player goes
        return Task.CompletedTask;
    }

    protected abstract Task LoadAsync(CharaListSceneViewModel viewModel);
}
