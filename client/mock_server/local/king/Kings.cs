/*
 * Finds the kings behind cards or a whole unit, and raises their level and closeness. Each raise
 * is followed by a deed for the missions that bears the level reached, whether or not it rose.
 * Train does both raises in turn.
 */
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

static class Kings
{
    public static IEnumerable<MockDataUserKing> OfUnit(uint unitId) =>
        OfCards((MockDatabaseUserUnit.Instance.FindByKey(unitId)?.Characters ?? []).Select(static frame => frame.MainCardId));

    /// <summary>Those whom the player has.</summary>
    public static IEnumerable<MockDataUserKing> OfCards(IEnumerable<uint> cardIds) => cardIds.Select(static id => CardMaster.GetOrDefault(id)?.King.Id)
        .Select(static id => id == null ? null : MockDatabaseUserKing.Instance.FindByKey(id.Value)).OfType<MockDataUserKing>();

    /// <summary>After a battle.</summary>
    public static MockDataUserKing Train(MockDataUserKing king, uint exp, uint closeness)
    {
        AddExp(king, exp);
        AddCloseness(king, closeness);
        return king;
    }

    /// <summary>
    /// The deed is noted after the exp is added, so that it carries the new level. It counts as a
    /// record, so noting the same level twice adds nothing up.
    /// </summary>
    public static void AddExp(MockDataUserKing king, uint exp)
    {
        MockLogicUserKing.AddExp(king, exp);
        Missions.Note(new(MissionConditionType.KingLevel, king.Level) { KingId = king.KingMasterId });
    }

    /// <summary>Trust beyond the last level is lost.</summary>
    public static void AddCloseness(MockDataUserKing king, uint value)
    {
        // The cap comes before the loop, which may climb several levels at once. With 80 held, 300
        // gained and 350 needed for the last level, 350 is kept and 30 is lost.
        king.ClosenessLevelExp = Math.Min(king.ClosenessLevelExp.Plus(value), KingClosenessLevelMaster.GetNeedExp(king.MaxClosenessLevel));
        while (king.ClosenessLevel < king.MaxClosenessLevel && king.ClosenessLevelExp >= king.NextClosenessLevelExp) king.ClosenessLevel++;
        MockDatabaseUserKing.Instance.Update(king);
        Missions.Note(new(MissionConditionType.KingClosenessLevel, king.ClosenessLevel) { KingId = king.KingMasterId });
    }
}
