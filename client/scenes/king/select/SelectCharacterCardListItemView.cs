/*
 * Shows one entry of the card list, a card or the random entry without data, with marks that
 * depend on the list's SetType. UpdateData sets the marks and subscribes to the card's reactive
 * data, so that ShowGrowth redraws card, bonus and figure when it changes. Taps and long holds go
 * through OnSelectedAsync to the Subjects of the shared Context. The subscriptions are collected
 * in _disposables and replaced whenever the view gets an entry.
 */
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Scroll;
using Kelm.UseCase.Card;

namespace Kelm.Scene.SelectCharacter;

/// <summary>A card with all that speaks for or against choosing it.</summary>
public sealed class SelectCharacterCardListItemView : ListItemViewAnimation<SelectCharacterCardListItemViewModel, SelectCharacterCardListViewModel>
{
    readonly SceneObject _randomView = null!, _noRandomView = null!;
    readonly CardView _cardView = null!;
    readonly EventCardBonusView _eventBonusView = null!;
    readonly ButtonView _buttonView = null!;
    readonly SceneObject _alreadyMainSetView = null!, _alreadySubSetView = null!, _cantSelectView = null!, _cantSelectAlreadyMainSetView = null!;
    readonly SceneObject _sortStatusView = null!;
    readonly RichLabel _sortStatusLabelText = null!, _sortStatusText = null!;
    readonly SceneObject _selectedSetView = null!, _selectedHomeSetView = null!;
    readonly CardView? _selectCardEffect;
    readonly Transform? _effectRoot;
    readonly SceneObject _badgeView = null!, _disableEditView = null!;
    readonly RichLabel _disableEditText = null!;
    readonly CompositeDisposable _disposables = [];

    public override void UpdateData(SelectCharacterCardListItemViewModel data)
    {
        _disposables.Clear();
        var use = Context.SetType;
        _randomView.IsOn = !data.HasData;
        _noRandomView.IsOn = data.HasData;
        _selectedHomeSetView.IsOn = use == SetType.Home && data.IsSelected;
        // Switched off first, since only SelectCard subscribes to the badge; otherwise the mark of
        // an earlier entry could remain.
        _badgeView.IsOn = false;
        if (use == SetType.SelectCard) data.ReactiveValue?.Badge.Subscribe(isOn => _badgeView.IsOn = isOn).AddTo(_disposables);

        // A card that already leads somebody can't be chosen as a support, whatever IsSelectable
        // says.
        var isSelectable = data.IsSelectable && !(use == SetType.SubCard && data.IsAlreadyMainSet);
        // Null for the random entry and when no unit is edited.
        var reason = data.HasData ? data.EditUnit?.GetDisableReason(data.DataModel.King, isMain: use == SetType.MainCard) : null;
        if (data.HasData)
        {
            data.ReactiveValue?.DataModel.Subscribe(_ => ShowGrowth(data)).AddTo(_disposables);
            _selectedSetView.IsOn = use != SetType.Home && data.IsSelected;
            // A selectable card with a reason against it gets the mark unless it is the one set
            // now; in all other cases only isSelectable decides. So the selected card with a
            // reason stays unmarked while it is selectable, but is marked once it isn't.
            _cantSelectView.IsOn = isSelectable && reason != null ? !data.IsSelected : !isSelectable;
            _cantSelectAlreadyMainSetView.IsOn = use == SetType.SubCard && data.IsAlreadyMainSet;
            _alreadyMainSetView.IsOn = use == SetType.MainCard && data.IsAlreadyMainSet;
            _alreadySubSetView.IsOn = use != SetType.Home && data is { IsAlreadySubSet: true, IsSelected: false };
            _sortStatusView.IsOn = use != SetType.Home;
            _sortStatusLabelText.Text = data.GetStatusSortName();
            _disableEditView.IsOn = reason != null && !data.IsSelected;
            _disableEditText.Text = SelectKingStrings.DisableLabel(reason);
        }

        // A card that can't be selected still takes taps if there is a reason to tell the player.
        // Without one, neither tap nor long hold is wired.
        if (!isSelectable && reason == null) return;
        _buttonView.OnClick(SE.Select).Subscribe(_ =>
        {
            // The notice needs both an unselected card and a reason that has a message; otherwise
            // the tap counts as a choice.
            if (!data.IsSelected && SelectKingStrings.DisableMessage(reason) is { } message) CommonPopup.ShowNoticeAsync(message).Forget();
            else OnSelectedAsync(data, isLongHold: false).Forget();
        }).AddTo(_disposables);
        _buttonView.OnLongHoldStart.Where(_ => data.HasData).Subscribe(_ => OnSelectedAsync(data, isLongHold: true)).AddTo(_disposables);
    }

    /// <summary>What a screen that lies over the list can change.</summary>
    void ShowGrowth(SelectCharacterCardListItemViewModel data)
    {
        // DataModel reads the current value of the reactive data, so the value the subscription
        // delivers can be ignored.
        _cardView.UpdateView(data.DataModel);
        _eventBonusView.UpdateView(Context.EventId, data.DataModel.Master, isMain: Context.SetType == SetType.MainCard);
        _sortStatusText.Text = BattleParameterStrings.Status.Format(data.GetStatusSort());
    }

    protected override void OnDestroyed()
    {
        _disposables.Dispose();
        base.OnDestroyed();
    }

    async Task OnSelectedAsync(SelectCharacterCardListItemViewModel data, bool isLongHold)
    {
        // The choice is reported after the effect has been awaited; the random entry has no card
        // to animate and is reported directly.
        if (data.HasData) await _selectCardEffect.PlayChosenAsync(_effectRoot, _cardView);
        (isLongHold ? Context.OnLongHold : Context.OnSelect).OnNext(data);
    }
}
