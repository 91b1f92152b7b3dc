/*
 * Checks what the stage selection shows before a play: enemies, rewards, stars, the term of an
 * event, the stage panel and the music. LoadStages lays out a small set of tables, and Played
 * makes the matching data of the player. Tests of view models and texts run in a StartedGame and
 * compare values directly. The panel and the music need real scene objects, so they run in a
 * HomeStage and let the interface finish its work before they read it.
 */
using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.MasterData.Extensions;
using Kelm.Presentation;
using Kelm.Scene.QuestSelect;
using Kelm.Scene.QuestSelect.Model;
using Kelm.Scene.QuestSelect.View;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.UIParts.Button;
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>What the player is told of a stage before he plays it.</summary>
public sealed class StageTests
{
    /// <summary>
    /// The stage counts as open whether cleared or not. Leaving out the stars gives an empty array,
    /// not three unlit ones.
    /// </summary>
    static QuestStageData Played(uint id, bool isClear, params bool[] stars) =>
        new() { QuestStageId = new() { Type = QuestStageType.Main, Id = id }, IsOpen = true, IsClear = isClear, ClearStars = stars };

    /// <summary>
    /// Lays out one part with two chapters, the first long open and the second far in the future,
    /// and puts stages 1 to 3 into the first. Stages 1 and 2 use star condition 1 with three
    /// conditions each, while stage 3 points at the empty row 0, so the chapter has 6 stars to win
    /// and not 9. Rows for waves come from the caller, since one test alone looks at enemies.
    /// </summary>
    static void LoadStages(params object[] waves) => Load(
    [
        Row<MainQuestPartMaster>(new { Id = 1 }), Row<CountryMaster>(new { Id = 0 }),
        Row<MainQuestChapterMaster>(new { Id = 1, __PartId__ = 1, OpenAt = new DateTime(2000, 1, 1), ChapterImgPath = "written" }),
        Row<MainQuestChapterMaster>(new { Id = 2, __PartId__ = 1, OpenAt = new DateTime(2998, 1, 1), ChapterImgPath = "unwritten" }),
        .. ((uint[])[1, 2, 3]).Select(static id =>
            Row<MainQuestStageMaster>(new { Id = id, __ChapterId__ = 1, __StarConditionId__ = id == 3 ? 0 : 1, __ClearRewardTableId__ = 1 })),
        Row<QuestStarConditionMaster>(new { Id = 0 }),
        Row<QuestStarConditionMaster>(new { Id = 1, __ConditionId1__ = 1, __ConditionId2__ = 1, __ConditionId3__ = 1 }),
        Row<StarConditionMaster>(new { ConditionId = 1, RewardType = RewardType.FreeDia, RewardNum = 10 }),
        Row<QuestClearRewardMaster>(new { TableId = 1, Index = 1, RewardType = RewardType.FreeDia, RewardNum = 100 }),
        Row<QuestClearRewardMaster>(new { TableId = 1, Index = 2, RewardType = RewardType.FreeDia, RewardNum = 5 }),
        Row<EnemyMaster>(new { EnemyId = 4 }), Row<EnemyMaster>(new { EnemyId = 5 }), Row<EnemyMaster>(new { EnemyId = 6 }),
        .. waves,
    ]);

    [Fact]
    public void Bosses_come_first_and_the_last_level_of_a_wave_holds_for_the_rest()
    {
        using var game = new StartedGame();
        LoadStages(
            Row<MainQuestStageWaveMaster>(new { StageId = 1, Wave = 1, EnemyIds = new uint[] { 6, 4, 5 }, EnemyLevels = new uint[] { 3, 7 } }),
            Row<MainQuestStageWaveMaster>(new { StageId = 1, Wave = 2, WaveType = QuestStageWaveType.BossBattle, EnemyIds = new uint[] { 6, 6 } }));
        var row = new QuestSelectStageListItemViewModel(MainQuestStageMaster.Get(1), null);
        // Wave 1 pairs the enemies 6, 4, 5 with the levels 3, 7: the 6 gets 3, the 4 gets 7, and
        // the 5 takes the last level, 7, again. Wave 2 names no levels, so its enemies have level
        // 1, and just one of its two is marked as the boss. That one leads; the others follow by
        // their ids.
        Assert.Equal([(6u, 1u, true), (4u, 7u, false), (5u, 7u, false), (6u, 3u, false), (6u, 1u, false)],
            row.Enemies.Select(static enemy => (enemy.Master.EnemyId, enemy.Level, enemy.IsBoss)));
        // The row was built with null for the player's data, which must read as closed, not
        // cleared and without stars, and must not throw.
        Assert.Equal((false, false, false, 0), (row.IsOpen, row.IsClear, row.IsNew, row.ClearStars.Length)); // nobody has told of it
        // The reward table has two rows, 100 at index 1 and 5 at index 2; the row shows the first
        // alone.
        Assert.Equal([100u], row.ClearRewards.Select(static reward => reward.RewardNum));
    }

    [Fact]
    public void A_group_shows_its_next_stage_and_at_the_end_its_last()
    {
        using var game = new StartedGame();
        LoadStages();
        // With no data the first stage is shown. Once 1 is cleared, 2 is shown although no data
        // for it has come, and with all three cleared the list stays at 3 and does not run empty.
        Assert.Equal((1u, true), Shown());
        Assert.Equal((2u, true), Shown(Played(1, isClear: true)));
        Assert.Equal((3u, true), Shown(Played(1, isClear: true), Played(2, isClear: true), Played(3, isClear: true)));

        static (uint, bool) Shown(params QuestStageData[] played)
        {
            // The stages are wrapped in an outer list, which makes them one group, and one group
            // gives one row. The chapter test passes the same table without the wrapping.
            var list = new QuestSelectStageListViewModel(played, [MainQuestStageMaster.Table.All]);
            // The second value says whether HasOpenStage agrees with the data given: true is
            // expected when something was played, false when nothing was.
            return (Assert.Single(list.StageList).Master.Id, list.HasOpenStage == played.Length > 0);
        }
    }

    [Fact]
    public void A_chapter_counts_its_stars_and_an_announced_one_hides_its_name_and_picture()
    {
        using var game = new StartedGame();
        LoadStages();
        var stages = new QuestSelectStageListViewModel([Played(1, isClear: true, true, true, false), Played(2, isClear: false, false, false, false)],
            MainQuestStageMaster.Table.All);
        var written = new QuestSelectChapterListItemViewModel(MainQuestChapterMaster.Get(1), stages.FilterByChapterId(1), []);
        // Two of the three stars of stage 1 are won and none of stage 2, while stage 3 offers
        // none, which makes 2 of 6. Without area stages that rate is -1, so it can be told apart
        // from a rate of 0.
        Assert.Equal((true, true, "written", 2 / 6f, -1f),
            (written.IsOpen, written.IsRelease, written.ChapterImgPath, written.MainStarRate, written.AreaStarRate));
        // Chapter 2 has not opened yet, so the path in its own row, "unwritten", must not get
        // through; the common picture takes its place.
        var announced = new QuestSelectChapterListItemViewModel(MainQuestChapterMaster.Get(2), [], []);
        Assert.Equal((false, true, QuestSelectChapterListItemViewModel.ComingSoonImgPath),
            (announced.IsRelease, announced.IsShowComingSoon, announced.ChapterImgPath));
    }

    [Theory]
    [InlineData("2024-03-01", "2024-04-01", "03/01 00:00〜 開催")]
    [InlineData("2024-01-01", "2024-02-03 23:00", "あと2日")]
    [InlineData("2024-01-01", "2024-02-01 00:45:50", "あと45分")]
    [InlineData("2024-01-01", "2024-01-31", "イベント終了")]
    [InlineData("2024-01-01", "2099-12-31", "常設")]
    public void An_event_tells_how_long_it_stays(string start, string end, string told)
    {
        using var game = new StartedGame();
        // All cases are told from this midnight. An end 2 days and 23 hours away reads as 2 days,
        // and 45 minutes 50 seconds read as 45 minutes, so the rest is cut off and not rounded. An
        // event yet to begin names its start, and a very distant end counts as permanent.
        game.Clock.Set(new(2024, 2, 1));
        Load();
        var master = Row<EventMaster>(new { PlayStartAt = DateTime.Parse(start), PlayEndAt = DateTime.Parse(end) });
        Assert.Equal(told, QuestSelectEventButtonView.DescribeTerm(master));
    }

    [Fact]
    public void The_panel_offers_the_stars_of_a_stage_that_has_some_and_says_why_nobody_can_go_there()
    {
        using var home = new HomeStage();
        var panel = Template.Load("quest/StageInfo")!.Clone().GetComponent<QuestSelectStageInfoView>()!;
        panel.InitializeAsync().RunToEnd().Wait();
        // Of three plays one is left. The same object is changed further down, so the second look
        // differs from the first in nothing but TimesRemain.
        var played = new QuestStageData { QuestStageId = new() { Type = QuestStageType.Area, Id = 1001 }, IsOpen = true, TimesLimit = 3, TimesRemain = 1 };
        Assert.Equal((true, true, false), Show(AreaQuestStageMaster.Get(1001), played));
        played.TimesRemain = 0;
        Assert.Equal((true, false, true), Show(AreaQuestStageMaster.Get(1001), played));
        // Without data the stage cannot be entered either, but the hint about used up plays must
        // stay hidden, because that is not the reason.
        Assert.Equal((false, false, false), Show(SubQuestStageMaster.Get(1), null));
        panel.Object.Destroy();

        (bool HasList, bool IsReady, bool TellsWhy) Show(IQuestStageMaster stage, QuestStageData? data)
        {
            // The update has to be finished before the buttons are read, or they would still show
            // the stage before.
            panel.UpdateViewAsync(new(stage, data)).RunToEnd().Wait();
            return (Button("Stars/List").Object.IsOn, Button("Ready").Interactable, panel.Transform.Find("NoPlaysLeft")!.Object.IsOn);
        }

        ButtonView Button(string path) => panel.Transform.Find(path)!.GetComponent<ButtonView>()!;
    }

    [Fact]
    public void Each_country_has_its_music()
    {
        using var home = new HomeStage();
        // Opening directly at the stage list of a stage brings up the music of its country; going
        // back from there must return to the default.
        QuestSelectPresenter.LoadAsync(new(MainQuestStageMaster.Get(1005), QuestSelectFirstViewType.StageList)).RunToEnd().Wait();
        Assert.Equal("country-tides", Playing());
        HomeStage.Find<BackButtonView>().Object.GetComponent<ClickButton>()!.Click();
        Assert.Equal(BgmNames.Default, Playing());

        static string? Playing()
        {
            // A little time has to pass after loading or clicking, so that the player has taken up
            // the new track before its name is read.
            StartedGame.Run(0.1f);
            return SoundManager.Instance!.BGMPlayer.CurrentAudioName;
        }
    }
}
