using Kelm.Scene.QuestSelect;
using Kelm.Scene.QuestSelect.Model;
using Kelm.Scene.QuestSelect.View;
using Vintrel.Input;

namespace Bench;

/// <summary>The story's map under a finger, beside the bare drawing of the same picture. 19 of 20 frames are quicker than what is told.</summary>
sealed class MapDrag : IBenchRow
{
    public string Name => "a frame of the quest map in mid-drag";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        OpenMap();
        return HomeScreen.UnderFinger(1.5);
    });

    static void OpenMap()
    {
        QuestSelectPresenter.LoadAsync(new(MainQuestStageMaster.Get(1003), QuestSelectFirstViewType.StageList)).Forget();
        while (InputBlockController.IsBlocking || !Scenes.GetComponents<QuestSelectStageCarouselView>().Any()) HomeScreen.Step();
        for (var i = 0; i < 120; i++) HomeScreen.Step();
    }
}
