using Kelm.DataModel.Dungeon;
using Kelm.Scene.DungeonEvent;
using Kelm.Utility.Calculate;
using MockServer.Local;
using Vintrel.Input;
using Walking;

namespace App;

static class Dungeon
{
    const uint Event = 4;

    /// <summary>
    /// How the party stands when the dungeon opens next: <c>dungeon hp 40</c> is what it has left, in per cent; <c>dungeon mood 2 MinusMinus</c>
    /// is that of a King, who refuses to fight on the next floor too if it is the worst; <c>dungeon buff 3</c> helps already,
    /// <c>dungeon offer 8 5 1</c> waits to be chosen from; <c>dungeon road 10 21 30</c> is the way that it has come.
    /// <c>dungeon sulks</c>: whoever fights there comes back in the worst of moods.
    /// </summary>
    [WalkCommand("dungeon")]
    static void Change(WalkLine line)
    {
        using var _ = Preferences.Hold();
        var run = Dungeons.Get(Event);
        uint[] numbers = [.. Enumerable.Range(1, line.Words.Count - 1).Where(i => line.TryNumber(i, out var _)).Select(line.Whole)];
        switch (line.Word(0))
        {
            case "hp":
                run.Party.RestHpPpm = numbers[0] * (MathUtility.PpmMax / 100);
                break;
            case "mood":
                var king = run.Party.KingStateList.First(king => king.KingId == numbers[0]);
                king.Tension = (uint)line.Enum<Tension>(2);
                if (king.Tension == (uint)Tension.MinusMinus) (king.IsInvalid, king.EnableFloorNo) = (true, run.Floor.FloorNo + 2);
                break;
            case "buff":
                run.Party.BuffList = MakeBuffs();
                break;
            case "offer":
                run.Party.ChoosingBuffs = MakeBuffs();
                break;
            case "road":
                foreach (var panel in run.Floor.Panels.Where(panel => numbers.Contains(panel.PanelId))) panel.State = DungeonPanelDataModel.StateReached;
                break;
            case "sulks":
                DungeonDebug.IsInvariablyMinTension = true;
                break;
            default: throw line.Wrong("that can't be said of the dungeon");
        }
        Dungeons.Keep(run);

        DungeonBuff[] MakeBuffs() => Array.ConvertAll(numbers, id => new DungeonBuff { BuffId = id, FloorNo = run.Floor.FloorNo });
    }

    /// <summary><c>calm</c>: whatever a battle has done to the Kings' moods is looked at, and no buff is taken for it.</summary>
    [WalkCommand("calm")]
    static async Task CalmAsync(WalkLine line)
    {
        const int rest = 60;
        for (var still = 0; still < rest; still++)
        {
            var isPlaying = Scenes.GetComponents<DungeonEventProductionBase>().Any(static production => production.IsActive);
            if (isPlaying || InputBlockController.IsBlocking) still = 0;
            if ((isPlaying ? new(Screen.Width / 2f, Screen.Height / 2f) : Sight.Find("選択せず進む")) is { } place && !InputBlockController.IsBlocking)
            {
                still = 0;
                Touches.Move(place);
                Touches.Press(place);
                await Wait.Frames(3);
                Touches.Release(place);
            }
            await Wait.NextFrame();
        }
    }
}
