using Kelm.AbilityBoard;
using Kelm.Core.UI.Popup;
using Kelm.Presentation;
using Kelm.Scene.CardFocus;
using Kelm.Scene.CharaTraining;
using Kelm.Scene.ProductMovie;
using Kelm.UIParts.Card;
using Kelm.UseCase.Card;

namespace Kelm.Scene.CardInfo;

/// <summary>One or more cards with all that there is to know of them, and the ways from there.</summary>
public sealed class CardInfoPresenter : PopupModulePresenterBase<CardInfoPresenter, CardInfoSceneViewModel, Unit>, IGlobalUIHolder
{
    [Module] readonly GlobalModulesPresenter _globalModules = null!;

    /// <summary>For cards that the player may not have, and for his own, which can grow meanwhile.</summary>
    readonly CardInfoSceneView _view = null!, _viewWithAbilityBoard = null!;

    readonly CompositeDisposable _disposable = [];
    readonly SerialDisposable _abilityBoardDisposable = new(), _hidePopupDisposable = new();
    CardInfoSceneViewModel _cardInfoSceneViewModel = null!;

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;

    protected override CanvasSortOrder BottomCanvasSortOrder => CardInfoSceneView.SortOrder;

    public void SetupGlobalUI(GlobalUISettingModel setting) => setting.EnableBackButton();

    protected override async Task ReadyAsync(CardInfoSceneViewModel input)
    {
        _cardInfoSceneViewModel = input;
        var view = input.IsOwnCardView ? _viewWithAbilityBoard : _view;
        await view.InitializeAsync(input);
        _view.Object.IsOn = view == _view;
        _viewWithAbilityBoard.Object.IsOn = view == _viewWithAbilityBoard;
        SetUpButtonSubscribes(view);
        // It may have been opened from a popup, or from a screen above its own layer: it must be seen all the same.
        _hidePopupDisposable.Disposable = new CompositeDisposable(PopupUtility.TemporarilyHideAllPopups(),
            ManagedCanvasManager.HideScreensAbove(CardInfoSceneView.SortOrder));
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        try { await GlobalUI.CurrentScope.OnClickBackButtonAsync(ct); }
        finally { _hidePopupDisposable.Disposable = null; } // also when the home button ends it
        return default;
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        _abilityBoardDisposable.Dispose();
        _hidePopupDisposable.Dispose();
    }

    void SetUpButtonSubscribes(CardInfoSceneView view)
    {
        _disposable.Clear();
        view.OnSelectTraining.Subscribe(OpenTrainingAsync).AddTo(_disposable);
        view.OnSelectAbilityBoard.Subscribe(OpenAbilityBoardAsync).AddTo(_disposable);
        view.OnSelectFocus.Subscribe(static card => CardFocusPresenter.ShowModuleAsync(new(card.Master, card.ImageMode))).AddTo(_disposable);
        view.OnSelectMovie.Subscribe(static card => ProductMoviePresenter.ShowModuleAsync((card.Master, card.ImageMode))).AddTo(_disposable);
    }

    static Task OpenTrainingAsync(CardViewModel card) => CharaTrainingPresenter.ShowModuleAsync(new(card.Master.King));

    Task OpenAbilityBoardAsync(CardViewModel card)
    {
        if (UserCardUseCaseFactory.Create().GetReactiveData(card.Master.Id) is not { } owned) return Task.CompletedTask;
        // What is gained on the board is seen here when the player comes back. The other view shows the card at its best anyway.
        if (_cardInfoSceneViewModel.IsOwnCardView)
            _abilityBoardDisposable.Disposable = owned.DataModel.Changes.Subscribe(data =>
            {
                _cardInfoSceneViewModel.UpdateCardViewModels(data);
                _viewWithAbilityBoard.UpdateInfoCarouselView();
            });
        return AbilityBoardPresenter.ShowModuleAsync(owned.DataModel.Value);
    }
}
