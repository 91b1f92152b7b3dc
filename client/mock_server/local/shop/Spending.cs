using Kelm.Core.Utils;

namespace MockServer.Local;

/// <summary>The yen that a player has left in the shop this month, and how many his age allows.</summary>
static class Spending
{
    public static uint ThisMonth => Counts.Get(CountKind.SpentYen, 0, Period.Month);

    /// <summary>0 is no limit.</summary>
    public static uint Limit
    {
        get
        {
            if (!Player.Row.IsPurchaseAgeRegistered) return 0;
            var age = TimeUtility.YearNumbers(TimeUtility.FromUnixTimeToLocalTime(Player.Row.PurchaseBirthday), TimeUtility.Now);
            return SaleTable.Current.Limits.FirstOrDefault(limit => age < limit.Under)?.Yen ?? 0;
        }
    }

    public static bool Allows(uint price) => Limit is 0 || Limit >= (ulong)ThisMonth + price;

    public static void Note(uint price) => Counts.Add(CountKind.SpentYen, 0, price, Period.Month);
}
