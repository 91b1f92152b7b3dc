using Kelm.Core.Utils;
using MockServer.Converter;
using MockServer.Database;

namespace MockServer.Local;

static class Units
{
    /// <summary>The unit with its equipment.</summary>
    public static UserUnit Get(uint unitId) => AddEquipment(UserUnitConverter.ToUserUnit(
        MockDatabaseUserUnit.Instance.FindByKey(unitId) ?? throw new KeyNotFoundException($"The player has no unit {unitId}.")));

    /// <summary>Remembers with whom a stage was won. False for a unit that a stage has lent: it is not the player's to keep.</summary>
    public static bool Keep(QuestStageId stage, uint unitId)
    {
        if (MockDatabaseUserUnit.Instance.FindByKey(unitId) == null) return false;
        var unit = Get(unitId);
        KeptUnitTable.Instance.Update(
            new() { QuestStageId = stage, UnitCards = unit.Characters, ShieldId = unit.ShieldId, RegisteredAt = TimeUtility.UnixTimeNow });
        return true;
    }

    public static UserUnit AddEquipment(UserUnit unit)
    {
        foreach (var (character, ids) in unit.Characters.Zip(UnitEquipmentTable.Instance.FindByKey(unit.UnitId)?.UserEquipmentIds ?? []))
            if (character != null) character.UserEquipmentIds = ids;
        return unit;
    }
}
