using Kelm.Core.Utils;
using Kelm.DataModel.EditUnit;
using MockServer.Converter;
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

static class Units
{
    const string WrongUnit = "この編成では挑戦できません";

    /// <summary>Refuses what the editor lets nobody form: too many Kings, one of them in two places, or what a King can't carry.</summary>
    public static void Check(UserUnit unit)
    {
        var cards = unit.Characters.Where(static frame => frame is { MainCardId: not 0 }).Select(static frame => CardMaster.Get(frame.MainCardId));
        if (UnitMaster.GetOrDefault(unit.UnitId) == null || unit.Characters.Length > EditUnitDataModel.MaxEditFrameNum
            || cards.GroupBy(static card => card.King).Any(static king => king.Count() > 1) || !unit.Characters.OfType<UserUnitCharacter>().All(CanCarry))
            throw Refusal.Because("この編成は登録できません");
    }

    /// <summary>Refuses a unit that the stage doesn't take. What it has lent it does.</summary>
    public static void CheckLimits(IQuestStageMaster stage, uint unitId)
    {
        if (!stage.HasBattle() || (unitId == 0 && QuestFixedUnitMaster.GetOrDefault(stage.ToQuestStageType(), stage.Id) != null)) return;
        var unit = MockDatabaseUserUnit.Instance.FindByKey(unitId) ?? throw Refusal.Because(WrongUnit);
        CardMaster[] cards = [.. unit.Characters.Select(static frame => CardMaster.GetOrDefault(frame.MainCardId)).OfType<CardMaster>()];
        if ((stage.LimitEditKingId != 0 && Array.TrueForAll(cards, card => card.King.Id != stage.LimitEditKingId))
            || (stage.LimitEditShieldId != 0 && unit.ShieldId != stage.LimitEditShieldId)
            || (stage.LimitEditAttribute != BattleAttribute.None && Array.Exists(cards, card => card.Attribute != stage.LimitEditAttribute)))
            throw Refusal.Because(WrongUnit);
    }

    /// <summary>Refuses a unit in which one of these Kings stands, who don't fight now.</summary>
    public static void CheckAbsent(IEnumerable<uint> kingIds, uint unitId)
    {
        if (Kings.OfUnit(unitId).Any(king => kingIds.Contains(king.KingMasterId))) throw Refusal.Because(WrongUnit);
    }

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

    /// <summary>As many cards behind his own as the King's grade allows, and each piece of equipment in its slot.</summary>
    static bool CanCarry(UserUnitCharacter frame)
    {
        var king = Kings.OfCards([frame.MainCardId]).FirstOrDefault();
        var places = king == null ? 0 : UserKingConverter.Convert(king).GetMaxSubCardNum();
        return (frame.SubCardIds ?? []).Skip((int)places).All(static card => card == 0)
            && (frame.UserEquipmentIds ?? []).Index().All(static slot => slot.Item == 0
                || EquipmentMaster.GetOrDefault(Equipments.Get(slot.Item).EquipmentMasterId)?.Slot is not { } fit || fit == (EquipmentSlot)(slot.Index + 1));
    }
}
