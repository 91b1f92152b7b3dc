using Kelm.Core;
using Kelm.Core.Utils;

namespace MockServer.Local;

static class Presents
{
    const int DaysToKeepLog = 30;

    public static IEnumerable<PresentRow> Waiting => PresentTable.Instance.Where(static present => present.ReceivedTime == 0 && !present.IsExpired());
    public static IEnumerable<PresentRow> Received =>
        PresentTable.Instance.Where(static present => present.ReceivedTime != 0).OrderByDescending(static present => present.ReceivedTime);

    /// <param name="days">How long it waits; 0 is for ever.</param>
    public static void Put(RewardData reward, string message, int days = 0) => PresentTable.Instance.Insert(new()
    {
        PresentId = Player.NextId(), Message = message, CreatedTime = TimeUtility.UnixTimeNow, RewardData = reward,
        ExpiredTime = days == 0 ? 0 : TimeUtility.ToUnixTime(TimeUtility.Now.Date.AddDays(days + 1)) - 1,
    });

    /// <summary>What waits for whoever opens the game for the first time.</summary>
    public static void Welcome()
    {
        const string forAll = "ようこそ、座長！ 旅だちのお祝いです", forSoon = "開演祝いの差し入れです。お早めに";
        const int month = 30;
        Put(new() { RewardType = RewardType.FreeDia, RewardNum = 500 }, forAll);
        Put(new() { RewardType = RewardType.Item, RewardId = (uint)ItemId.Money, RewardNum = 10_000 }, forAll);
        Put(new() { RewardType = RewardType.Item, RewardId = 30002, RewardNum = 2 }, forAll);
        Put(new() { RewardType = RewardType.Equipment, RewardId = 31, RewardNum = 1 }, forAll);
        Put(new() { RewardType = RewardType.Item, RewardId = 70001, RewardNum = 5 }, forSoon, month);
        Put(new() { RewardType = RewardType.Stamina, RewardNum = 50 }, forSoon, month);
    }

    public static bool IsExpired(this PresentRow present) => present.ExpiredTime != 0 && present.ExpiredTime < TimeUtility.UnixTimeNow;

    public static void MoveToLog(PresentRow present)
    {
        present.ReceivedTime = TimeUtility.UnixTimeNow;
        PresentTable.Instance.Update(present);
        foreach (var old in Received.Where(static old => old.ReceivedTime < TimeUtility.UnixTimeNow - DaysToKeepLog * 86400).ToArray())
            PresentTable.Instance.Remove(old.PresentId);
    }
}
