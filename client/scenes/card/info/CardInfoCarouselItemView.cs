/*
 * Fills a carousel page with a card and passes taps on to the subjects of the shared context.
 * UpdateContent does all the work, and it runs again when the player changes the card's form. Each
 * run replaces the subscriptions of the last, so the page speaks for its present card. Parts that
 * are declared nullable may be missing and are then skipped.
 */
using Kelm.Rule.AssetPathDefines;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Carousel;
using Kelm.UseCase.Card;
using Kelm.UseCase.Character.King;

namespace Kelm.Scene.CardInfo;

/// <summary>The page of a card.</summary>
public sealed class CardInfoCarouselItemView : CarouselCell<CardViewModel, CardInfoCarouselContext>
{
    readonly CardView _cardView = null!;

    /// <summary>Says that the card is shown at its best.</summary>
    readonly SceneObject _label = null!;

    readonly RichLabel? _musicText;
    readonly ButtonView _playButton = null!, _focusButton = null!;
    readonly ButtonView? _charaTrainingButtonView, _abilityBoardButtonView;
    readonly SceneObject? _abilityBoardBadge;
    readonly CompositeDisposable _disposables = [];

    public override void UpdateContent(CardViewModel viewModel)
    {
        // Comes first, or a refilled page would also send taps for its former card, and the same
        // card would be sent twice after a change of form.
        _disposables.Clear();
        var card = viewModel.Master;
        _cardView.UpdateView(viewModel);
        _label.IsOn = !Context.IsOwnCardView;
        // The pattern fails for a missing master, a null name and an empty one alike, and the
        // placeholder takes over.
        _musicText?.Text = card.GetMusicMaster(viewModel.ImageMode)?.MusicName is { Length: > 0 } music ? music : CardInfoStrings.EmptyMusicName;
        // The film is looked up by form, so the button can come and go as the form changes.
        _playButton.Object.IsOn = !Context.IsOwnCardView && card.HasUltimateSkill() && AssetPathCard.HasProductMovie(card, viewModel.ImageMode);
        _focusButton.Object.IsOn = Context.IsOwnCardView;
        _charaTrainingButtonView?.Object.IsOn = !viewModel.HideSceneChangeButtons && UserKingUseCaseFactory.Create().GetOrDefault(card.King) != null;
        _abilityBoardButtonView?.Object.IsOn = !viewModel.HideSceneChangeButtons && card.HasAbilityBoard();
        // Switched off first because a card may have no reactive data. The page would then keep
        // the badge of the card before.
        _abilityBoardBadge?.IsOn = false;
        if (_abilityBoardBadge)
            UserCardUseCaseFactory.Create().GetReactiveData(card.Id)?.Badge.Subscribe(isOn => _abilityBoardBadge.IsOn = isOn).AddTo(_disposables);

        Connect(_focusButton, Context.OnSelectFocus);
        Connect(_charaTrainingButtonView, Context.OnSelectTraining);
        Connect(_abilityBoardButtonView, Context.OnSelectAbilityBoard);
        Connect(_playButton, Context.OnSelectMovie);
        // The model takes the new form first, since UpdateContent reads it from there. That call
        // also clears this very subscription and makes a new one.
        _cardView.OnChangeImageMode.Subscribe(mode =>
        {
            viewModel.ChangeImageMode(mode);
            UpdateContent(viewModel);
        }).AddTo(_disposables);

        // Sends the view model along, so the listener knows which card was tapped.
        void Connect(ButtonView? button, Subject<CardViewModel> heard) => button?.OnClick().Subscribe(_ => heard.OnNext(viewModel)).AddTo(_disposables);
    }

    protected override void OnDestroyed()
    {
        _disposables.Dispose();
        base.OnDestroyed();
    }
}

[MasterStringHolder]
public static class CardInfoStrings
{
    public static readonly MasterString EmptyMusicName = "なし";
}
