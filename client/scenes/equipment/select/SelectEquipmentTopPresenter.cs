using Kelm.Presentation;
using Kelm.Scene.EquipmentTuneUp;
using Kelm.Scene.SelectEquipment;

namespace Kelm.Scene.SelectEquipmentTop;

/// <summary>The footer's way into the prop store: a tap on a piece leads on to it, and the store stays open behind.</summary>
public sealed class SelectEquipmentTopPresenter : OutGameScenePresenterBase<SelectEquipmentTopPresenter, EmptyPresenterLoadModelStackable>, IGlobalUIHolder
{
    readonly SelectEquipmentPresenter _module = null!;

    public void SetupGlobalUI(GlobalUISettingModel setting) => _module.SetupGlobalUI(setting);

    public override async Task OnOpenFinishedAsync()
    {
        PresenterHelper.GoBackAfterAsync(() => _module.WaitForClose(GlobalUI, DestroyToken)).Forget();
        await base.OnOpenFinishedAsync();
    }

    protected override Task OnLoadAsync(EmptyPresenterLoadModelStackable model) => _module.LoadByScenePresenterAsync(new()
    {
        ConfirmFunc = static (index, list) =>
        {
            EquipmentTuneUpPresenter.ShowModuleAsync(new(list, index)).Forget();
            return Task.FromResult(false);
        },
    });
}

/// <summary>Starts the store alone.</summary>
public sealed class SelectEquipmentTopDebugStarter : PresenterDebugStarterBase
{
    protected override Task LoadAsync() => SelectEquipmentTopPresenter.LoadAsync();
}
