/*
 * Turns stored rows into the records that the client gets; units are also turned back into rows.
 * Most of it copies fields, but maximum stamina, the strength of shields and cards, and the
 * numbers of cards are worked out anew each time from master data or other tables.
 * UserCardConverter reads the ability boards and the card table itself, so its result depends on
 * what is stored at that moment. Places in a unit keep their position both ways.
 */
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Converter;

// From the rows of the tables to the records that the client knows, and back.

public static class UserDataConverter
{
    /// <summary>
    /// The progress is passed in because it is kept in the status row, not in this one.
    /// </summary>
    public static UserData Convert(MockDataUserData data, uint tutorialProgress) =>
        new() { UserName = data.UserName, UserGender = data.UserGender, TutorialProgress = tutorialProgress };
}

public static class UserStatusConverter
{
    /// <summary>
    /// MaxStamina follows from the level, so a new level shows here without a change to a stored
    /// maximum. NextRecoverAt is 0 while no stamina is missing.
    /// </summary>
    public static UserStatus Convert(MockDataUserStatus data) => new()
    {
        LevelAndExp = new() { Level = data.Level, Exp = data.Exp },
        Stamina = new()
        {
            Current = data.Stamina, Max = data.MaxStamina, SecondPerRecover = MockLogicStamina.SecondsPerPoint, NextRecoverAt = data.NextStaminaAt,
        },
    };

    public static UserCurrency ConvertUserCurrency(MockDataUserStatus data) =>
        new() { PaymentCurrency = data.PaymentCurrency, FreeCurrency = data.FreeCurrency };

    /// <summary>Null when the story no longer plays by itself.</summary>
    public static ScenarioForcePlayData? ConvertForcePlayData(uint scenarioId) => ScenarioForcePlayMaster.GetOrDefault(scenarioId) is { } row
        ? new() { ScenarioId = row.ScenarioId, TargetScene = row.TargetScene, PlayType = row.PlayType }
        : null;
}

public static class UserItemConverter
{
    public static UserItem Convert(MockDataUserItem data) => new() { ItemMasterId = data.ItemMasterId, Number = data.Number };
}

public static class UserKingConverter
{
    public static UserKing Convert(MockDataUserKing data)
    {
        // LevelExp is the sum over all levels, not the part within the current one. Generate isn't
        // given the closeness, so it is set afterwards.
        var king = UserKing.Generate(data.KingMasterId, data.Grade, data.Level, data.LevelExp);
        king.ClosenessLevelAndExp = new() { Level = data.ClosenessLevel, Exp = data.ClosenessLevelExp };
        return king;
    }
}

public static class UserCardConverter
{
    /// <summary>A card is as strong as its open panels make it. Its number says when it was won: no card ever leaves the table.</summary>
    public static UserCard Convert(MockDataUserCard data)
    {
        // Without a board the whole chain gives null, not an empty list, and Generate receives
        // that null. Panels that master data doesn't know are left out.
        var card = UserCard.Generate(data.CardMasterId, MockDatabaseUserAbilityBoard.Instance.FindByKey(data.CardMasterId)?.OpenPanelIds
            .Select(panel => AbilityBoardCardPanelMaster.GetOrDefault(data.CardMasterId, panel.PatternArrayIndex, panel.PanelId))
            .Where(static panel => panel != null));
        // One more than the number of rows before this card: the third row has two before it and
        // gets 3. This holds only while the table keeps its order, which Update does by replacing
        // rows in place.
        card.UserCardId = 1 + (ulong)MockDatabaseUserCard.Instance.All().TakeWhile(row => row.CardMasterId != data.CardMasterId).Count();
        return card;
    }
}

public static class UserAbilityBoardConverter
{
    /// <summary>
    /// Leaves out panels without master data, as UserCardConverter does, so board and card agree.
    /// The stored row keeps them.
    /// </summary>
    public static UserAbilityBoard Convert(MockDataUserAbilityBoard row) => new()
    {
        CardMasterId = row.CardMasterId,
        OpenPanelIds = Array.FindAll(
            row.OpenPanelIds, panel => AbilityBoardCardPanelMaster.GetOrDefault(row.CardMasterId, panel.PatternArrayIndex, panel.PanelId) != null),
    };
}

public static class UserShieldConverter
{
    /// <summary>
    /// Only id and level are stored. The parameters come from the master row for both.
    /// </summary>
    public static UserShield Convert(MockDataUserShield data) => new()
    {
        ShieldId = data.ShieldId,
        Level = data.Level,
        BattleParameter = BattleParameter.Create(ShieldLevelMaster.Get(data.ShieldId, data.Level)),
    };
}

public static class UserUnitConverter
{
    /// <summary>
    /// A frame without a main card becomes null, whatever its other fields hold. It still takes its
    /// place in the array, so the frames after it don't move up.
    /// </summary>
    public static UserUnit ToUserUnit(MockDataUserUnit data) => new()
    {
        UnitId = data.UnitId,
        UnitName = data.UnitName,
        ShieldId = data.ShieldId,
        Characters = [.. data.Characters.Select(static frame => frame.MainCardId == 0 ? null : new UserUnitCharacter
        {
            MainCardId = frame.MainCardId,
            SubCardIds = [frame.SubCardId1, frame.SubCardId2, frame.SubCardId3, frame.SubCardId4],
            Flags = frame.Flags,
        })],
    };

    /// <summary>
    /// The way back: a null frame becomes a row of zeros, which ToUserUnit turns into null again.
    /// </summary>
    public static MockDataUserUnit ToMockDataUserUnit(UserUnit data) => new()
    {
        UnitId = data.UnitId,
        UnitName = data.UnitName,
        ShieldId = data.ShieldId,
        Characters = [.. data.Characters.Select(static frame => frame == null ? new() : new MockDataUserUnitChara
        {
            MainCardId = frame.MainCardId,
            SubCardId1 = SubCard(frame, 0),
            SubCardId2 = SubCard(frame, 1),
            SubCardId3 = SubCard(frame, 2),
            SubCardId4 = SubCard(frame, 3),
            Flags = frame.Flags,
        })],
    };

    /// <summary>
    /// Fills up with 0 when the list is null or short: 7 and 9 are stored as 7, 9, 0, 0. Entries
    /// after the fourth aren't stored.
    /// </summary>
    static uint SubCard(UserUnitCharacter frame, int index) => frame.SubCardIds?.ElementAtOrDefault(index) ?? 0;
}
