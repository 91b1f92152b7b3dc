/*
 * Reads from the saved tables how far the player is towards a mission's goal, without any deed
 * being noted. Mission takes the larger of this and its own count, so 0 means that only the deeds
 * decide. Types that have no level to read go on to IsBehindHim, which turns into the full
 * ClearCount or 0.
 */
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>Levels and stages that missions ask for. What is reached is reached, whenever the mission began.</summary>
static class Levels
{
    /// <summary>
    /// A goal of another kind, such as MissionPassConditionMaster, gets 0.
    /// </summary>
    public static uint Reached(IMissionConditionMaster goal) => goal is MissionConditionMaster condition ? Reached(condition) : 0;

    /// <summary>
    /// An id of 0 in the goal stands for any king, shield or piece, and the best one counts. Wins
    /// are answered only for a single win of one named stage, since IsWon can't tell how often: a
    /// goal of 3 wins falls through to the last case and gives 0.
    /// </summary>
    static uint Reached(MissionConditionMaster goal) => goal.MissionConditionType switch
    {
        MissionConditionType.PlayerLevel => MockDatabaseUserStatus.Instance.Row()?.Level ?? 0,
        MissionConditionType.KingLevel => Highest(goal.KingId, static king => king.Level),
        MissionConditionType.KingClosenessLevel => Highest(goal.KingId, static king => king.ClosenessLevel),
        MissionConditionType.ShieldLevel => MockDatabaseUserShield.Instance.Where(shield => goal.ShieldId == 0 || goal.ShieldId == shield.ShieldId)
            .Select(static shield => shield.Level).DefaultIfEmpty().Max(),
        MissionConditionType.EquipmentLevel => EquipmentTable.Instance.Where(piece => goal.EquipmentId == 0 || goal.EquipmentId == piece.EquipmentMasterId)
            .Select(static piece => piece.LevelAndExp.Level).DefaultIfEmpty().Max(),
        MissionConditionType.DungeonFloor => DungeonTable.Instance.FindByKey(goal.EventId)?.MaxFloorNo ?? 0,
        MissionConditionType.QuestWinCount when goal is { QuestStageId: not 0, ClearCount: 1 } => Stages.IsWon(goal.QuestStageType, goal.QuestStageId) ? 1u : 0,
        _ => IsBehindHim(goal) ? goal.ClearCount : 0,
    };

    /// <summary>Whoever has brought everything to its end can't do it once more, and isn't asked to.</summary>
    static bool IsBehindHim(MissionConditionMaster goal) => goal.MissionConditionType switch
    {
        MissionConditionType.ItemUse => ItemMaster.GetOrDefault(goal.ItemId)?.ItemType switch
        {
            ItemType.KingExp => AllKings(static king => king.IsLevelMax && IsGradeMax(king)),
            ItemType.Gift => AllKings(static king => king.ClosenessLevel >= king.MaxClosenessLevel),
            _ => false,
        },
        MissionConditionType.KingGradeUp => AllKings(IsGradeMax),
        MissionConditionType.AbilityBoardReinforce => MockDatabaseUserCard.Instance.All().All(static card => IsBoardComplete(card.CardMasterId)),
        _ => false,
    };

    /// <summary>
    /// True also when there are no kings, as All is for an empty sequence.
    /// </summary>
    static bool AllKings(Func<MockDataUserKing, bool> isDone) => MockDatabaseUserKing.Instance.All().All(isDone);

    /// <summary>
    /// Grades are looked up one ahead: a king at grade 5 is done when there is no row for grade 6.
    /// </summary>
    static bool IsGradeMax(MockDataUserKing king) => KingGradeMaster.GetOrDefault((king.KingMasterId, king.Grade + 1)) == null;

    /// <summary>
    /// A card without a board counts as complete, or it would keep the whole mission open.
    /// Otherwise the board is complete when the panels opened so far lead to no further one.
    /// </summary>
    static bool IsBoardComplete(uint cardId) => AbilityBoardCardGroupMaster.GetOrDefault(cardId) == null
        || !new UserAbilityBoard { CardMasterId = cardId, OpenPanelIds = MockDatabaseUserAbilityBoard.Instance.FindByKey(cardId)?.OpenPanelIds }
            .GetNextPanels().Any();

    /// <summary>
    /// Levels 12, 30 and 7 give 30. DefaultIfEmpty makes it 0 when no king fits, where Max alone
    /// would throw.
    /// </summary>
    static uint Highest(uint kingId, Func<MockDataUserKing, uint> level) =>
        MockDatabaseUserKing.Instance.Where(king => kingId == 0 || kingId == king.KingMasterId).Select(level).DefaultIfEmpty().Max();
}
