/*
 * Checks the king's experience gauge and the order in which result panels cover or replace one
 * another. The gauge is driven by stepped frames and its labels are read back as text. The panels
 * are fakes whose tasks are already complete, so a whole sequence runs without a frame and leaves
 * its trace in one shared list.
 */
using Kelm.Scene.BattleResult;
using Kelm.Scene.BattleResult.View;
using Kelm.Scene.BattleResult.ViewModel;
using Model.Level;

namespace Tests;

public sealed class ResultPanelTests
{
    readonly Stage _stage = new();

    /// <summary>Each level takes a hundred, and the fifth is the last.</summary>
    static LevelDataModel Level(uint exp) => new(new() { Level = exp / 100 + 1, Exp = exp }, static level => (level - 1) * 100,
        static exp => Math.Min(exp / 100 + 1, 5), static () => 5);

    [Fact]
    public void Experience_counts_up_in_two_seconds_and_a_tap_shows_all_levels_at_once()
    {
        var gauge = _stage.Show<BattleResultKingGaugeView>("""<Use Template="battle_result/KingGauge" Size="276 50"/>""");
        gauge.Initialize(Level(50));
        Assert.Equal("<color=#ffffff>1 50 / 100 False", Read());
        Assert.Null(gauge.AnimateAsync(50, default));

        // The argument is the total to reach, not the gain: the count runs from 50 to 250, so
        // after eight steps of 0.125 s it stands at 150, which is level 2 with 50 of 100.
        var counting = gauge.AnimateAsync(250, default)!;
        for (var i = 0; i < 8; i++) GameLoop.Step(0.125f);
        Assert.Equal("<color=#2fc162>2 50 / 100 True", Read());
        // One step more than the second half needs, so that the task has ended too.
        for (var i = 0; i < 9; i++) GameLoop.Step(0.125f);
        Assert.Equal("<color=#2fc162>3 50 / 100 True", Read());
        Assert.True(counting.IsCompletedSuccessfully);

        gauge = _stage.Show<BattleResultKingGaugeView>("""<Use Template="battle_result/KingGauge" Size="276 50"/>""");
        gauge.Initialize(Level(50));
        // Cancelling stands for the tap: the count jumps to its end and the task still completes
        // normally. 450 lies in the last level, which shows a full 100 / 100 and not 50 / 100.
        using var tap = new CancellationTokenSource();
        counting = gauge.AnimateAsync(450, tap.Token)!;
        GameLoop.Step(0.1f);
        tap.Cancel();
        GameLoop.Step(0.1f);
        Assert.True(counting.IsCompletedSuccessfully);
        Assert.Equal("<color=#da2963>5 100 / 100 True", Read());

        // Captures the variable and not its value, so it reads the second gauge once that is
        // assigned.
        string Read() => $"{Text("LevelText")} {Text("ExpText")} {gauge.Transform.Find("Up")!.Object.IsOn}";
        string Text(string name) => gauge.Transform.Find(name)!.Object.GetComponent<RichLabel>()!.Text;
    }

    [Fact]
    public void Panels_come_one_after_another_over_the_one_that_is_open_or_in_its_place()
    {
        // An overlay goes before the panel beneath it, and both go before the next full panel. A
        // full panel at the end is neither waited for nor hidden, while an overlay at the end is
        // both.
        Assert.Equal("a shown, a passed, b shown, b passed, b hidden, a hidden, c shown: None", Play("a", "b over", "c"));
        Assert.Equal("a shown, a passed, b shown, b passed, b hidden: None", Play("a", "b over"));
        Assert.Equal("a shown: QuestSelect", Play("a leaves"));
        Assert.Equal(": None", Play());
    }

    static string Play(params string[] panels)
    {
        List<string> seen = [];
        var next = BattleResultSceneView.ShowPhasesAsync([.. panels.Select(panel => new Panel(panel, seen))]).Result;
        return $"{string.Join(", ", seen)}: {next}";
    }

    sealed class Panel(string name, List<string> seen) : BattleResultPhaseViewBase
    {
        public override bool IsOverlay => name.EndsWith("over", StringComparison.Ordinal);
        public override Task<bool> InitializeAsync(BattleResultSceneViewModel viewModel) => Task.FromResult(true);
        public override Task ShowAsync() => Note("shown");
        public override Task WaitNextAsync() => Note("passed");
        public override void Hide() => Note("hidden");
        public override Task<NextSceneName> GetNextSceneNameAsync() =>
            Task.FromResult(name.EndsWith("leaves", StringComparison.Ordinal) ? NextSceneName.QuestSelect : NextSceneName.None);

        Task Note(string what)
        {
            seen.Add($"{name[0]} {what}");
            return Task.CompletedTask;
        }
    }
}
