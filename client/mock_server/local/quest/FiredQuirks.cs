using Kelm.Core;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>What the Kings' quirks that fired in a battle add to its result. Neither one nor all together count more often than was allowed.</summary>
sealed class FiredQuirks(KingActionResult[]? kings, Dictionary<uint, uint> limits, uint totalLimit)
{
    readonly (KingQuirkyMaster Master, uint Value)[] _fired = [.. Count(kings ?? [], limits, totalLimit)];

    public uint ValueOf(QuirkyType type) => _fired.Where(quirk => quirk.Master.Type == type).Total(static quirk => quirk.Value);

    /// <summary>More gold by so many per cent, and more pieces of one of the other things.</summary>
    public IEnumerable<RewardData> AddTo(IReadOnlyList<RewardData> drops)
    {
        var gold = drops.Where(IsGold).Total(static drop => drop.RewardNum);
        var more = (uint)((ulong)gold * ValueOf(QuirkyType.GoldUp) / 100);
        if (more > 0)
            yield return new() { RewardType = RewardType.Item, RewardId = (uint)ItemId.Money, RewardNum = more };
        RewardData[] materials = [.. drops.Where(static drop => drop.RewardType == RewardType.Item && !IsGold(drop))];
        var pieces = ValueOf(QuirkyType.ItemUp);
        if (pieces > 0 && materials.Length > 0)
            yield return new() { RewardType = RewardType.Item, RewardId = materials[Dice.Next(0, materials.Length)].RewardId, RewardNum = pieces };
    }

    static IEnumerable<(KingQuirkyMaster, uint)> Count(KingActionResult[] kings, Dictionary<uint, uint> limits, uint left)
    {
        foreach (var (id, limit) in limits)
        {
            var count = Math.Min(kings.Total(king => king.QuirkyCounts?.GetValueOrDefault(id) ?? 0), Math.Min(limit, left));
            left -= count;
            var master = KingQuirkyMaster.Get(id);
            yield return (master, master.GetValue(QuirkyTable.Instance.FindByKey(id)!.Level).Times(count));
        }
    }

    static bool IsGold(RewardData drop) => drop is { RewardType: RewardType.Item, RewardId: (uint)ItemId.Money };
}
