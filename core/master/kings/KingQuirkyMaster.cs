#nullable disable

/// <summary>A bonus that a King brings to the result of a battle.</summary>
[Master, Index("KingId", "Index")]
public sealed partial class KingQuirkyMaster(uint Id, uint KingId, uint Index, QuirkyType Type, uint InitLevel, uint MaxCount, uint[] Values)
{
    /// <summary>The value at a level of the quirk. Levels outside the list take its nearest end.</summary>
    public uint GetValue(uint level) => Values is { Length: > 0 } ? Values[Math.Clamp((int)level - 1, 0, Values.Length - 1)] : 0;

    /// <summary>The closeness level that grants the quirk, or 0.</summary>
    public uint GetNeedsClosenessLevel() =>
        KingClosenessLevelRewardMaster.Table.FindByKingId(KingId)
            .FirstOrDefault(reward => reward.RewardType == RewardType.Quirky && reward.RewardId == Id)?.ClosenessLevel ?? 0;
}
