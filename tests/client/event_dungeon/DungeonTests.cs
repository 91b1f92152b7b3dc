/*
 * Walks a party through one dungeon floor against the mock server and checks what the client's
 * model holds after each step. The rules are loaded first, then comes login, then the switch to
 * the mock, and only then is the dungeon use case created and initialized. The model taken from
 * that use case is shared by all later steps. Each panel is entered, settled by its kind and
 * followed by a buff choice, before the test moves to the next floor and restarts.
 */
using Kelm.UseCase;
using Kelm.UseCase.Event;
using Kelm.UseCase.Quest;
using Kelm.UseCase.UnitEdit;
using static Tests.Master.MasterRows;
using static Tests.PopupStage;
using static Tests.PlayedDevice;

namespace Tests;

public sealed class DungeonTests : IDisposable
{
    readonly PlayedDevice _device = new();
    readonly IDisposable _useCases = UseCaseInitializer.Initialize();

    /// <summary>
    /// The mock's switch is static and would outlive this test, so it is turned off here even when
    /// an assertion has failed.
    /// </summary>
    public void Dispose()
    {
        MockDungeonQuestConnectionInteractor.IsEnable = false;
        _useCases.Dispose();
        _device.Dispose();
    }

    [Fact]
    public void A_party_goes_through_the_dungeon()
    {
        // A fixed seed makes the dice repeatable, since the test later demands that at least one
        // panel healed and one was revealed.
        Dice.Seed(1);
        MockDungeonQuestConnectionInteractor.IsEnable = true;
        Rules.Load(
        [
            Row<EventMaster>(new { Id = 4, EventType = EventType.DungeonEvent }),
            Row<DungeonPanelPatternMaster>(new { PatternId = 1, MaxDepth = 40, BackgroundPath = "" }),
            Row<DungeonQuestStageMaster>(new { Id = 1 }), Row<DungeonQuestStageMaster>(new { Id = 2, WaveNum = 2 }),
            Row<DungeonBuffMaster>(new { BuffId = 8 }),
            Row<DungeonBuffMaster>(new { BuffId = 9, EffectType = DungeonBuffEffectType.ParameterAdd, EffectTargetId = 1,
                EffectValueBase = 200, EffectValueMax = 200 }),
            Row<QuestFieldMaster>(new { FieldId = 2 }),
            .. Enumerable.Range(0, 40).Select(i => Row<DungeonPanelMaster>(new { PatternId = 1, PanelId = i, Depth = i })),
        ]);
        LogIn();
        _device.Device.Server = _device.Device.Mock; // the developers' dungeon, in which anything goes
        UnitEditUseCaseFactory.Create().UpdateLocal(new() { UnitId = 1, Characters = [new() { MainCardId = 101 }] });
        var dungeon = DungeonEventUseCaseFactory.Create(4);
        GameLoop.Run(dungeon.InitializeAsync());
        var model = dungeon.GetDataModel();
        var (maxHp, party) = (dungeon.GetPartyHp().MaxHp, model.PartyState.Value!);
        // Buff 9 adds a flat 200 with base and maximum alike, so the party's maximum HP must grow
        // by exactly 200.
        party.BuffList = [new() { BuffId = 9 }];
        model.UpdatePartyState(party);
        Assert.Equal(maxHp + 200, dungeon.GetPartyHp().MaxHp);
        var start = model.Floor.Value!.FloorNo; // the server's dungeon stands where the last test has left it
        var (healed, revealed) = (0, 0);
        foreach (var panel in model.Floor.Value.GetPanelsAll().Skip(1))
        {
            // The tensions have to be read before the step, because the recovery changes them and
            // the expected list names the Kings who were below normal until then.
            var before = model.PartyState.Value!;
            var results = Finish(dungeon.NextPanelAsync(panel.PanelId));
            Assert.Same(panel, model.Floor.Value.CurrentPanel.Value);
            if (results.OfType<DungeonHappeningPanelResult>().SingleOrDefault() is { } happening)
            {
                revealed++;
                Assert.Equal(panel.PanelType, happening.Type);
            }
            if (results.OfType<DungeonRecoverPanelResult>().SingleOrDefault() is { } rest)
            {
                healed++;
                Assert.NotEqual(0u, rest.MaxHp);
                // The share is in millionths and rounded down. The product is taken as ulong
                // because a uint overflows once MaxHp passes about 4,294 at full health.
                Assert.Equal((uint)((ulong)rest.MaxHp * model.PartyState.Value!.RestHpPpm / 1_000_000), rest.RestHp);
                Assert.Equal(before.KingStateList.Where(king => king.Tension < (uint)Tension.Normal).Select(king => king.KingId), rest.RecoveredKingIds);
            }
            if (panel.PanelType.IsReward())
            {
                Assert.NotEmpty(Finish(dungeon.OpenTreasureBoxAsync())!);
                Assert.False(panel.IsActioning);
            }
            else if (panel.PanelType.IsBattle())
            {
                Assert.True(dungeon.HasBattle());
                // The stage comes from the model once the panel has been entered, and the start
                // must be sent before the result.
                var connection = QuestConnectionUseCaseFactory.Create(new(null) { QuestStage = model.CurrentQuestStage! });
                Assert.NotEmpty(Finish(connection.SendStartAsync()).Waves);
                Finish(connection.SendResultAsync(new(isWin: true), new bool[3], isChallengeClear: false));
            }
            GameLoop.Run(dungeon.ChooseBuffAsync(0));
        }
        // Without this the checks inside the two branches could be skipped on a floor that has no
        // such panels, and the test would pass unnoticed.
        Assert.True(healed > 0 && revealed > 0);
        GameLoop.Run(dungeon.NextFloorAsync());
        Assert.Equal(start + 1, model.Floor.Value.FloorNo);
        GameLoop.Run(dungeon.RestartAsync());
        Assert.Equal(1u, model.Floor.Value.FloorNo);
    }
}
