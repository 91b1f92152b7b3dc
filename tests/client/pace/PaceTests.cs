/*
 * Lets planned players go through the game and measures how far they get. The first test sends
 * three of them, each with its own seed, along the fixed stages of s_story and compares their
 * average with the plan after every part. The second lets one player choose for himself, evening
 * by evening through Evening, and demands something new each time. Both write their figures to the
 * test output, so a failure can be read from the table.
 */
using Kelm.UseCase.Card;
using Kelm.UseCase.Item;
using Kelm.UseCase.Character.King;
using Kelm.UseCase.Quest;
using Xunit.Abstractions;

namespace Tests;

/// <summary>The game lasts, and gives, as it is meant to: nobody has to fight a stage twice to grow, and growing is never without worth.</summary>
public sealed class PaceTests(ITestOutputHelper output)
{
    /// <summary>What is played until then, and where it should have brought the player: the figures of <see cref="Measure"/>.</summary>
    static readonly (string When, string Stages, double[] Plan)[] s_story =
    [
        ("the tutorial", "", [1, 1, 3_600, 10, 1, 10_000]),
        ("the prologue", "Main 1, Main 2, Main 3", [4, 10, 4_600, 30, 2, 35_000]),
        (
            "chapter 1",
            "Main 1001, Main 1002, King 101, Material 101, Material 201, Main 1003, Sub 1, Sub 2, Sub 3, Main 1004, Material 301, Area 1001, Main 1005",
            [11, 25, 7_800, 50, 5, 75_000]
        ),
        (
            "chapter 2",
            "Main 2001, Material 102, Material 202, Area 1002, Main 2002, Main 2003, Main 2004, "
            + "King 201, Material 302, King 102, King 202, Main 2005, Main 2006",
            [15, 40, 11_700, 75, 6, 95_000]
        ),
    ];

    /// <summary>How far each may stray from the plan.</summary>
    static readonly double[] s_margins = [0.3, 0.3, 0.15, 0.3, 0.3, 0.3];

    /// <summary>
    /// The order of these six figures is that of Plan and s_margins, which are matched by index; a
    /// new figure has to be added to all three.
    /// </summary>
    static double[] Measure(PlannedPlayer player) =>
    [
        player.Level, player.Raised.Average(static king => king.LevelAndExp.Level), player.Power, player.Drawn, player.TopCards, player.Gold,
    ];

    /// <summary>One may draw four top cards on his first evening, and another none: what holds is the average of several players.</summary>
    [Fact]
    public void The_players_for_whom_the_game_is_made_keep_its_pace_to_the_end_roll()
    {
        // One list for each part of the story, which gets one set of figures from each player.
        var found = s_story.Select(static _ => new List<double[]>()).ToArray();
        var losses = 0;
        for (var seed = 1; seed <= 3; seed++)
        {
            using var player = new PlannedPlayer(seed);
            for (var i = 0; i < s_story.Length; i++)
            {
                // "Main 1001" becomes the type Main and the id 1001. The tutorial has no stages:
                // without RemoveEmptyEntries its empty text would give one empty entry, and
                // Enum.Parse would throw.
                foreach (var stage in s_story[i].Stages.Split(", ", StringSplitOptions.RemoveEmptyEntries))
                    player.Win(Enum.Parse<QuestStageType>(stage.Split(' ')[0]), uint.Parse(stage.Split(' ')[1]));
                // The same player goes on into the next part, so the figures add up over the story
                // and are not those of one part alone.
                found[i].Add(Measure(player));
            }
            losses += player.Defeats.Count;
        }
        var strays = new List<string>();
        foreach (var ((when, _, plan), players) in s_story.Zip(found))
        {
            double[] now = [.. plan.Select((_, i) => players.Average(player => player[i]))];
            var line = $"after {when}: " + string.Join(" | ", now.Zip(plan, static (now, plan) => $"{now:#,0.#} ({plan:#,0})"));
            output.WriteLine(line);
            // At least 1 is allowed either way, or small figures could hardly move: level 1 has a
            // margin of 0.3 but may reach 2. A power of 11,700 may stray by 1,755. Strays are
            // collected, so all parts are printed before the test fails.
            if (plan.Where((plan, i) => Math.Abs(now[i] - plan) > Math.Max(1, plan * s_margins[i])).Any()) strays.Add(line);
        }
        Assert.Empty(strays);
        // Counts the defeats of all three players together.
        Assert.InRange(losses, 0, 3);
    }

    /// <summary>Prints the table of content/master/guide.md, which tells how to play more evenings than these few.</summary>
    [Fact]
    public void Evenings_bring_something_new()
    {
        using var player = new PlannedPlayer(seed: 1);
        HashSet<QuestStageId> known = [];
        output.WriteLine("| Evening | Player | Kings | Power | Cards | Pass rank | Missions | Floor | Minutes | AP left | Gold left | New stages |");
        output.WriteLine("|---|---|---|---|---|---|---|---|---|---|---|---|");
        // EVENINGS sets how many evenings are played, 3 if it is missing; text that is no number
        // makes the test throw.
        for (var evening = 1; evening <= int.Parse(Environment.GetEnvironmentVariable("EVENINGS") ?? "3"); evening++)
        {
            if (evening > 1) player.Sleep();
            var missions = player.Missions;
            // A new Evening forgets which stages were too hard, so they are tried again with what
            // the player has gained since.
            var hour = new Evening(player);
            hour.Play();
            var kings = string.Join(" ", UserKingUseCaseFactory.Create().GetList().Select(static king => king.LevelAndExp.Level).OrderDescending());
            var cards = UserCardUseCaseFactory.Create().GetList().Count();
            // Adding to known is part of the filter: it lets a stage through only the first time
            // it is found clear. ToArray runs this once; a second pass would find everything known
            // already. The first evening also counts what was clear before it began.
            var won = QuestStageDataUseCaseFactory.Create().GetAll().Where(stage => stage.IsClear && known.Add(stage.QuestStageId))
                .CountBy(static stage => stage.QuestStageId.Type).Select(static kind => $"{kind.Key} {kind.Value}").ToArray();
            output.WriteLine($"| {evening} | {player.Level} | {kings} | {player.Power:N0} | {cards} | {hour.PassRank} | {player.Missions} | {hour.Floor} | "
                + $"{player.Minutes:0} | {player.Stamina:N0} | {player.Gold:N0} | {string.Join(", ", won)} |");
            // Either a newly cleared stage or one more mission is enough. The row is written
            // first, so the evening that fails can still be seen.
            Assert.True(won.Length > 0 || player.Missions > missions, $"evening {evening} brings nothing new");
        }
        var defeats = player.Defeats.CountBy(static stage => stage).Select(static stage => $"{stage.Key} ({stage.Value})");
        var items = UserItemUseCaseFactory.Create().GetList().Where(static item => item.Number > 0)
            .Select(static item => $"{ItemMaster.Get(item.ItemMasterId).Name} {item.Number:N0}");
        output.WriteLine($"\nHe lost at {string.Join(", ", defeats)}.\n\nIn the end he has {string.Join(", ", items)}.");
    }
}
