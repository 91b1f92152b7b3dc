using Kelm.DataModel;
using Kelm.Presentation;
using Kelm.UseCase.Equipment;

namespace Kelm.Scene.EquipmentTuneUp;

/// <summary>The pieces that the player can page through, and the one he sees first.</summary>
public sealed class EquipmentTuneUpLoadModel(ReactiveEquipmentDataModel[] dataList, int targetIndex) : IPresenterLoadModel
{
    /// <summary>All pieces of the player, beginning with this one.</summary>
    public EquipmentTuneUpLoadModel(UserEquipmentDataModel equipment) : this([.. UserEquipmentUseCaseFactory.Create().GetList()], equipment) { }

    public EquipmentTuneUpLoadModel(ReactiveEquipmentDataModel[] all, UserEquipmentDataModel equipment)
        : this(all, Array.FindIndex(all, model => model.UserEquipmentId == equipment.UserEquipmentId)) { }

    public ReactiveEquipmentDataModel[] DataList => dataList;

    /// <summary>-1: the piece is not among them.</summary>
    public int TargetIndex => targetIndex;
}
