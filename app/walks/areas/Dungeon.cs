using Kelm.Core.Utils;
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
    /// <c>dungeon floor 30</c> is where it begins now; <c>dungeon sulks</c>: whoever fights there comes back in the worst of moods.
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
            case "floor":
                (run.Floor, run.MaxFloorNo) = (DungeonFloors.Make(numbers[0]), numbers[0]);
                break;
            case "sulks":
                DungeonDebug.IsInvariablyMinTension = true;
                break;
            default: throw line.Wrong("that can't be said of the dungeon");
        }
        Dungeons.Keep(run);

        DungeonBuff[] MakeBuffs() => Array.ConvertAll(numbers, id => new DungeonBuff { BuffId = id, FloorNo = run.Floor.FloorNo });
    }

    /// <summary>
    /// <c>descend 3</c>: goes down so many floors by taps, from panel to panel as chance will have it, and does what each of them asks for.
    /// His enemies are harmless there and fall at the first blow, or nobody would see the deep floors.
    /// </summary>
    [WalkCommand("descend")]
    static async Task DescendAsync(WalkLine line, IWalkedGame game)
    {
        game.Begin();
        var chance = new Random(Dice.Next(0, int.MaxValue));
        var goal = FloorNo + line.Whole(0);
        for (var steps = 0; ; steps++)
        {
            if (steps > 40 * line.Whole(0)) throw new Flaw($"no way down from floor {FloorNo} was found");
            await new Errand(game).GoAsync(static () => Road.IsAtHome || WaysOn().Any(), "a panel to enter", () => Onward(chance));
            if (Road.IsAtHome)
            {
                InnerLinkManager.Instance.Eval($"/MoveTo/Event/{Event}"); // a battle that doesn't begin leads to the title
                continue;
            }
            if (FloorNo >= goal) return;
            Stamina.Leave(UserLevelMaster.GetMaxStamina(1));
            var ways = WaysOn().ToArray();
            await new Errand(game).TouchAsync(ways[chance.Next(ways.Length)]);
        }
    }

    /// <summary>What a panel asks for, and whatever comes up on the way.</summary>
    static IEnumerable<string> Onward(Random chance)
    {
        if (EventMaster.GetOrDefault(Event) != null) // a lost answer can lead to the title, where no rules are loaded
        {
            using var _ = Preferences.Hold();
            var run = Dungeons.Get(Event);
            foreach (var enemy in run.Party.CurrentQuestInfo?.Waves?.SelectMany(static wave => wave.Enemies) ?? [])
                enemy.BattleParameter.MaxHp = enemy.BattleParameter.PhysicAttack = enemy.BattleParameter.MagicAttack = 1;
            Dungeons.Keep(run);
        }
        return
        [
            "リトライ", "もう一度送る", "RewardReceived/View/Button", "編成へ進む", chance.Next(4) == 0 ? "選択せず進む" : "OK", "進む", "閉じる", .. Road.InBattle(),
            Sight.Reads("出撃不可") ? "おまかせ編成" : "BattleStartButton", "つぎへ", "クエスト選択", "TapStart",
            .. Enum.GetNames<ProductionType>().Select(static name => name + "/ButtonView"),
        ];
    }

    static uint FloorNo => Dungeons.Get(Event).Floor.FloorNo;

    /// <summary>The panels that he can enter now, or the one where he has put something off.</summary>
    static IEnumerable<Touchable> WaysOn() => Errand.IsOpen("編成へ進む") ? [] : Sight.Touchables().Where(static x =>
        x.Object.GetComponent<DungeonEventPanelView>()?.ViewModel is { CanSelect: true } or { IsActioning: true } or { IsBattleAfter: true }
            or { PanelType: DungeonPanelType.End, IsCurrentPanel.Value: true });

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
                await Finger.TapAsync(place);
            }
            await Wait.NextFrame();
        }
    }
}
