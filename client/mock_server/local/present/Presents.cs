using Kelm.Core.Utils;

namespace MockServer.Local;

static class Presents
{
    const int DaysToKeepLog = 30;

    public static IEnumerable<PresentRow> Waiting => PresentTable.Instance.Where(static present => present.ReceivedTime == 0 && !present.IsExpired());
    public static IEnumerable<PresentRow> Received => PresentTable.Instance.Where(static present => present.ReceivedTime != 0).OrderByDescending(static present => present.ReceivedTime);

    public static void Put(RewardData reward, string message) =>
        PresentTable.Instance.Insert(new() { PresentId = Player.NextId(), Message = message, CreatedTime = TimeUtility.UnixTimeNow, RewardData = reward });

    public static bool IsExpired(this PresentRow present) => present.ExpiredTime != 0 && present.ExpiredTime < TimeUtility.UnixTimeNow;

    public static void MoveToLog(PresentRow present)
    {
        present.ReceivedTime = TimeUtility.UnixTimeNow;
        PresentTable.Instance.Update(present);
        foreach (var old in Received.Where(static old => old.ReceivedTime < TimeUtility.UnixTimeNow - DaysToKeepLog * 86400).ToArray()) PresentTable.Instance.Remove(old.PresentId);
    }
}
