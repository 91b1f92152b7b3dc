/*
 * Checks what the client asks of the server, and what it offers the player, around the home
 * screen. A PlayedDevice takes the server's place: Answer decides the reply to a request, and
 * Calls records what was sent. A test loads a handful of master rows, brings the player's data
 * into the wanted state, runs the real use cases and then compares the recorded requests or the
 * returned models. What one run has learned stays on the device, so a second run within the same
 * test can show what is no longer asked or offered.
 */
using Framework.View.UIParts.Banner;
using Kelm.Core.Utils;
using Kelm.Repository;
using Kelm.UseCase;
using Kelm.UseCase.ApiConnection.MyPage;
using Kelm.UseCase.AppealProduction;
using Kelm.UseCase.Login;
using Kelm.UseCase.MenuBanner;
using Kelm.UseCase.Quest;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class HomeCallTests : IDisposable
{
    readonly PlayedDevice _device = new();

    public void Dispose() => _device.Dispose();

    [Fact]
    public void The_home_screen_asks_for_no_more_than_it_lacks()
    {
        // PlayEndAt is the midnight that began today, so the event's play time is already over,
        // and yet the first visit is expected to ask for it.
        Rules.Load(Row<CommonValueMaster>(new { Id = (uint)CommonValueType.FinalPrologueQuestStageId, Value = "3" }),
            Row<MissionPassMaster>(new { MissionPassId = 1 }),
            Row<EventMaster>(new { Id = 1, EventType = EventType.StoryEvent, PlayEndAt = TimeUtility.Now.Date }));
        // The quest list is answered with a row for each stage in AllStages, which leaves nothing
        // for the second visit to fetch. Other requests get null from here.
        _device.Answer = static request => request is Api.Quest.List.Request
            ? new Api.Quest.List.Response { StageList = [.. AllStages.Select(static stage => new QuestStageData { QuestStageId = stage.ToQuestStageId() })] }
            : null;
        GameLoop.Run(UserLoginUseCaseFactory.Create().LoginAsync());
        Assert.Equal(["Mypage", "Quest.List", "Event.Top.Story"], GoHome());
        Assert.NotEmpty(MenuBannerUseCaseFactory.Create().GetList(BannerPosition.MissionPass));
        Assert.Empty(MenuBannerUseCaseFactory.Create().GetList(BannerPosition.QuestSelect));

        // The last access now lies after the event's end, which removes the event call. The quest
        // list is already known, so Mypage alone remains.
        EventSaveData.Instance.SetLastAccessAt(1, TimeUtility.UnixTimeNow);
        Assert.Equal(["Mypage"], GoHome());
    }

    static IEnumerable<IQuestStageMaster> AllStages =>
    [
        .. MainQuestStageMaster.Table.All, .. AreaQuestStageMaster.Table.All, .. KingQuestStageMaster.Table.All, .. SubQuestStageMaster.Table.All,
        .. RuinsQuestStageMaster.Table.All, .. MaterialQuestStageMaster.Table.All,
    ];

    IEnumerable<string> GoHome()
    {
        // Cleared first, so that only the requests of this visit are reported and not those of the
        // login or an earlier visit.
        _device.Calls.Clear();
        GameLoop.Run(MyPageUseCaseFactory.Create().ConnectAsync());
        // The namespace names the call: Api.Quest.List.Request becomes "Quest.List". The sequence
        // is lazy and must be read before the next GoHome empties Calls.
        return _device.Calls.Select(static call => call.GetType().Namespace!["Api.".Length..]);
    }

    [Fact]
    public void The_cards_of_open_gachas_are_shown_off_once_and_not_before_the_prologue_is_over()
    {
        // Gachas 1 and 2 share group 1, and group 2 has no appeal rows, so the three open gachas
        // lead to a single show.
        Load(Row<CommonValueMaster>(new { Id = (uint)CommonValueType.FinalPrologueQuestStageId, Value = "3" }),
            Row<GachaGroupMaster>(new { GachaGroupId = 1, AppealAction = "/MoveTo/Gacha/1" }), Row<GachaGroupMaster>(new { GachaGroupId = 2 }),
            Row<GachaMaster>(new { GachaId = 1, __GachaGroupId__ = 1 }), Row<GachaMaster>(new { GachaId = 2, __GachaGroupId__ = 1 }),
            Row<GachaMaster>(new { GachaId = 3, __GachaGroupId__ = 2 }),
            Row<GachaAppealMaster>(new { GroupId = 1, Index = 1, __CardMasterId__ = 1, ViewType = 1, OpeningType = 1 }),
            Row<GachaAppealMaster>(new { GroupId = 1, Index = 2, __CardMasterId__ = 2 }),
            Row<CardMaster>(new { Id = 1 }), Row<CardMaster>(new { Id = 2 }));
        var stored = new Stored();
        stored.Gachas.UpdateAll([1, 2, 3]);
        static AppealProductionModel[] Due() => AppealProductionUseCaseFactory.Create().GetListForMyPage();
        Assert.Empty(Due());

        // Main stage 3 is the one that the common value above names as the last of the prologue.
        // Clearing it is the only change between no show and one.
        stored.Stages.Update(new() { QuestStageId = new() { Type = QuestStageType.Main, Id = 3 }, IsClear = true });
        var show = Assert.Single(Due());
        Assert.Equal((AppealProductionOpeningType.PickupGacha, "/MoveTo/Gacha/1"), (show.OpeningType, show.ActionOnEnd));
        Assert.Equal([(1u, true), (2u, false)], show.Cards.Select(static card => (card.Card.Id, card.WithMovie)));
        // Asking does not use the show up; OnPlayed does. The restart then proves that the note of
        // it was stored and not merely held in memory.
        Assert.Single(Due());
        show.OnPlayed();
        _device.Restart();
        Assert.Empty(Due());
    }

    [Fact]
    public void Stages_open_by_themselves_when_their_day_has_come()
    {
        var today = TimeUtility.Now.Date;
        // Stage 1 is due today and still shut, stage 2 is due tomorrow, and stage 3 is due but
        // already open and cleared, so it must not be asked for.
        Load(Row<MainQuestStageMaster>(new { Id = 1, ForceOpenStartAt = today }),
            Row<MainQuestStageMaster>(new { Id = 2, ForceOpenStartAt = today.AddDays(1) }),
            Row<MainQuestStageMaster>(new { Id = 3, ForceOpenStartAt = today }));
        var stages = new Stored().Stages;
        foreach (var id in (uint[])[1, 2, 3])
            stages.Update(new() { QuestStageId = new() { Type = QuestStageType.Main, Id = id }, IsOpen = id == 3, IsClear = id == 3 });
        // Whatever was asked for comes back open and cleared, which is why a second Open on the
        // same day sends nothing.
        _device.Answer = static request => request is Api.Quest.Force.Open.Request asked
            ? new Api.Quest.Force.Open.Response
            {
                OpenedQuestStages = [.. asked.QuestStageIds.Select(static id => new QuestStageData { QuestStageId = id, IsOpen = true, IsClear = true })],
            }
            : null;
        void Open() => GameLoop.Run(QuestStageDataUseCaseFactory.Create().ForceOpenQuestAsync());
        // Calls is not cleared in this test, so the list grows from [[1]] to [[1], [2]].
        IEnumerable<uint[]> Opened() => _device.Calls.OfType<Api.Quest.Force.Open.Request>()
            .Select(static call => call.QuestStageIds.Select(static id => id.Id).ToArray());

        Open();
        Open();
        Assert.Equal([[1u]], Opened());
        _device.Clock.Set(today.AddDays(1));
        Open();
        Assert.Equal([[1u], [2u]], Opened());
    }

    /// <summary>
    /// Reaches the client's own repositories. The tests assign neither field and use both straight
    /// after construction, relying on the base class and the attribute to fill them; null! only
    /// quiets the compiler.
    /// </summary>
    sealed class Stored : UseCaseBase
    {
        [Repository] public readonly IGachaRepository Gachas = null!;
        [Repository] public readonly IQuestDataRepository Stages = null!;
    }
}
