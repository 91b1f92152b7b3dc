/*
 * Turns the player into an advanced one by writing status, money, cards, Kings, boards and a unit
 * straight into the mock server's database, and by clearing the main story. The first four cards
 * of the highest rarity form the troupe: their Kings are trained, their boards opened, and they
 * fill the unit. "player grown" runs both marked methods, while "train" runs only Train.
 */
using Kelm.Core;
using MockServer.Database;
using MockServer.Logic;
using Walking;

namespace App;

/// <summary>The grown player: a troupe of four trained Kings with their best cards.</summary>
static class Growth
{
    const uint Level = 15, KingLevel = 40, KingGrade = 3, TrustLevel = 5, Gold = 95_000;
    /// <summary>
    /// Troupe must not exceed TopCards: both count from the front of the same list, so the four of
    /// the troupe are among the six cards handed out.
    /// </summary>
    const int Troupe = 4, TopCards = 6;

    /// <summary><c>train</c>: the troupe is grown up, whatever the player has still before him. To be said before the game is open.</summary>
    [WalkCommand("train")]
    static void Train(WalkLine line)
    {
        using var _ = Preferences.Hold();
        Train();
    }

    [GrownPlayer]
    static void Train()
    {
        // Exp is derived from the same level, so that the two agree.
        var status = MockLogicUserStatus.Row;
        (status.Level, status.Exp, status.Stamina) = (Level, UserLevelMaster.GetNeedExp(Level), UserLevelMaster.GetMaxStamina(Level));
        MockDatabaseUserStatus.Instance.Update(status);
        MockDatabaseUserItem.Instance.Update(new() { ItemMasterId = (uint)ItemId.Money, Number = Gold });

        var cards = CardMaster.Table.All.ToLookup(static card => card.Rarity.IsMaxRarity());
        // The player gets each card below the highest rarity, but only the first six of that
        // rarity.
        foreach (var card in cards[false].Concat(cards[true].Take(TopCards))) MockLogicUserCard.AddData(card);
        var troupe = cards[true].Take(Troupe).ToArray();
        // Level experience is looked up by grade and level together, so a change to either
        // constant carries over.
        foreach (var card in troupe)
            MockDatabaseUserKing.Instance.Update(new()
            {
                KingMasterId = card.King.Id,
                Grade = KingGrade,
                Level = KingLevel,
                LevelExp = KingLevelMaster.GetNeedExp(KingGrade, KingLevel),
                ClosenessLevel = TrustLevel,
                ClosenessLevelExp = KingClosenessLevelMaster.GetNeedExp(TrustLevel),
            });

        foreach (var card in troupe)
            MockDatabaseUserAbilityBoard.Instance.Update(new() { CardMasterId = card.Id, OpenPanelIds = [.. FirstBranch(card.Id)] });

        // Needs a unit to exist already; its characters are replaced as a whole, not added to.
        var unit = MockDatabaseUserUnit.Instance.All()[0];
        unit.ShieldId = ShieldMaster.Table.All.First.ShieldId;
        unit.Characters = [.. troupe.Select(static card => new MockDataUserUnitChara { MainCardId = card.Id })];
        MockDatabaseUserUnit.Instance.Update(unit);
    }

    /// <summary>The panel in the middle of the board and all behind it.</summary>
    static IEnumerable<OpenPanelId> FirstBranch(uint card) => AbilityBoardCardPanelMaster.Table.FindByCardIdAndPatternArrayIndex(card, 1)
        .Select(static panel => new OpenPanelId { PatternArrayIndex = panel.PatternArrayIndex, PanelId = panel.PatternPanelId })
        .Prepend(new() { PatternArrayIndex = 0, PanelId = 1 });

    /// <summary>
    /// Kept apart from Train, so that "train" leaves the story's progress as it is.
    /// </summary>
    [GrownPlayer]
    static void EndMainStory() => QuestStages.Clear(MainQuestStageMaster.Table.All);
}
