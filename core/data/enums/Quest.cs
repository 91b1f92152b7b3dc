/// <summary>
/// Numbers the kinds of quest stage and dungeon panel, and the tabs of a ranking.
/// </summary>
public enum QuestStageType
{
    None = 0,
    Main = 1,
    Area = 2,
    King = 3,
    Sub = 4,
    Ruins = 5,
    Material = 6,
    Event = 10,
    Dungeon = 11,
    Tutorial = 20,
    Temp = 99,
}

public enum DungeonPanelType
{
    None = 0,
    Start = 1,
    End = 2,
    Battle1 = 10,
    Battle2 = 11,
    Battle3 = 12,
    Battle4 = 13,
    Reward1 = 20,
    Reward2 = 21,
    Recover = 30,
    Buff = 40,
    Empty = 50,
    Happening = 100,
    Unknown = 200,
}

/// <summary>
/// Tabs combine as bits: Mine with Border is 5, all three are 7.
/// </summary>
[Flags]
public enum RankingTabFlags
{
    Mine = 1,
    Top20 = 2,
    Border = 4,
}
