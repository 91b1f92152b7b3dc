using MockServer.Logic;

namespace MockServer.Local;

/// <summary>Missions give points, points give ranks, ranks give rewards.</summary>
sealed class SeasonPass(MissionPassMaster master)
{
    /// <summary>Null between two seasons.</summary>
    public static SeasonPass? Current => MissionPassMaster.Table.All.FirstOrDefault() is { } master ? new(master) : null;

    /// <summary>Refuses any other than the running one: nobody pays for a season that he hasn't seen.</summary>
    public static SeasonPass Get(uint id) => Current is { } pass && pass.Master.MissionPassId == id ? pass : throw Refusal.Because("通し券の期間が終了しました");

    public MissionPassMaster Master => master;
    public uint Point => Counts.Get(CountKind.PassPoint, master.MissionPassId);
    public uint Rank => MissionPassRankMaster.Table.All.LastOrDefault(rank => rank.NeedPoint <= Point)?.Rank ?? 0;
    public uint MaxRank => MissionPassRankMaster.Table.All.LastOrDefault()?.Rank ?? 0;

    /// <summary>0 at the last rank.</summary>
    public uint NextRankPoint => MissionPassRankMaster.Table.All.FirstOrDefault(rank => rank.NeedPoint > Point)?.NeedPoint ?? 0;

    /// <summary>Further points bring nothing.</summary>
    public bool IsAtLastRank => Rank != 0 && NextRankPoint == 0;

    public MissionPassStatus Status
    {
        get => (MissionPassStatus)Counts.Get(CountKind.PassStatus, master.MissionPassId);
        set => Counts.Set(CountKind.PassStatus, master.MissionPassId, (uint)value);
    }

    public bool IsPremium => Status != MissionPassStatus.Normal;

    public IEnumerable<Mission> Missions => MissionPassMissionMaster.Table.FindBySetId(master.SetId)
        .Select(m => new Mission(m.MissionId, m.MissionType, m, master.StartAt, master.EndAt));

    public IEnumerable<(uint Rank, IRewardMaster Reward)> Normal =>
        MissionPassNormalRewardMaster.Table.FindByRewardGroupId(master.NormalRewardGroupId).Select(static reward => (reward.Rank, (IRewardMaster)reward));

    public IEnumerable<(uint Rank, IRewardMaster Reward)> Premium =>
        MissionPassPremiumRewardMaster.Table.FindByRewardGroupId(master.PremiumRewardGroupId).Select(static reward => (reward.Rank, (IRewardMaster)reward));

    public void AddPoint(uint point) => SetPoint(Point.Plus(point));

    /// <summary>What the player has beyond his present rank stays his, as long as it doesn't bring one more.</summary>
    public void RaiseTo(uint rank)
    {
        var surplus = Point - (MissionPassRankMaster.GetOrDefault(Rank)?.NeedPoint ?? 0);
        var mostSurplus = MissionPassRankMaster.GetOrDefault(rank + 1) is { } next ? next.NeedPoint - MissionPassRankMaster.Get(rank).NeedPoint - 1 : surplus;
        SetPoint(MissionPassRankMaster.Get(rank).NeedPoint + Math.Min(surplus, mostSurplus));
    }

    /// <summary>With the last rank the marks on missions that are done go out.</summary>
    void SetPoint(uint point)
    {
        Counts.Set(CountKind.PassPoint, master.MissionPassId, point);
        if (IsAtLastRank) MockServer.Local.Missions.ReportAll();
    }

    public bool IsReceived(CountKind track, uint rank) => Counts.Get(track, Counts.Key(master.MissionPassId, rank)) != 0;

    /// <summary>Those of these ranks (of all when null) that the player has reached and not yet received.</summary>
    public IEnumerable<(uint Rank, IRewardMaster Reward)> Receivable(CountKind track, uint[]? ranks = null)
    {
        var reached = Rank;
        return (track == CountKind.ReceivedPassNormal ? Normal : IsPremium ? Premium : []).Where(entry => entry.Rank <= reached
            && ranks?.Contains(entry.Rank) != false && !IsReceived(track, entry.Rank) && entry.Reward.RewardType != RewardType.None);
    }

    public void Receive(CountKind track, uint rank) => Counts.Set(track, Counts.Key(master.MissionPassId, rank), 1);
}
