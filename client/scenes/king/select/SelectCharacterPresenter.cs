/*
 * Runs a popup that ends with one chosen card, or with null when the back button comes first.
 * ReadyAsync builds CharaViewModel from the load model and the player's Kings and hands it to the
 * view; WaitForResult then listens to the taps that the view passes on. On a return from elsewhere
 * OnReturnAsync runs ReadyAsync again with the kept input, but only if the number of cards has
 * changed.
 */
using Kelm.DataModel;
using Kelm.Presentation;
using Kelm.Scene.CardInfo;
using Kelm.UIParts.Card;
using Kelm.UseCase.Card;
using Kelm.UseCase.Character.King;

namespace Kelm.Scene.SelectCharacter;

/// <summary>The player picks one of his cards, and can narrow them down by their Kings. None when he goes back.</summary>
public sealed class SelectCharacterPresenter : PopupModulePresenterBase<SelectCharacterPresenter, SelectCharacterLoadModel, UserCardDataModel?>, IGlobalUIHolder
{
    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly SelectCharacterSceneView _view = null!;
    readonly CompositeDisposable _disposables = [];
    SelectCharacterLoadModel _input = null!;
    int _cardCount;

    public SelectCharacterSceneViewModel CharaViewModel { get; private set; } = null!;
    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;

    public Observable<SelectCharacterCardListItemViewModel> OnSelectCard => _view.OnSelectCard;
    public Observable<SelectCharacterCardListItemViewModel> OnLongHoldCard => _view.OnLongHoldCard;

    protected override CanvasSortOrder BottomCanvasSortOrder => _view.SortOrder;

    public void SetupGlobalUI(GlobalUISettingModel setting) => setting.EnableBackButton();

    /// <summary>Ends with the next tap on the back button.</summary>
    public static Task WaitCloseAsync(GlobalUIPresenter globalUI, CancellationToken ct) => globalUI.CurrentScope.OnClickBackButtonAsync(ct);

    protected override async Task ReadyAsync(SelectCharacterLoadModel input)
    {
        // Clear empties the bag but leaves it usable, unlike Dispose in OnDestroyed. Without it a
        // rerun through OnReturnAsync would add a second subscription, and one long hold would
        // open the card info twice.
        _disposables.Clear();
        (_input, _cardCount) = (input, CountCards());
        CharaViewModel = new(input, UserKingUseCaseFactory.Create().GetList());
        await _view.InitializeAsync(CharaViewModel);
        OnLongHoldCard.Subscribe(static item => CardInfoPresenter.ShowModuleAsync(new([new CardViewModel(item.DataModel, CardImageMode.Default)])))
            .AddTo(_disposables);
    }

    protected override Task<UserCardDataModel?> WaitForResult(CancellationToken ct) =>
        GlobalUI.CurrentScope.OnClickBackButton().Select(static _ => (UserCardDataModel?)null)
            .Merge(OnSelectCard.Select(static item => (UserCardDataModel?)item.DataModel)).FirstAsync(ct);

    /// <summary>The market to which the pieces lead has cards. The Kings that were picked stay picked.</summary>
    protected override async Task OnReturnAsync()
    {
        // Equal counts leave the view model, and with it the selection, untouched.
        if (CountCards() == _cardCount) return;
        // Read before ReadyAsync, which replaces CharaViewModel and with it the old selection.
        var picked = CharaViewModel.CharaListViewModel.GetSelectedKingIds();
        await ReadyAsync(_input);
        // Taken afresh from the new view model; a picked King who is no longer in its list is
        // passed over.
        var kings = CharaViewModel.CharaListViewModel;
        foreach (var king in kings.DataList)
            if (picked.Contains(king.Master.Id)) kings.UpdateSelectData(king);
    }

    protected override void OnDestroyed() => _disposables.Dispose();

    static int CountCards() => UserCardUseCaseFactory.Create().GetList().Count();
}
