using Kelm.DataModel.Dungeon;
using Kelm.Scene.DungeonEvent;
using MockServer.Database;
using Model.Dungeon;
using Vintrel.Input;

namespace Bench;

/// <summary>The fiftieth floor of a run beside the second, which looks the same: nothing of the floors between may be left.</summary>
sealed class DungeonFloorDrawing : IBenchRow
{
    const int Draws = 30, Drawn = 10;

    public string Name => "drawing the fiftieth floor of a dungeon";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        var dungeon = Open();
        HomeScreen.DrawnOf = Drawn;
        var second = Draw(dungeon, 2);
        for (var floor = 3u; floor < 50; floor++) Draw(dungeon, floor, times: 1);
        return new(Draw(dungeon, 50), second, 1.2, "ms");
    });

    /// <summary>A run through the dungeon, on its first floor.</summary>
    internal static DungeonDataModel Open()
    {
        MockDatabaseQuestStage.Instance.Update(new() { QuestType = QuestStageType.Event, QuestId = 4101, IsOpened = true, IsCleared = true }); // its story
        DungeonEventPresenter.LoadAsync(new(4, null, null)).Forget();
        while (InputBlockController.IsBlocking || !Scenes.GetComponents<DungeonEventView>().Any()) HomeScreen.Step();
        for (var i = 0; i < 120; i++) HomeScreen.Step();
        return new(EventMaster.Get(4));
    }

    /// <summary>Puts a floor with every kind of panel on the table, and tells how long the quickest of several times took.</summary>
    internal static double Draw(DungeonDataModel dungeon, uint floor, int times = Draws)
    {
        var pattern = DungeonPanelPatternMaster.Get(floor % 3 + 1);
        var kinds = Enum.GetValues<DungeonPanelType>()[1..^2];
        dungeon.UpdateFloor(new()
        {
            FloorNo = floor, PanelPatternId = pattern.PatternId,
            Panels = [.. pattern.Panels.Select((panel, i) => new DungeonPanel { PanelId = panel.PanelId, PanelType = kinds[i % kinds.Length] })],
        });
        dungeon.UpdatePartyState(new());
        var view = Scenes.GetComponents<DungeonEventView>().Single();
        var table = Scenes.GetComponents<DungeonEventPatternView>().Single();
        var best = double.MaxValue;
        for (var i = 0; i < times; i++)
        {
            var drawing = view.UpdateViewAsync(new(dungeon.EventMaster, dungeon.Floor.Value!, dungeon, null), isInit: false, null);
            while (!drawing.IsCompleted) HomeScreen.Step();
            best = Math.Min(best, ThreadTime.Of(() =>
            {
                table.InitializePanelAsync().Forget();
                table.InitializeRoadAsync().Forget();
            }));
        }
        return best;
    }
}

/// <summary>The longest floor under a finger, beside the bare drawing of the same picture. 19 of 20 frames are quicker than what is told.</summary>
sealed class DungeonFloorDrag : IBenchRow
{
    public string Name => "a frame of a dungeon's longest floor in mid-drag";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        DungeonFloorDrawing.Draw(DungeonFloorDrawing.Open(), 2, times: 1);
        return HomeScreen.UnderFinger(1.5);
    });
}
