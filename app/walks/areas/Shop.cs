using MockServer.Local;

namespace App;

static class Shop
{
    /// <summary>The shop knows the player as a grown-up.</summary>
    [ReadyPlayer("age")]
    static void TellBirthday() => Player.Change(static row => (row.IsPurchaseAgeRegistered, row.PurchaseBirthday) = (true, Terms.ToUnixTime(new(1990, 1, 1))));
}
