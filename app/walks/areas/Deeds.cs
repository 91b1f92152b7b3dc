using Kelm.Core;
using MockServer.Local;
using Walking;

namespace App;

static class Deeds
{
    /// <summary>
    /// <c>deed QuestWinCount 2</c>: missions count it as done so many times, once when no number stands there. The game learns of it
    /// with the next answer of the server. <c>deed QuestWinCount 1 Material 101</c> was done in this stage.
    /// </summary>
    [WalkCommand("deed")]
    static void Note(WalkLine line)
    {
        using var _ = Preferences.Hold();
        Missions.Note(new(line.Enum<MissionConditionType>(0), line.Words.Count > 1 ? line.Whole(1) : 1)
        {
            Stage = line.Words.Count > 3 ? QuestStages.Read(line, 2) : null,
        });
    }
}
