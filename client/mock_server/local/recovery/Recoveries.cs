using MockServer.Logic;

namespace MockServer.Local;

/// <summary>What can be bought to play on. Some offers are limited for a day.</summary>
static class Recoveries
{
    /// <summary>An offer that has just ended still counts: the player may have had it before his eyes.</summary>
    public static RecoveryMaster Get(uint id, RecoveryCategory category) =>
        RecoveryMaster.Get(id) is var recovery && recovery.Category == category && !Terms.IsOver(recovery)
            ? recovery : throw Refusal.Because("この回復は利用できません");

    public static uint CountOf(RecoveryMaster recovery) => Counts.Get(CountKind.Recovery, recovery.Id, PeriodOf(recovery));

    /// <summary>How often the offer has been used with this time.</summary>
    public static uint Buy(RecoveryMaster recovery, uint number)
    {
        var used = (ulong)CountOf(recovery) + number;
        if (used > (recovery.TimesLimit == 0 ? uint.MaxValue : recovery.TimesLimit)) throw Refusal.Because("回復できる回数の上限に達しています");
        Payment.Take(recovery.CostType, (ulong)recovery.Cost * number, recovery.ConsumeItemId);
        return Counts.Set(CountKind.Recovery, recovery.Id, (uint)used, PeriodOf(recovery));
    }

    static Period PeriodOf(RecoveryMaster recovery) => recovery.ResetType == ResetType.Daily ? Period.Day : Period.None;
}
