using Kelm.DataModel;
using Kelm.UseCase.Equipment;

namespace Kelm.Scene.SelectEquipment.View;

public sealed class SelectEquipmentLoadModel
{
    /// <summary>Asked at every tap with the place in the list and the list as it is seen. Without it every piece may be taken.</summary>
    public Func<int, ReactiveEquipmentDataModel[], Task<bool>>? ConfirmFunc { get; init; }

    /// <summary>What is worn there now; 0 for nothing.</summary>
    public ulong SelectedId { get; init; }

    /// <summary>The place for which a piece is wanted. None lets the player choose the kinds that he wants to see.</summary>
    public EquipmentSlot SelectSlotType { get; init; }

    /// <summary>What the Kings of the unit wear.</summary>
    public UserEquipmentDataModel[]? EquippedList { get; init; }
}
