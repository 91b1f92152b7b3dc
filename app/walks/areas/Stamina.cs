/*
 * Sets the stamina on the mock server first and then hands a clone of the server's user status to
 * the client's repository, which would otherwise go on with the old number.
 */
using Kelm.Repository;
using Kelm.UseCase;
using MockServer.Logic;
using Walking;

namespace App;

static class Stamina
{
    /// <summary><c>stamina 3</c>: the player has so much AP left.</summary>
    [WalkCommand("stamina")]
    static void Leave(WalkLine line) => Leave(line.Whole(0));

    public static void Leave(uint stamina)
    {
        using (Preferences.Hold()) MockLogicStamina.Change(status => status.Stamina = stamina);
        new Client().TakeOver();
    }

    sealed class Client : UseCaseBase
    {
        [Repository] readonly IUserStatusRepository _status = null!;

        public void TakeOver() => _status.Update(MockDungeonCache.Clone(MockLogicUserStatus.Get()));
    }
}
