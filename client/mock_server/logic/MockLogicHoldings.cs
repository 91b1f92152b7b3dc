/*
 * Reads and adds to what the player holds in the mock database: items, cards, Kings, shields,
 * units and ability boards. The GetArray methods turn rows into what the client receives, and all
 * but the one for units go through Known with a check against the master data. The AddData methods
 * insert a row only while its key is absent and tell by their result whether they did. Adding a
 * card adds its King as well, so the King's state has to be asked beforehand by a caller who wants
 * to know whether he is new.
 */
using MockServer.Converter;
using MockServer.Database;

namespace MockServer.Logic;

public static class MockLogicUserItem
{
    public static UserItem[] GetArray() =>
        MockDatabaseUserItem.Instance.Known(static item => ItemMaster.GetOrDefault(item.ItemMasterId) != null, UserItemConverter.Convert);

    public static MockDataUserItem AddItemData(ItemMaster item, uint addNum)
    {
        // Update stores a first row as well as a changed one, so the new object needs no Insert.
        var row = MockDatabaseUserItem.Instance.FindByKey(item.Id) ?? new() { ItemMasterId = item.Id };
        row.Number = row.Number.Plus(addNum);
        MockDatabaseUserItem.Instance.Update(row);
        return row;
    }

    /// <summary>Takes what the player spends. He can't spend more than he has.</summary>
    public static MockDataUserItem Consume(uint itemMasterId, uint number)
    {
        // A missing row counts as too few. The check stands before the unsigned subtraction, which
        // would wrap round: with 3 owned and 5 asked, the call throws and the row keeps its 3.
        if (MockDatabaseUserItem.Instance.FindByKey(itemMasterId) is not { } row || row.Number < number) throw Refusal.Because(Refusal.NotEnoughItems);
        row.Number -= number;
        MockDatabaseUserItem.Instance.Update(row);
        return row;
    }
}

public static class MockLogicUserCard
{
    public static UserCard[] GetArray() =>
        MockDatabaseUserCard.Instance.Known(static card => CardMaster.GetOrDefault(card.CardMasterId) != null, UserCardConverter.Convert);

    /// <summary>False when the player owns the card. A new card brings its King.</summary>
    public static bool AddData(CardMaster card)
    {
        if (MockDatabaseUserCard.Instance.FindByKey(card.Id) != null) return false;
        MockDatabaseUserCard.Instance.Insert(new() { CardMasterId = card.Id });
        // Does nothing for a King the player has, so a second card of his leaves his grade and
        // levels alone.
        MockLogicUserKing.AddData(card.King);
        return true;
    }
}

public static class MockLogicUserKing
{
    public static UserKing[] GetArray() => MockDatabaseUserKing.Instance.Known(
        static king => KingMaster.GetOrDefault(king.KingMasterId) != null && KingStatusMaster.GetOrDefault(king.KingMasterId, king.Grade, king.Level) != null,
        UserKingConverter.Convert);

    /// <summary>False when the player has the King.</summary>
    public static bool AddData(KingMaster king)
    {
        if (MockDatabaseUserKing.Instance.FindByKey(king.Id) != null) return false;
        MockDatabaseUserKing.Instance.Insert(new() { KingMasterId = king.Id, Grade = 1, Level = 1, ClosenessLevel = 1 });
        return true;
    }

    /// <summary>What goes beyond the last level of the King's grade is lost.</summary>
    public static void AddExp(MockDataUserKing king, uint exp)
    {
        if (king.Level == king.MaxLevel) return;
        king.LevelExp = king.LevelExp.Plus(exp);
        // LevelExp isn't lowered by a level-up; it is measured against the next threshold. If 100
        // and then 250 were needed, 120 would give one level and stay 120.
        while (king.LevelExp >= king.NextLevelExp)
        {
            king.Level++;
            if (king.Level != king.MaxLevel) continue;
            // At the last level the experience is cut to the threshold. The loop condition still
            // holds then, so only the break keeps Level from rising further.
            king.LevelExp = king.NextLevelExp;
            break;
        }
        MockDatabaseUserKing.Instance.Update(king);
    }

    public static MockDataUserKing Get(uint kingId) =>
        MockDatabaseUserKing.Instance.FindByKey(kingId) ?? throw new KeyNotFoundException($"The player has no King {kingId}.");
}

public static class MockLogicUserShield
{
    public static UserShield[] GetArray() => MockDatabaseUserShield.Instance.Known(
        static shield => ShieldMaster.GetOrDefault(shield.ShieldId) != null && ShieldLevelMaster.GetOrDefault((shield.ShieldId, shield.Level)) != null,
        UserShieldConverter.Convert);

    /// <summary>Null when the player owns the shield.</summary>
    public static MockDataUserShield? AddData(ShieldMaster shield)
    {
        if (MockDatabaseUserShield.Instance.FindByKey(shield.ShieldId) != null) return null;
        var row = new MockDataUserShield { ShieldId = shield.ShieldId, Level = 1 };
        MockDatabaseUserShield.Instance.Insert(row);
        return row;
    }
}

public static class MockLogicUserUnit
{
    /// <summary>
    /// No check against the master data here: the login removes units that it doesn't know.
    /// </summary>
    public static UserUnit[] GetArray() => [.. MockDatabaseUserUnit.Instance.All().Select(UserUnitConverter.ToUserUnit)];
}

public static class MockLogicUserAbilityBoard
{
    public static UserAbilityBoard[] GetArray() => MockDatabaseUserAbilityBoard.Instance.Known(
        static board => CardMaster.GetOrDefault(board.CardMasterId) != null, UserAbilityBoardConverter.Convert);
}
