using MockServer.Database;

namespace MockServer.Logic;

public static class MockLogicVersionUp
{
    const uint CurrentVersion = 3;

    /// <summary>What an older program stored of the player doesn't fit: it is deleted, and the login makes a new player.</summary>
    public static void CheckVersion()
    {
        if (MockDatabaseVersion.Instance.Row() == null) MockDatabaseVersion.Instance.Insert(new());
        if (MockDatabaseVersion.Instance.Row()!.Version >= CurrentVersion) return;
        MockDatabaseVersion.Instance.Update(new() { Version = CurrentVersion });
        MockDatabaseUserData.Delete();
        MockDatabaseUserStatus.Delete();
        MockDatabaseUserCard.Delete();
        MockDatabaseUserUnit.Delete();
        MockDatabaseUserKing.Delete();
        MockDatabaseUserShield.Delete();
        MockDatabaseUserItem.Delete();
    }
}
