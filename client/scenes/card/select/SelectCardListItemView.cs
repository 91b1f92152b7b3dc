/*
 * Draws one card of the list and reports taps and long holds to the view model that the list
 * shares with its cells. UpdateData ties the cell to an item, while OnCreated wires the button
 * apart from any item, so a press acts on the Data of that moment.
 */
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.ExchangeTradeCard;
using Kelm.UIParts.Scroll;
using Kelm.UseCase.Card;
using Vintrel.Input;

namespace Kelm.Scene.SelectCard;

public sealed class SelectCardListItemView : ListItemViewAnimation<SelectCardListItemViewModel, SelectCardListViewModel>
{
    readonly CardView _cardView = null!;
    readonly ButtonView _buttonView = null!;
    readonly SceneObject _notHavingIcon = null!, _badge = null!;
    readonly CardView? _selectCardEffect;
    readonly Transform? _effectRoot;
    readonly ExchangeTradeCardView? _exchangeTradeCardView;
    readonly CompositeDisposable _disposables = [];

    public override void UpdateData(SelectCardListItemViewModel data)
    {
        // Clear and not Dispose: the same container takes the subscriptions below, and without
        // this the former card would go on drawing here.
        _disposables.Clear();
        _notHavingIcon.IsOn = !data.IsHaving;
        // IsHaving looks the card up at each read, so an update can take the icon away. A card
        // already owned needs no watching.
        if (!data.IsHaving) UserCardUseCaseFactory.Create().OnUpdateAsObservable().Subscribe(_ => _notHavingIcon.IsOn = !data.IsHaving).AddTo(_disposables);
        var isOffer = data.ExchangeTradeCardDataModel != null; // what can be done with the player's own card is no news of the offer
        data.ReactiveValue.Badge.Subscribe(isOn => _badge.IsOn = isOn && !isOffer).AddTo(_disposables);
        data.ReactiveValue.DataModel.Subscribe(card =>
        {
            _cardView.UpdateView(card);
            _exchangeTradeCardView?.UpdateView(data.ExchangeTradeCardDataModel);
        }).AddTo(_disposables);
    }

    protected override void OnCreated()
    {
        _buttonView.OnClick(SE.Select).Subscribe(_ => OnSelectedAsync(isLongHold: false));
        _buttonView.OnLongHoldStart.Subscribe(_ => OnSelectedAsync(isLongHold: true));
    }

    protected override void OnDestroyed()
    {
        _disposables.Dispose();
        base.OnDestroyed();
    }

    async Task OnSelectedAsync(bool isLongHold)
    {
        // Held until the method ends, even by an exception, so that input stays blocked while the
        // effect plays.
        using var hold = InputBlockController.BlockWithUsing();
        // Read before the await, as the cell may be tied to another item by the time the effect
        // ends.
        var item = Data;
        await _selectCardEffect.PlayChosenAsync(_effectRoot, _cardView);
        // Set before the event goes out, so that its listeners already find this card in Selected.
        Context.Selected.Set(item);
        (isLongHold ? Context.OnLongHold : Context.OnClicked).OnNext(item);
    }
}
