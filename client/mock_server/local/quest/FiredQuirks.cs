using Kelm.Core;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>What the Kings' quirks that fired in a battle add to its result.</summary>
sealed class FiredQuirks(IEnumerable<KingActionResult> kings)
{
    readonly (KingQuirkyMaster Master, uint Value)[] _fired =
    [
        .. from king in kings
           from count in king.QuirkyCounts ?? []
           let row = QuirkyTable.Instance.FindByKey(count.Key)
           where row != null
           let master = KingQuirkyMaster.Get(count.Key)
           select (master, master.GetValue(row.Level).Times(Math.Min(count.Value, master.MaxCount))),
    ];

    public uint ValueOf(QuirkyType type) => _fired.Where(quirk => quirk.Master.Type == type).Total(static quirk => quirk.Value);

    /// <summary>More gold by so many per cent, and more pieces of one of the other things.</summary>
    public IEnumerable<RewardData> AddTo(IReadOnlyList<RewardData> drops)
    {
        var gold = drops.Where(IsGold).Total(static drop => drop.RewardNum);
        if ((uint)((ulong)gold * ValueOf(QuirkyType.GoldUp) / 100) is var more and > 0)
            yield return new() { RewardType = RewardType.Item, RewardId = (uint)ItemId.Money, RewardNum = more };
        RewardData[] materials = [.. drops.Where(static drop => drop.RewardType == RewardType.Item && !IsGold(drop))];
        if (ValueOf(QuirkyType.ItemUp) is var pieces and > 0 && materials.Length > 0)
            yield return new() { RewardType = RewardType.Item, RewardId = materials[Dice.Next(0, materials.Length)].RewardId, RewardNum = pieces };
    }

    static bool IsGold(RewardData drop) => drop is { RewardType: RewardType.Item, RewardId: (uint)ItemId.Money };
}
