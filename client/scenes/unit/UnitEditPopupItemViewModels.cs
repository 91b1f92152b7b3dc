using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.UseCase.Equipment;
using Kelm.UseCase.UserData;

namespace Kelm.Scene.UnitEditPopup.ViewModel;

/// <summary>One unit as a page of the carousel, and what the player wants of it.</summary>
public sealed class UnitEditPopupCarouselItemViewModel(
    EditUnitDataModel dataModel, ReadOnlyReactiveValue<ItemMaster?> tensionUpItem, uint eventId, UnitType unitType)
{
    public Subject<EditUnitFrameDataModel> OnSelect { get; } = new();
    public Subject<(EditUnitFrameDataModel Frame, int Index)> OnSelectSubCard { get; } = new();
    public Subject<(EditUnitFrameDataModel Frame, int Index)> OnSelectEquipment { get; } = new();
    public Subject<EditUnitFrameDataModel> OnChangeCharaMode { get; } = new();

    /// <summary>The next of what a frame can show: card, sub cards, equipment.</summary>
    public Subject<EditUnitFrameDataModel> OnChangeView { get; } = new();
    public Subject<EditUnitFrameDataModel> OnOpenInfo { get; } = new();

    /// <summary>A King says something; the call tells when he has ended.</summary>
    public Subject<(EditUnitFrameDataModel Frame, string Text, Action Callback)> OnFlavorText { get; } = new();

    /// <summary>Whoever still speaks breaks off.</summary>
    public Subject<Unit> OnHush { get; } = new();

    public EditUnitDataModel DataModel => dataModel;
    public ReadOnlyReactiveValue<ItemMaster?> TensionUpItem => tensionUpItem;
    public uint EventId => eventId;
    public UnitType UnitType => unitType;

    /// <summary>What no King of this unit wears.</summary>
    public UserEquipmentDataModel[] AvailableEquipments => UserEquipmentUseCaseFactory.Create().GetAvailableEquipments(DataModel);
}

/// <summary>A place for a sub card.</summary>
public sealed class UnitEditPopupCharaFrameSubCardItemViewModel(EditUnitFrameDataModel dataModel, int index, uint eventId)
{
    public EditUnitFrameDataModel DataModel => dataModel;
    public UserCardDataModel? UserCardDataModel => dataModel.SubCards[index];
    public int Index => index;
    public uint EventId => eventId;
    public Subject<(EditUnitFrameDataModel Frame, int Index)> OnSelect { get; } = new();

    public bool HasData => UserCardDataModel != null;

    /// <summary>The King's grade allows it.</summary>
    public bool IsUnLock => index < dataModel.King!.GetMaxSubCardNum();
}

/// <summary>A place for a piece of equipment.</summary>
public sealed class UnitEditPopupCharaFrameEquipmentViewModel(EditUnitFrameDataModel dataModel, bool canEquipment, int index)
{
    public EditUnitFrameDataModel DataModel => dataModel;
    public UserEquipmentDataModel? UserEquipmentDataModel => dataModel.Equipments[index];

    /// <summary>The player has something for it that nobody in the unit wears.</summary>
    public bool CanEquipment => canEquipment;
    public int Index => index;
    public Subject<(EditUnitFrameDataModel Frame, int Index)> OnSelect { get; } = new();

    public bool HasData => UserEquipmentDataModel != null;
    public EquipmentSlot EquipmentSlot => (EquipmentSlot)(index + 1);
}

/// <summary>The same place in the panel of one King's equipment.</summary>
public sealed class UnitEditPopupEquipmentInfoItemViewModel(UserEquipmentDataModel? dataModel, bool canEquipment, EquipmentSlot equipmentSlot)
{
    public Subject<int> OnSelect { get; } = new();
    public UserEquipmentDataModel? DataModel => dataModel;
    public bool CanEquipment => canEquipment;
    public EquipmentSlot EquipmentSlot => equipmentSlot;
}

/// <summary>The unit as a whole.</summary>
public sealed class UnitEditPopupUnitInfoViewModel(
    ReadOnlyReactiveValue<EditUnitDataModel> dataModel, UnitEditPopupStageInfoViewModel? stageInfo, UnitType unitType)
{
    public ReadOnlyReactiveValue<EditUnitDataModel> DataModel => dataModel;
    public ReactiveUserDataModel UserData { get; } = UserDataUseCaseFactory.Create().Get();
    public UnitEditPopupStageInfoViewModel? StageInfo => stageInfo;
    public UnitType UnitType => unitType;
}
