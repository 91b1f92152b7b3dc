/*
 * Shows a card with its King's name and its own, and offers the button clicks as observables for
 * the owner to subscribe to. UpdateView drives the panel: a model switches it on and fills it,
 * null switches it off.
 */
using Kelm.DataModel;
using Kelm.Presentation;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;

namespace Kelm.Scene.SelectCard;

/// <summary>One card in a panel over the list, with the ways on from there.</summary>
public sealed class CardUpgradeReadyView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly RichLabel _kingNameText = null!, _cardNameText = null!;
    readonly CardView _cardView = null!;
    readonly ButtonView _focusButton = null!, _cardInfoButtonView = null!, _abilityBoardButtonView = null!, _prevButtonView = null!, _nextButtonView = null!;

    public Observable<Unit> OnClickFocusButton => _focusButton.OnClick();
    public Observable<Unit> OnClickCardInfoButtonView => _cardInfoButtonView.OnClick();
    public Observable<Unit> OnClickAbilityBoardButtonView => _abilityBoardButtonView.OnClick();
    public Observable<Unit> OnClickPrevButtonView => _prevButtonView.OnClick();
    public Observable<Unit> OnClickNextButtonView => _nextButtonView.OnClick();

    /// <summary>Without a card it is not seen.</summary>
    public void UpdateView(UserCardDataModel? model)
    {
        Object.IsOn = model != null;
        // Texts and card keep their last content while the panel is off, and the next model
        // overwrites them.
        if (model == null) return;
        _kingNameText.Text = model.King.CharacterName;
        // A model given here must have its Master, though the type allows null.
        _cardNameText.Text = model.Master!.CardName;
        _canvasHolder.UpdateOrder(CanvasSortOrder.CardUpgradeReady);
        _cardView.UpdateView(model);
    }
}
