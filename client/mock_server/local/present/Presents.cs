using Kelm.Core;
using Kelm.Core.Utils;
using MockServer.Logic;

namespace MockServer.Local;

static class Presents
{
    const int DaysToKeepLog = 30;

    public static IEnumerable<PresentRow> Waiting => Known.Where(static present => present.ReceivedTime == 0 && !present.IsExpired());
    public static IEnumerable<PresentRow> Received =>
        Known.Where(static present => present.ReceivedTime != 0).OrderByDescending(static present => present.ReceivedTime);

    /// <summary>What a later version no longer has can neither be shown nor given, and would keep all other presents in the box.</summary>
    static IEnumerable<PresentRow> Known => PresentTable.Instance.Known(static present => present.RewardData.RewardType switch
    {
        RewardType.Item => ItemMaster.GetOrDefault(present.RewardData.RewardId) != null,
        RewardType.Card => CardMaster.GetOrDefault(present.RewardData.RewardId) != null,
        RewardType.Equipment => EquipmentMaster.GetOrDefault(present.RewardData.RewardId) != null,
        _ => true,
    });

    /// <param name="days">How long it waits; 0 is for ever.</param>
    public static void Put(RewardData reward, string message, int days = 0) => PresentTable.Instance.Insert(new()
    {
        PresentId = Player.NextId(), Message = message, CreatedTime = TimeUtility.UnixTimeNow, RewardData = reward,
        ExpiredTime = days == 0 ? 0 : TimeUtility.ToUnixTime(TimeUtility.Now.Date.AddDays(days + 1)) - 1,
    });

    /// <summary>
    /// What the player has no room for. It joins a parcel of the same kind, or the box would grow with each battle; but no parcel becomes so
    /// large that he has to spend much before he can take it.
    /// </summary>
    public static void PutOverflow(RewardData reward)
    {
        const string message = "持ちきれなかったアイテムです";
        const uint partOfBag = 100;
        var bag = reward.RewardType == RewardType.Equipment ? CommonValueType.EquipmentMaxNum.GetUInt() : ItemMaster.Get(reward.RewardId).MaxNum;
        var parcel = Waiting.FirstOrDefault(parcel => parcel.Message == message
            && (parcel.RewardData.RewardType, parcel.RewardData.RewardId) == (reward.RewardType, reward.RewardId)
            && parcel.RewardData.RewardNum.Plus(reward.RewardNum) <= bag / partOfBag);
        if (parcel == null)
        {
            Put(reward, message);
            return;
        }
        parcel.RewardData = new()
        {
            RewardType = reward.RewardType, RewardId = reward.RewardId, RewardNum = parcel.RewardData.RewardNum + reward.RewardNum,
        };
        PresentTable.Instance.Update(parcel);
    }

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

    /// <summary>All together: the table is long, and is written whole each time.</summary>
    public static void MoveToLog(IReadOnlyCollection<PresentRow> presents)
    {
        if (presents.Count == 0) return;
        foreach (var present in presents) present.ReceivedTime = TimeUtility.UnixTimeNow;
        PresentTable.Instance.UpdateRange(presents);
        var first = TimeUtility.UnixTimeNow - DaysToKeepLog * 86400;
        var old = PresentTable.Instance.Where(present => present.ReceivedTime != 0 && present.ReceivedTime < first);
        PresentTable.Instance.RemoveRange([.. old.Select(static present => present.PresentId)]);
    }
}
