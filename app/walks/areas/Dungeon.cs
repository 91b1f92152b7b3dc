using Kelm.DataModel.Dungeon;
using Kelm.Utility.Calculate;
using MockServer.Local;
using Walking;

namespace App;

static class Dungeon
{
    const uint Event = 4;

    /// <summary>
    /// <c>dungeon hp 40</c>: the party in the dungeon has so many per cent of its HP left; <c>dungeon mood 2 MinusMinus</c>: a King there
    /// is in this mood, and in the worst he refuses to fight on the next floor too; <c>dungeon road 10 21 30</c>: it has come this way.
    /// <c>dungeon sulks</c>: whoever fights there comes back in the worst of moods. To be said before the dungeon opens.
    /// </summary>
    [WalkCommand("dungeon")]
    static void Change(WalkLine line)
    {
        using var _ = Preferences.Hold();
        var run = Dungeons.Get(Event);
        switch (line.Word(0))
        {
            case "hp":
                run.Party.RestHpPpm = line.Whole(1) * (MathUtility.PpmMax / 100);
                break;
            case "mood":
                var king = run.Party.KingStateList.First(king => king.KingId == line.Whole(1));
                king.Tension = (uint)line.Enum<Tension>(2);
                if (king.Tension == (uint)Tension.MinusMinus) (king.IsInvalid, king.EnableFloorNo) = (true, run.Floor.FloorNo + 2);
                break;
            case "road":
                for (var i = 1; i < line.Words.Count; i++) run.Floor.Panels.First(panel => panel.PanelId == line.Whole(i)).State = DungeonPanelDataModel.StateReached;
                break;
            case "sulks":
                DungeonDebug.IsInvariablyMinTension = true;
                break;
            default: throw line.Wrong("that can't be said of the dungeon");
        }
        Dungeons.Keep(run);
    }
}
