using Kelm.Core.Utils;
using MockServer.Database;

namespace MockServer.Logic;

/// <summary>Stamina, which the player reads as AP, comes back point by point up to its maximum, also while the game is closed.</summary>
public static class MockLogicStamina
{
    /// <summary>How fast it returns.</summary>
    public const uint SecondsPerPoint = 30;

    /// <summary>Lets the stamina change, after what is due has come back.</summary>
    public static void Change(Action<MockDataUserStatus> change)
    {
        var status = MockLogicUserStatus.Row;
        ComeBack(status);
        change(status);
        ComeBack(status);
        MockDatabaseUserStatus.Instance.Update(status);
    }

    /// <summary>The clock runs from the moment at which the first point is missing.</summary>
    internal static void ComeBack(MockDataUserStatus status)
    {
        var now = TimeUtility.UnixTimeNow;
        if (status.Stamina < status.MaxStamina)
        {
            var next = status.NextStaminaAt == 0 ? now + SecondsPerPoint : Math.Min(status.NextStaminaAt, now + SecondsPerPoint);
            var points = now < next ? 0 : (now - next) / SecondsPerPoint + 1;
            status.Stamina = (uint)Math.Min(status.MaxStamina, status.Stamina + points);
            status.NextStaminaAt = next + points * SecondsPerPoint;
        }
        if (status.Stamina >= status.MaxStamina) status.NextStaminaAt = 0;
    }
}
