#nullable disable
using Model.Level;

/// <summary>How close the player and a King are: the experience that a level needs.</summary>
[Master]
public sealed partial class KingClosenessLevelMaster(uint Level, uint NeedExp, DateTime StartAt, DateTime EndAt)
{
    public static uint GetMaxLevel() => Table.All.Last.Level;
    public static uint GetNeedExp(uint level) => Table.All.Last is var last && last.Level < level ? last.NeedExp : GetOrDefault(level)?.NeedExp ?? 0;
    public static uint GetLevel(uint totalExp) => (Table.AllReverse.FirstOrDefault(row => totalExp >= row.NeedExp) ?? Table.All.First).Level;
    public static LevelDataModel ToLevelData(LevelAndExp levelAndExp) => new(levelAndExp, GetNeedExp, GetLevel, GetMaxLevel);
}

/// <summary>What a King gives once that close.</summary>
[Master, Index("KingId", "ClosenessLevel")]
public sealed partial class KingClosenessLevelRewardMaster(uint Id, uint KingId, uint ClosenessLevel, RewardType RewardType, uint RewardId,
    uint RewardNum, DateTime StartAt, DateTime EndAt) : IRewardMaster;
