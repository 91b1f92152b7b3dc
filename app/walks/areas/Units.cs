using Kelm.MasterData.Extensions;
using Kelm.Scene.UnitEditPopup;
using Kelm.UseCase.Quest;
using Walking;

namespace App;

static class Units
{
    /// <summary><c>keep Main 1002</c>: the player has won this stage with the unit that he has now.</summary>
    [WalkCommand("keep")]
    static void Keep(WalkLine line)
    {
        var stage = QuestStages.Read(line);
        using (Preferences.Hold()) MockServer.Local.Units.Keep(stage, UnitMaster.Table.All.First().UnitId);
    }

    /// <summary><c>unit Main 1002</c> opens the unit editor for this stage over the present screen.</summary>
    [WalkCommand("unit")]
    static void Edit(WalkLine line)
    {
        var stage = QuestStages.Read(line).GetMaster();
        var data = QuestStageDataUseCaseFactory.Create().Get(stage);
        var hasAllStars = data?.ClearStars?.All(static star => star) == true;
        UnitEditPopupPresenter.ShowModuleAsync(new(stage, hasAllStars, data?.IsClear == true, null, null)).Forget();
    }
}
