/*
 * Shows the card picker as a scene of its own, loaded with Portraits and no King, and goes back
 * once the picker's wait for the back button ends.
 */
using Kelm.Presentation;
using Kelm.Scene.SelectCard;

namespace Kelm.Scene.SelectCardTop;

/// <summary>The player's cards side by side.</summary>
public sealed class SelectCardTopPresenter : OutGameScenePresenterBase<SelectCardTopPresenter, StackablePresenterLoadModelWithTrainingBGM>, IGlobalUIHolder
{
    readonly SelectCardPresenter _selectCardPresenter = null!;

    public void SetupGlobalUI(GlobalUISettingModel setting) => _selectCardPresenter.SetupGlobalUI(setting);

    protected override async Task OnLoadAsync(StackablePresenterLoadModelWithTrainingBGM model)
    {
        await _selectCardPresenter.LoadByScenePresenterAsync(new(FromSceneName.Portraits, null));
        // Not awaited, or loading would last until the player leaves. It follows the load because
        // WaitCloseAsync needs the picker's view model.
        PresenterHelper.GoBackAfterAsync(() => _selectCardPresenter.WaitCloseAsync(GlobalUI, DestroyToken)).Forget();
    }
}
