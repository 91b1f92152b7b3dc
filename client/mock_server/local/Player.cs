/*
 * Keeps the state of the single player: a stored row with ids, login times and profile choices,
 * read through Row and written back through Change. Stamina and experience lie in a different row,
 * the user status, which AddStamina and AddExp alter and save themselves. Payment takes costs from
 * the same player: a single cost goes to the item or the currency logic, while a list of items is
 * summed and checked as a whole before the first is consumed.
 */
using Kelm.Core.Utils;
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

static class Player
{
    public const ulong UserId = 1;
    /// <summary>What the player reads as his id. There is only one player.</summary>
    public const string OpenUserId = "0000-0001";

    /// <summary>
    /// Without a stored row this gives a fresh one that isn't stored yet, so a value set on it
    /// outside Change can get lost.
    /// </summary>
    public static PlayerRow Row => PlayerTable.Instance.Row() ?? new();

    public static void Change(Action<PlayerRow> change)
    {
        var row = Row;
        change(row);
        PlayerTable.Instance.Update(row);
    }

    public static ulong NextId()
    {
        // The raised counter is stored first and then read back, so calls in a row give different
        // ids: after 7 come 8 and 9.
        Change(static row => row.LastId++);
        return Row.LastId;
    }

    /// <summary>Adds what the mock server doesn't know of the player.</summary>
    public static UserData Complete(UserData data)
    {
        var row = Row;
        data.OpenUserId = OpenUserId;
        data.CreateUserAt = row.CreateUserAt;
        data.LastLoginAt = row.LastLoginAt;
        data.TotalLoginDays = row.TotalLoginDays;
        data.BirthDate = row.BirthDate;
        data.OpenMessage = row.OpenMessage;
        data.MyPageCardId = row.MyPageCardId;
        data.ProfileCardId = row.ProfileCardId;
        data.ProfileCardImageMode = row.ProfileCardImageMode;
        return data;
    }

    public static void LogIn() => Change(static row =>
    {
        // Has to be compared before LastLoginAt is overwritten below. A second login on the same
        // day finds a time after the day's start and counts no further day.
        if (row.LastLoginAt < TimeUtility.ToUnixTime(Counts.StartOf(Period.Day)))
        {
            row.TotalLoginDays++;
            Missions.Note(new(MissionConditionType.LoginCount));
        }
        row.LastLoginAt = TimeUtility.UnixTimeNow;
        // Zero stands for no login so far, so the first login also becomes the time of creation.
        if (row.CreateUserAt == 0) row.CreateUserAt = row.LastLoginAt;
    });

    /// <summary>It may go beyond what recovers by itself.</summary>
    public static void AddStamina(uint number)
    {
        MockLogicUserStatus.Row.Stamina += number;
        MockDatabaseUserStatus.Instance.Update(MockLogicUserStatus.Row);
    }

    /// <summary>Each new level fills the stamina up.</summary>
    public static void AddExp(uint exp)
    {
        var status = MockLogicUserStatus.Row;
        status.Exp += exp;
        var level = UserLevelMaster.GetLevel(status.Exp);
        // The new level's maximum is added to what is left: 30 left and a maximum of 100 give 130.
        // A jump over several levels adds only the maximum of the level reached.
        if (level > status.Level) (status.Level, status.Stamina) = (level, status.Stamina + UserLevelMaster.GetMaxStamina(level));
        MockDatabaseUserStatus.Instance.Update(status);
        Missions.Note(new(MissionConditionType.PlayerLevel, status.Level));
    }
}

/// <summary>Takes what something costs, or refuses and takes nothing.</summary>
static class Payment
{
    /// <param name="cost">Of everything together: a large number of pieces must not become cheap.</param>
    public static void Take(CostType type, ulong cost, uint itemId = 0)
    {
        // Must come before the casts below: unchecked, they would turn a cost of 4294967296 into
        // 0.
        if (cost > uint.MaxValue) throw Refusal.Because(type == CostType.Item ? Refusal.NotEnoughItems : Refusal.NotEnoughCurrency);
        if (type == CostType.Item) MockLogicUserItem.Consume(itemId, (uint)cost);
        else MockLogicUserStatus.Pay(type, (uint)cost);
    }

    /// <summary>The items that changed.</summary>
    public static MockDataUserItem[] Take(ConsumeItem[]? items)
    {
        // Entries for the same item are added up, so that two of 3 pieces each need 6 in stock and
        // not just 3.
        var costs = (items ?? []).GroupBy(static item => item.ItemMasterId, static item => item.Number).Select(static numbers => (Id: numbers.Key, Number: numbers.Aggregate(0ul, static (sum, number) => sum + number))).ToArray();
        if (costs.Any(static cost => (MockDatabaseUserItem.Instance.FindByKey(cost.Id)?.Number ?? 0) < cost.Number)) throw Refusal.Because(Refusal.NotEnoughItems);
        return [.. costs.Select(static cost => MockLogicUserItem.Consume(cost.Id, (uint)cost.Number))];
    }
}
