/*
 * Shows a list of Kings next to a list of cards, and lets the first filter the second.
 * InitializeAsync binds both to one scene view model: a change in the number of picked Kings sends
 * their ids to the card list as its filter, and the reset button clears the picks. Taps and long
 * holds in the card list are passed on through two subjects owned here.
 */
using Kelm.Presentation;
using Kelm.Scene.TradePiece;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.SelectCharacter;

/// <summary>Kings on the left, cards on the right.</summary>
public sealed class SelectCharacterSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;

    /// <summary>What lies behind it as a screen of its own, and over another one.</summary>
    readonly SceneObject _utilsBlur = null!, _backgroundBlur = null!;

    readonly SelectCharacterListView _charaListView = null!;
    readonly SelectCharacterCardListView _cardListView = null!;
    readonly RichLabel _descriptionText = null!;
    readonly ButtonView _resetButton = null!, _tradePieceButton = null!;
    /// <summary>
    /// These outlive the view models: InitializeAsync can run again with a new one, and whoever
    /// listens to OnSelectCard or OnLongHoldCard stays connected.
    /// </summary>
    readonly Subject<SelectCharacterCardListItemViewModel> _onSelectCard = new(), _onLongHoldCard = new();
    readonly CompositeDisposable _disposables = [];

    public Observable<SelectCharacterCardListItemViewModel> OnSelectCard => _onSelectCard;
    public Observable<SelectCharacterCardListItemViewModel> OnLongHoldCard => _onLongHoldCard;
    public CanvasSortOrder SortOrder => _canvasHolder.CanvasSortOrder.Value;

    public async Task InitializeAsync(SelectCharacterSceneViewModel viewModel)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.SelectCharacter);
        _utilsBlur.IsOn = viewModel.IsSelectCard;
        _backgroundBlur.IsOn = !viewModel.IsSelectCard;
        // Cuts the links to the former view model, so that its lists no longer feed the subjects
        // or the buttons.
        _disposables.Clear();
        var (kings, cards) = (viewModel.CharaListViewModel, viewModel.CardListViewModel);
        await _charaListView.InitializeAsync(kings);
        cards.OnSelect.Subscribe(_onSelectCard.OnNext).AddTo(_disposables);
        cards.OnLongHold.Subscribe(_onLongHoldCard.OnNext).AddTo(_disposables);
        await _cardListView.InitializeAsync(cards);
        kings.SelectedDataCount.Changes.Subscribe(count =>
        {
            cards.SetKingFilter(kings.GetSelectedKingIds());
            _resetButton.Interactable = count > 0;
        }).AddTo(_disposables);
        // The button starts off; from then on each change of the count decides, so going from 0 to
        // 1 turns it on and from 1 to 0 off.
        _resetButton.Interactable = false;
        _resetButton.OnClick(SE.Cancel).Subscribe(_ => kings.ResetSelectData()).AddTo(_disposables);
        _tradePieceButton.OnClick().Subscribe(static _ => OpenTradePieceAsync()).AddTo(_disposables);
        _descriptionText.Text = viewModel.SetType switch
        {
            SetType.Home => SelectKingStrings.ToSelectHomeCard,
            SetType.MainCard => SelectKingStrings.ToSelectMainCard,
            SetType.SubCard => SelectKingStrings.ToSelectSubCard,
            SetType.Profile => SelectKingStrings.ToSelectProfileCard,
            SetType.SelectCard => SelectKingStrings.ToTrainingCard,
            _ => SelectKingStrings.ToDefaultCard,
        };
    }

    protected override void OnDestroyed() => _disposables.Dispose();

    static Task OpenTradePieceAsync() => TradePiecePresenter.ShowModuleAsync(new());
}
