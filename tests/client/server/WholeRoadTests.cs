/*
 * Plays every quest stage in the order in which the server opens them, until none is left.
 * FindNext asks for the next open stage, Win prepares the unit, starts the battle and reports the
 * victory, and Fight runs the battle itself between those two requests. Progress is kept by the
 * server, so each turn of the loop builds on the victories before it.
 */
using Kelm.MasterData.Extensions;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Model;
using MockServer.Database;
using MockServer.Local;

namespace Tests;

/// <summary>The game from its first stage to its last, with its real rules and nobody watching.</summary>
public sealed class WholeRoadTests : IDisposable
{
    readonly ServedDevice _device = new();

    public WholeRoadTests()
    {
        NewPlayer.Make = NewPlayer.MakeOurs;
        _device.FetchRules();
        _device.Ask(new Api.User.Login.Request());
    }

    public void Dispose() => _device.Dispose();

    [Fact]
    public void Every_stage_opens_in_its_turn_is_won_with_the_power_that_it_asks_for_and_pays_once()
    {
        var won = new List<QuestStageId>();
        var day = new DateTime(2024, 4, 10, 12, 0, 0);
        while (FindNext() is { } stage)
        {
            // The assignment inside the call moves the day on for the next turn too: the first
            // stage is played on 11 April, the second on the 12th.
            _device.Clock.Set(day = day.AddDays(1)); // with new plays and all stamina
            var result = Win(stage, isFought: true);
            Assert.True(result.IsFirstWin);
            Assert.Contains(result.QuestReward.RewardResults, static reward => reward.RewardGetType == RewardGetType.QuestClear);
            // The second victory is only reported, not fought, because just its payment matters:
            // neither the first clear nor the stars may pay again.
            var again = Win(stage, isFought: false);
            Assert.False(again.IsFirstWin);
            Assert.DoesNotContain(again.QuestReward.RewardResults,
                static reward => reward.RewardGetType is RewardGetType.QuestClear or RewardGetType.QuestStar);
            won.Add(stage.ToQuestStageId());
        }
        // Sorting both sides leaves the order out of this comparison, but a missing stage or one
        // won twice still fails it. The next one does hold the main stages to the order of their
        // table.
        Assert.Equal(Stages.All.Select(static stage => $"{stage.ToQuestStageId()}").Order(), won.Select(static id => $"{id}").Order());
        Assert.Equal(MainQuestStageMaster.Table.All.Select(static stage => stage.Id),
            won.Where(static id => id.Type == QuestStageType.Main).Select(static id => id.Id));
        Assert.All(MockDatabaseUserShield.Instance.All(), static shield => Assert.Equal(4u, shield.Level));
    }

    /// <summary>The first open stage that is still to be won. When none is left, the Kings are given all trust, and so tell more.</summary>
    IQuestStageMaster? FindNext()
    {
        // Runs at most twice. Trust is given only when nothing else is open, then the list is
        // asked for once more; if that is empty too, the road has ended.
        for (var isTrusting = false; ; isTrusting = true)
        {
            var stages = _device.Ask(new Api.Quest.List.Request()).StageList;
            Assert.InRange(stages.Count(static stage => stage is { QuestStageId.Type: QuestStageType.Main, IsOpen: true, IsClear: false }), 0, 1);
            if (Array.Find(stages, static stage => stage is { IsOpen: true, IsClear: false }) is { } next) return next.QuestStageId.GetMaster();
            if (isTrusting) return null;
            // ToArray takes the Kings out first, so the table is not being enumerated while their
            // closeness changes.
            foreach (var king in MockDatabaseUserKing.Instance.All().ToArray()) Kings.AddCloseness(king, 1_000_000);
        }
    }

    Api.Quest.Battle.Result.Response Win(IQuestStageMaster stage, bool isFought)
    {
        // Unit 1 is filled anew before each start, because the stage may prescribe the shield or
        // the cards.
        MockDatabaseUserUnit.Instance.Update(new()
        {
            UnitId = 1, ShieldId = stage.LimitEditShieldId,
            Characters = [.. FindCards(stage).Select(static id => new MockDataUserUnitChara { MainCardId = uint.Parse(id) })],
        });
        var start = _device.Ask(new Api.Quest.Battle.Start.Request { QuestStageId = stage.ToQuestStageId(), UnitId = 1 });
        // A stage without waves has no battle and goes straight to its result.
        if (isFought && start.Waves.Length > 0) Fight(stage, start);
        return _device.Ask(new Api.Quest.Battle.Result.Request { LogBattleId = start.LogBattleId, IsWin = true, ClearStars = [true, true, true] });
    }

    static void Fight(IQuestStageMaster stage, Api.Quest.Battle.Start.Response start)
    {
        // Seeding before each battle makes its outcome independent of the battles before it.
        Dice.Seed(1);
        using var battle = new UnseenBattle(
            new() { Waves = start.Waves, TimeLimitSec = start.TimeLimitSec, PlayerUnit = BattleUnits.OfPower(stage.RecommendPower, FindCards(stage)) }, stage);
        battle.Provider.UserInputState.AutoMode.Set(BattleAutoModeType.AllAuto);
        battle.Start();
        battle.Run();
        Assert.True(battle.Result == BattleResultType.Win, $"{stage.ToQuestStageType()} {stage.Id}: {battle.Result}");
    }

    /// <summary>The first Kings, or those whom the stage admits.</summary>
    static string[] FindCards(IQuestStageMaster stage)
    {
        if (stage.LimitEditAttribute != BattleAttribute.None)
            return [.. CardMaster.Table.All.Where(card => card.Attribute == stage.LimitEditAttribute)
                .DistinctBy(static card => card.King).Select(static card => $"{card.Id}")];
        string[] first = BattleUnits.First;
        // King 7 would need card 702. If that card is not among the first ones it takes the lead
        // and three of them follow; without a limit the first ones stay as they are.
        var wanted = stage.LimitEditKingId * 100 + 2;
        return stage.LimitEditKingId == 0 || first.Contains($"{wanted}") ? first : [$"{wanted}", .. first[..3]];
    }
}
