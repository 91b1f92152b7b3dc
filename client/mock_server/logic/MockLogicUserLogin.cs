/*
 * Brings the player's rows into a usable state at every login. OnLogin has outdated rows deleted,
 * makes the user data and the status if they are absent, follows the rules, and then fills up
 * cards, shields and items. The order counts: FollowRules reads the status row, which throws while
 * there is none.
 */
using MockServer.Database;

namespace MockServer.Logic;

/// <summary>Makes the player at the first login, and brings him up to date with the rules at every other.</summary>
public static class MockLogicUserLogin
{
    /// <summary>
    /// Cards and shields are filled up towards these counts at each login; the number for items is
    /// given per item, and only while the player has no item row.
    /// </summary>
    const int InitCardNum = 48;
    const int InitShield = 7;
    const uint InitItemNum = 20;

    public static void OnLogin()
    {
        // Has to come first: it may delete the rows that the checks below then make anew.
        MockLogicVersionUp.CheckVersion();
        if (MockDatabaseUserData.Instance.Row() == null)
            MockDatabaseUserData.Instance.Insert(new() { UserName = "アルファ", UserGender = Gender.Men });
        if (MockDatabaseUserStatus.Instance.Row() == null)
            MockDatabaseUserStatus.Instance.Insert(new() { Level = 1, Stamina = 10, PaymentCurrency = 3000, FreeCurrency = 3000, Money = 1_000_000 });
        FollowRules();
        AddCards();
        AddShields();
        if (MockDatabaseUserItem.Instance.Count() == 0)
            foreach (var item in ItemMaster.Table.All) MockLogicUserItem.AddItemData(item, InitItemNum);
    }

    /// <summary>Gives the player the stories and units that the rules have for everybody.</summary>
    internal static void FollowRules()
    {
        AddForcePlayScenarios();
        UpdateUnits();
        KeepLevels();
    }

    /// <summary>Levels may have grown dearer since the player reached them: he has what they need now.</summary>
    static void KeepLevels()
    {
        var player = MockLogicUserStatus.Row;
        // A level that the master data doesn't know gives null, and the comparison is then false.
        // If the level now needs 400, a player with 350 is raised to 400 and one with 450 keeps
        // his.
        if (UserLevelMaster.GetOrDefault(player.Level)?.NeedExp > player.Exp)
        {
            player.Exp = UserLevelMaster.Get(player.Level).NeedExp;
            MockDatabaseUserStatus.Instance.Update(player);
        }
        // Works on a copy of the list, as rows are updated inside the loop.
        foreach (var king in MockDatabaseUserKing.Instance.All().ToArray())
        {
            if (KingLevelMaster.GetOrDefault(king.Level) is not { } level || level.NeedExp <= king.LevelExp) continue;
            king.LevelExp = level.NeedExp;
            MockDatabaseUserKing.Instance.Update(king);
        }
    }

    static void AddForcePlayScenarios()
    {
        // Takes stories meant for the login that have a ForceUnlock other than 0 and no scenario
        // record of the player.
        foreach (var scenario in ScenarioForcePlayMaster.Table.All)
            if (scenario.CheckTiming == (uint)ScenarioForcePlayCheckTiming.Login && scenario.ForceUnlock != 0
                && MockDatabaseScenarioRecord.Instance.FindByKey(scenario.ScenarioId) == null)
                MockLogicUserStatus.AddForcePlayScenario(scenario.ScenarioId);
    }

    static void UpdateUnits()
    {
        var units = MockDatabaseUserUnit.Instance;
        // Units without a master row go first, over a copy because the loop removes from the
        // table; then the absent ones come in under their default name.
        foreach (var unit in units.All().ToArray())
            if (UnitMaster.GetOrDefault(unit.UnitId) == null) units.Remove(unit.UnitId);
        foreach (var unit in UnitMaster.Table.All)
            if (units.FindByKey(unit.UnitId) == null) units.Insert(new() { UnitId = unit.UnitId, UnitName = unit.DefaultName });
    }

    static void AddCards()
    {
        var missing = InitCardNum - MockDatabaseUserCard.Instance.Count();
        // Nothing to do from 48 cards on; the difference is then zero or negative.
        if (missing <= 0) return;
        foreach (var card in CardMaster.Table.All.Where(static card => card.Rarity.IsMaxRarity()).Take(missing)) MockLogicUserCard.AddData(card);
    }

    static void AddShields()
    {
        // One unknown shield is enough to delete them all. The count below is then 0, and up to
        // seven are given afresh.
        if (MockDatabaseUserShield.Instance.Where(static shield => ShieldMaster.GetOrDefault(shield.ShieldId) == null).Any()) MockDatabaseUserShield.Delete();
        var missing = InitShield - MockDatabaseUserShield.Instance.Count();
        if (missing <= 0) return;
        var unknown = ShieldMaster.Table.All.Where(static shield => MockDatabaseUserShield.Instance.FindByKey(shield.ShieldId) == null);
        // The query asks the database for each shield, so it is run to its end before the first
        // insert changes the answer.
        foreach (var shield in unknown.Take(missing).ToArray())
            MockLogicUserShield.AddData(shield);
    }
}
