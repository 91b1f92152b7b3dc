/*
 * Keeps one shared model per piece in the static Instance dictionary, keyed by UserEquipmentId.
 * UserEquipmentInitializer feeds it from the repository's events, and screens reach the models
 * through the equipment use case.
 */
using Kelm.DataModel;
using Kelm.UseCase.Utility;

namespace Kelm.UseCase.Equipment;

/// <summary>One piece of the player's equipment, for screens that stay open while it changes.</summary>
public sealed class ReactiveEquipmentDataModel(UserEquipmentDataModel data) : ReactiveDataModelBase<Dictionary<ulong, ReactiveEquipmentDataModel>>
{
    readonly ReactiveValue<UserEquipmentDataModel> _data = new(data);
    readonly ReactiveValue<bool> _badge = new();

    public ReadOnlyReactiveValue<UserEquipmentDataModel> DataModel => _data;
    public UserEquipmentDataModel Current => _data.Value;
    public EquipmentMaster Master => Current.Master;
    public ulong UserEquipmentId => Current.UserEquipmentId;

    /// <summary>The piece can be trained.</summary>
    public ReadOnlyReactiveValue<bool> Badge => _badge;

    public static ReactiveEquipmentDataModel? GetOrDefault(ulong userEquipmentId) => Instance.GetValueOrDefault(userEquipmentId);

    /// <summary>
    /// A known piece keeps its model and only the data inside is swapped, so screens that already
    /// subscribed see the change. The badge isn't recomputed here: it starts false and changes only
    /// through InternalUpdateBadgeState.
    /// </summary>
    public static void UpdateOrCreate(UserEquipment userEquipment)
    {
        var data = new UserEquipmentDataModel(userEquipment);
        if (GetOrDefault(userEquipment.UserEquipmentId) is { } known) known._data.Set(data);
        else Instance.Add(userEquipment.UserEquipmentId, new(data));
    }

    public static void Remove(ulong userEquipmentId) => Instance.Remove(userEquipmentId);

    internal void InternalUpdateBadgeState(bool value) => _badge.Set(value);
}
