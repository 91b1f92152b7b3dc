/*
 * Shows what one King of a unit wears, slot by slot, next to his battle values, and reports the
 * slot that the player taps. UpdateView keeps the frame and the free equipment, then builds a
 * fresh item view model for each row; the row sends its index into that model's OnSelect, and the
 * panel passes it on together with the frame. Panel and rows both hold subscriptions that last
 * only until the next refresh, so each clears its own before it makes new ones.
 */
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.Popup;
using Kelm.Presentation;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.SpriteTables;
using Kelm.UIParts.Badge;
using Kelm.UIParts.Button;
using Kelm.UIParts.Equipment;
using Kelm.UIParts.Icon.RarityIcon;

namespace Kelm.Scene.UnitEditPopup.View;

/// <summary>A King of the unit with all that he wears.</summary>
public sealed class UnitEditPopupEquipmentInfoView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly UnitEditPopupEquipmentInfoItemView[] _infoItemViews = null!;
    readonly UnitEditPopupStatusInfoView _statusInfoView = null!;
    readonly Subject<(EditUnitFrameDataModel Frame, int Index)> _onSelectEquipment = new();
    readonly CompositeDisposable _disposable = [];
    EditUnitFrameDataModel? _dataModel;
    /// <summary>
    /// Null counts as nothing to put on, so no row gets a badge. It is kept for the refresh without
    /// parameters and is as old as the last call that passed it.
    /// </summary>
    UserEquipmentDataModel[]? _availableEquipments;

    public Observable<(EditUnitFrameDataModel Frame, int Index)> OnSelectEquipment => _onSelectEquipment;

    public Task InitializeAsync()
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.UnitEditCharacterInfo);
        Object.IsOn = false;
        return Task.CompletedTask;
    }

    /// <param name="availableEquipments">What nobody in the unit wears.</param>
    public void UpdateView(EditUnitFrameDataModel dataModel, UserEquipmentDataModel[]? availableEquipments)
    {
        (_dataModel, _availableEquipments) = (dataModel, availableEquipments);
        UpdateView();
    }

    /// <summary>Shows the same King as he is now.</summary>
    public void UpdateView()
    {
        // Drops the links to the item view models of the last refresh. Clear leaves the container
        // usable, while Dispose, which is kept for the end, would at once dispose whatever is
        // added later.
        _disposable.Clear();
        if (_dataModel is not { HasData: true } frame) return;
        _statusInfoView.UpdateView(frame);
        for (var i = 0; i < _infoItemViews.Length; i++)
        {
            // Row 0 stands for the slot with value 1, row 1 for value 2, and so on, so the order
            // of the rows in the scene must follow the enum.
            var slot = (EquipmentSlot)(i + 1);
            var canEquipment = _availableEquipments != null && Array.Exists(_availableEquipments, equipment => equipment.Master.Slot == slot);
            // A list shorter than the rows gives null here, which the row shows as an empty place.
            var item = new UnitEditPopupEquipmentInfoItemViewModel(frame.Equipments.ElementAtOrDefault(i), canEquipment, slot);
            // Captures the frame of this refresh, so the index goes out with the King for whom the
            // row was drawn.
            item.OnSelect.Subscribe(index => _onSelectEquipment.OnNext((frame, index))).AddTo(_disposable);
            _infoItemViews[i].UpdateView(item, i);
        }
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}

/// <summary>One piece with its traits, or the place for one.</summary>
public sealed class UnitEditPopupEquipmentInfoItemView : Component
{
    readonly EquipmentIconView _iconView = null!;
    readonly RarityIconView _rarityIconView = null!;
    readonly RichLabel _nameText = null!, _levelText = null!, _gradeText = null!;
    readonly Image _gradeImage = null!;
    readonly EquipmentChangeConfirmOptionItemView[] _optionItemViews = null!;
    readonly SceneObject _content = null!, _emptyContent = null!;
    readonly ButtonView _emptyButtonView = null!;
    readonly BadgeViewBase _badge = null!;
    readonly Image _slotIconImage = null!;
    readonly CompositeDisposable _disposable = [];
    UnitEditPopupEquipmentInfoItemViewModel _viewModel = null!;

    public void UpdateView(UnitEditPopupEquipmentInfoItemViewModel viewModel, int index)
    {
        _viewModel = viewModel;
        // UpdateView runs again on the same row at each refresh; without this, one tap would be
        // reported once for every refresh so far.
        _disposable.Clear();
        _content.IsOn = viewModel.DataModel != null;
        _emptyContent.IsOn = viewModel.DataModel == null;
        // The badge marks only a place that is empty and could be filled: a worn piece gives 0
        // even if another one is free for the slot.
        _badge.SetBadge(viewModel is { DataModel: null, CanEquipment: true } ? 1 : 0);
        _slotIconImage.Sprite = EquipmentSlotIconSpriteTable.Get()[viewModel.EquipmentSlot];
        // Empty button and icon send the same index, so the listener need not know whether the
        // slot was filled.
        _emptyButtonView.OnClick().Merge(_iconView.OnClick).Subscribe(_ => viewModel.OnSelect.OnNext(index)).AddTo(_disposable);
        if (viewModel.DataModel is { } equipment) ShowEquipment(equipment);
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    void ShowEquipment(UserEquipmentDataModel equipment)
    {
        _iconView.UpdateView(equipment);
        // Wired only when there is a piece, and gone with the next UpdateView, so a long hold
        // opens the tune-up for the piece now shown and not for an earlier one.
        _iconView.OnLongHoldStart.Subscribe(_ => UnitEditPopupCharaFrameEquipmentView.OpenTuneUpAsync(equipment)).AddTo(_disposable);
        _rarityIconView.UpdateView(equipment.Rarity, isOption: false);
        _nameText.Text = equipment.DisplayName ?? "";
        _levelText.Text = UnitEditPopupStrings.EquipmentLevelValue.Format(equipment.LevelDataModel.Level);
        _gradeText.Text = UnitEditPopupStrings.GradeValue.Format(equipment.Grade);
        _gradeImage.Sprite = KingGradeSpriteTable.Instance.GetPanelSprite(equipment.Grade);
        // Rows past the end of the option list are updated too, with the default value, so they
        // don't keep the traits of the piece shown before.
        for (var i = 0; i < _optionItemViews.Length; i++) _optionItemViews[i].UpdateView(equipment.OptionList.ElementAtOrDefault(i));
    }
}
