/*
 * Checks the view models and views of several menus, and below them the server's greetings at
 * login. MenusTests starts from the home screen and loads the quest stages in its constructor; Win
 * then marks stages as won, which opens stories and tips. Other tests work on a popup's model and
 * look at what it has saved. GreetingTests speaks to the server directly and moves its clock from
 * day to day.
 */
using Kelm.Popup;
using Kelm.Popup.BirthSelect;
using Kelm.Popup.MusicList;
using Kelm.Scene.Album;
using Kelm.Scene.Tips;
using Kelm.UseCase.Quest;
using MockServer.Database;

namespace Tests;

/// <summary>What the menus tell a player, with the game's own rows.</summary>
public sealed class MenusTests : IDisposable
{
    readonly HomeStage _home = new();

    /// <summary>
    /// Win looks stages up in this data, so it has to be loaded before any test begins.
    /// </summary>
    public MenusTests() => QuestStageDataUseCaseFactory.Create().UpdateQuestDataRepositoryAsync(isEmptyCheck: false).RunToEnd().Wait();

    public void Dispose() => _home.Dispose();

    /// <summary>The server has told that these stages of the main story are won.</summary>
    static void Win(params uint[] stages)
    {
        // Marks the player's own copy of the stage and asks the server nothing. An id that is no
        // main stage fails here.
        foreach (var id in stages) QuestStageDataUseCaseFactory.Create().Get(new QuestStageId { Type = QuestStageType.Main, Id = id })!.IsClear = true;
    }

    [Fact]
    public void A_day_that_the_month_lacks_becomes_its_last_and_stays_so()
    {
        // Starts on 31 January.
        var model = new BirthSelectPopupViewModel(1, 31);
        var view = Template.Load("Popup/Content/BirthSelectPopup")!.Clone().GetComponent<BirthSelectPopupView>()!;
        view.InitializeAsync(model);
        var months = view.Object.GetComponentsBelow<BirthCarouselView>(inactiveToo: true).First();
        int Choose(int month)
        {
            // The carousel counts from 0, so month 2 is at index 1.
            months.UpdateSelection(month - 1, immediate: true);
            return model.SelectedDay;
        }
        // February cuts 31 to 29, and the lost 31 is not remembered: March has room for it but
        // stays at 29, and so does April. The list of days still follows the month, 30 for April.
        Assert.Equal([29, 29, 29], [Choose(2), Choose(3), Choose(4)]);
        Assert.Equal((4, 30), (model.SelectedMonth, model.DayCarouseItemViewModelList.Count));
        view.Object.Destroy();
    }

    [Fact]
    public void Every_change_of_the_song_list_is_kept_at_once()
    {
        // Reads the saved options rather than the model, so each comparison shows that the change
        // has been written.
        static string Kept() => string.Join(' ', AutoBattleOptionSaveData.Instance.MusicList);
        AutoBattleOptionSaveData.Instance.MusicList = [5, 77, 3];
        var model = new MusicListPopupViewModel();
        Assert.Equal("5 77 3", Kept());
        model.AddMusicMasterList(3);
        // Song 77 is still saved after the model is made and drops out with the first change. The
        // same song may stand in the list twice.
        Assert.Equal("5 3 3", Kept());
        // Replacing index 1 gives 5 8 3, and removing index 0 leaves 8 3.
        model.UpdateMusicMasterList(1, 8);
        model.RemoveMusicMasterList(0);
        Assert.Equal("8 3", Kept());
        MusicPlayerType Next()
        {
            // Each call moves on by one type and saves it, so the order of the three calls
            // matters.
            model.UpdateMusicPlayerType();
            return AutoBattleOptionSaveData.Instance.PlayerType;
        }
        Assert.Equal([MusicPlayerType.Normal, MusicPlayerType.Shuffle, MusicPlayerType.Random], [Next(), Next(), Next()]);
        model.ResetMusicMasterList();
        Assert.Equal("", Kept());
    }

    [Fact]
    public void The_album_numbers_the_stories_and_opens_what_was_lived_through()
    {
        Win(1, 2, 2001);
        static string Read(AlbumStageListViewModel list) => string.Join(' ', list.DataList.Select(static story => $"{story.StoryNumber}{story.StageName}"));
        var parts = new AlbumMainStoryViewModel(MainQuestChapterMaster.Get(1));
        // The win of stage 2001 opens the second part, and the album starts there: index 1 of two
        // parts.
        Assert.Equal((1, 2u), (parts.InitIndex, parts.MaxPart));
        // A story not yet won keeps its number but hides its name.
        Assert.Equal("1燈の国の初舞台 2緞帳うらの船乗り 3？？？？？", Read(parts.ChapterList[0].StageList));
        Assert.True(parts.ChapterList[1].StageList.IsLocked);
        // Choosing a part replaces ChapterList, so it is read again afterwards. The second part
        // holds one chapter, whose numbers begin at 0.
        parts.SelectedPart.Set(2);
        Assert.Equal("0ここまでのおはなし 1やぶれた台本 2？？？？？ 3？？？？？ 4？？？？？ 5？？？？？ 6？？？？？", Read(parts.ChapterList.Single().StageList));

        // An open book is read down its left page, then down the right one.
        var book = Template.Load("album/Story")!.Clone();
        var stories = book.GetComponentsBelow<AlbumStageListView>(inactiveToo: true).Single();
        stories.Initialize(default);
        stories.Show(parts.ChapterList.Single().StageList);
        // Rows are sorted by where they lie, left to right and then from high Y to low, so the
        // numbers come out as 0 to 6 only if the layout itself is right.
        Assert.Equal([0, 1, 2, 3, 4, 5, 6], book.GetComponentsBelow<AlbumStageListItemView>()
            .OrderBy(static row => row.Rect.AnchoredPosition.X).ThenByDescending(static row => row.Rect.AnchoredPosition.Y)
            .Select(static row => row.Data.StoryNumber));
        book.Destroy();

        // The events come from the server's answer, not from the stages won above.
        var stages = _home.Device.Ask(new Api.Album.Top.Request()).EventStageList;
        var events = new AlbumEventStoryViewModel(stages, null);
        Assert.Equal("1幕がしゃべる 2うしろの席", Read(events.ChapterList.Single().StageList));
    }

    [Fact]
    public void Tips_come_in_their_order_as_soon_as_they_mean_something()
    {
        static string Pages(string key) => string.Join(' ', TipsDetailMasterHelper.Find(key).Select(static page => page.ResourceName));
        // The three results are joined, so one page under any of the keys would fail this.
        Assert.Equal("", Pages("Gacha") + Pages("UnitEditTop") + Pages("MyPage"));
        // The pages keep an order of their own, which is not that of their names.
        Assert.Equal("quest-2 quest-1", Pages("QuestSelect"));
        // These wins add a third page at the end and open the pages on the draw, which had none.
        Win(1, 1001);
        Assert.Equal("quest-2 quest-1 quest-3", Pages("QuestSelect"));
        Assert.Equal("gacha-1 gacha-2", Pages("Gacha"));
    }

    [Fact]
    public void Whatever_kings_grow_by_is_won_somewhere_and_each_family_of_stages_brings_some()
    {
        ItemType[] materials = [ItemType.KingExp, ItemType.GradeUp, ItemType.Brooch, ItemType.AbilityBoard, ItemType.EquipmentGradeUp];
        // For each growing material the popup's own model looks up the stages that bring it, so
        // this tests what the player would be told.
        var sources = ItemMaster.Table.All.Where(item => materials.Contains(item.ItemType))
            .Select(static item => (item.Name, Stages: new NotEnoughPopupCarouselItemViewModel(item.ToRewardData(1)))).ToArray();
        // The pattern fits only if all five lists are empty; the names of such materials are then
        // in the failure message.
        Assert.Empty(sources.Where(static x => x.Stages is
        {
            MainStageMasters: [], AreaStageMasters: [], MaterialStageMasters: [], KingStageMasters: [], RuinsStageMasters: [],
        }).Select(static x => x.Name));
        // The other way round: each of the five families must bring at least one of the materials,
        // or it would have no part in growing.
        Assert.All((Func<NotEnoughPopupCarouselItemViewModel, NotEnoughPopupStageListItemViewModel[]>[])
            [static x => x.MainStageMasters, static x => x.AreaStageMasters, static x => x.MaterialStageMasters,
                static x => x.KingStageMasters, static x => x.RuinsStageMasters],
            family => Assert.Contains(sources, x => family(x.Stages).Length > 0));
    }
}

/// <summary>The server's greetings.</summary>
public sealed class GreetingTests : IDisposable
{
    readonly ServedDevice _device = new();

    public GreetingTests() => _device.FetchRules();

    public void Dispose() => _device.Dispose();

    [Fact]
    public void The_first_login_of_a_day_is_greeted_when_the_first_days_bonus_is_over()
    {
        var today = new DateTime(2027, 4, 7, 12, 0, 0);
        // Days count from the fixed date, so the same number twice means two logins on one day.
        // The login bonus is taken after every login.
        string LogIn(int day)
        {
            _device.Clock.Set(today.AddDays(day));
            var greetings = _device.Ask(new Api.User.Login.Request()).FullScreenAppealList.Select(static appeal => appeal.Id);
            _device.Ask(new Api.LoginBonus.Receive.Request());
            return string.Join(' ', greetings);
        }
        Assert.Equal(["", ""], [LogIn(0), LogIn(1)]);
        MockDatabaseQuestStage.Instance.Update(new() { QuestType = QuestStageType.Main, QuestId = 1, IsOpened = true, IsCleared = true });
        // Days 1 to 3 bring nothing. The first login of day 4 brings greeting 1 and that of day 5
        // greeting 2, while the second login of either day brings none. The logins run in the
        // order of the array.
        Assert.Equal(["", "", "", "", "", "1", "", "2", ""], new[] { 1, 1, 2, 2, 3, 4, 4, 5, 5 }.Select(LogIn));
    }
}
