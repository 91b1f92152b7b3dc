using MockServer.Converter;
using MockServer.Database;

namespace MockServer.Local;

static class Units
{
    /// <summary>The unit with its equipment.</summary>
    public static UserUnit Get(uint unitId) => AddEquipment(UserUnitConverter.ToUserUnit(
        MockDatabaseUserUnit.Instance.FindByKey(unitId) ?? throw new KeyNotFoundException($"The player has no unit {unitId}.")));

    public static UserUnit AddEquipment(UserUnit unit)
    {
        foreach (var (character, ids) in unit.Characters.Zip(UnitEquipmentTable.Instance.FindByKey(unit.UnitId)?.UserEquipmentIds ?? []))
            if (character != null) character.UserEquipmentIds = ids;
        return unit;
    }
}
