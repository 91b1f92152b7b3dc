/*
 * Draws the sub card and equipment places of a frame and reports taps on them as the frame's data
 * together with the place's index. Each UpdateView first drops the subscriptions of the previous
 * content, then switches the parts for a filled, empty or locked place and subscribes again. The
 * static helpers hold no state, so other views can call them too.
 */
using Kelm.Scene.EquipmentTuneUp;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.SpriteTables;
using Kelm.UIParts.Badge;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Equipment;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.UnitEditPopup.View;

/// <summary>A place for a sub card in a frame.</summary>
public sealed class UnitEditPopupCharaFrameSubCardItemView : Component
{
    readonly CardView _cardView = null!;
    readonly EventCardBonusView _eventBonusView = null!;
    readonly SceneObject _lock = null!, _empty = null!;

    /// <summary>Takes the taps where there is no card.</summary>
    readonly ButtonView _slotButton = null!;
    readonly CompositeDisposable _disposables = [];

    public void UpdateView(UnitEditPopupCharaFrameSubCardItemViewModel viewModel)
    {
        _disposables.Clear();
        _cardView.Object.IsOn = viewModel.HasData;
        // An empty place shows this only when it is open; a locked one without a card shows just
        // the lock. The lock doesn't depend on the card, so a locked place that holds one shows
        // both.
        _empty.IsOn = !viewModel.HasData && viewModel.IsUnLock;
        _lock.IsOn = !viewModel.IsUnLock;
        _eventBonusView.UpdateView(viewModel.EventId, viewModel.UserCardDataModel?.Master, isMain: false);
        // The card and the slot button lead to the same handler, so a place answers alike whether
        // filled or empty. A locked place never reaches OnSelect, and its frame must have a King,
        // whose grade the notice needs.
        _cardView.OnClick.Merge(_slotButton.OnClick()).Subscribe(_ =>
        {
            if (viewModel.IsUnLock) viewModel.OnSelect.OnNext((viewModel.DataModel, viewModel.Index));
            else ShowUnlockNotice(viewModel.DataModel.King!, viewModel.Index);
        }).AddTo(_disposables);
        if (viewModel.UserCardDataModel is { } card) _cardView.UpdateView(card);
    }

    /// <summary>Says what opens a locked place.</summary>
    public static void ShowUnlockNotice(UserKing king, int index) =>
        CommonPopup.ShowNoticeAsync(UnitEditPopupStrings.NextOpenSubCardGrade.Format(king.GetNextOpenSubCardGrade(index))).Forget();

    protected override void OnDestroyed() => _disposables.Dispose();
}

/// <summary>A place for a piece of equipment in a frame.</summary>
public sealed class UnitEditPopupCharaFrameEquipmentView : Component
{
    readonly EquipmentIconView _iconView = null!;
    readonly SceneObject _empty = null!;

    /// <summary>One for each trait that a piece can have.</summary>
    readonly Image[] _optionImages = null!;
    readonly BadgeViewBase _badge = null!;
    readonly Image _slotIconImage = null!;
    readonly ButtonView _buttonView = null!;
    readonly CompositeDisposable _disposables = [];

    public void UpdateView(UnitEditPopupCharaFrameEquipmentViewModel viewModel)
    {
        _disposables.Clear();
        _buttonView.Object.IsOn = _empty.IsOn = !viewModel.HasData;
        _iconView.Object.IsOn = viewModel.HasData;
        // Calls attention to an empty place only if there is something to put in it.
        _badge.SetBadge(!viewModel.HasData && viewModel.CanEquipment ? 1 : 0);
        _slotIconImage.Sprite = EquipmentSlotIconSpriteTable.Get()[viewModel.EquipmentSlot];
        _buttonView.OnClick().Merge(_iconView.OnClick).Subscribe(_ => viewModel.OnSelect.OnNext((viewModel.DataModel, viewModel.Index))).AddTo(_disposables);
        // Must run before the return below: for an empty place it gets null and switches off the
        // marks left by the piece shown before.
        ShowOptions(_optionImages, viewModel.UserEquipmentDataModel);
        if (viewModel.UserEquipmentDataModel is not { } equipment) return;
        _iconView.UpdateView(equipment);
        _iconView.OnLongHoldStart.Subscribe(_ => OpenTuneUpAsync(equipment)).AddTo(_disposables);
    }

    /// <summary>Marks how rare each trait of a piece is.</summary>
    public static void ShowOptions(Image[] images, DataModel.UserEquipmentDataModel? equipment)
    {
        // Runs over the images, not the traits: with 4 images and 2 traits the last two are
        // switched off, and traits beyond the number of images aren't shown.
        for (var i = 0; i < images.Length; i++)
        {
            var option = equipment?.OptionList.ElementAtOrDefault(i);
            images[i].Object.IsOn = option != null;
            if (option != null) images[i].Sprite = EquipmentOptionRarityIconSpriteTable.Get()[option.Rarity];
        }
    }

    public static Task OpenTuneUpAsync(DataModel.UserEquipmentDataModel equipment) =>
        EquipmentTuneUpPresenter.ShowModuleAsync(new(equipment));

    protected override void OnDestroyed() => _disposables.Dispose();
}
