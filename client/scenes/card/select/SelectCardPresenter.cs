/*
 * Runs the screen where a card is picked from a list and then shown in the card info screen.
 * ReadyAsync builds the view model and wires the list and the panel. A new value in the list's
 * Selected goes through OnSelectCardAsync to ShowCardInfoAsync, which sets it back to null at the
 * end. WaitCloseAsync keeps the screen open until back is tapped with nothing selected; it reads
 * _viewModel, so ReadyAsync must come first.
 */
using Kelm.Presentation;
using Kelm.Scene.CardFocus;
using Kelm.Scene.CardInfo;
using Kelm.UIParts.Card;

namespace Kelm.Scene.SelectCard;

/// <summary>From where cards are looked at.</summary>
public enum FromSceneName
{
    /// <summary>All cards there are.</summary>
    Album = 0,

    /// <summary>The player's cards of one King.</summary>
    CharaDetail = 1,

    /// <summary>All cards of the player.</summary>
    Portraits = 2,
}

/// <summary>
/// King counts only outside the album, which lists all cards whatever it is. Null there means the
/// cards of all Kings.
/// </summary>
public sealed record SelectCardLoadModel(FromSceneName FromSceneName, KingMaster? King);

/// <summary>Cards to look at. A tap on one shows all there is to know of it.</summary>
public sealed class SelectCardPresenter : PopupModulePresenterBase<SelectCardPresenter, SelectCardLoadModel, Unit>, IGlobalUIHolder
{
    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly SelectCardSceneView _view = null!;
    readonly CardUpgradeReadyView _cardUpgradeReadyView = null!;
    readonly CompositeDisposable _disposables = [];
    SelectCardSceneViewModel _viewModel = null!;

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableSceneName(SelectCardStrings.SceneName);
        setting.EnableBackButton();
    }

    /// <summary>Ends with a tap on the back button. While a card is selected, that only lets go of it.</summary>
    public async Task WaitCloseAsync(GlobalUIPresenter globalUI, CancellationToken ct)
    {
        while (true)
        {
            await globalUI.CurrentScope.OnClickBackButtonAsync(ct);
            if (_viewModel.Selected == null) return;
            // The null also reaches OnSelectCardAsync, which ignores it, and the loop waits for
            // the next tap.
            _viewModel.ListViewModel.Selected.Set(null);
        }
    }

    protected override async Task ReadyAsync(SelectCardLoadModel input)
    {
        // Drops the ties to a former view model before a new one takes its place.
        _disposables.Clear();
        _viewModel = new(input);
        await _view.InitializeAsync(_viewModel);
        _cardUpgradeReadyView.UpdateView(null);
        _viewModel.ListViewModel.Selected.Subscribe(OnSelectCardAsync).AddTo(_disposables);
        _cardUpgradeReadyView.OnClickFocusButton.Subscribe(_ => CardFocusPresenter.ShowModuleAsync(new(_viewModel.Selected!.Master!, CardImageMode.Default)))
            .AddTo(_disposables);
        // A step sets Selected, so it runs OnSelectCardAsync for the new card too.
        _cardUpgradeReadyView.OnClickPrevButtonView.Subscribe(_ => _viewModel.Select(-1)).AddTo(_disposables);
        _cardUpgradeReadyView.OnClickNextButtonView.Subscribe(_ => _viewModel.Select(1)).AddTo(_disposables);
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        await WaitCloseAsync(GlobalUI, ct);
        return default;
    }

    protected override Task OnReturnAsync()
    {
        // Rebuilds the list only if the number of cards has changed.
        _viewModel.ListViewModel.TakeNewCards();
        return Task.CompletedTask;
    }

    protected override void OnDestroyed() => _disposables.Dispose();

    Task OnSelectCardAsync(SelectCardListItemViewModel? item)
    {
        // Null means that a card was let go of, which must not open anything.
        if (item == null) return Task.CompletedTask;
        // The album passes on only owned cards, as masters, so IsOwnCardView stays false: of 5
        // listed cards with 3 owned, 3 are shown. The other lists pass on the player's card data,
        // which makes it true.
        return _viewModel.FromSceneName == FromSceneName.Album
            ? ShowCardInfoAsync(static items => new([.. items.Where(static one => one.IsHaving).Select(static one => one.DataModel.Master!)]))
            : ShowCardInfoAsync(static items => new([.. items.Select(static one => new CardViewModel(one.DataModel, CardImageMode.Default))]));
    }

    /// <summary>Shows the cards of the list, beginning with the selected one if it is among them.</summary>
    async Task ShowCardInfoAsync(Func<SelectCardListItemViewModel[], CardInfoSceneViewModel> converter)
    {
        var info = converter(_viewModel.ListViewModel.FilteredDataList.Value);
        // An album card that the player lacks was filtered out by the converter, so nothing is
        // found and the choice stays null.
        info.SelectedCardViewModel = Array.Find(info.CardViewModels, card => card.Master.Id == _viewModel.Selected!.MasterId);
        try { await CardInfoPresenter.ShowModuleAsync(info); }
        finally { _viewModel.ListViewModel.Selected.Set(null); }
    }
}

[MasterStringHolder]
public static class SelectCardStrings
{
    public static readonly MasterString Title = "フィルタ解除";
    public static readonly MasterString Message = "フィルタを解除して\n全ての肖像画を表示します";
    public static readonly MasterString SceneName = "肖像画選択";
}
