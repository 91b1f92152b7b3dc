/*
 * Checks a battle as a whole: its creation and end, its pauses, the order of turns, and control
 * from outside by scripts, settings and automatic play. QuietBattle sets up the battle that
 * BattleProviderFactory holds as its one instance, so it must be disposed before the next is made.
 * Tests of the flow call Provider.Start and step the GameLoop, while the others send single
 * actions through ExecuteActionAsync or ask the managers directly. BattleConfig outlives a battle,
 * which is why its values are compared after the end as well.
 */
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Core.BattleRule;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using static Tests.Master.MasterRows;

namespace Tests.Battle;

public class FlowTests
{
    [Fact]
    public void OnlyOneBattleLivesAtATime()
    {
        using (var battle = new QuietBattle())
        {
            // The refused attempt must leave the running battle in its place, as the next line
            // checks.
            Assert.Throws<InvalidOperationException>(() => BattleProviderFactory.Create(BattleStartData.CreateForDebug(BattleRuleType.Normal), null));
            Assert.Same(battle.Provider, BattleProviderFactory.Instance);
        }
        Assert.Null(BattleProviderFactory.Instance);

        // One that can't be made leaves nothing behind.
        Assert.ThrowsAny<Exception>(() => BattleProviderFactory.Create(BattleStartData.CreateForDebug((BattleRuleType)2), null));
        // This would throw if the failed attempt still held the place. Destroy frees it again, as
        // no using block does so here.
        BattleProviderFactory.Create(BattleStartData.CreateForDebug(BattleRuleType.Normal), null).Destroy();
    }

    [Fact]
    public void PausesNestAndEndOnce()
    {
        using var battle = new QuietBattle();
        var (first, second) = (battle.Provider.PauseWithUsing(), battle.Provider.PauseWithUsing());
        first.Dispose();
        // Disposing a pause twice must count once, or it would also end the second pause, which is
        // still held.
        first.Dispose();
        Assert.True(battle.Provider.IsActionPending());
        second.Dispose();
        Assert.False(battle.Provider.IsActionPending());
        battle.Provider.UnitModel.Guardian!.Status.SetHp(0); // his battle stands still, too
        // A guardian without HP holds back actions although no pause is set, so the two questions
        // have different answers.
        Assert.Equal((false, true), (battle.Provider.IsPausing(), battle.Provider.IsActionPending()));
    }

    /// <summary>A script that takes its time at every event and writes down the clock before and after.</summary>
    sealed class Script : IBattleExternalController
    {
        public List<string> Heard { get; } = [];
        public Action? OnSecondWave { get; set; }
        public IBattleProviderAccessor Battle { get; private set; } = null!;
        public void Initialize(IBattleProviderAccessor provider) => Battle = provider;

        /// <summary>
        /// Waits 30 frames at every event and notes whether the battle clock moved meanwhile. An
        /// event for which the battle stands still is written without the word running.
        /// </summary>
        public async Task HandleEventAsync(IBattleControlEvent ev, CancellationToken token)
        {
            var clock = Internal.Provider.BattleTime.Value;
            await Wait.Frames(30, token);
            var wave = ev switch { BattleControlEventWaveStart start => $" {start.WaveNum}", BattleControlEventWaveEnd end => $" {end.WaveNum}", _ => "" };
            // Cuts the common beginning off the type's name, so that BattleControlEventWaveStart
            // for wave 1 becomes WaveStart 1.
            Heard.Add($"{ev.GetType().Name["BattleControlEvent".Length..]}{wave}{(Internal.Provider.BattleTime.Value > clock ? " running" : "")}");
            // Called as the last step of the handler, so what it does takes effect just as the
            // event ends.
            if (ev is BattleControlEventWaveStart { WaveNum: 2 }) OnSecondWave?.Invoke();
        }
    }

    [Fact]
    public void AScriptFollowsTheWavesAndEndsTheBattle()
    {
        var script = new Script();
        using var battle = new QuietBattle(change: data =>
        {
            data.Waves = [data.Waves[0], data.Waves[0]];
            data.ExternalController = script;
        });
        // What it holds as the event ends stands still at once.
        BattlePause? pause = null;
        var hasActed = false;
        // The plan may interrupt and cut, so nothing but the pause can hold it back. A battle that
        // let even one action start between the event's end and the pause would fail here.
        script.OnSecondWave = () =>
        {
            pause = script.Battle.PauseWithUsing();
            battle.Kings[0].AddActionPlan(_ => Task.FromResult(hasActed = true), interrupt: true, cancelPreAction: true);
        };
        battle.Provider.Start();
        // The first two events are BattleReady and WaveStart 1. Killing the enemies then brings
        // WaveEnd 1 and WaveStart 2.
        Until(() => script.Heard.Count == 2);
        battle.Enemies.ForEach(enemy => enemy.Status.SetHp(0));
        Until(() => script.Heard.Count == 4);
        Assert.False(hasActed);
        pause!.Dispose();
        Until(() => hasActed);
        // Enemies now holds the second wave, alive although both waves were built from the same
        // data.
        Assert.Equal(2, battle.Enemies.Count(enemy => !enemy.Status.IsDead));
        // Leaving with enemies alive still closes the wave and the battle in order. The result is
        // ExitClear, which does not count as a win.
        script.Battle.ExecuteActionAsync(new BattleControlExit());
        Until(() => script.Heard.Count == 6);

        Assert.Equal(["BattleReady", "WaveStart 1 running", "WaveEnd 1", "WaveStart 2 running", "WaveEnd 2", "BattleEnd"], script.Heard);
        Assert.Equal((BattleResultType.ExitClear, false), (battle.Provider.ProgressManager.GetResult(), battle.Provider.GetBattleResultData().IsWin));
        // The result data is made once and kept, so later callers see the same object.
        Assert.Same(battle.Provider.GetBattleResultData(), battle.Provider.GetBattleResultData());
        Assert.Empty(battle.Errors);

        // Steps the loop until the condition holds. The limit makes a battle that hangs fail
        // instead of running forever.
        static void Until(Func<bool> condition) => GameLoop.Run(Wait.Until(condition), atMost: 1000);
    }

    [Fact]
    public void TheFastestActFirst()
    {
        using var battle = new QuietBattle(change: data =>
        {
            data.BattleRule = BattleRuleType.WithoutGuardian;
            data.PlayerUnit.Characters![1]!.King!.BattleParameter.Speed = 120;
        });
        List<(int Chara, float Time)> started = [];
        // Times are rounded to a tenth, since frames of a sixtieth of a second rarely fall exactly
        // on the expected moment.
        foreach (var chara in battle.Provider.GetCharacterModelList())
            chara.AddOnNextAction(() => started.Add((chara.BattleCharaId, MathF.Round(battle.Provider.BattleTime.Value, 1))));
        battle.Provider.Start();
        // 170 frames are about 2.8 seconds. With one start every half second that takes in the
        // fifth at 2.5 and stops before a sixth at 3.
        for (var i = 0; i < 170; i++) GameLoop.Step(1 / 60f);

        var (kings, enemies) = (battle.Kings, battle.Enemies);
        Assert.Equal([(kings[1].BattleCharaId, 0.5f), (enemies[0].BattleCharaId, 1), (kings[0].BattleCharaId, 1.5f), (enemies[1].BattleCharaId, 2),
            (kings[2].BattleCharaId, 2.5f)], started);
        Assert.Equal([103f, 103, 103], kings.Select(king => king.Status.SkillGauge.Value)); // 100 from the start
    }

    [Fact]
    public void AScriptMovesWhatItNames()
    {
        using var battle = new QuietBattle();
        var (king, enemy) = (battle.Kings[1], battle.Enemies[1]);

        // The enemy sits at the same index as the King, which shows that the id is looked up among
        // the Kings.
        Do(new BattleControlSetProvocation { State = true, TargetKingId = 2 });
        Assert.Equal((true, false), (king.Status.Provocation.Value, enemy.Status.Provocation.Value));
        Do(new BattleControlSetProvocation { State = false, TargetKingId = 2 });
        Assert.False(king.Status.Provocation.Value);

        // Both gauges stop at their limits: 5000 more is held at 1000, and below 150 at 100.
        Do(new BattleControlActiveSkillGauge { KingId = 2, AddValue = 5000, ForceSelectUnionSkill = true });
        Assert.Equal((1000, true), (king.Status.SkillGauge.Value, king.ForceSelectUnionSkill));
        Do(new BattleControlUltSkillGauge { AddValue = 150 });
        Assert.Equal(100, battle.Provider.UltGaugeValue.Value);

        var target = 0;
        battle.Provider.EventManager.Damage.Subscribe(e => target = e.Target.BattleCharaId);
        // The named enemy must be the one hit, and it must not be left provoking once the action
        // is over.
        Do(new BattleControlKingAction { KingId = 1, TargetEnemyId = 2 });
        Assert.Equal((enemy.BattleCharaId, false), (target, enemy.Status.Provocation.Value));

        // Whoever leaves takes his request along.
        List<int> places = [];
        var input = battle.Provider.UserInputState;
        input.SetActiveSkillReady(king);
        input.SetActiveSkillReady(battle.Kings[2]);
        input.GetActiveSkillReadyObservable(battle.Kings[2]).Subscribe(places.Add);
        // King 3 moves up from place 2 to 1, and is told so once. The second removal finds nobody
        // and does nothing.
        Do(new BattleControlRemoveKing { KingId = 2 });
        Do(new BattleControlRemoveKing { KingId = 2 });
        Assert.Equal([1], places);
        Assert.Equal(2, battle.Provider.CharaManager.Kings.Count);
        // Without data no King is added, so the count goes from 2 to 3 through the next line
        // alone.
        Do(new BattleControlAddKing());
        Do(new BattleControlAddKing { Data = QuietBattle.King(2) });
        Assert.Equal(3, battle.Provider.CharaManager.Kings.Count);
        Assert.Empty(battle.Errors);

        // Unlike a removal, an action for a King who isn't there is an error and reaches the
        // caller.
        Assert.ThrowsAny<Exception>(() => Do(new BattleControlKingAction { KingId = 9 }));

        void Do(IBattleControlAction action) => GameLoop.Run(battle.Provider.ExecuteActionAsync(action));
    }

    [Fact]
    public void AScriptedSpeedGivesThePlayersOwnBack()
    {
        BattleConfig.BattleSpeed.Set(2);
        using (var battle = new QuietBattle())
        {
            // A scripted speed hides the menu buttons, even if it is 1. Speed 0 is no speed but
            // gives back the player's 2 and shows the buttons again.
            Assert.Equal((3, true), SetSpeed(3));
            Assert.Equal((1, true), SetSpeed(1));
            Assert.Equal((2, false), SetSpeed(0));
            // Left in force on purpose, so that the end of the battle has to restore speed and
            // buttons itself.
            SetSpeed(4);

            (int, bool) SetSpeed(int speed)
            {
                battle.Provider.ExecuteActionAsync(new BattleControlSetSpeed { Speed = speed });
                return (BattleConfig.BattleSpeed.Value, BattleConfig.HideMenuButtons.Value);
            }
        }
        Assert.Equal((2, false), (BattleConfig.BattleSpeed.Value, BattleConfig.HideMenuButtons.Value));
    }

    [Fact]
    public void ABattleScreenKeepsThePlayersChoices()
    {
        using var store = new SaveStore();
        Time.TargetFrameRate = 30;
        // While the screen is open the frame rate is 60, and disposing it brings back the 30 from
        // before and saves the choices.
        using (BattleConfig.Initialize(isAutoBattle: true))
        {
            BattleConfig.BattleSpeed.Set(3);
            BattleConfig.AutoMode.Set(BattleAutoModeType.SkillAuto);
            Assert.Equal(60, Time.TargetFrameRate);
        }
        // These changes come after the screen has closed and must not find their way into the
        // saved settings.
        BattleConfig.BattleSpeed.Set(1);
        BattleConfig.AutoMode.Set(BattleAutoModeType.None);
        Assert.Equal(30, Time.TargetFrameRate);
        Time.TargetFrameRate = 60;
        // Drops the copy in memory, so that Instance has to read what was stored. The speed was
        // saved for automatic battles, and the one for normal battles is still 0.
        BattleSettingSaveData.Discard();
        var saved = BattleSettingSaveData.Instance;
        Assert.Equal((3, 0, BattleAutoModeType.SkillAuto), (saved.AutoBattleSpeed, saved.NormalBattleSpeed, saved.AutoMode));
    }

    [Fact]
    public void AutomaticPlayAsksForOneSkillAtATime()
    {
        using var battle = new QuietBattle();
        var (provider, input) = (battle.Provider, battle.Provider.UserInputState);
        foreach (var king in battle.Kings) king.Status.SkillGauge.SetValue(1000);
        // Full gauges alone start nothing: without automatic play somebody has to ask for the
        // skill.
        Assert.Null(provider.CharaManager.GetNextActionChara());

        input.AutoMode.Set(BattleAutoModeType.AllAuto);
        Assert.Same(battle.Kings[2], provider.CharaManager.GetNextActionChara());
        // Asking again while the first request still waits must not put a second King in the
        // queue.
        provider.CharaManager.GetNextActionChara();
        Assert.Equal((true, false), (input.TryGetNext(battle.Kings[2], out _), input.TryGetNext(battle.Kings[1], out _)));
    }

    [Fact]
    public void QuirksShowWithinTheirLimits()
    {
        UserKingQuirky[] quirks = [new() { KingQuirkyMasterId = 1 }, new() { KingQuirkyMasterId = 2 }, new() { KingQuirkyMasterId = 3 }];
        // King 1 has quirks 1 and 2, and King 2 has quirk 3. Each may show twice, and the whole
        // battle allows three.
        using var battle = new QuietBattle(
        [
            Row<KingQuirkyMaster>(new { Id = 1, KingId = 1, Index = 1 }), Row<KingQuirkyMaster>(new { Id = 2, KingId = 1, Index = 2 }),
            Row<KingQuirkyMaster>(new { Id = 3, KingId = 2, Index = 1 }),
        ],
            data => (data.QuirkyList,
                data.QuirkyTotalCountLimit) = ([.. quirks.Select(quirk => new BattleStartData.BattleQuirky { KingQuirky = quirk, Limits = 2 })], 3));

        Cheer(-1); // back to normal in the end: nothing shows
        Cheer(1);
        Assert.Empty(battle.Provider.QuirkyManager.GetInvokeCounts());
        Cheer(1);
        Cheer(1);
        Cheer(1); // the battle has seen enough
        // Quirk 1 reaches its own limit of 2, and the total of 3 leaves one for quirk 2. Quirk 3
        // is missing, as its King was never cheered.
        Assert.Equal(new Dictionary<uint, uint> { [1] = 2, [2] = 1 }, battle.Provider.QuirkyManager.GetInvokeCounts());

        // Moves the King's tension by an effect he applies to himself, without an action. The sign
        // of steps alone picks the effect; its size plays no part.
        void Cheer(int steps) => BattleActionResultCalculator.ExecuteAction(battle.Provider, battle.Kings[0], battle.Kings[0],
            BattleActionEffectMaster.Get(steps > 0
                ? BattleConstants.BattleActionEffectMasterIdTensionUp
                : (uint)BattleConstants.BattleActionEffectMasterIdTensionDown));
    }
}
