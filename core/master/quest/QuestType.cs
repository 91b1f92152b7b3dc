/// <summary>
/// Tells kinds of quest apart in master rows, with numbers in blocks: 1–3 Sub, 11–13 Material,
/// 21–26 Ruins, 31–32 Event.
/// </summary>
public enum QuestType
{
    None = 0,
    SubExpQuest = 1,
    SubGoldQuet = 2,
    SubCardQuest = 3,
    MaterialExpQuest = 11,
    MaterialGoldQuest = 12,
    MaterialAbilityBoardQuest = 13,
    RuinsRedQuest = 21,
    RuinsBlueQuest = 22,
    RuinsYellowQuest = 23,
    RuinsGreenQuest = 24,
    RuinsWhiteQuest = 25,
    RuinsBlackQuest = 26,
    Event = 31,
    EventBoss = 32,
}
