/*
 * Shows one King of a unit with his main card, sub cards, event bonus and battle values, and turns
 * taps into events that carry his frame. InitializeAsync wires the taps once and hides the panel;
 * UpdateView then brings the frame and the event id, which are kept so that the overload without
 * parameters can draw them again. A sub card view reports only its own index, and the panel pairs
 * that with the frame. A tap on a locked place goes no further than the sub card view, which
 * answers with the unlock notice.
 */
using Kelm.DataModel.EditUnit;
using Kelm.Presentation;
using Kelm.Scene.SelectCharacter;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;

namespace Kelm.Scene.UnitEditPopup.View;

/// <summary>A King of the unit with his cards.</summary>
public sealed class UnitEditPopupCharaInfoView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly CardView _cardView = null!;
    readonly EventCardBonusView _eventBonusView = null!;
    readonly UnitEditPopupCharaInfoSubCardView[] _subCardViews = null!;
    readonly UnitEditPopupStatusInfoView _statusInfoView = null!;
    readonly Subject<EditUnitFrameDataModel> _onOpenSelectCharacterView = new(), _onOpenSelectMainCardView = new(), _onChangeCharaMode = new();
    readonly Subject<(EditUnitFrameDataModel Frame, int Index)> _onOpenSelectSubCardView = new();
    /// <summary>
    /// Null until the first UpdateView with a frame. The tap handlers pass it on with no check, so
    /// the panel has to be filled before it can be tapped.
    /// </summary>
    EditUnitFrameDataModel? _viewModel;
    uint _eventId;

    public Observable<EditUnitFrameDataModel> OnOpenSelectCharacterView => _onOpenSelectCharacterView;
    public Observable<EditUnitFrameDataModel> OnOpenSelectMainCardView => _onOpenSelectMainCardView;
    public Observable<(EditUnitFrameDataModel Frame, int Index)> OnOpenSelectSubCardView => _onOpenSelectSubCardView;
    public Observable<EditUnitFrameDataModel> OnChangeCharaMode => _onChangeCharaMode;

    public Task InitializeAsync()
    {
        _cardView.OnClick.Subscribe(_ => _onOpenSelectMainCardView.OnNext(_viewModel!)).RegisterTo(DestroyToken);
        _cardView.OnChangeImageMode.Subscribe(_ => _onChangeCharaMode.OnNext(_viewModel!)).RegisterTo(DestroyToken);
        for (var i = 0; i < _subCardViews.Length; i++)
        {
            _subCardViews[i].Initialize(i);
            // The frame is read when the tap comes, not when the handler is wired, so one
            // subscription serves whichever King is shown later.
            _subCardViews[i].OnOpenSubCardViewIndex.Subscribe(index => _onOpenSelectSubCardView.OnNext((_viewModel!, index))).RegisterTo(DestroyToken);
        }
        _canvasHolder.UpdateOrder(CanvasSortOrder.UnitEditCharacterInfo);
        Object.IsOn = false;
        return Task.CompletedTask;
    }

    public void UpdateView(EditUnitFrameDataModel viewModel, uint eventId)
    {
        (_viewModel, _eventId) = (viewModel, eventId);
        UpdateView();
    }

    /// <summary>Shows the same King as he is now.</summary>
    public void UpdateView()
    {
        // Without a main card nothing is redrawn, and the parts keep what they showed before.
        if (_viewModel?.MainCard is not { } card) return;
        _cardView.UpdateView(new CardViewModel(card, _viewModel.GetImageMode()));
        _eventBonusView.UpdateView(_eventId, card.Master, isMain: true);
        foreach (var view in _subCardViews) view.UpdateView(_viewModel, _eventId);
        _statusInfoView.UpdateView(_viewModel);
    }
}

/// <summary>One of his sub cards, or the place for one.</summary>
public sealed class UnitEditPopupCharaInfoSubCardView : Component
{
    readonly CardView _cardView = null!;
    readonly EventCardBonusView _eventBonusView = null!;

    /// <summary>On cards of the same King, which give more.</summary>
    readonly SceneObject _sameCharacterIcon = null!;
    readonly RichLabel _sameCharaText = null!;
    readonly SceneObject _lock = null!, _empty = null!;

    /// <summary>Takes the taps where there is no card.</summary>
    readonly ButtonView _slotButton = null!;
    readonly ReactiveValue<bool> _isUnLock = new();
    readonly Subject<int> _onOpenSubCardViewIndex = new();
    int _frameIndex;
    EditUnitFrameDataModel _data = null!;

    public Observable<int> OnOpenSubCardViewIndex => _onOpenSubCardViewIndex;

    public void Initialize(int frameIndex)
    {
        // Has to be set before UpdateView, which uses it to find the card and to decide whether
        // the place is open.
        _frameIndex = frameIndex;
        _isUnLock.Subscribe(isUnLock => _lock.IsOn = !isUnLock).RegisterTo(DestroyToken);
        // Card and bare slot share one handler, which looks at the lock at the moment of the tap:
        // an open place reports its index, a locked one only shows the notice.
        _cardView.OnClick.Merge(_slotButton.OnClick()).Subscribe(_ =>
        {
            if (_isUnLock.Value) _onOpenSubCardViewIndex.OnNext(_frameIndex);
            else UnitEditPopupCharaFrameSubCardItemView.ShowUnlockNotice(_data.King!, _frameIndex);
        }).RegisterTo(DestroyToken);
    }

    public void UpdateView(EditUnitFrameDataModel data, uint eventId)
    {
        _data = data;
        // The index counts from 0, so with a maximum of 2 the places 0 and 1 are open and 2 is
        // locked. The King must be there, even if the place has no card.
        _isUnLock.Set(_frameIndex < data.King!.GetMaxSubCardNum());
        var card = data.SubCards[_frameIndex];
        // A card in a locked place stays hidden, so the lock wins over the data.
        var isShown = card != null && _isUnLock.Value;
        _cardView.Object.IsOn = isShown;
        _eventBonusView.UpdateView(eventId, card?.Master, isMain: false);
        // Locked shows neither card nor empty sign, open without a card shows the empty sign, and
        // open with a card shows the card.
        _empty.IsOn = card == null && _isUnLock.Value;
        _sameCharacterIcon.IsOn = isShown && card!.King.Id == data.KingId;
        // Below this line the card is known to exist; the card view was switched off above, so its
        // old content does no harm.
        if (!isShown) return;
        _cardView.UpdateView(card!);
        _sameCharaText.Text = SelectKingStrings.SameCharaUpParam.Format(SelectKingStrings.SameCharaPercent);
    }
}
