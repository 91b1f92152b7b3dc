/*
 * Records stories as read in the mock database and takes them off the player's list of forced
 * ones. The ready step does this for the stories due at login, then for those waiting in the
 * player's row.
 */
using Kelm.Core.Utils;
using MockServer.Database;
using MockServer.Logic;

namespace App;

static class Stories
{
    /// <summary>Also those that would wait for the player on some screen.</summary>
    [ReadyPlayer("stories")]
    static void ReadForced()
    {
        foreach (var story in ScenarioForcePlayMaster.Table.All)
            if (story.CheckTiming == (uint)ScenarioForcePlayCheckTiming.Login) Read(story.ScenarioId);
        foreach (var waiting in MockLogicUserStatus.Row.ForcePlayScenarioIds) Read(waiting);
    }

    public static void Read(uint scenario)
    {
        // Stages pass their story ids unchecked, and 0 means that there is no story.
        if (scenario == 0) return;
        MockDatabaseScenarioRecord.Instance.Update(new() { ScenarioId = scenario, ReadTime = TimeUtility.UnixTimeNow });
        MockLogicUserStatus.RemoveForcePlayScenario(scenario);
    }
}
