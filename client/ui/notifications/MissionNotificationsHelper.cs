/*
 * Hands mission updates to a use case that updates the repository; null or empty arrays are
 * skipped.
 */
using Kelm.UseCase.Mission;

namespace Kelm.UIParts.Notifications;

public static class MissionNotificationsHelper
{
    public static void UpdateNotifications(MissionUpdateData[]? missionUpdates)
    {
        if (missionUpdates is { Length: > 0 }) MissionUpdateDataUseCaseFactory.Create().UpdateRepository(missionUpdates);
    }
}
