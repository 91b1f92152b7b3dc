using Xunit.Abstractions;

namespace Tests.Pace;

/// <summary>The game lasts, and gives, as it is meant to: nobody has to fight a stage twice to grow, and growing is never without worth.</summary>
public sealed class PaceTests(ITestOutputHelper output) : IDisposable
{
    const double PowerMargin = 0.15, Margin = 0.3;

    static readonly (uint Id, uint Power)[] s_hard = [(1001, 6_000), (1002, 8_000), (1003, 11_000), (2001, 13_000), (2002, 16_000), (2003, 20_000)];

    readonly PlannedPlayer _player = new(seed: 1);

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_player_for_whom_the_game_is_made_keeps_its_pace_to_the_end_roll_and_wins_hard_stages_and_ruins_some_evenings_later()
    {
        Check("tutorial", level: 1, kings: 1, power: 3_600, drawn: 10, top: 1, gold: 10_000);
        Play("Main 1, Main 2, Main 3");
        Check("prologue", level: 4, kings: 10, power: 4_600, drawn: 30, top: 2, gold: 35_000);
        Play("Main 1001, Main 1002, King 101, Material 101, Material 201, Main 1003, Sub 1, Sub 2, Sub 3, Main 1004, Material 301, Area 1001, Main 1005");
        Check("chapter 1", level: 11, kings: 25, power: 7_800, drawn: 50, top: 5, gold: 75_000);
        Play("Main 2001, Material 102, Material 202, Area 1002, Main 2002, Main 2003, Main 2004");
        Play("King 201, Material 302, King 102, King 202, Main 2005, Main 2006");
        Check("chapter 2", level: 15, kings: 40, power: 11_700, drawn: 75, top: 6, gold: 95_000);
        Assert.InRange(_player.Losses, 0, 1);

        for (var evening = 1; _player.Power < s_hard[^1].Power * 0.95; evening++)
        {
            _player.Sleep();
            Play("Material 103, Material 103, Material 103, Material 203, Material 203, Material 203, Material 303, Material 303, Material 303, Material 303");
            foreach (var stage in s_hard) if (_player.Power >= stage.Power) Play($"Area {stage.Id}, Area {stage.Id}, Area {stage.Id}");
            Tell($"evening {evening}");
            Assert.InRange(evening, 1, 6);
        }
        Play("Area 2003, Ruins 101, Ruins 102, Ruins 103, Ruins 201, Ruins 202, Ruins 203");
        Assert.InRange(_player.Losses, 0, 2);
    }

    void Play(string stages)
    {
        foreach (var stage in stages.Split(", "))
        {
            var (family, id) = (stage.Split(' ')[0], stage.Split(' ')[1]);
            _player.Win(Enum.Parse<QuestStageType>(family), uint.Parse(id));
        }
        _player.Collect();
        _player.Grow();
    }

    void Check(string when, uint level, uint kings, uint power, uint drawn, uint top, uint gold)
    {
        Tell(when);
        Near(power, _player.Power, PowerMargin);
        Near(level, _player.Level, Margin);
        Near(kings, _player.Raised.Average(static king => king.LevelAndExp.Level), Margin);
        Near(drawn, _player.Drawn, Margin);
        Near(top, _player.TopCards, Margin);
        Near(gold, _player.Gold, Margin);

        void Near(double plan, double now, double margin) => Assert.True(Math.Abs(now - plan) <= Math.Max(1, plan * margin), $"{when}: {now}, not {plan}");
    }

    void Tell(string when) => output.WriteLine($"{when} | {_player.Level} | {_player.Raised.Average(static king => king.LevelAndExp.Level):0}, "
        + $"{_player.Raised.Max(static king => king.Grade)} | {_player.Power} | {_player.Drawn} | {_player.TopCards} | {_player.Gold} | lost {_player.Losses}");
}
