/*
 * Shows one frame of a unit in the editor and turns the player's taps into streams that carry the
 * frame's data model. UpdateViewAsync is the way in: it stores the models, drops the subscriptions
 * of the previous call, makes new ones, and lets ShowKing fill in the details if the frame has
 * data. FrameViewType decides which panel is seen, so a change of it runs through
 * ChangeDetailsView and Turn. Spoken lines come in through the page's view model, and Speak calls
 * back once a line has had its time.
 */
using Kelm.DataModel.EditUnit;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.SpriteTables;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Fukidashi;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Icon.TensionIcon;

namespace Kelm.Scene.UnitEditPopup.View;

/// <summary>One of a unit's four places: a King's card, his sub cards or his equipment, whichever the player wants to see.</summary>
public sealed class UnitEditPopupCharaFrameView : Component
{
    const float UnfoldSeconds = 0.5f, SpeakSeconds = 3, PauseSeconds = 2, TurnSeconds = 0.18f;

    /// <summary>All that a frame can show of a King turns about it like a card.</summary>
    readonly UiRect _details = null!;
    readonly SceneObject _cardDetailsView = null!;
    readonly CardImageView _cardImageView = null!;
    readonly EventCardBonusView _eventBonusView = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly CardImageModeView _charaModeView = null!;
    readonly ButtonView _mainCardSelectButton = null!;
    readonly CardImageView _sdCharaImageView = null!;
    readonly SceneObject _parameterDetailsView = null!;
    readonly RichLabel _totalPowerText = null!, _levelText = null!, _gradeText = null!;
    readonly Image _gradeImage = null!;
    readonly TensionIconView _tensionIconView = null!;
    readonly FukidashiView _fukidashiView = null!;
    readonly SceneObject _subCardDetailsView = null!;
    readonly UnitEditPopupCharaFrameSubCardItemView[] _subCardItemViews = null!;
    readonly SceneObject _equipmentDetailsView = null!;
    readonly UnitEditPopupCharaFrameEquipmentView[] _equipmentViews = null!;
    readonly ButtonView _cardInfoButton = null!;
    readonly SceneObject _emptyView = null!, _emptySubCardDetailsView = null!;
    readonly ButtonView _emptySelectButton = null!;

    /// <summary>Why he can't fight now.</summary>
    readonly SceneObject _disableEditView = null!;
    readonly RichLabel _disableEditText = null!;

    readonly Subject<EditUnitFrameDataModel> _onSelect = new(), _onChangeCharaMode = new(), _onOpenInfo = new(), _onChangeView = new();
    readonly Subject<(EditUnitFrameDataModel Frame, int Index)> _onSelectSubCard = new(), _onSelectEquipment = new();
    /// <summary>
    /// Holds the subscriptions for the frame now shown. UpdateViewAsync clears and refills it, so a
    /// reused frame doesn't answer one tap twice; OnDestroyed disposes it for good.
    /// </summary>
    readonly CompositeDisposable _disposable = [];
    UnitEditPopupCarouselItemViewModel _viewModel = null!;
    EditUnitFrameDataModel _dataModel = null!;
    /// <summary>
    /// Master id of the main card last shown, 0 for an empty frame.
    /// </summary>
    uint _shownCardId;
    [Live] Tween? _sequence;

    public Observable<EditUnitFrameDataModel> OnSelect => _onSelect;
    public Observable<(EditUnitFrameDataModel Frame, int Index)> OnSelectSubCard => _onSelectSubCard;
    public Observable<(EditUnitFrameDataModel Frame, int Index)> OnSelectEquipment => _onSelectEquipment;
    public Observable<EditUnitFrameDataModel> OnChangeCharaMode => _onChangeCharaMode;
    public Observable<EditUnitFrameDataModel> OnOpenInfo => _onOpenInfo;
    public Observable<EditUnitFrameDataModel> OnChangeView => _onChangeView;

    public Task UpdateViewAsync(UnitEditPopupCarouselItemViewModel viewModel, EditUnitFrameDataModel dataModel)
    {
        // The frame turns only if the same page gets another card, say 15 instead of 12, or loses
        // its card, which gives 0. If another page is handed over, the content is simply
        // exchanged. The comparison must come before the next line overwrites both remembered
        // values.
        if (_viewModel == viewModel && _shownCardId != (dataModel.MainCard?.MasterId ?? 0)) Turn();
        (_viewModel, _dataModel, _shownCardId) = (viewModel, dataModel, dataModel.MainCard?.MasterId ?? 0);
        _disposable.Clear();
        var isFixed = viewModel.UnitType == UnitType.Fixed;
        // ChangeDetailsView reads _viewModel and _dataModel, so both have to be set by now.
        dataModel.FrameViewType.Subscribe(ChangeDetailsView).AddTo(_disposable);
        dataModel.FrameViewType.Changes.Subscribe(_ => Turn()).AddTo(_disposable);
        _emptySelectButton.OnClick().Merge(_mainCardSelectButton.OnClick()).Subscribe(_ => _onSelect.OnNext(dataModel)).AddTo(_disposable);
        if (!isFixed) _mainCardSelectButton.OnLongHoldStart.Subscribe(_ => _onOpenInfo.OnNext(dataModel)).AddTo(_disposable);
        _cardInfoButton.Object.IsOn = _parameterDetailsView.IsOn = dataModel.HasData;
        _fukidashiView.SetEnable(false);
        viewModel.OnHush.Subscribe(_ =>
        {
            _sequence?.Kill();
            _fukidashiView.SetEnable(false);
        }).AddTo(_disposable);
        // With a fixed unit all three buttons are dead, and the long hold above isn't even
        // subscribed.
        _mainCardSelectButton.Interactable = _cardInfoButton.Interactable = _emptySelectButton.Interactable = !isFixed;
        // ShowKing takes the card and the King as non-null on the strength of HasData. An empty
        // frame keeps its old texts and images, but the panels that hold them are switched off.
        if (dataModel.HasData) ShowKing(dataModel.MainCard!, dataModel.King!);
        return Task.CompletedTask;
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        _sequence?.Kill();
    }

    /// <summary>
    /// Opens the details from no width to full width. The content is exchanged without waiting for
    /// this, so what swings open is already the new side.
    /// </summary>
    void Turn()
    {
        _details.LocalScale = new(0, 1, 1);
        _details.ScaleTo(Vector3.One, TurnSeconds).With(Ease.OutCubic).LinkTo(this);
    }

    void ShowKing(DataModel.UserCardDataModel card, UserKing king)
    {
        var mode = _dataModel.GetImageMode();
        _cardImageView.UpdateView(card.Master!, mode);
        _eventBonusView.UpdateView(_viewModel.EventId, card.Master, isMain: true);
        _sdCharaImageView.UpdateView(card.Master!, CardImageMode.Default);
        _cardInfoButton.OnClick().Subscribe(_ => _onChangeView.OnNext(_dataModel)).AddTo(_disposable);
        _charaModeView.UpdateView([.. card.GetEnableImageModes()], mode);
        _charaModeView.OnChange.Subscribe(_ => _onChangeCharaMode.OnNext(_dataModel)).AddTo(_disposable);
        SetupSubCardViews(_dataModel, _viewModel.EventId);
        SetupEquipmentViews(_dataModel);

        _attributeIconView.UpdateView(_dataModel.Attribute);
        _levelText.Text = UnitEditPopupStrings.LevelValue.Format(king.LevelAndExp.Level);
        _gradeText.Text = UnitEditPopupStrings.GradeValue.Format(king.Grade);
        _gradeImage.Sprite = KingGradeSpriteTable.Instance.GetPanelSprite(king.Grade);
        _totalPowerText.Text = UnitEditPopupStrings.TotalPowerText.Format(_dataModel.GetTotalBattleValue());
        // The first value appears without animation; only an item chosen later makes the icon
        // move.
        _tensionIconView.UpdateView(GetTension(_viewModel.TensionUpItem.Value), withAnimation: false, isInit: true);
        _viewModel.TensionUpItem.Changes
            .Subscribe(item => _tensionIconView.UpdateView(GetTension(item), withAnimation: true, isInit: false)).AddTo(_disposable);
        // The scene view sends each line to all pages, so a frame has to pick out those of its own
        // King.
        _viewModel.OnFlavorText.Where(line => line.Frame.KingId == _dataModel.KingId).Subscribe(line => Speak(line.Text, line.Callback)).AddTo(_disposable);
    }

    /// <summary>
    /// His initial tension plus what the item adds: 20 with an item worth 30 gives 50, and without
    /// an item it stays 20.
    /// </summary>
    uint GetTension(ItemMaster? item) =>
        (uint)_viewModel.DataModel.GetInitTension(_dataModel.MainCard?.King) + (item?.GetValues<TensionUpItemValues>().TensionUpValue ?? 0);

    /// <summary>
    /// For each of the three view types exactly one of the five panels is on. An empty frame has
    /// its own panel for the main card, while sub cards and equipment share the other one.
    /// </summary>
    void ChangeDetailsView(CharaFrameViewType viewType)
    {
        var isFilled = _dataModel.HasData;
        _emptyView.IsOn = viewType == CharaFrameViewType.MainCard && !isFilled;
        _cardDetailsView.IsOn = viewType == CharaFrameViewType.MainCard && isFilled;
        _subCardDetailsView.IsOn = viewType == CharaFrameViewType.SubCard && isFilled;
        _equipmentDetailsView.IsOn = viewType == CharaFrameViewType.Equipment && isFilled;
        _emptySubCardDetailsView.IsOn = viewType != CharaFrameViewType.MainCard && !isFilled;
        // Asked anew on each call, since the answer depends on the King now in the frame. An empty
        // frame never shows the overlay.
        var reason = _viewModel.DataModel.GetDisableReason(_dataModel.MainCard?.King, isMain: true);
        _disableEditView.IsOn = isFilled && reason != null;
        _disableEditText.Text = GetDisableText(reason);
    }

    /// <summary>
    /// A reason of another type still switches the overlay on, but leaves its text empty.
    /// </summary>
    static string GetDisableText(IEditUnitDisableReason? reason) => reason switch
    {
        DisableByStrongBoss => UnitEditPopupStrings.DisableOnStrongBoss,
        DisableByDungeon dungeon => UnitEditPopupStrings.DisableOnDungeon.Format(dungeon.EnableFloorNo),
        _ => "",
    };

    /// <summary>
    /// The number of places is that of the views in the array; the index goes along so that a tap
    /// can say which place was meant.
    /// </summary>
    void SetupSubCardViews(EditUnitFrameDataModel dataModel, uint eventId)
    {
        for (var i = 0; i < _subCardItemViews.Length; i++)
        {
            var slot = new UnitEditPopupCharaFrameSubCardItemViewModel(dataModel, i, eventId);
            slot.OnSelect.Subscribe(_onSelectSubCard.OnNext).AddTo(_disposable);
            _subCardItemViews[i].UpdateView(slot);
        }
    }

    void SetupEquipmentViews(EditUnitFrameDataModel dataModel)
    {
        var available = _viewModel.AvailableEquipments.Select(static equipment => equipment.Master.Slot).ToHashSet();
        for (var i = 0; i < _equipmentViews.Length; i++)
        {
            // Slots count from 1 and views from 0, so view 0 asks for the slot with value 1. The
            // order of _equipmentViews must therefore follow the values of the enum.
            var slot = new UnitEditPopupCharaFrameEquipmentViewModel(dataModel, available.Contains((EquipmentSlot)(i + 1)), i);
            slot.OnSelect.Subscribe(_onSelectEquipment.OnNext).AddTo(_disposable);
            _equipmentViews[i].UpdateView(slot);
        }
    }

    /// <summary>
    /// The bubble unfolds for 0.5 seconds, stands for 3, folds for 0.5 and rests for 2, so onSpoken
    /// comes after 6 seconds. The scene view relies on that call to go on talking.
    /// </summary>
    void Speak(string text, Action onSpoken)
    {
        _fukidashiView.SetSerifText(text);
        var bubble = _fukidashiView.Rect;
        // Flattened before it is enabled, so that it isn't seen at full height for a moment.
        bubble.LocalScale = new(1, 0, 1);
        _fukidashiView.SetEnable(true);
        // A line still running is dropped, or two sequences would scale the same bubble against
        // each other.
        _sequence?.Kill();
        _sequence = new Sequence().Append(bubble.ScaleTo(Vector3.One, UnfoldSeconds).With(Ease.InSine)).Pause(SpeakSeconds)
            .Append(bubble.ScaleTo(new(1, 0, 1), UnfoldSeconds).With(Ease.OutCubic)).Pause(PauseSeconds)
            .OnComplete(() =>
            {
                _fukidashiView.SetEnable(true);
                onSpoken();
            });
    }
}
