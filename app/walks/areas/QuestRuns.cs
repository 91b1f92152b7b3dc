using Kelm.MasterData.Extensions;
using Kelm.Scene.QuestMain;
using Walking;

namespace App;

static class QuestRuns
{
    /// <summary><c>quest Main 1003</c>: plays this stage with the first unit, as if the player had come there by himself.</summary>
    [WalkCommand("quest", Opens = "MyPage")]
    static void Play(WalkLine line)
    {
        var stage = QuestStages.Read(line);
        QuestMainPresenter.LoadAsync(new() { QuestStageMaster = stage.GetMaster() }).Forget();
    }
}
