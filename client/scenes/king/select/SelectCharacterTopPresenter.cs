/*
 * Puts the card selection into a scene of its own, where a tap opens the card info instead of
 * ending the selection. OnLoadAsync loads the embedded presenter with SetType.SelectCard,
 * subscribes to its card taps and starts a wait for the back button, which leads back.
 */
using Kelm.Presentation;
using Kelm.Scene.CardInfo;
using Kelm.Scene.SelectCharacter;
using Kelm.UIParts.Card;

namespace Kelm.Scene.SelectCharacterTop;

/// <summary>The player's cards as a gallery: a tap on one leads through all that hang there.</summary>
public sealed class SelectCharacterTopPresenter
    : OutGameScenePresenterBase<SelectCharacterTopPresenter, StackablePresenterLoadModelWithTrainingBGM>, IGlobalUIHolder
{
    readonly SelectCharacterPresenter _selectCharacterPresenter = null!;

    public void SetupGlobalUI(GlobalUISettingModel setting) => _selectCharacterPresenter.SetupGlobalUI(setting);

    public async Task ShowCardInfoAsync(SelectCharacterCardListItemViewModel viewModel)
    {
        // Read at the tap, because the selection replaces its CharaViewModel when it is rebuilt.
        var cards = _selectCharacterPresenter.CharaViewModel.CardListViewModel.DataList.Value;
        var info = new CardInfoSceneViewModel([.. cards.Select(static card => new CardViewModel(card.DataModel, CardImageMode.Default))]);
        // The tapped item is of another type, so its counterpart among the new view models is
        // found by master id; the first match counts.
        info.SelectedCardViewModel = Array.Find(info.CardViewModels, card => card.Master.Id == viewModel.DataModel.MasterId);
        await CardInfoPresenter.ShowModuleAsync(info);
    }

    protected override async Task OnLoadAsync(StackablePresenterLoadModelWithTrainingBGM model)
    {
        await _selectCharacterPresenter.LoadByScenePresenterAsync(new(SetType.SelectCard));
        _selectCharacterPresenter.OnSelectCard.Subscribe(ShowCardInfoAsync).RegisterTo(DestroyToken);
        PresenterHelper.GoBackAfterAsync(() => SelectCharacterPresenter.WaitCloseAsync(GlobalUI, DestroyToken)).Forget();
    }
}
