using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>A change of the player's state that is made whole or not at all.</summary>
static class Transaction
{
    /// <summary>
    /// What changes goes to the disk together. When that or the change itself fails, everything is as before, in memory too:
    /// nobody may hold on to rows from before a failure.
    /// </summary>
    public static T Run<T>(Func<T> change)
    {
        Action[] restores = [MockDatabase.Remember(), MockBattleCache.Remember(), Battles.Remember(), MockDungeonCache.Remember(), Missions.Forget];
        try
        {
            using (Preferences.Hold())
                try { return change(); }
                catch
                {
                    foreach (var restore in restores) restore(); // before the disk sees any of it
                    throw;
                }
        }
        catch
        {
            foreach (var restore in restores) restore();
            throw;
        }
    }
}
